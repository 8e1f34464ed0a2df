import dayjs from 'dayjs'
import { DAY } from '@/core/dates'
import type { CompareMode } from './periods'

/** The same days a year or a month earlier, or as many days right before. */
export function comparedDays(mode: CompareMode, days: [first: string, last: string]) {
  const length = dayjs.utc(days[1]).diff(dayjs.utc(days[0]), 'day') + 1
  const [count, unit] = ({ yoy: [1, 'year'], mom: [1, 'month'], pop: [length, 'day'] } as const)[mode]
  return days.map((day) => dayjs.utc(day).subtract(count, unit).format(DAY))
}
