/*
 * Holds the English texts of the list of Amazon links, from its filters and column heads to the
 * messages about copying, and gives them out by key through `t`. The slot {name} in LINKS_COPY is
 * filled by the caller, so renaming it here means renaming it there as well.
 */
import { defineTexts } from '@/core/i18n/texts'

const texts = {
  ALL_COPY_SUCCESS2: 'Copied',
  BRAND_NAME_ID2: 'Brand (ID)',
  COMMON_MESSAGE_KEY5: 'It could not be copied',
  DETAILS_TEXT10: 'All',
  DETAILS_TEXT11: 'Search',
  DETAILS_TEXT12: 'Reset',
  FILTERS: 'Filters',
  LINKS_CHOOSE_TYPE: 'Select a Type',
  LINKS_COPY: 'Copy {name}',
  LINKS_EMPTY_HINT: 'The links that you make for Amazon products and brands are listed here.',
  LINKS_TO_OFFERS: 'Amazon offers',
  PRODUCT_OFF_SHELF: 'This product is no longer on offer.',
  PRODUCT_TABLE_ADD_LINK_TYPE: 'Link type',
  PRODUCT_TABLE_ADD_LINK_TYPE1: 'Brand links',
  PRODUCT_TABLE_ADD_LINK_TYPE2: 'Product links',
  PRODUCT_TABLE_TITLE1: 'ASIN',
  PRODUCT_TABLE_TITLE2: 'Product name',
  PRODUCT_TABLE_TITLE3: 'Channel',
  PRODUCT_TABLE_TITLE4: 'Short link',
  PRODUCT_TABLE_TITLE5: 'Smart link',
  PRODUCT_TABLE_TITLE6: 'Created',
  PRODUCT_TABLE_TITLE7: 'UID',
  PRODUCT_TABLE_TITLE8: 'Brand ID',
  PRODUCT_TABLE_TITLE_DATE: 'Date',
  ROUTE_AMAZON_KEY1: 'Amazon associate tag',
}

export const t = defineTexts(texts)
