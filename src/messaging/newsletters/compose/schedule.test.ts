/*
 * Checks isOver at a fixed 14:20, with clocks that stop at the day, the hour or the minute. Hour
 * 14 isn't over yet, while minute 20 already is.
 */
import { expect, it } from 'vitest'
import { isOver } from './schedule'

const day = '2026-03-15'

it.each([
  [{ day: '2026-03-14' }, true],
  [{ day: '2026-03-14', hour: 23, minute: 59 }, true],
  [{ day }, false],
  [{ day, hour: 13 }, true],
  [{ day, hour: 13, minute: 59 }, true],
  [{ day, hour: 14 }, false],
  [{ day, hour: 14, minute: 20 }, true],
  [{ day, hour: 14, minute: 21 }, false],
  [{ day, hour: 15, minute: 0 }, false],
  [{ day: '2026-04-15', hour: 0, minute: 0 }, false],
])('at 14:20, %o is over: %s', (clock, expected) => {
  expect(isOver(clock, { day, hour: 14, minute: 20 })).toBe(expected)
})
