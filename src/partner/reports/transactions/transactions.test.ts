/*
 * Checks the transactions report at its edges: a link taken over into a query, queries written as
 * export addresses, and row values read as cell texts. The address test also covers the product
 * link export, which goes through the same `toAddress`.
 */
import { expect, it, vi } from 'vitest'
import { toAddress } from '@/core/api/address'
import { cellText } from '@/shared/reports/table'
import { blankLinkQuery, linkExportParams } from '../links/links.api'
import { exportParams } from '../table/report'
import { transactionColumns } from './columns'
import { linkedQuery } from './handOver'
import { blankQuery, firstQuery } from './query'

vi.mock('@/core/runMode', () => ({ RUNNING_MODE: 'partner' }))

// The path before the question mark is cut off, slashes in the day become dashes, and the tag
// keeps both its '%20' and its second '='.
it('takes over a row’s link as it stands, for all brands where it names none', () => {
  const handed = linkedQuery('/index.php?startdate=2024/05/01&enddate=2024-05-31&m_id=&tag=a%20b=c')
  expect(firstQuery(handed, [])).toMatchObject({
    startdate: '2024-05-01',
    m_id: undefined,
    tag: 'a%20b=c',
    site_id: '0',
  })
})

// Empty filters such as `sku` are still sent, while an absent `m_id` leaves no trace. A query
// without a currency takes the one shown, here EUR.
it.each([
  [
    exportParams(firstQuery({}, ['amz_attribution', 'dtc']), 'USD'),
    /excel=1&.*&sku=&.*order_type\[\]=amz_attribution&order_type\[\]=dtc/,
  ],
  [exportParams(blankQuery(), 'EUR'), /^(?!.*m_id).*payment_currency=EUR/],
  [
    linkExportParams({ ...blankLinkQuery(), product_name: 'a&b' }, 'csv'),
    /^\?product_name=a%26b&page=1&page_size=10&link_type=product&export_type=csv&act=export$/,
  ],
])('export address %#', (params, expected) => {
  // Encoded brackets are turned back, so that the patterns can be written with a plain `[]`.
  expect(toAddress('https://a.example', '/', params).search.replaceAll('%5B%5D', '[]')).toMatch(expected)
})

// The '-' comes from `cellText`: the columns themselves give an empty text there.
it.each([
  ['c_transaction_date', { c_transaction_date: 1714579200 }, '2024-05-02 00:00:00'],
  ['unit_price', { c_transaction_date: 1, amount: '2500', c_quantity: '2' }, '€1,250.00'],
  ['unit_price', { c_transaction_date: 1, amount: 5, c_quantity: '0' }, '-'],
  ['unit_price', { amount: 5, c_quantity: 1 }, '-'],
  ['status', { status: 'held' }, 'Pending'],
  ['order_type', { order_type: 'gift' }, 'gift'],
])('%s of %j reads %s', (key, row, text) => {
  expect(
    cellText(
      transactionColumns('€').find((column) => column.key === key)!,
      row,
    ),
  ).toBe(text)
})
