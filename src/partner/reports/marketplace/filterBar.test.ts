/*
 * Tests the filter bar with the product report's real filters, the quick date ranges, and the
 * holding back of repeated requests. All of it runs on a fake clock, so that months and pauses
 * come out the same on any day.
 */
import { expect, it, vi } from 'vitest'
import { DAY } from '@/core/dates'
import { amazonReports } from './amazon'
import { useFilterBar } from './filterBar'
import { historyPresets, reportPresets } from './presets'
import { unhurried } from './unhurried'

vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'partner' }))
// A leap year, so the month before March ends on the 29th.
vi.useFakeTimers({ now: new Date('2024-03-15T12:00') })

const options = (...values: string[]) => values.map((value) => ({ value, label: value }))

it('drops sub-ids with a new channel, and keeps only the currency when cleared', () => {
  const bar = useFilterBar(amazonReports[0]!.filters, 'asin', () => {})
  bar.set({ payment_currency: options('EUR'), uid1: options('a') })
  bar.pick('channel_id', options('1', '2'))
  expect(bar.query).toStrictEqual({ payment_currency: 'EUR', channel_id: '1,2' })
  bar.pick('uid1', options('b'))
  bar.remove('channel_id', '1')
  bar.type('B0')
  bar.pickDays([])
  // Empty days outweigh those of the address; absent ones don't.
  expect(bar.query).toStrictEqual({
    start_date: undefined,
    end_date: undefined,
    asin: 'B0',
    payment_currency: 'EUR',
    channel_id: '2',
    uid1: 'b',
  })
  // The currency is the one filter here marked `stays`; days and search text go too, leaving no
  // keys for them.
  bar.clear()
  expect(bar.query).toStrictEqual({ payment_currency: 'EUR' })
})

it.each([
  [reportPresets, 'Last month', '2024-02-01', '2024-02-29'],
  [reportPresets, 'Last 6 months', '2023-09-01', '2024-02-29'],
  [reportPresets, 'Last year', '2023-01-01', '2023-12-31'],
  [historyPresets, 'Last month', '2024-02-01', '2024-03-01'],
  [historyPresets, 'Last day', '2024-03-14', '2024-03-15'],
])('preset %#', (presets, name, ...days) => {
  expect(presets()[name]!.map((day) => day.format(DAY))).toEqual(days)
})

// The first call doesn't wait. B and B0 both do, but when B wakes, B0 has become the latest, so B
// ends as cancelled without a request.
it('sends the first call at once and only the last of a burst', async () => {
  const request = vi.fn()
  const ask = unhurried(request)
  for (const text of ['', 'B', 'B0']) void ask(text)
  await vi.advanceTimersByTimeAsync(499)
  expect(request.mock.calls).toEqual([['']])
  await vi.advanceTimersByTimeAsync(1)
  expect(request.mock.calls).toEqual([[''], ['B0']])
})
