/*
 * Checks the pure helpers for budgets and the polling of an analysis. The request module is
 * mocked, so the polling tests decide each answer themselves, and fake timers let the waits pass
 * at once. The helpers come from the real `budget` module.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { done, failed } from '@/core/answer'
import { getUtilization, isSheet, readAmount, writeAmount } from './budget'
import { fetchAnalysis } from './budget.api'
import { useAnalysis } from './useAnalysis'

// Without a factory each exported function becomes a stub, and Vitest hoists this call above the
// imports, so `useAnalysis` receives the stubs too.
vi.mock('./budget.api')
afterEach(() => {
  vi.useRealTimers()
  // Clears the recorded calls and the prepared answers; the count of 21 below would otherwise
  // include calls of other tests.
  vi.resetAllMocks()
})

// The cases sit on the limits: 80% is still normal, exactly 100% is a warning and not over, and
// 120% keeps its text while the bar stops at 100.
it.each([
  [80, 100, { text: '80.0%', filled: 80, band: 'normal' }],
  [100, '100', { text: '100.0%', filled: 100, band: 'warning' }],
  [120, 100, { text: '120.0%', filled: 100, band: 'over' }],
  [5, 0, undefined],
])('%d spent of %j', (spent, budget, use) => expect(getUtilization(spent, budget)).toEqual(use))

it('groups only the whole part of an amount, and reads it back', () => {
  expect(writeAmount('1234.5678')).toBe('$ 1,234.5678')
  expect(readAmount('$ 1,234.5678')).toBe('1234.5678')
  expect(writeAmount('')).toBe('')
})

it('knows a sheet whatever its letter case', () => {
  expect(['REPORT.CSV', 'a.xls', 'a.csv.pdf'].map((name) => isSheet({ name, type: '' }))).toEqual([
    true,
    true,
    false,
  ])
})

it('says that an analysis was lost after 21 questions', async () => {
  vi.useFakeTimers()
  vi.mocked(fetchAnalysis).mockResolvedValue(done({ status: 'processing' }))
  const { status, fetchAIResult } = useAnalysis()
  fetchAIResult()
  // Runs until no timer is left, so the test also shows that the polling ends by itself.
  await vi.runAllTimersAsync()
  expect([status.value, vi.mocked(fetchAnalysis).mock.calls.length]).toEqual(['lost', 21])
})

it('drops the answer of an earlier run', async () => {
  vi.useFakeTimers()
  vi.mocked(fetchAnalysis).mockResolvedValue(failed('unanswered'))
  const { status, fetchAIResult } = useAnalysis()
  fetchAIResult()
  // The second run starts before the first is answered and waits 1000 ms. Were the first failure
  // still counted, the status would be `lost` by 999 ms; it changes only when the second run's own
  // request fails.
  fetchAIResult(1000)
  await vi.advanceTimersByTimeAsync(999)
  expect(status.value).toBe('processing')
  await vi.advanceTimersByTimeAsync(1)
  expect(status.value).toBe('lost')
})
