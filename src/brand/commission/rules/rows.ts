import { formatTime } from '@/core/format'
import { isSet } from '@/core/session/records'
import type { CommissionModel, CommissionRule, RuleStatus } from '@/shared/commission/rule'
import type { RuleTimes } from './rules.api'
import { t } from './texts'

export type RuleType = 'default' | 'special'
export type View = 'normal' | 'expire'

export interface RuleRow extends CommissionRule {
  type: RuleType
}

/** The brand's own running rules: they have a number, and their place and status can be changed. */
export const isOrderable = (row: RuleRow, view: View) =>
  view === 'normal' && row.type !== 'default' && !isSet(row.is_white_asin_commission)

/** The `sort` of a row that is dropped at `to`, or nothing if it may not go there. */
export function sortOfDrop(rows: RuleRow[], from: number, to: number, model: CommissionModel, view: View) {
  if (to < 0 || to >= rows.length) return
  if (model !== 'cps' && model !== 'cpi') return to
  // These lists begin with the default rule, which isn't counted.
  const whitelisted = rows.findIndex((row) => isSet(row.is_white_asin_commission))
  return isOrderable(rows[from]!, view) && to !== 0 && to !== whitelisted ? to - 1 : undefined
}

const statuses = {
  active: { label: 'MODAL_TOOLS_RULES_KEY28', moves: ['expired'] },
  offline: { label: 'MODAL_TOOLS_RULES_KEY29', moves: ['active', 'expired'] },
  expired: { label: 'MODAL_TOOLS_RULES_KEY30', moves: [] },
  schedule: { label: 'MODAL_TOOLS_RULES_KEY31', moves: ['offline', 'expired'] },
} as const

export const shownStatus = (status: RuleStatus) => (status in statuses ? status : 'active')
export const statusText = (status: RuleStatus) => t(statuses[shownStatus(status)].label)
export const movesOf = (status: RuleStatus): readonly RuleStatus[] =>
  status in statuses ? statuses[status].moves : (Object.keys(statuses) as RuleStatus[])

/** The server knows only on and off; a rule expires by ending now. */
export const withStatus = (times: Omit<RuleTimes, 'process_status'>, status: RuleStatus): RuleTimes => ({
  start_timestamp: times.start_timestamp,
  end_timestamp: status === 'expired' ? 'now' : times.end_timestamp,
  process_status: status === 'offline' ? 'offline' : 'active',
})

export function durationText({ start_timestamp, end_timestamp, type }: RuleRow, now = Date.now() / 1000) {
  const [start, end] = [Number(start_timestamp), Number(end_timestamp)]
  const text = (time: number) => formatTime(time, 'L h:mm:ss A')
  if (type === 'default' && start < now && now < end) return `${text(start)} ~ `
  return start > end ? '--' : `${text(start)} ~ ${text(end)}`
}
