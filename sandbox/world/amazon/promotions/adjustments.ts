/*
 * Works out how a promotion lowers the commission on its product. adjustmentOf derives state, span
 * and percentage from the promotion, rulesFor finds the commission rules that fit the product, and
 * lowered applies the one to the other. feedAdjustment joins them for the product feed.
 */
import { now, type BrandCall, type Product, type Relation, type World } from '~sandbox/core'
import { defaultRules } from '~sandbox/world/commission/rule-samples'
import { isMeantFor, rulesOf, statusOf, type Rule } from '~sandbox/world/commission/rules.records'
import { promotions, type Promotion } from '~sandbox/world/offers/promotions.records'
import { clockIn } from './clock'

const DAY = 86_400

export function adjustmentOf(one: Promotion) {
  if (!one.adjustment) return undefined
  const isCancelled = one.adjustment === 'cancelled' || one.held === 'Canceled'
  // Being cancelled outranks the dates. A promotion that starts before it was created takes effect
  // a day after its creation. Discount type 1 is a percentage already; otherwise 15 off a full
  // price of 60 becomes 25.
  return {
    status: isCancelled ? 'cancelled' : one.end > now() ? 'enabled' : 'expired',
    start: one.start < one.created ? one.created + DAY : one.start,
    end: one.end,
    percent: one.discount_type === 1 ? one.discount_value : (one.discount_value / one.full_price) * 100,
  }
}

/**
 * A rate of 8 lowered by 25 percent gives 6, rounded to two decimals.
 */
export const lowered = ({ aff_ba }: Rule, percent: number) =>
  Number((Number(aff_ba) * (1 - percent / 100)).toFixed(2))

const isAboutPartners = (field: string) => /^(medium|publisher|partner_group)/.test(field)

/** The rules in force that depend on nothing but product and partner, by priority. */
function rulesFor({ world, brand }: BrandCall, product: Product) {
  const facts: Record<string, string> = {
    skus: product.sku,
    parent_asin: product.parent_asin,
    cates: product.category_name,
  }
  // Partner conditions pass here and are left to isMeantFor. A field ending in '_not' holds when
  // the fact is missing from its values; a product without the fact fails both forms.
  const holds = ([field, values]: [string, string[]]) => {
    const fact = facts[field.replace('_not', '')]
    return isAboutPartners(field) || (fact && values.includes(fact) !== field.endsWith('_not'))
  }
  // The brand's own rules stand before the defaults and callers take the first match, so this
  // order decides. A rule without conditions fits every product.
  return [...rulesOf(world, brand), ...defaultRules(brand)].filter(
    (rule) =>
      rule.model === 'cps' &&
      statusOf(rule) === 'active' &&
      rule.aff_ba_unit === '%' &&
      Object.entries(rule.conditions).every(holds),
  )
}
/**
 * A single partner condition is enough to make a rule private.
 */
const isPrivate = ({ conditions }: Rule) => Object.keys(conditions).some(isAboutPartners)

/** A promo code lowers private rules only. */
export const publicRule = (call: BrandCall, one: Promotion, product: Product) =>
  one.type === 3 ? undefined : rulesFor(call, product).find((rule) => !isPrivate(rule))
export const privateRule = (call: BrandCall, product: Product, relation: Relation) =>
  rulesFor(call, product).find((rule) => isPrivate(rule) && isMeantFor(rule, [relation]))

/** What the feed shows beside a product's commission. */
export function feedAdjustment(call: BrandCall, product: Product) {
  // The first promotion with an enabled adjustment and a public rule wins; if there is none, the
  // result is undefined.
  for (const one of call.world.get(promotions)) {
    const adjustment = one.product === product.id ? adjustmentOf(one) : undefined
    const rule = adjustment?.status === 'enabled' && publicRule(call, one, product)
    if (rule)
      return {
        promotion_id: one.id,
        adj_aff_ba: lowered(rule, adjustment.percent),
        adj_aff_ba_unit: '%',
        adj_start_datetime: clockIn(product.marketplace, adjustment.start),
        adj_end_datetime: clockIn(product.marketplace, adjustment.end),
      }
  }
}

/** By how many percent the commission of a product was lowered at a moment. */
export const decreaseAt = (world: World, product: number, time: number) =>
  world
    .get(promotions)
    .flatMap((one) => (one.product === product && adjustmentOf(one)) || [])
    .find(({ status, start, end }) => status !== 'cancelled' && start <= time && time <= end)?.percent
