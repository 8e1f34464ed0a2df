/*
 * Registers two brand pages, the advertising console and the budget tool, each with its own scope.
 * Their components are imported by function, so their code loads on demand.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'kestrom-advertise',
        name: 'kestrom_advertise',
        component: () => import('./console/KestromAdsPage.vue'),
        meta: { scope: 'view_amazon_advertisement_menu' },
      },
      {
        path: 'tools/amazon-budget-ai',
        name: 'tools_amazon_budget_ai',
        component: () => import('./budget/AmazonBudgetAI.vue'),
        meta: { scope: 'view_ads_budget' },
      },
    ],
  },
})
