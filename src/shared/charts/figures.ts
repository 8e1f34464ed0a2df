import { formatBigNumber, formatMoney, toThousandsAndFixed2 } from '@/core/format'

export interface TrendPoint {
  /** A day, a week, a month or a year, as the server writes it. */
  group: string
  num: number | string
}

/** How a chart writes its values: short on the axis, and as people compare them in the tip. */
export interface Figures {
  axis: (value: number) => string
  tip: (value: number) => string
  /** The axis takes no smaller steps. */
  leastStep?: number
}

export interface Tip {
  heading: string
  /** The point's own value first. */
  rows: [name: string, value: string][]
}

/** A point of a report's line; without a value the line has a gap. */
export interface ReportPoint {
  date: string
  value?: number | null
}

/** The points to compare with, each at the place of its date where all dates are there; else as they came. */
export function besides(points: ReportPoint[], others: ReportPoint[]) {
  const paired = points.flatMap(({ date }) => others.find((other) => other.date === date) ?? [])
  return paired.length === points.length ? paired : others
}

const short = (value: number) => {
  const size = String(formatBigNumber(Math.abs(value))).replace(/\.0+(?=[KMB]$)/, '')
  return value < 0 ? `-${size}` : size
}

export const asCount: Figures = { axis: short, tip: (value) => toThousandsAndFixed2(value, true) }
/** For estimates, whose last digits say nothing. */
export const asEstimate: Figures = { axis: short, tip: (value) => String(formatBigNumber(value)) }
export const asPercent: Figures = { axis: (value) => `${value}%`, tip: (value) => `${value}%` }
export const asMoney = (symbol = ''): Figures => ({
  axis: (value) => short(value).replace(/^-?/, `$&${symbol.replaceAll('$', '$$$$')}`),
  tip: (value) => formatMoney(value, symbol),
})
