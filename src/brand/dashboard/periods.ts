import { DAY, type Dayjs, inZone } from '@/core/dates'

export type SummaryPeriod = 'yesterday' | 'week' | 'month'
export type ChartPeriod = 'week' | 'month'

/** Whole days of the merchant's zone as unix seconds. */
const range = (first: Dayjs, last: Dayjs) => ({
  start_date: inZone(first.format(DAY)).unix(),
  end_date: inZone(`${last.format(DAY)} 23:59:59`).unix(),
})
const daysAgo = (count: number) => inZone().subtract(count, 'day')
const days = (first: number, last: number) => range(daysAgo(first), daysAgo(last))

export const summaryRange = (period: SummaryPeriod) =>
  ({ yesterday: days(1, 1), week: days(6, 0), month: days(29, 0) })[period]

/** Orders come in late: the last two days would always look like a fall. */
export const chartRange = (period: ChartPeriod) => (period === 'week' ? days(8, 2) : days(32, 2))

export const dayRange = (day: string) => range(inZone(day), inZone(day))
