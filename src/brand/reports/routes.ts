import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'reports/performance',
        name: 'reports-performance',
        component: () => import('./performance/ReportsPerformance.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'reports/brb-reports',
        name: 'brb_reports',
        component: () => import('./rewards/BrbReports.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'reports/walmart-sales-rewards',
        name: 'walmart_sales_rewards',
        component: () => import('./rewards/WalmartWsr.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'tools/multi-network/performance',
        name: 'platform-performance',
        component: () => import('./networks/PlatformPerformance.vue'),
        meta: { scope: 'view_multiplatform_performance' },
      },
    ],
  },
})
