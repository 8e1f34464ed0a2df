import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    ROUTE_SHOPIFY_KEY1: 'Connect your store',
    ROUTE_SHOPIFY_KEY4: 'Back',
    ROUTE_SHOPIFY_KEY5: 'Log in',
    ROUTE_SHOPIFY_KEY6: 'User name or e-mail',
    ROUTE_SHOPIFY_KEY7: 'Password',
    ROUTE_SHOPIFY_KEY15: 'Choose a brand',
    ROUTE_SHOPIFY_KEY16: 'Connect',
    ROUTE_SHOPIFY_KEY17: 'Use your Quillanderix brand account, not the one of your store.',
  },
  () => import('./texts.zh'),
)
