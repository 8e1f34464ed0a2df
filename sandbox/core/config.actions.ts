/*
 * Answers three actions with fixed data: the lists to choose from, the stamp's difficulty and
 * message counts at zero. `unified_categories` is the tree flattened one level, each parent just
 * before its children.
 */
import { actions, both, open } from '~sandbox/core'
import * as lists from './lists'
import { difficulty } from './stamp'

export default actions({
  'common/config': open(() => ({
    countries: lists.countries,
    countries_area: lists.areas,
    currencies: lists.currencies,
    categories_tree: lists.categories,
    unified_categories: lists.categories.flatMap((parent) => [parent, ...parent.children]),
    promotion_c_id_types: lists.promotionMethods,
  })),
  'user/requirements': open(() => ({ difficulty })),
  'message/stats': both(() => ({
    has_down_not_read: false,
    amazon_onboarding: false,
    chat_news_count: 0,
    notice_unread_count: 0,
  })),
})
