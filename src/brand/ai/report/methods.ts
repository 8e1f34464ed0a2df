/*
 * Gives promotion methods a name in the language of the report. methodName supplies the locale and
 * the configured types from the brand store on each call, so a Pinia store must be active by then;
 * localizeChannelType does the lookup from its arguments and module data alone.
 */
import { useBrandStore } from '@/core/session/brandStore'
import { type PromotionMethod, sameId } from '@/core/session/records'
import { reportLocale } from './aiText'

/** For the names that the configuration doesn't know. */
const channelTypeNamesZh = new Map(
  Object.entries({
    'Content/Blog': '内容',
    'Coupon/Discount': '优惠券',
    Subnetwork: '子联盟',
    'E-mail': '邮件市场',
    Email: '邮件市场',
    'Cashback/Loyalty': '忠诚和奖励',
    'App/Browser Extension': '移动和平板应用',
    'Shopping/Pricing Comparison': '价格比较',
    'Price Comparison': '价格比较',
    Search: '搜索',
    'Social/Influencer/KOL': '社交购物',
    Other: '其他',
    'Media Buyer': '流量采买',
    'Premium Media': '优质媒体',
    Technology: '技术',
    'Advertising Service': '广告服务',
    Influencer: '红人',
  }),
)

/**
 * Outside Chinese the name passes through unchanged. In Chinese the configured title wins, then
 * the built-in table, then the id, and at last the name itself; an empty title falls through to
 * the next step.
 */
export function localizeChannelType(
  name: string | undefined,
  locale: string,
  types: Partial<PromotionMethod>[] = [],
) {
  if (!name || locale !== 'zh') return name || '-'
  // Both `7` and `PROMOTION_ID_7` yield `7`.
  const number = /^(?:PROMOTION_ID_)?(\d+)$/.exec(name)?.[1]
  return (
    types.find(({ id, en_title, en_name }) => [en_title, en_name, String(id)].includes(String(name)))
      ?.title ||
    channelTypeNamesZh.get(name) ||
    (number && types.find(({ id }) => sameId(id, number))?.title) ||
    name
  )
}

/** The back end names promotion methods in English. */
export const methodName = (name?: string) =>
  localizeChannelType(name, reportLocale(), useBrandStore().commonConfig.promotion_c_id_types)
