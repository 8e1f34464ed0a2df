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

export const newTier = ({ tiers }: BonusValues) => ({
  condition: '',
  value: '',
  key: Math.max(...tiers.map(({ key }) => key)) + 1,
})

const numberOf = (text: string) => (text.trim() && Number.isFinite(Number(text)) ? Number(text) : NaN)

export function bonusProblem(bonus: BonusValues) {
  const { status, paid_as, based_on, based_on_range, tiers } = bonus
  if (!status) return
  if (!paid_as || !based_on || !based_on_range || tiers.some(({ condition, value }) => !condition || !value))
    return t('BONUS_RULE_TEXT1')

  const thresholds = tiers.map(({ condition }) => numberOf(condition))
  if (based_on === 'sales_amount' && !thresholds.every((amount) => amount > 0)) return t('BONUS_RULE_TEXT3')
  if (based_on === 'order_numbers' && !thresholds.every(Number.isInteger)) return t('BONUS_RULE_TEXT2')

  const most = isFixed(bonus) ? Infinity : 100
  if (!tiers.every(({ value }) => numberOf(value) > 0 && numberOf(value) <= most))
    return t(isFixed(bonus) ? 'BONUS_RULE_TEXT3' : 'BONUS_RULE_TEXT2')
}
