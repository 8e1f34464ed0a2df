/*
 * English texts for the selectors, with the Chinese ones behind an import function. Callers fill
 * `{count}` and `{name}`, so these must survive a rewording. Two keys read `{count} selected`;
 * each is changed on its own.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    COMPONENT_CATEGORY_MULTI_SELECT_TITLE: 'Categories',
    COMPONENT_CATEGORY_MULTI_SELECT_TOTAL: '{count} selected',
    FILTER_NO_MATCH: 'Nothing fits this search',
    FILTER_UNFOLD: 'What belongs to {name}',
    INFLUENCER_FILTERS_KEY5: 'From',
    INFLUENCER_FILTERS_KEY6: 'To',
    INFLUENCER_FILTERS_KEY7: 'Clear',
    INFLUENCER_FILTERS_KEY8: 'Apply',
    MIX_SORT_TITLE: 'Sort by',
    PAYMENT_SETTINGS_PLEASE_SELECT: 'Select',
    SELECTOR_CHOSEN: '{count} selected',
    SELECTOR_CLEAR: 'Clear',
    SELECTOR_CLEAR_ONE: 'Clear {name}',
    SELECTOR_DONE: 'Done',
    SORT_FALLING: 'highest first',
    SORT_RISING: 'lowest first',
  },
  () => import('./texts.zh'),
)
