import type { Dayjs } from '@/core/dates'

/** The quick ranges of promo codes' days, by text key. The past ones end on the first day after them. */
export function presetsOn(today: Dayjs) {
  const [month, year] = [today.startOf('month'), today.startOf('year')]
  return [
    ['COMMON_LAST_MONTH', month.subtract(1, 'month'), month],
    ['COMMON_LAST_3_MONTH', month.subtract(3, 'month'), month],
    ['COMMON_LAST_6_MONTH', month.subtract(6, 'month'), month],
    ['COMMON_LAST_YEAR', year.subtract(1, 'year'), year],
    ['COMMON_MONTH_TO_DATE', month, today],
    ['COMMON_TODAY', today, today],
    ['COMMON_THIS_YEAR', year, today],
  ] as const
}
