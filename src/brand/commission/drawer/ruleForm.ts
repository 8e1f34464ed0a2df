import { DAY, inZone } from '@/core/dates'
import { formatTime } from '@/core/format'
import type { Id } from '@/core/session/records'
import {
  type CommissionModel,
  type CommissionRule,
  type RateUnit,
  type RuleStatus,
  models,
  rateFault,
} from '@/shared/commission/rule'
import { firstSecond, lastSecond } from '../days'
import { type ConditionRow, conditionsOf, rowsOf } from '../rules/conditions'
import { withStatus } from '../rules/rows'
import { type BonusValues, bonusValues, isFixed } from './bonusForm'
import { t } from './texts'

export interface RuleValues {
  name: string
  aff_ba: string
  aff_ba_unit: RateUnit
  /** Days in the brand's zone; a cleared picker leaves null. */
  start: string | null
  end: string | null
  /** The rule begins when it is saved. */
  pickNow: boolean
  desc: string
  status: RuleStatus
  rows: ConditionRow[]
  bonus: BonusValues
}

const dayOf = (time?: Id) => formatTime(time, DAY, '')
/** A copy with its model's former dates would be over before it began. */
const dayToCome = (time?: Id) => (Number(time) * 1000 > Date.now() ? dayOf(time) : '')

/** The form of a new rule, or of a stored one. */
export const ruleValues = (rule?: CommissionRule, isCopy = false): RuleValues => ({
  name: rule?.name ?? '',
  aff_ba: String(rule?.aff_ba ?? ''),
  aff_ba_unit: rule?.aff_ba_unit ?? '%',
  start: (isCopy ? dayToCome : dayOf)(rule?.start_timestamp),
  end: (isCopy ? dayToCome : dayOf)(rule?.end_timestamp),
  pickNow: false,
  desc: rule?.desc ?? '',
  status: !rule || isCopy || rule.process_status === 'schedule' ? 'active' : rule.process_status,
  rows: rowsOf(rule?.conditions),
  bonus: bonusValues(rule?.performance_bonus),
})

export const hasUnit = (model: CommissionModel) => model !== 'cpi' && model !== 'cpc'

export function rateProblem({ aff_ba, aff_ba_unit }: RuleValues, model: CommissionModel, floor: number) {
  if (model === 'cpc') return (rateFault(aff_ba, 'ORIC') || !Number(aff_ba)) && t('MODAL_TOOLS_RULES_KEY26')
  // A price per install has the bounds of a percentage.
  const least = model === 'cps' ? floor : 0
  const fault = rateFault(aff_ba, model === 'cpi' ? '%' : aff_ba_unit, least)
  return (
    fault &&
    (fault === 'format' ? t('MODAL_TOOLS_RULES_KEY26') : t('ACCOUNT_DETAIL_SETTING_KEY28_1', [least]))
  )
}

/** Rules per click run for whole months. */
function timesOf({ start, end, pickNow }: RuleValues, model: CommissionModel) {
  const [from, to] = [start!, end!]
  const isByMonth = model === 'cpc'
  return {
    start_timestamp: pickNow ? 'now' : firstSecond(isByMonth ? `${from.slice(0, 7)}-01` : from),
    end_timestamp: lastSecond(isByMonth ? `${to.slice(0, 7)}-${inZone(`${to} 12:00`).daysInMonth()}` : to),
  }
}

const fieldsOf = (
  { name, aff_ba, aff_ba_unit, desc, bonus }: RuleValues,
  model: CommissionModel,
  symbol: string,
) => ({
  name,
  aff_ba,
  aff_ba_unit: hasUnit(model) ? aff_ba_unit : ('ORIC' as const),
  desc,
  performance_bonus: { ...bonus, type: isFixed(bonus) ? symbol : '%' },
  ...models[model].field,
})

export const createRequest = (values: RuleValues, model: CommissionModel, symbol: string) => ({
  ...fieldsOf(values, model, symbol),
  ...timesOf(values, model),
  process_status: values.status,
  conditions: conditionsOf(values.rows),
})

export function updateRequest(
  values: RuleValues,
  model: CommissionModel,
  symbol: string,
  stored: CommissionRule,
) {
  const times: Record<'start_timestamp' | 'end_timestamp', Id> = timesOf(values, model)
  // What wasn't touched keeps its second: a rule that began "now" must not move back to midnight.
  if (!values.pickNow && values.start === dayOf(stored.start_timestamp))
    times.start_timestamp = stored.start_timestamp
  if (values.end === dayOf(stored.end_timestamp)) times.end_timestamp = stored.end_timestamp
  return {
    ...fieldsOf(values, model, symbol),
    ...withStatus(times, values.status),
    id: String(stored.id),
    add_mediums: values.rows.find(({ type }) => type === '2')?.values,
    add_publisher: values.rows.find(({ type, compare }) => type === '10' && compare !== '2')?.values,
  }
}
