import { type Flag, type Id, isSet } from '@/core/session/records'
import { t } from './texts'

/** What a partner earns on top once its sales reach a tier. */
export interface PerformanceBonus {
  /** A rule keeps its bonus while that is switched off. */
  status?: Flag
  based_on: 'sales_amount' | 'order_numbers'
  based_on_range: 'per_month' | 'total'
  paid_as: 'for_each_order' | 'for_each_order_past_each_tier' | 'fixed_bonus'
  /** "%", or the sign of the currency that amounts are in. */
  type: string
  tiers: { condition: Id; value: Id; key?: Id }[]
}

/** A rule's bonus, if it pays one. Without any the server may send an empty list. */
export const bonusInForce = (bonus?: PerformanceBonus) =>
  bonus?.tiers?.length && isSet(bonus.status ?? 1) ? bonus : undefined

const CENT = 0.01

/** Each tier with where it begins and ends, and what it brings; they rise, however they were typed. */
export function tierRows({ based_on, type, tiers }: PerformanceBonus, currency = '$') {
  const sign = type && type !== '%' ? type : currency
  const isMoney = based_on === 'sales_amount'
  const amount = (value: Id) => (isMoney ? `${sign}${value}` : String(value))
  const orders = isMoney ? '' : ` ${t('BONUS_ORDERS')}`
  const rising = tiers.toSorted((one, other) => Number(one.condition) - Number(other.condition))
  return rising.map(({ condition, value }) => {
    const next = rising.find((tier) => Number(tier.condition) > Number(condition))
    const last = next && Number((Number(next.condition) - (isMoney ? CENT : 1)).toFixed(2))
    return {
      range: `${amount(condition)}${last === undefined ? '+' : `~${amount(last)}`}${orders}`,
      bonus: type === '%' ? t('BONUS_SHARE', [value]) : `${sign}${value}`,
    }
  })
}
