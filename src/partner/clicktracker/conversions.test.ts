/*
 * Checks which fields the toolbar's draft sends to the server and how amounts are written. Each
 * case changes a fresh draft, whose match status is "matched".
 */
import { expect, it } from 'vitest'
import { conversionFilter, firstDraft, moneyText } from './conversions'

const matched = { match_status: 'matched' }

it.each<[Partial<ReturnType<typeof firstDraft>>, object]>([
  [{}, matched],
  [{ matchStatus: 'all', poolIdInput: ' 12abc' }, { pool_id: 12 }],
  [{ poolIdInput: '-3' }, matched],
  [{ poolIdInput: 'abc', timeType: 'transaction' }, matched],
  [
    { matchStatus: 'pending', timeType: 'transaction', dateRange: ['2026-01-01', '2026-01-09'] },
    { match_status: 'pending', start_date: '2026-01-01', end_date: '2026-01-09', time_type: 'transaction' },
  ],
])('asks for the conversions of %j', (draft, fields) => {
  // The strict comparison also fails on keys that are present but undefined, so unused filters
  // must be absent altogether.
  expect(conversionFilter({ ...firstDraft(), ...draft })).toStrictEqual(fields)
})

it('writes amounts with two decimals, and none as a dash', () => {
  // Zero as text and null both give the dash; "$" stands in when no sign is given.
  expect([moneyText('0.00'), moneyText(null), moneyText(1212.5), moneyText('3', '£')]).toEqual([
    '—',
    '—',
    '$1212.50',
    '£3.00',
  ])
})
