/*
 * Declares the pages of this feature with their paths, names and permission scopes. Each component
 * is a dynamic import, so its code is fetched only when the import function is called. Six pages
 * share one scope and the `campaign/acc` path prefix; the other two live under reports and billing
 * with scopes of their own.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * One object serves all six campaign pages, so changing the scope here changes it for each of
 * them.
 */
const meta = { scope: 'view_campaigns_menu' } as const

/**
 * The layout's key equals the prefix of the six campaign paths; a page moved to another prefix no
 * longer matches it.
 */
export default defineRoutes({
  brand: {
    layouts: { 'campaign/acc': () => import('./centre/AccCenterLayout.vue') },
    pages: [
      {
        path: 'campaign/acc/dashboard',
        name: 'acc_dashboard',
        component: () => import('./centre/AccCenterDashboard.vue'),
        meta,
      },
      {
        path: 'campaign/acc/campaign',
        name: 'acc_campaign',
        component: () => import('./centre/AccCenterCampaignTab.vue'),
        meta,
      },
      {
        path: 'campaign/acc/creator',
        name: 'acc_creator',
        component: () => import('./centre/AccCenterCreatorTab.vue'),
        meta,
      },
      {
        path: 'campaign/acc/asin',
        name: 'acc_asin',
        component: () => import('./centre/AccCenterAsinTab.vue'),
        meta,
      },
      {
        path: 'campaign/acc/detail',
        name: 'acc_detail',
        component: () => import('./campaign/AccCampaignDetail.vue'),
        meta,
      },
      {
        path: 'campaign/acc/upload-history',
        name: 'acc_history',
        component: () => import('./uploads/AccUploadHistory.vue'),
        meta,
      },
      {
        path: 'reports/upload-acc-transaction',
        name: 'upload_acc_transaction',
        // The upload page takes the reports scope, although the upload history above takes the
        // campaigns one.
        component: () => import('./uploads/UploadAccTransaction.vue'),
        meta: { scope: 'view_reports_menu' },
      },
      {
        path: 'billing/support-report',
        name: 'support_report',
        component: () => import('./campaign/AccPaymentDetail.vue'),
        meta: { scope: 'view_payments_menu' },
      },
    ],
  },
})
