/*
 * Declares the partner's AI search pages and, under `outside`, the page for a shared search, each
 * loaded when its route is first opened.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      { path: 'ai/search', name: 'ai_search', component: () => import('./AiSearchChat.vue') },
      {
        path: 'ai/product-search',
        name: 'ai_product_search',
        component: () => import('./AiProductSearch.vue'),
      },
    ],
    outside: [{ path: 'ai_share', name: 'ai_share', component: () => import('./AiSearchShare.vue') }],
  },
})
