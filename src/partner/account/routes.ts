/*
 * Declares the partner's account pages and the page for referring friends, each with its path, its
 * route name and its component. Components and the layout are dynamic imports, so their code loads
 * when the import function is called, not with this table.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    layouts: { accounts: () => import('./frame/SettingsLayout.vue') },
    pages: [
      { path: 'accounts/basic_info', name: 'basic_info', component: () => import('./profile/BasicInfo.vue') },
      {
        path: 'accounts/company_info',
        name: 'company_info',
        component: () => import('./company/CompanyInfo.vue'),
      },
      {
        path: 'accounts/channels',
        name: 'channel',
        // The route is named `channel`, in the singular, while its path ends in `channels`;
        // navigation by name needs the singular.
        component: () => import('./channels/PartnerChannels.vue'),
      },
      {
        path: 'accounts/account_management',
        name: 'account_management',
        component: () => import('./subAccounts/SubAccountManagement.vue'),
      },
      {
        path: 'accounts/login_information',
        name: 'login_information',
        component: () => import('./login/LoginInformation.vue'),
      },
      {
        path: 'accounts/shipping_address',
        name: 'shipping_address',
        component: () => import('./addresses/ShippingAddressPage.vue'),
      },
      {
        path: 'accounts/email_settings',
        name: 'email_settings',
        component: () => import('./mails/PartnerEmailSettings.vue'),
      },
      { path: 'refer-friend', name: 'refer_friend', component: () => import('./refer/ReferFriend.vue') },
    ],
  },
})
