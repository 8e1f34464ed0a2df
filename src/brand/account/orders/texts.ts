/*
 * Texts of the order settings by key: the English ones stand here, and those of texts.zh load
 * through a dynamic import.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * Keys stand in string order, which puts KEY10 before KEY2, so their numbers say nothing about the
 * place on the page. KEY5 breaks off where KEY6 goes on.
 */
export const t = defineTexts(
  {
    ACCOUNT_DETAILS_KEY8: 'Order settings',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY1: 'Show orders by',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY10: 'Let Quillanderix read your store while you are logged out of it',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY2: 'Order ID',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY3: 'Order name',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY4: 'Save',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY5:
      'These settings are for Shopify stores. If you have one, install our app from the',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY6: 'Shopify App Store',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY7:
      "The order ID is the long number in the address of the order's page in Shopify.",
    ACCOUNT_DETAILS_ORDER_SETTING_KEY8: 'The order name is what your customers see, such as #1042.',
    ACCOUNT_DETAILS_ORDER_SETTING_KEY9: 'Access to your store',
  },
  () => import('./texts.zh'),
)
