/*
 * Serves the fixed lists that screens choose from, and the difficulty of the proof of work, to
 * callers signed in or not.
 */
import type { CommonConfig } from '@/core/session/records'
import { actions, open } from '~sandbox/core'
import * as lists from '~sandbox/core/lists'
import { difficulty } from '~sandbox/core/stamp'

/**
 * unified_categories flattens the tree by one level, with each parent just before its children.
 */
export default actions({
  'common/config': open<CommonConfig>(() => ({
    countries: lists.countries,
    countries_area: lists.areas,
    currencies: lists.currencies,
    categories_tree: lists.categories,
    unified_categories: lists.categories.flatMap((parent) => [parent, ...parent.children]),
    brand_type: ['DTC', 'AMZ', 'WMT'],
    media_categories: lists.categories,
    language: ['English', 'German'],
    language_i18n_map: { English: 'en', German: 'de' },
    promotion_c_id_types: lists.promotionMethods,
  })),
  'user/requirements': open<{ difficulty: number }>(() => ({ difficulty })),
})
