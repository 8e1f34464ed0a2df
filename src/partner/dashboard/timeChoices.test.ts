/*
 * Checks that each time choice gives the right days and is recognised from them again.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { choiceOfRange, rangeOfChoice } from './timeChoices'

// Months count from zero, so 2 is March. Five minutes past midnight on its first day makes the
// ranges cross into February.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 1, 0, 5) }))
afterEach(() => vi.useRealTimers())

it.each([
  [0, ['2026-03-01', '2026-03-01']],
  [1, ['2026-02-28', '2026-02-28']],
  [2, ['2026-02-23', '2026-03-01']],
  [3, ['2026-01-31', '2026-03-01']],
] as const)('time choice %i stands for %o', (choice, [start, end]) => {
  expect(rangeOfChoice(choice)).toEqual([start, end])
  expect(choiceOfRange([start, end])).toBe(choice)
})

// Three days that end yesterday match none of the choices.
it('knows a range that is no choice', () => {
  expect(choiceOfRange(['2026-02-26', '2026-02-28'])).toBe(-1)
})
