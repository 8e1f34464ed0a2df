/*
 * Lists addresses for starting things that don't begin inside the application, grouped under
 * headings with a label for each. Some open a page, and others, such as the end of the month,
 * change the world as soon as they are visited.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  'Links that people were sent': { 'The public form for paying a balance': '/brand/partner_payment' },
  WeChat: {
    'Bind an account (mina lacks the rights, lou a brand)': '/brand/mobile/oauth?name=mobile-login',
    Bills: '/brand/mobile/oauth?name=mobile-bill',
    Report: '/brand/mobile/oauth?name=mobile-reports',
    'The authorisation runs out': '/a/wechat/revoke',
  },
  'Let something happen': {
    'The month ends: Hollin & Rye gets the bill for what it approved in it':
      '/a/account/end_month?brand=11842',
    "Shopify takes the offline token of felix's store away": '/a/shopify_store/revoke?brand=12960',
  },
})) satisfies Entrances
