/*
 * Turns the toolbar's draft into the query for conversions, and gives rows their keys and amounts
 * their text. The draft holds what was typed and picked; only what narrows the search reaches the
 * filter.
 */
import type { Id } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import type { TrackerConversion } from './records'

/** What the toolbar holds, until it is searched for. */
export const firstDraft = () => ({
  matchStatus: 'matched',
  poolIdInput: '',
  timeType: 'click',
  dateRange: [] as DayRange,
})

export type ConversionFilter = {
  match_status?: string
  pool_id?: number
  start_date?: string
  end_date?: string
  time_type?: string
}

export function conversionFilter(draft: ReturnType<typeof firstDraft>): ConversionFilter {
  // parseInt reads " 12abc" as 12 and gives NaN for text without a leading number; NaN, zero and
  // negatives all fail the test below, so no pool is sent.
  const pool_id = parseInt(draft.poolIdInput, 10)
  const [start_date, end_date] = draft.dateRange
  // The time type goes along only with a full range of dates, as it merely says which time the
  // range is about.
  return {
    ...(draft.matchStatus !== 'all' && { match_status: draft.matchStatus }),
    ...(pool_id > 0 && { pool_id }),
    ...(start_date && end_date && { start_date, end_date, time_type: draft.timeType }),
  }
}

/**
 * The prefixes keep match 7 and binding 7 apart, so that both can stand in one list.
 */
export const conversionKey = ({ match_id, binding_id, id }: TrackerConversion) =>
  match_id ? `match-${match_id}` : `binding-${binding_id ?? id}`

/**
 * A missing or zero amount gives a dash, and so does text that isn't a number.
 */
export const moneyText = (amount: Id | null | undefined, sign?: string) =>
  Number(amount) ? `${sign || '$'}${Number(amount).toFixed(2)}` : '—'
