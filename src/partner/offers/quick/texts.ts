import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  QUICK_LINKS_COMM: 'Comm. {0}',
  QUICK_LINKS_GENERATE: 'Make link',
  QUICK_LINKS_GET_LINK: 'Get link',
  QUICK_LINKS_GET_STORE_LINK: 'Get shop link',
  QUICK_LINKS_GUIDE: 'How it works',
  QUICK_LINKS_INVALID_URL: 'Enter a whole address, beginning with https://',
  QUICK_LINKS_JOIN: 'Apply',
  QUICK_LINKS_NOT_FOUND: 'No such product was found.',
  QUICK_LINKS_NOT_FOUND_DESC: 'None of our brands offers this page.',
  QUICK_LINKS_NOT_PARTNERED: 'Not partnered',
  QUICK_LINKS_PARTNERED: 'Partnered',
  QUICK_LINKS_PLACEHOLDER: 'Paste the address of a product or shop',
  QUICK_LINKS_PRODUCT_LINK: 'Product link',
  QUICK_LINKS_STORE_LINK: 'Shop link',
  QUICK_LINKS_SUBTITLE: 'For any page of our brands',
  QUICK_LINKS_SUGGEST_DESC: 'These are similar.',
  QUICK_LINKS_TITLE: 'Make a link',
  SUGGESTED: 'Suggested',
})
