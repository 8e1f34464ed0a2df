/*
 * Lists the brand's report pages with their paths, names and scopes. Each component is imported by
 * a function, so its code is fetched when the page is first opened and not with the list. The
 * multi-network pages live under `tools`, although their components belong to this folder.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'reports/performance',
        name: 'reports-performance',
        // This page reads its address on arrival, so links may carry brands, days, a channel or a
        // metric's `type`.
        component: () => import('./performance/ReportsPerformance.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'reports/brb-reports',
        name: 'brb_reports',
        // Route names here mix hyphens and underscores. Links by name need the exact spelling, so
        // they cannot be evened out without changing those links.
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
        // This scope differs from that of the multi-network transactions, so the two pages can be
        // granted separately.
        component: () => import('./networks/PlatformPerformance.vue'),
        meta: { scope: 'view_multiplatform_performance' },
      },
      {
        path: 'reports/transaction',
        name: 'reports-transaction',
        component: () => import('./transactions/ReportsTransaction.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'reports/transaction_inquiry',
        name: 'transaction_inquiry',
        component: () => import('./inquiries/TransactionInquiry.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'tools/multi-network/transaction',
        name: 'platform-transaction',
        // Has a scope of its own rather than `view_reports_menu`, which the pages under `reports/`
        // share.
        component: () => import('./networks/PlatformTransactions.vue'),
        meta: { scope: 'view_multiplatform_menu' },
      },
    ],
  },
})
