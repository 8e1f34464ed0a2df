import { defineRoutes } from '@/core/router/featureRoutes'

const meta = { scope: 'view_ai_center' } as const

export default defineRoutes({
  brand: {
    pages: [
      { path: 'ai-center/growth', name: 'ai_growth', component: () => import('./growth/AiGrowth.vue'), meta },
      {
        path: 'ai-center/affiliate-health',
        name: 'ai_affiliate_health',
        component: () => import('./report/health/AiAffiliateHealth.vue'),
        meta,
      },
      {
        path: 'ai-center/transaction-analysis',
        name: 'ai_transaction_analysis',
        component: () => import('./report/orders/AiOrderAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/partner-analysis',
        name: 'ai_partner_analysis',
        component: () => import('./report/partners/AiPartnerAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/product-analysis',
        name: 'ai_product_analysis',
        component: () => import('./report/products/AiProductAnalysis.vue'),
        meta,
      },
    ],
  },
})
