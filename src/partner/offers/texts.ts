import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  FREE_SAMPLE: 'Free Sample',
  NEW_PRODUCT_AMAZON_TEXT1: 'Amazon',
  PRODUCTS_CARD_BTN1: 'Get link',
  PRODUCTS_CARD_BTN2: 'Apply',
  PRODUCT_ATT_COMM: 'ATT Comm:',
  PRODUCT_AV_COMM: 'AV Comm:',
  PRODUCT_COMM: 'Comm:',
  PRODUCT_DISCOUNT: '{0}% OFF',
  PRODUCT_DISCOUNT_END: 'Discount End Date: {0}',
  PRODUCT_DISCOUNT_START: 'Discount Start Date: {0}',
  PRODUCT_FAVORITE: 'Favourite',
  PRODUCT_OLD_PRICE: 'Before:',
  PRODUCT_OPEN: 'Details of {name}',
  PRODUCT_PAYOUT: 'Est. Payout:',
  PRODUCT_RATINGS: '{0} ratings',
  PRODUCT_SELECT: 'Select {name}',
  PRODUCT_SITE: 'Site of {name}',
  PRODUCT_STARS: '{count} star | {count} stars',
})
