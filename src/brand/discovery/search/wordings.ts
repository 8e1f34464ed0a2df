/*
 * Supplies what each kind's page says, from titles and placeholders to example questions and the
 * labels of tags and orders. The entries are functions, so texts are looked up when a page asks
 * for them and not at import. The keys of `tags` and `orders` end up in requests, so renaming one
 * changes what the server receives.
 */
import { menuText } from '@/shared/frame/brand/menuTexts'
import { t as common } from '../texts'
import { t } from './texts'

/**
 * 'PUBLISHER' gives the keys `AI_SEARCH_PUBLISHER_EXAMPLE1` to `AI_SEARCH_PUBLISHER_EXAMPLE4`. `as
 * const` keeps the numbers literal, so the keys can be typed exactly and not as any string.
 */
const examples = (of: 'PUBLISHER' | 'INFLUENCER') =>
  ([1, 2, 3, 4] as const).map((nth) => t(`AI_SEARCH_${of}_EXAMPLE${nth}`))

/**
 * `not_invited` and `followed` replace a panel field, as `quickFields` says, and the other tags
 * travel together in `quick_search`. `sortFields` splits an order at its blank: 'global_rank desc'
 * becomes the field `global_rank` and the direction `desc`, while `nes_desc` has no blank and goes
 * out whole as the field.
 */
const channel = () => ({
  page: menuText('COMPONENT_SIDE_MENU_KEY12'),
  reasons: { name: 'publisher_ai_recommend' as const },
  list: t('PARTNER_FILTERS_KEY15'),
  picks: t('AI_RECOMMEND_OTHER_PUBLISHERS_TITLE'),
  range: 'PARTNER_PAGINATION_SHOWING_PUBLISHERS' as const,
  keyword: t('PARTNER_FILTERS_KEY8'),
  question: t('AI_SEARCH_PUBLISHER_PLACEHOLDER'),
  examples: examples('PUBLISHER'),
  tags: {
    not_invited: t('AI_SEARCH_QUICK_NOT_INVITED'),
    top_performing: t('AI_SEARCH_QUICK_TOP_TRANSACTIONS'),
    high_conversion_rate: t('AI_SEARCH_QUICK_HIGH_CONVERSION'),
    promoted_similar_products: t('AI_SEARCH_QUICK_SIMILAR_PRODUCTS'),
    amazon_publishers: t('AI_SEARCH_QUICK_AMAZON_PUBLISHERS'),
    followed: t('AI_SEARCH_QUICK_FOLLOWED'),
  },
  orders: {
    default_publishers: common('PARTNER_FILTERS_KEY6_3'),
    new_publishers: common('PARTNER_FILTERS_KEY6_4'),
    'avg_monthly_visits desc': `${common('PARTNER_FILTERS_KEY6_1')} ↓`,
    'global_rank desc': `${common('COMPONENT_PUBLISHER_MODAL_KEY25')} ↓`,
    'category_rank desc': `${common('COMPONENT_PUBLISHER_MODAL_KEY27')} ↓`,
    nes_desc: `${t('PARTNER_PUBLISHER_SORT_NETWORK_EARNINGS')} ↓`,
    epc_desc: `${t('PARTNER_PUBLISHER_SORT_EPC')} ↓`,
  },
})

/**
 * Both tags here stand for panel fields, so neither ends up in `quick_search`.
 */
const influencer = () => ({
  page: common('BREAD_INFLU_DISCOVERY'),
  reasons: { name: 'influencer_ai_recommend' as const },
  list: t('PARTNER_FILTERS_KEY16'),
  picks: t('AI_RECOMMEND_OTHER_INFLUENCERS_TITLE'),
  range: 'PARTNER_PAGINATION_SHOWING_INFLUENCERS' as const,
  keyword: common('INFLUENCER_FILTERS_KEY16'),
  question: t('AI_SEARCH_INFLUENCER_PLACEHOLDER'),
  examples: examples('INFLUENCER'),
  tags: { not_invited: t('AI_SEARCH_QUICK_NOT_INVITED'), followed: t('AI_SEARCH_QUICK_FOLLOWED') },
  orders: {
    default_publishers: common('PARTNER_FILTERS_KEY6_3'),
    new_publishers: common('PARTNER_FILTERS_KEY6_4'),
    'fans desc': `${t('INFLUENCER_FILTERS_KEY4')} ↓`,
  },
})

/** What each kind's page says, with its quick tags and orders by the names that requests have for them. */
export const wordings: Record<
  'channel' | 'influencer',
  () => ReturnType<typeof channel | typeof influencer>
> = { channel, influencer }
