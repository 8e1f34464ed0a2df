/*
 * Builds the partner's quick report ranges out of whole days, starting from today as `inZone`
 * gives it. The starts of the month, quarter and year come from that one day, and `before` makes
 * the full period that ended just ahead of such a start.
 */
import { type Dayjs, inZone } from '@/core/dates'
import { defineTexts } from '@/core/i18n/texts'
import type { QuickRanges } from './days'

const t = defineTexts({
  REPORTS_DATE_RANGES1: 'Today',
  REPORTS_DATE_RANGES2: 'Yesterday',
  REPORTS_DATE_RANGES3: 'Last 7 days',
  REPORTS_DATE_RANGES4: 'Last 30 days',
  REPORTS_DATE_RANGES5: 'This month',
  REPORTS_DATE_RANGES6: 'Last month',
  REPORTS_DATE_RANGES7: 'This quarter',
  REPORTS_DATE_RANGES8: 'Last quarter',
  REPORTS_DATE_RANGES9: 'This year',
  REPORTS_DATE_RANGES10: 'Last year',
})

/** The ten quick choices of the partner's reports. */
export function reportRanges(): QuickRanges {
  const today = inZone().startOf('day')
  const yesterday = today.subtract(1, 'day')
  const month = today.startOf('month')
  // Months count from 0, so the remainder is how far the quarter has run: May is 4, 4 % 3 = 1, and
  // one month back is April.
  const quarter = month.subtract(month.month() % 3, 'month')
  const year = today.startOf('year')
  // `start` must be the first day of a period: 1 January 2024 with 3 months gives 1 October to 31
  // December 2023.
  const before = (start: Dayjs, months: number) =>
    [start.subtract(months, 'month'), start.subtract(1, 'day')] as const
  // The two year ranges must stay last, as `shortReportRanges` keeps the first eight entries by
  // position.
  return {
    [t('REPORTS_DATE_RANGES1')]: [today, today],
    [t('REPORTS_DATE_RANGES2')]: [yesterday, yesterday],
    [t('REPORTS_DATE_RANGES3')]: [today.subtract(6, 'day'), today],
    [t('REPORTS_DATE_RANGES4')]: [today.subtract(29, 'day'), today],
    [t('REPORTS_DATE_RANGES5')]: [month, today],
    [t('REPORTS_DATE_RANGES6')]: before(month, 1),
    [t('REPORTS_DATE_RANGES7')]: [quarter, today],
    [t('REPORTS_DATE_RANGES8')]: before(quarter, 3),
    [t('REPORTS_DATE_RANGES9')]: [year, today],
    [t('REPORTS_DATE_RANGES10')]: before(year, 12),
  }
}

/** The same without the two years. */
export const shortReportRanges = (): QuickRanges =>
  Object.fromEntries(Object.entries(reportRanges()).slice(0, 8))
