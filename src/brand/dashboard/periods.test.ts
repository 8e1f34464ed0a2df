/*
 * Checks that periods are cut into whole days of the merchant's zone, whatever zone the device is
 * in. The clock is held at one moment, and each case sets the merchant's zone before it asks for a
 * range. Results are compared as UTC texts, so a day in GMT -05:00 begins at 05:00.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createPinia, setActivePinia } from 'pinia'
import { useBrandStore } from '@/core/session/brandStore'
import { chartRange, dayRange, summaryRange } from './periods'

// Vitest hoists this above the imports, so modules that read the mode while loading already see
// 'brand'.
vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'brand' }))

beforeEach(() => {
  // A fresh store for each case, so no zone is left over from the one before.
  setActivePinia(createPinia())
  // Still 5 March in New York, already the 6th in London.
  vi.useFakeTimers({ now: new Date('2026-03-06T02:00:00Z') })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

/**
 * The ranges are in seconds and Date takes milliseconds; the slice drops the fraction and the Z.
 */
const asTexts = (range: { start_date: number; end_date: number }) =>
  [range.start_date, range.end_date].map((seconds) => new Date(seconds * 1000).toISOString().slice(0, 19))

it.each([
  ['yesterday', () => summaryRange('yesterday'), '2026-03-04', '2026-03-04'],
  ['the summary of a week', () => summaryRange('week'), '2026-02-27', '2026-03-05'],
  ['the summary of a month', () => summaryRange('month'), '2026-02-04', '2026-03-05'],
  ['a chart of a week', () => chartRange('week'), '2026-02-25', '2026-03-03'],
  ['a chart of a month', () => chartRange('month'), '2026-02-01', '2026-03-03'],
  ['one day', () => dayRange('2026-03-01'), '2026-03-01', '2026-03-01'],
])('%s is made of whole days where the merchant is', (_, range, first, last) => {
  useBrandStore().accountDetails.merchant.timezone = 'GMT -05:00'
  const [start, end] = asTexts(range())
  expect(start).toBe(`${first}T05:00:00`)
  // The last second of a day in this zone falls on the next UTC date: a last day of 2026-03-05
  // ends at 2026-03-06T04:59:59.
  const after = new Date(Date.parse(last) + 86_400_000).toISOString().slice(0, 10)
  expect(end).toBe(`${after}T04:59:59`)
})

it.each([
  ['America/Los_Angeles', 'GMT +08:00', '2026-03-07', '2026-03-06T16:00:00', '2026-03-07T15:59:59'],
  ['America/Los_Angeles', 'GMT +08:00', '2026-11-01', '2026-10-31T16:00:00', '2026-11-01T15:59:59'],
  ['Europe/London', 'GMT -05:00', '2026-10-24', '2026-10-24T05:00:00', '2026-10-25T04:59:59'],
])('a device in %s has whole days of %s on %s', (device, timezone, day, ...ends) => {
  // Moves the device to another zone. The days lie at or just before its clock changes, where a
  // day counted in device time would be an hour off.
  vi.stubEnv('TZ', device)
  useBrandStore().accountDetails.merchant.timezone = timezone
  expect(asTexts(dayRange(day))).toEqual(ends)
})
