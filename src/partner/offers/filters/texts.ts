/*
 * Holds the wording of the filters under keys that t looks up, and gathers the part that a menu
 * needs into one object. That part is a function, so the words are read when a menu asks and not
 * on import. Its names empty, noNumber, reversed and negative are the very strings that typedRange
 * returns, so a result can pick its message; rename them in both places.
 */
import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  CATEGORIES_FAILED: 'The categories could not be loaded',
  FILTER_ALL: 'All',
  FILTER_AND_ABOVE: 'and above',
  FILTER_CLEAR: 'Clear filters',
  FILTER_GO: 'Go',
  FILTER_LIMIT: 'Maximum: {0}',
  FILTER_MAX: 'max',
  FILTER_MIN: 'min',
  FILTER_NEGATIVE: 'Enter numbers of 0 or more',
  PRODUCTS_MENUSELECT_ERROR1: 'Enter a minimum or a maximum',
  PRODUCTS_MENUSELECT_ERROR2: 'Enter numbers only',
  PRODUCTS_MENUSELECT_ERROR3: 'The minimum is above the maximum',
  PRODUCTS_MENU_TITLE0: 'Category',
  PRODUCTS_MENU_TITLE2: 'Price',
  PRODUCTS_MENU_TITLE3: 'Discount',
  PRODUCTS_MENU_TITLE4: 'Availability',
  PRODUCTS_MENU_TITLE6: 'Rate',
  PRODUCTS_MENU_TITLE7: 'Review',
  PRODUCTS_MENU_TITLE_ADD_1: 'Brand',
  PRODUCTS_MENU_TITLE_ADD_2: 'Products',
  PRODUCTS_MENU_TITLE_PROMOTION_TAG: 'Promotion Tag',
  SEARCH: 'Search',
  SELECT_ALL: 'Select all',
  TRANS_KEY_AFFILIATE_KEY3: 'Affiliate type',
})

/** What a filter's menu says; a portal hands in its own language. */
export const menuWords = () => ({
  search: t('SEARCH'),
  selectAll: t('SELECT_ALL'),
  andAbove: t('FILTER_AND_ABOVE'),
  min: t('FILTER_MIN'),
  max: t('FILTER_MAX'),
  go: t('FILTER_GO'),
  empty: t('PRODUCTS_MENUSELECT_ERROR1'),
  noNumber: t('PRODUCTS_MENUSELECT_ERROR2'),
  reversed: t('PRODUCTS_MENUSELECT_ERROR3'),
  negative: t('FILTER_NEGATIVE'),
})
/**
 * Derived from menuWords, so a word added there is at once required of whatever else is typed with
 * this.
 */
export type MenuWords = ReturnType<typeof menuWords>
