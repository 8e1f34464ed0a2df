/*
 * Declares the partner's report pages and loads the code of each when its route is first opened.
 * Three routes show the same transactions page and differ in the order types they start with. The
 * helper `transactions` builds them, wrapping the page anew for each route and passing the types
 * as a prop.
 */
import { defineComponent, h } from 'vue'
import type { PartnerPage } from '@/core/pages/pageNames'
import { defineRoutes } from '@/core/router/featureRoutes'
import type { OrderType } from './transactions/transactions.api'

/** A component for each route, so that going from one to the next starts from that one's defaults. */
const transactions = (name: PartnerPage, path: string, defaultOrderType: OrderType[] = []) => ({
  path: `reports/${path}`,
  name,
  // The import is resolved once and then shared, but each route defines its own wrapper. Vue takes
  // wrappers for different components and mounts the page afresh; with the page itself on all
  // three routes it could keep one instance, along with its filters.
  component: async () => {
    const { default: Transactions } = await import('./transactions/Transactions.vue')
    return defineComponent({ render: () => h(Transactions, { defaultOrderType }) })
  },
})

export default defineRoutes({
  partner: {
    pages: [
      {
        path: 'reports/performance',
        name: 'performance',
        component: () => import('./performance/PerformanceReport.vue'),
      },
      transactions('transactions', 'transactions'),
      transactions('amazon_transactions', 'amazon-transactions', ['amz_attribution', 'amz_affiliate_vantor']),
      transactions('walmart_transactions', 'walmart-transactions', [
        'wmt_attribution',
        'wmt_affiliate_vantor',
      ]),
      {
        path: 'amazon-reports',
        name: 'amazon_reports',
        component: () => import('./marketplace/AmazonReports.vue'),
      },
      {
        path: 'walmart-reports',
        name: 'walmart_reports',
        component: () => import('./marketplace/WalmartReports.vue'),
      },
      {
        path: 'amazon-commission',
        name: 'amazon_commission',
        component: () => import('./commission/AmazonCommission.vue'),
      },
      {
        path: 'amazon_product_link',
        name: 'amazon_product_link',
        component: () => import('./links/AmazonProductLinks.vue'),
      },
    ],
  },
})
