/*
 * Finds which commission rules, among those that pay a share of sales, bear on one product.
 * `rateHistory` looks back and turns the starts and ends of the rules into a line of rate changes.
 * `specialRuleFor` looks at the present and takes the first special rule that fits, not the
 * highest. Both put the brand's special rules through the same tests for kind, partner and
 * product, and the second also wants the rule active and decidable before a sale.
 */
import dayjs from 'dayjs'
import { now, type Brand, type Product, type Relation, type World } from '~sandbox/core'
import { defaultRules } from '../commission/rule-samples'
import { isMeantFor, rulesOf, statusOf, type Rule } from '../commission/rules.records'

/**
 * One test for each condition on a product. The positive ones need a single match among `named`;
 * the `_not` ones need that there is no match.
 */
const tests: Record<string, (product: Product, named: string[]) => boolean> = {
  skus: ({ sku }, named) => named.includes(sku),
  skus_not: ({ sku }, named) => !named.includes(sku),
  sku_contains: ({ sku }, named) => named.some((part) => sku.includes(part)),
  sku_begin_with: ({ sku }, named) => named.some((part) => sku.startsWith(part)),
  sku_end_with: ({ sku }, named) => named.some((part) => sku.endsWith(part)),
  parent_asin: ({ parent_asin }, named) => named.includes(parent_asin),
  parent_asin_not: ({ parent_asin }, named) => !named.includes(parent_asin),
}
/**
 * All conditions must hold, and a field without a test here counts as met. A rule without
 * conditions therefore covers every product.
 */
const covers = ({ conditions }: Rule, product: Product) =>
  Object.entries(conditions).every(([field, named]) => tests[field]?.(product, named) ?? true)

const isShareOfSales = ({ model, aff_ba_unit, isOff }: Rule) =>
  model === 'cps' && aff_ba_unit === '%' && !isOff

/** The best rate that a product could earn on these channels: a point for each change, oldest first. */
export function rateHistory(world: World, brand: Brand, product: Product, approved: Relation[]) {
  const base = defaultRules(brand).filter(isShareOfSales)
  const special = rulesOf(world, brand).filter(
    (rule) => isShareOfSales(rule) && isMeantFor(rule, approved) && covers(rule, product),
  )
  // A rule counts from its start up to, but not including, its end, so at the moment when one rule
  // gives way to the next only the new one applies.
  const bestAt = (time: number, rules: Rule[]) =>
    rules
      .filter(({ start, end }) => start <= time && time < end)
      .sort((one, other) => Number(other.aff_ba) - Number(one.aff_ba))[0]

  // The best rate can change only where a rule starts or ends, so only these moments are tried.
  // With a base of 5 from time 100 and a special 8 from 300 to 500, the points are 100 with 5, 300
  // with 8 and 500 with 5. Moments at which the winner stays the same are dropped afterwards.
  return [...base, ...special]
    .flatMap(({ start, end }) => [start, end])
    .filter((time) => time <= now())
    .sort((one, other) => one - other)
    .flatMap((time) => {
      // A special rule wins over the base even when its rate is lower.
      const rule = bestAt(time, special) ?? bestAt(time, base)
      return rule ? { time, rule } : []
    })
    .filter(({ rule }, place, all) => rule !== all[place - 1]?.rule)
    .map(({ time, rule }) => ({
      datetime: dayjs.unix(time).format('YYYY-MM-DD'),
      commission_rate: Number(rule.aff_ba),
      rule_type: base.includes(rule) ? 'normal' : 'special',
    }))
}

/** The conditions on the partner, which `isMeantFor` checks. */
const ofPartner = /^(medium|publisher)(_not)?$|^partner_group$/
/**
 * `covers` lets unknown conditions pass, so a rule that depends on something else, such as the
 * buyer, must be kept out here before it can price a product.
 */
const isKnownBefore = ({ conditions }: Rule) =>
  Object.keys(conditions).every((field) => field in tests || ofPartner.test(field))

/** The special rule that prices a product now, whoever buys it; without one the brand's default does. */
export const specialRuleFor = (world: World, brand: Brand, product: Product, approved: Relation[]) =>
  rulesOf(world, brand).find(
    (rule) =>
      isShareOfSales(rule) &&
      statusOf(rule) === 'active' &&
      isKnownBefore(rule) &&
      isMeantFor(rule, approved) &&
      covers(rule, product),
  )
