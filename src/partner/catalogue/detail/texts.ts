import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  ACCOUNT_DETAILS_EDIT_KEY17: 'Category',
  ADVERTISEMENT_TAP1: 'Current',
  ADVERTISEMENT_TAP2: 'Expired',
  DAYS: 'Days',
  DETAILS_CARD1_COPYWRITING6: 'Cookie days',
  DETAILS_CARD1_COPYWRITING7: 'Payment cycle',
  DETAILS_CARD1_COPYWRITING8: 'Products',
  DETAILS_CARD1_COPYWRITING9: 'Listed since',
  DETAILS_PROGRAMME: 'The programme',
  DETAILS_RIGHT_CARD2_BTN: 'Apply',
  DETAILS_RIGHT_CARD2_BTN_CANCEL: 'Cancel',
  DETAILS_RIGHT_CARD2_TITLE: '{0} of {1} channels approved',
  DETAILS_RIGHT_CARD3_BTN3: 'Copy',
  DETAILS_RIGHT_CARD4_BTN: 'Copy',
  DETAILS_RIGHT_CARD4_TAP1: 'Current',
  DETAILS_RIGHT_CARD4_TAP2: 'Expired',
  DETAILS_RIGHT_CARD4_TITLE: 'Tracking code',
  DETAILS_TO_PRODUCTS: 'See the products',
  MERCHANT_NOT_FOUND: 'This brand does not exist',
  NEW_SIGN_TEXT1: 'Welcome to Quillanderix',
  NEW_SIGN_TEXT2: '{0} invited you to its programme. Read what it offers and answer on this page.',
  NEW_SIGN_TEXT3: 'Have a look',
  NO_COUPON_CODES: 'No codes here',
  PROGRAM_DETAILS_TITLE3: 'Regions',
})
