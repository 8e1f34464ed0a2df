/*
 * Registers the brand's pages for finding publishers and influencers: a search, an AI
 * recommendation and an older list for each kind. Every page takes its scope from one of two
 * shared `meta` objects, so access to the two kinds can differ. The views are imported on demand,
 * when their route is opened.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const publishers = { scope: 'view_publisher_discovery' } as const
const influencers = { scope: 'view_influencer_discovery' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'partners/publisher-discovery',
        name: 'publisher_discovery',
        component: () => import('./search/PublisherDiscovery.vue'),
        meta: publishers,
      },
      {
        path: 'partners/influencer-discovery',
        name: 'influencer_discovery',
        component: () => import('./search/InfluencerDiscovery.vue'),
        meta: influencers,
      },
      // No menu leads to the others.
      {
        path: 'partners/publisher-discovery/ai-recommend',
        name: 'publisher_ai_recommend',
        // The `reasons` in `wordings.ts` point here by route name, and likewise for influencers,
        // so a rename has to be made in both places.
        component: () => import('./recommend/PublisherAiRecommend.vue'),
        meta: publishers,
      },
      {
        path: 'partners/influencer-discovery/ai-recommend',
        name: 'influencer_ai_recommend',
        component: () => import('./recommend/InfluencerAiRecommend.vue'),
        meta: influencers,
      },
      {
        path: 'publisher/discovery',
        name: 'publisher_discovery_legacy',
        component: () => import('./older/PublisherDiscoveryLegacyList.vue'),
        meta: publishers,
      },
      {
        path: 'influencer/gallery',
        name: 'influencer_gallery',
        component: () => import('./older/InfluencerDiscoveryGallery.vue'),
        meta: influencers,
      },
    ],
  },
})
