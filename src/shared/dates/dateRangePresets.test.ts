import { createPinia, setActivePinia } from 'pinia'
import { afterEach, expect, it, vi } from 'vitest'
import { DAY } from '@/core/dates'
import { setRunMode } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import type { BrandUserInfo } from '@/core/session/records'
import { dateRangePresets } from './dateRangePresets'

afterEach(() => vi.useRealTimers())

it("counts in days of the merchant's zone", () => {
  setActivePinia(createPinia())
  setRunMode('brand')
  useBrandStore().accountDetails = { merchant: { timezone: 'GMT +08:00' }, user: {} } as BrandUserInfo
  // 31 March there, still 30 March in most of the world.
  vi.useFakeTimers({ now: Date.UTC(2026, 2, 30, 17) })

  const days = Object.entries(dateRangePresets()).map(([name, ends]) => [
    name,
    ...ends.map((end) => end.format(DAY)),
  ])
  expect(days).toEqual([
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
