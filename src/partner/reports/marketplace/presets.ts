import { type Dayjs, DAY, inZone } from '@/core/dates'
import type { DayRange, QuickRanges } from '@/shared/dates/days'
import { t } from './texts'

export const lastThirtyDays = (): DayRange => [inZone().subtract(30, 'day').format(DAY), inZone().format(DAY)]

/** `endBefore` gives the last day of a period from the first day of the next. */
function presets(endBefore: (next: Dayjs) => Dayjs, withLastDay = false): QuickRanges {
  const today = inZone().startOf('day')
  const [month, year] = [today.startOf('month'), today.startOf('year')]
  const before = (next: Dayjs, months: number) => [next.subtract(months, 'month'), endBefore(next)] as const
  return {
    [t('COMMON_LAST_MONTH')]: before(month, 1),
    [t('COMMON_LAST_3_MONTH')]: before(month, 3),
    [t('COMMON_LAST_6_MONTH')]: before(month, 6),
    [t('COMMON_LAST_YEAR')]: before(year, 12),
    [t('COMMON_MONTH_TO_DATE')]: [month, today],
    [t('COMMON_TODAY')]: [today, today],
    ...(withLastDay && { [t('COMMON_LAST_DAY')]: [today.subtract(1, 'day'), today] as const }),
    [t('COMMON_THIS_YEAR')]: [year, today],
  }
}

/** Sums: no day counts in two periods. */
export const reportPresets = () => presets((next) => next.subtract(1, 'day'))
/** Rates: a period reaches to the first day of the next, to show what it ended on. */
export const historyPresets = () => presets((next) => next, true)
