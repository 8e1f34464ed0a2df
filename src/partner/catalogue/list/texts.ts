import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  ALL_SUCCESS: 'The file is being prepared',
  BRANDS_ALREADY_FOLLOWED: 'The selected brands have been followed',
  BRANDS_CLEAR: 'Clear selection',
  BRANDS_CLEAR_FILTERS: 'Clear filters',
  BRANDS_CLEAR_SEARCH: 'Show all brands',
  BRANDS_KIND: 'Kind of brand',
  BRANDS_MARKETPLACE: 'Amazon marketplace',
  BRANDS_NARROW: 'Filters',
  BRANDS_NONE_LEFT: 'No brand fits these filters',
  BRANDS_NONE_LEFT_HINT: 'Leave one out, or start over.',
  BRANDS_NO_MATCH: 'No brand fits "{word}"',
  BRANDS_NO_MATCH_HINT: 'Look for another name, or in another kind of brand.',
  DECLINED_CARD_BTN1: 'Apply again',
  MIX_ACTION_BAR_BTN1: 'Apply',
  MIX_ACTION_BAR_BTN2: 'Follow',
  MIX_ACTION_BAR_BTN3: 'Unfollow',
  MIX_ACTION_BAR_BTN4: 'Download',
  MIX_ACTION_BAR_CHECK1: 'Select this page',
  MIX_ACTION_BAR_CHECK2: '{count} selected',
  MIX_ACTION_BAR_CHECK3: 'All {total}, on every page',
  MIX_ACTION_BAR_COPYWRITING1: '{total} brand | {total} brands',
  MIX_NO_DATA: 'No brands here yet',
  NEWS_CARD_BTN1: 'Apply',
  NEWS_CARD_BTN2: 'Details',
})
