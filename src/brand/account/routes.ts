/*
 * Registers the brand's account pages as routes. Each page component sits behind a dynamic import,
 * so its code loads only when the route needs it. Some routes name a view permission as `scope` in
 * their meta; those for brand integration, account permission and sub-accounts name none.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * Names are written with hyphens in some routes and underscores in others ('order-settings',
 * 'brand_integration'), so whoever navigates by name must copy them exactly.
 */
export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'account/details/program-settings',
        name: 'program-settings',
        component: () => import('./programme/ProgramSettingsPage.vue'),
        meta: { scope: 'view_program_settings' },
      },
      {
        path: 'account/details/edit/:guide?',
        name: 'account-edit',
        // The `guide` part may be left out: 'account/details/edit' opens this page as well.
        component: () => import('./details/AccountDetailsPage.vue'),
        meta: { scope: 'view_account_details' },
      },
      {
        path: 'account/details/brand-integration',
        name: 'brand_integration',
        component: () => import('./group/BrandIntegrationPage.vue'),
      },
      {
        path: 'account/details/order-settings',
        name: 'order-settings',
        component: () => import('./orders/OrderSettingsPage.vue'),
        meta: { scope: 'view_shopify_settings' },
      },
      {
        path: 'account/details/account-permission',
        name: 'account_permission',
        component: () => import('./users/AccountPermissionPage.vue'),
      },
      {
        path: 'account/details/login-info',
        name: 'login-info',
        component: () => import('./login/LoginInfoPage.vue'),
        meta: { scope: 'view_login_info' },
      },
      {
        path: 'account/details/email-setting',
        name: 'email-setting',
        component: () => import('./mail/EmailSettingsPage.vue'),
        meta: { scope: 'view_email_settings' },
      },
      {
        path: 'account/details/sub-account',
        name: 'sub-account',
        component: () => import('./users/SubAccountsPage.vue'),
      },
    ],
  },
})
