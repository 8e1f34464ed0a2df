import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    layouts: { payments: () => import('./PaymentsLayout.vue') },
    pages: [
      { path: 'payments/summary', name: 'summary', component: () => import('./summary/PaymentSummary.vue') },
      { path: 'payments/history', name: 'history', component: () => import('./lists/PaymentHistory.vue') },
      {
        path: 'payments/details',
        name: 'payments_details',
        component: () => import('./lists/PaymentDetails.vue'),
      },
      {
        path: 'accounts/payment_settings',
        name: 'payment_settings',
        component: () => import('./settings/PaymentSettings.vue'),
      },
    ],
  },
})
