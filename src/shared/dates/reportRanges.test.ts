/*
 * Checks the partner's report ranges at the edges of months, quarters and years, with the clock
 * set to noon.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { DAY } from '@/core/dates'
import { reportRanges } from './reportRanges'

// Vitest hoists this above the imports, so the modules under test load in partner mode.
vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'partner' }))
afterEach(() => vi.useRealTimers())

// From 31 March, last month must end on 29 February in 2024 but on the 28th in 2023.
it.each([
  ['2024-03-31', 'Last month', '2024-02-01', '2024-02-29'],
  ['2023-03-31', 'Last month', '2023-02-01', '2023-02-28'],
  ['2024-03-31', 'This quarter', '2024-01-01', '2024-03-31'],
  ['2024-03-31', 'Last quarter', '2023-10-01', '2023-12-31'],
  ['2024-12-31', 'Last quarter', '2024-07-01', '2024-09-30'],
  ['2024-03-01', 'Last 30 days', '2024-02-01', '2024-03-01'],
  ['2025-01-01', 'Last month', '2024-12-01', '2024-12-31'],
  ['2025-01-01', 'This year', '2025-01-01', '2025-01-01'],
  ['2025-01-01', 'Last year', '2024-01-01', '2024-12-31'],
])('on %s "%s" is %s to %s', (today, name, ...days) => {
  vi.setSystemTime(`${today}T12:00`)
  expect(reportRanges()[name]!.map((day) => day.format(DAY))).toEqual(days)
})
