import { fromUnix } from '@/core/dates'
import type { Id } from '@/core/session/records'

/** Whole days count: a discount from 14:30 on has its first day on that date. */
export const isWithin = (date: Date, first: Id, last: Id) =>
  date.getTime() >= fromUnix(first).startOf('day').valueOf() &&
  date.getTime() <= fromUnix(last).endOf('day').valueOf()

/** An advertisement fills its days, but never reaches out of the discount, which begins and ends within a day. */
export function runningTime(start: Id, end: Id, discount: { from: Id; to: Id }) {
  const isFirst = fromUnix(start).isSame(fromUnix(discount.from), 'day')
  const isLast = fromUnix(end).isSame(fromUnix(discount.to), 'day')
  return {
    start_time: isFirst ? Number(discount.from) + 1 : String(fromUnix(start).startOf('day').unix()),
    end_time: isLast ? Number(discount.to) - 1 : String(fromUnix(end).endOf('day').unix()),
  }
}
