/*
 * Builds the named date ranges of reports from a single reading of the clock, so they share one
 * present moment and one zone. A range either runs from some start up to that moment or covers
 * whole months or a year already past. The translated names become the keys of the result.
 */
import { type Dayjs, clockAt } from '@/core/dates'
import { defineTexts } from '@/core/i18n/texts'
import type { QuickRanges } from './days'

const t = defineTexts(
  {
    COMMON_TODAY: 'Today',
    COMMON_MONTH_TO_DATE: 'Month to date',
    COMMON_LAST_30_DAYS: 'Last 30 days',
    COMMON_LAST_MONTH: 'Last month',
    COMMON_LAST_3_MONTH: 'Last 3 months',
    COMMON_LAST_6_MONTH: 'Last 6 months',
    COMMON_THIS_YEAR: 'This year',
    COMMON_LAST_YEAR: 'Last year',
  },
  () => import('./dateRangePresets.zh'),
)

/** The quick choices of reports, counted from this moment in the account's zone. */
export function dateRangePresets(): QuickRanges {
  const now = clockAt(Date.now())
  const since = (start: Dayjs) => [start, now] as const
  // Leaves out the running month: in March, a count of 3 gives 1 December to the end of February.
  const wholeMonths = (count: number) =>
    [now.subtract(count, 'month').startOf('month'), now.subtract(1, 'month').endOf('month')] as const
  const lastYear = now.subtract(1, 'year')
  // Today is one of the 30 days, so only 29 are subtracted.
  return {
    [t('COMMON_TODAY')]: since(now.startOf('day')),
    [t('COMMON_MONTH_TO_DATE')]: since(now.startOf('month')),
    [t('COMMON_LAST_30_DAYS')]: since(now.subtract(29, 'day').startOf('day')),
    [t('COMMON_LAST_MONTH')]: wholeMonths(1),
    [t('COMMON_LAST_3_MONTH')]: wholeMonths(3),
    [t('COMMON_LAST_6_MONTH')]: wholeMonths(6),
    [t('COMMON_THIS_YEAR')]: since(now.startOf('year')),
    [t('COMMON_LAST_YEAR')]: [lastYear.startOf('year'), lastYear.endOf('year')],
  }
}
