/*
 * Declares the partner's collaboration pages and the layout kept under the key `collaboration`,
 * the word that all their paths begin with. Each component sits behind a dynamic import, so
 * reading this table loads none of them.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      // `PartnerRateCard` edits one's own rate cards; `RateCardManagement` lists the proposals on them.
      {
        path: 'collaboration/rate-card-management',
        name: 'rate_card_management',
        component: () => import('./rateCards/PartnerRateCard.vue'),
      },
      {
        path: 'collaboration/rate-card',
        name: 'rate_card',
        component: () => import('./proposals/list/RateCardManagement.vue'),
      },
      {
        path: 'collaboration/proposal/detail',
        name: 'collab_proposal_detail',
        component: () => import('./proposals/detail/CollabProposalDetail.vue'),
      },
      {
        path: 'collaboration/contract',
        name: 'collab_contract_sign',
        component: () => import('./proposals/CollabContractSign.vue'),
      },
    ],
    layouts: { collaboration: () => import('./CollaborationLayout.vue') },
  },
})
