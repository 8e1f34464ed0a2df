import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      {
        path: 'products/list/:text?',
        name: 'products_list',
        component: () => import('./list/ProductsPage.vue'),
      },
      { path: 'walmart-offers', name: 'walmart_offers', component: () => import('./list/WalmartOffers.vue') },
      { path: 'amazon-offers', name: 'amazon_offers', component: () => import('./amazon/AmazonOffers.vue') },
    ],
  },
})
