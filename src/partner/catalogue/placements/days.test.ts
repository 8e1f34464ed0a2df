/*
 * Checks that advertisement times stay inside a discount that begins and ends in the middle of a
 * day.
 */
import dayjs from 'dayjs'
import { expect, it } from 'vitest'
import { isWithin, runningTime } from './days'

const at = (time: string) => dayjs(`2026-03-${time}`).unix()
const discount = { from: String(at('10T14:30')), to: String(at('20T09:00')) }

// Sharing the discount's first or last day gives a number one second inside it; other days give
// their full bounds as strings.
it.each([
  ['10', '20', at('10T14:30') + 1, at('20T09:00') - 1],
  ['11', '19', String(at('11T00:00:00')), String(at('19T23:59:59'))],
])('an advertisement from the %sth to the %sth stays within the discount', (from, to, start, end) => {
  expect(runningTime(at(from), at(to), discount)).toEqual({ start_time: start, end_time: end })
})

it('offers the days of the discount, its first and last ones included', () => {
  const days = ['09', '10', '20', '21'].map((day) => new Date(`2026-03-${day}T00:00`))
  // The time part makes Date read local time; a bare date would be UTC.
  expect(days.map((day) => isWithin(day, discount.from, discount.to))).toEqual([false, true, true, false])
})
