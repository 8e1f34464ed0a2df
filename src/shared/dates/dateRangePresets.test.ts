/*
 * Freezes the clock and compares the report presets, written as days, with the dates expected for
 * a merchant eight hours ahead of UTC. Each test starts with a new Pinia, brand mode and that
 * merchant's account.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { DAY } from '@/core/dates'
import { setRunMode } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import type { BrandUserInfo } from '@/core/session/records'
import { dateRangePresets } from './dateRangePresets'

beforeEach(() => {
  setActivePinia(createPinia())
  setRunMode('brand')
  useBrandStore().accountDetails = { merchant: { timezone: 'GMT +08:00' }, user: {} } as BrandUserInfo
})
// Without this a frozen clock or the stubbed `TZ` would carry over into the next test.
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const rangesAt = (now: string) => {
  vi.useFakeTimers({ now: new Date(now) })
  return Object.entries(dateRangePresets()).map(([name, ends]) => [
    name,
    ...ends.map((end) => end.format(DAY)),
  ])
}

// 17:00 UTC plus eight hours is 01:00 on 31 March. A month back from the 31st has to land in
// February, which ends on the 28th.
it("counts in days of the merchant's zone", () => {
  // 31 March there, still 30 March in most of the world.
  expect(rangesAt('2026-03-30T17:00Z')).toEqual([
    ['Today', '2026-03-31', '2026-03-31'],
    ['Month to date', '2026-03-01', '2026-03-31'],
    ['Last 30 days', '2026-03-02', '2026-03-31'],
    ['Last month', '2026-02-01', '2026-02-28'],
    ['Last 3 months', '2025-12-01', '2026-02-28'],
    ['Last 6 months', '2025-09-01', '2026-02-28'],
    ['This year', '2026-01-01', '2026-03-31'],
    ['Last year', '2025-01-01', '2025-12-31'],
  ])
})

// Los Angeles changes its clocks on 8 March and 1 November 2026, while the merchant's offset stays
// fixed: 04:00 UTC is noon there on the same date.
it.each([
  ['2026-03-08T04:00Z', 'Today', '2026-03-08', '2026-03-08'],
  ['2026-11-15T04:00Z', 'Last month', '2026-10-01', '2026-10-31'],
])('at %s "%s" is right where the device changes to or from summer time', (now, ...range) => {
  vi.stubEnv('TZ', 'America/Los_Angeles')
  expect(rangesAt(now)).toContainEqual(range)
})
