/*
 * Turns a stored bonus into values that a form can edit, and checks its tiers. `bonusValues` gives
 * at least one tier, which `newTier` relies on, and `tierProblems` answers in the order of the
 * tiers.
 */
import type { PerformanceBonus } from '@/shared/commission/bonus'
import { t } from './texts'

export interface BonusValues extends PerformanceBonus {
  status: boolean
  tiers: { condition: string; value: string; key: number }[]
}

/** A copy to edit; fields that the form doesn't know travel along. */
export const bonusValues = (stored?: PerformanceBonus): BonusValues => ({
  paid_as: 'for_each_order',
  based_on: 'sales_amount',
  based_on_range: 'per_month',
  type: '%',
  ...stored,
  status: Number(stored?.status) === 1,
  tiers: (stored?.tiers?.length ? stored.tiers : [{ condition: '', value: '', key: 0 }]).map(
    (tier, place) => ({
      ...tier,
      condition: String(tier.condition ?? ''),
      value: String(tier.value ?? ''),
      key: Number(tier.key ?? place),
    }),
  ),
})

export const isFixed = ({ paid_as }: PerformanceBonus) => paid_as === 'fixed_bonus'

/**
 * Keys 0 and 2 give 3, where counting the tiers would give 2 a second time. Without any tier,
 * `Math.max` would yield -Infinity.
 */
export const newTier = ({ tiers }: BonusValues) => ({
  condition: '',
  value: '',
  key: Math.max(...tiers.map(({ key }) => key)) + 1,
})

/**
 * `Number` makes 0 of a blank text; here it is NaN, which fails every comparison and
 * `Number.isInteger`.
 */
const numberOf = (text: string) => (text.trim() && Number.isFinite(Number(text)) ? Number(text) : NaN)

type Tier = BonusValues['tiers'][number]

/** What is wrong with each tier; one kind of mistake at a time. */
export function tierProblems(bonus: BonusValues) {
  const { status, paid_as, based_on, based_on_range, tiers } = bonus
  if (!status) return []
  const isUnset = !paid_as || !based_on || !based_on_range
  const isByAmount = based_on === 'sales_amount'
  // A fixed bonus is a sum of money without an upper bound, any other a percentage.
  const most = isFixed(bonus) ? Infinity : 100
  // Earlier entries win: an empty field is told before a wrong number.
  const mistakes: [text: Parameters<typeof t>[0], isMade: (tier: Tier) => boolean][] = [
    ['BONUS_RULE_TEXT1', ({ condition, value }) => isUnset || !condition || !value],
    isByAmount
      ? ['BONUS_RULE_TEXT3', ({ condition }) => !(numberOf(condition) > 0)]
      : ['BONUS_RULE_TEXT2', ({ condition }) => !Number.isInteger(numberOf(condition))],
    [
      isFixed(bonus) ? 'BONUS_RULE_TEXT3' : 'BONUS_RULE_TEXT2',
      ({ value }) => !(numberOf(value) > 0 && numberOf(value) <= most),
    ],
  ]
  // Finds the first mistake that any tier makes; then only the tiers that make it get its text.
  const [text, isMade] = mistakes.find(([, isMadeIn]) => tiers.some(isMadeIn)) ?? []
  return tiers.map((tier) => isMade?.(tier) && t(text!))
}
