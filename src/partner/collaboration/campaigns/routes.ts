/*
 * Declares the partner's campaign pages as data for `defineRoutes`, each entry pairing a path and
 * a name with a component that is imported only when visited. Two entries guard their query in
 * `beforeEnter` and send an incomplete address back to the page before it.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      {
        path: 'campaign/list',
        name: 'campaign_list',
        component: () => import('./list/PartnerCampaignList.vue'),
        meta: { keepAlive: true },
      },
      {
        path: 'campaign/list/detail',
        name: 'campaign_list_detail',
        component: () => import('./detail/PartnerCampaignDetail.vue'),
      },
      {
        path: 'campaign/proposal',
        name: 'proposal_overview',
        component: () => import('./proposalLists/ProposalOverview.vue'),
      },
      {
        path: 'campaign/proposal/list',
        name: 'proposal_list',
        component: () => import('./proposalLists/PartnerProposalList.vue'),
        // `type` must read as a non-zero number: `?type=2` passes, while a missing type, `0` or
        // `abc` lands on the overview.
        beforeEnter: ({ query }) => Boolean(Number(query.type)) || { name: 'proposal_overview' },
      },
      {
        path: 'campaign/proposal/detail',
        name: 'proposal_detail',
        component: () => import('./proposalDetail/PartnerCampaignProposalDetail.vue'),
        // The redirect carries no `type`, so the list's own guard then passes the visitor on to
        // the overview.
        beforeEnter: ({ query }) => Boolean(query.proposal_id) || { name: 'proposal_list' },
      },
      {
        path: 'campaign/earnings',
        name: 'campaign_earnings',
        component: () => import('../earnings/CampaignEarnings.vue'),
      },
    ],
    layouts: { campaign: () => import('./PartnerCampaignLayout.vue') },
    outside: [
      {
        path: 'campaign_invitation/:id',
        name: 'campaign_invitation',
        component: () => import('./detail/CampaignInvitation.vue'),
      },
    ],
  },
})
