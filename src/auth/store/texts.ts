/*
 * Holds the English texts for connecting a store and hands them to defineTexts together with a
 * loader for the Chinese ones, whose module is imported only when that loader is called.
 */
import { defineTexts } from '@/core/i18n/texts'
import { SUPPORT_EMAIL } from '@/core/settings'

/**
 * The keys tie the two languages together: renaming one here means renaming it in texts.zh.ts and
 * wherever `t` is called with it. {0} in KEY8 is the place of a value, so a new wording has to
 * keep it.
 */
export const t = defineTexts(
  {
    ROUTE_SHOPIFY_KEY1: 'Connect your store',
    ROUTE_SHOPIFY_KEY4: 'Back',
    ROUTE_SHOPIFY_KEY5: 'Log in',
    ROUTE_SHOPIFY_KEY6: 'Username or e-mail',
    ROUTE_SHOPIFY_KEY7: 'Password',
    ROUTE_SHOPIFY_KEY15: 'Choose a brand',
    ROUTE_SHOPIFY_KEY16: 'Connect',
    ROUTE_SHOPIFY_KEY17: 'Use your Quillanderix brand account, not the one of your store.',
    ROUTE_SHOPIFY_KEY9: SUPPORT_EMAIL,
    ROUTE_SHOPIFY_KEY2: 'I have a Quillanderix account',
    ROUTE_SHOPIFY_KEY3: 'Open a new account',
    ROUTE_SHOPIFY_KEY8: 'This {0} already has an account. Go back and connect that one, or write to us.',
    ROUTE_SHOPIFY_KEY10: 'e-mail address',
    ROUTE_SHOPIFY_KEY11: 'store',
    ROUTE_SHOPIFY_KEY12: 'Your username and password have been sent to',
    ROUTE_SHOPIFY_KEY13: "your store's e-mail address",
    ROUTE_SHOPIFY_KEY14: 'If they do not arrive, write to',
    STORE_ACCOUNT_READY: 'Your account is ready',
    STORE_LOGIN_NOW: 'Login Now',
    STORE_NOT_CHECKED: 'Your store could not be checked',
    STORE_RANDOM_EMAIL: 'Use a random e-mail address',
  },
  () => import('./texts.zh'),
)
