/*
 * Checks the way from an address to filters, from filters to a query, and from a query back to the
 * sorted column. The filters of one address, `may`, are shared by the tests, which spread them or
 * pass them on without changing them.
 */
import { expect, it, vi } from 'vitest'
import { entryFilters, refreshQuery, resetFilters, searchQuery, sortOf } from './query'

vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'partner' }))
// The reset falls back to today, so the clock is fixed to compare it with a known day.
vi.setSystemTime('2024-06-10T12:00')

const may = entryFilters({ tab: '2', startdate: '2024-05-01', enddate: '2024-05-31', currency: 'EUR' })

it('starts from the address, and after a reset from today with the same tab and currency', () => {
  const kept = { status: 'pending', payment_currency: 'EUR' }
  expect(refreshQuery(may, true)).toMatchObject({ op: 'new_index', startdate: '2024-05-01', ...kept })
  expect(refreshQuery(resetFilters(may, true), true)).toMatchObject({ startdate: '2024-06-10', ...kept })
  expect(refreshQuery(may, false).payment_currency).toBeUndefined()
  expect(entryFilters({ tab: '7' }).status).toBe('')
})

// Grouping, clicked column, field that is sent, column that is marked. 'mid' without a click is no
// time grouping and so falls back to the commission.
it.each([
  ['weekly', undefined, 'weekly', 'date'],
  ['monthly', 'date', 'month', 'date'],
  ['mid', undefined, 'aff_cmsn', 'est_commission'],
  ['mid', 'cps_total_order', 'order_count', 'cps_total_order'],
  ['dayly', 'sale_amount', 'cps_cmsn', 'sale_amount'],
])(
  'by %s, a click on %s sorts by %s and marks %s, also on the next page',
  (groupby, key, order_field, marked) => {
    const filters = { ...may, groupby, countries: ['DE'] }
    const query = searchQuery(filters, { per_page: 25, sort: key ? { key, order: 'asc' } : undefined })
    expect(query).toMatchObject({ order_field, order_seq: key ? 'asc' : 'desc', page: 1, addr: undefined })
    expect(sortOf(query).key).toBe(marked)
    // The sort read from the first page must ask for the same order again. For 'weekly' it is
    // 'date', which has no order field of its own and so leads back to 'weekly'.
    expect(searchQuery(filters, { per_page: 25, page: 2, sort: sortOf(query) })).toEqual({
      ...query,
      page: 2,
    })
  },
)
