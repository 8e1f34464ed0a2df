/*
 * Registers the partner's page for transaction inquiries, with its component imported on demand.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      {
        path: 'payments/transaction_inquiries',
        name: 'transaction_inquiries',
        component: () => import('./TransactionInquiries.vue'),
      },
    ],
  },
})
