import {
  type Brand,
  type BrandCall,
  type World,
  convert,
  records,
  refuse,
  relations,
  toCents,
} from '~sandbox/core'
import { defaultRules } from '../commission/rule-samples'
import { type Rule, isMeantFor, rulesOf } from '../commission/rules.records'

type Pricing = Pick<Rule, 'id' | 'name' | 'aff_ba' | 'aff_ba_unit'>

/** The rules that people chose for rows, by the row's id. All others were priced by the brand's default. */
export const pricedBy = records('priced-by', () => new Map<number, Pricing>())

export const basicRule = (brand: Brand): Pricing => defaultRules(brand)[0]!
export const ruleOf = (world: World, brand: Brand, row: number) =>
  world.get(pricedBy).get(row) ?? basicRule(brand)

export const channelCode = (channel: number) => `QX${String(channel).padStart(8, '0')}`

/** An approved channel, by its code. */
export function memberOf({ world, brand }: BrandCall, mediumId: string) {
  const id = Number(/^QX(\d+)$/.exec(mediumId)?.[1])
  return world
    .get(relations)
    .find((one) => one.brand === brand.id && one.channel === id && one.status === 'adopt')
}

export function specialRules(call: BrandCall, mediumId: string, time: number) {
  const member = memberOf(call, mediumId)
  return rulesOf(call.world, call.brand).filter(
    (rule) =>
      member &&
      rule.model === 'cps' &&
      !rule.isOff &&
      rule.start <= time &&
      time < rule.end &&
      isMeantFor(rule, [member]),
  )
}

/** An amount as typed, in the brand's currency, and the commission that the named rule gives for it. */
export function priced(call: BrandCall, typed: unknown, ruleId: unknown, mediumId: string, time: number) {
  const { brand, input } = call
  if (!/^-?\d*\.?\d+\.?$/.test(String(typed))) refuse(1, 'The amount is not a number')
  const rule =
    [basicRule(brand), ...specialRules(call, mediumId, time)].find(({ id }) => id === Number(ruleId)) ??
    refuse(1, 'This rule does not apply to the order')
  const amount = toCents(convert(Number(typed), input.text('currency') || brand.currency, brand.currency))
  const commission =
    rule.aff_ba_unit === '%' ? toCents((amount * Number(rule.aff_ba)) / 100) : Number(rule.aff_ba)
  return { rule, amounts: { amount, commission } }
}
