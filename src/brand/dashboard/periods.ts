import { inZone } from '@/core/dates'

export type SummaryPeriod = 'yesterday' | 'week' | 'month'
export type ChartPeriod = 'week' | 'month'

/** Whole days of the merchant's zone as unix seconds, counted back from today. */
function days(first: number, last: number) {
  const today = inZone()
  return {
    start_date: today.subtract(first, 'day').startOf('day').unix(),
    end_date: today.subtract(last, 'day').endOf('day').unix(),
  }
}

export const summaryRange = (period: SummaryPeriod) =>
  ({ yesterday: days(1, 1), week: days(6, 0), month: days(29, 0) })[period]

/** Orders come in late: the last two days would always look like a fall. */
export const chartRange = (period: ChartPeriod) => (period === 'week' ? days(8, 2) : days(32, 2))

export function dayRange(day: string) {
  const start = inZone(day)
  return { start_date: start.startOf('day').unix(), end_date: start.endOf('day').unix() }
}
