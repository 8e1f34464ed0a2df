/*
 * Reads the loosely typed amounts of reports as numbers and writes them as money, counts and
 * percentages. A Kpi describes one figure with its raw entry, from which metricCard takes the
 * value and the change and works back to the earlier figure. Calculations go through numberOf, so
 * an amount that can't be read counts as 0 in them.
 */
import { round } from 'es-toolkit'
import { type Amount, formatMoney, toThousandsAndFixed2 } from '@/core/format'
import { useBrandStore } from '@/core/session/brandStore'
import type { ReportPoint } from '@/shared/charts/figures'
import type { MetricCard } from '@/shared/reports/metrics'
import { type AiText, t } from '../texts'
import { reportLocale } from './aiText'
import type { KpiEntry } from './records'

export const MISSING = '—'

/**
 * The store is read at each call, so the sign follows the current account.
 */
export const moneySign = () => useBrandStore().accountDetails.base_currency?.symbol || '$'
export const numberOf = (value: Amount) => Number(value) || 0
export const money = (value: Amount) => formatMoney(value, moneySign())
export const formatNumber = (value: Amount) => toThousandsAndFixed2(value, true)
/**
 * 0 is a figure and gives "0%"; only an absent or empty value gives the dash.
 */
export const percent = (value: Amount) => (value == null || value === '' ? MISSING : `${value}%`)
/**
 * A count of 0 or less gives 0, so neither Infinity nor NaN comes of the division.
 */
export const per = (amount: Amount, count: Amount) =>
  numberOf(count) > 0 ? numberOf(amount) / numberOf(count) : 0
/** In percent, to one decimal. */
export const shareOf = (part: Amount, total: Amount) => round(100 * per(part, total), 1)

/**
 * Full days only, from a time in seconds. An unknown time gives 0, just as today does.
 */
export const daysSince = (time?: number) => (time ? Math.floor((Date.now() / 1000 - time) / 86_400) : 0)

/** By the reader's own clock. */
export function timeText(time: number) {
  // Date expects milliseconds.
  const [date, locale] = [new Date(time * 1000), reportLocale() === 'zh' ? 'zh-CN' : 'en-US']
  return `${date.toLocaleDateString(locale)} ${date.toLocaleTimeString(locale)}`
}

export const getKpiValue = (entry: KpiEntry) => numberOf(typeof entry === 'object' ? entry?.value : entry)
/**
 * An absent change stays undefined where an absent value becomes 0, so that metricCard can tell
 * "no comparison" from "no change".
 */
const getKpiChange = (entry: KpiEntry) =>
  typeof entry === 'object' && entry?.change != null ? Number(entry.change) : undefined

export interface Kpi {
  key: string
  label: AiText
  tooltip: AiText
  kind: 'money' | 'count' | 'percent'
  entry: KpiEntry
  isUnavailable?: boolean
  /** Without them the figure can't be chosen. */
  points?: ReportPoint[]
  /** Names the points, where they are those of another figure. */
  series?: AiText
}

export const pointsOf = <Row extends { date: string } | { month: string }>(
  rows: Row[] | undefined,
  valueOf: (row: Row) => Amount,
): ReportPoint[] =>
  (rows ?? []).map((row) => ({ date: 'date' in row ? row.date : row.month, value: numberOf(valueOf(row)) }))

const writers = {
  money,
  // A count worked back from a change is seldom whole: 100 after a rise of 30% gives 76.92,
  // written as 77.
  count: (value: number) => formatNumber(Math.round(value)),
  percent: (value: number) => `${value}%`,
}

/** What the figure was before its change; a fall to nothing doesn't tell. */
function earlierText(kind: Kpi['kind'], value: number, change: number) {
  // For percentages the change is in points and is subtracted: 5 with a change of 1.2 was 3.8.
  // Rounding removes floating-point remainders.
  if (kind === 'percent') return writers.percent(round(value - change, 2))
  // Otherwise the change is relative: 120 after a rise of 20 was 120 / 1.2 = 100. A change of -100
  // would divide by zero.
  return change === -100 ? '' : writers[kind](value / (1 + change / 100))
}

/**
 * The comparison is left out when there is no change or the figure is unavailable. `growthRate`
 * has no sign, so the direction lies in `amounts` alone.
 */
export function metricCard({ key, label, tooltip, kind, entry, isUnavailable, points }: Kpi): MetricCard {
  const [value, change] = [getKpiValue(entry), getKpiChange(entry)]
  return {
    key,
    label: t(label),
    tooltip: t(tooltip),
    formatted: true,
    selectable: Boolean(points),
    value: isUnavailable ? MISSING : writers[kind](value),
    ...(change !== undefined &&
      !isUnavailable && {
        compareValue: earlierText(kind, value, change),
        growthRate: Math.abs(change),
        // The change itself says where it went, also where rounding makes both figures read alike.
        amounts: [change, 0],
      }),
  }
}
