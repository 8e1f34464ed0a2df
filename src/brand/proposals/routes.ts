/*
 * Declares the brand's pages for finding rate cards and for handling proposals up to the contract.
 * Each component is imported when its page is first needed, and the pages share one scope.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * The const assertion keeps the scope a literal type instead of widening it to string.
 */
const meta = { scope: 'view_influencer_campaign' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'campaign/rate-card-discovery',
        name: 'rate_card_discovery',
        component: () => import('./discovery/RateCardDiscovery.vue'),
        meta,
      },
      {
        path: 'campaign/rate-card-discovery/detail/:id',
        name: 'rate_card_discovery_detail',
        // The card's id comes from the path, so this page can be opened by its address.
        component: () => import('./discovery/RateCardDiscoveryDetail.vue'),
        meta,
      },
      {
        path: 'campaign/proposal-management',
        name: 'brand_proposal_management',
        component: () => import('./list/BrandProposalManagement.vue'),
        meta,
      },
      {
        path: 'campaign/proposal-detail',
        name: 'brand_proposal_detail',
        component: () => import('./detail/BrandProposalDetail.vue'),
        meta,
      },
      {
        path: 'campaign/proposal-contract',
        name: 'brand_contract_sign',
        component: () => import('./contract/BrandContractSign.vue'),
        meta,
      },
    ],
  },
})
