// @vitest-environment node
import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { expect, it } from 'vitest'
import server from '../core/server'

// utcOffset can set an offset only once this plugin is in place, and the tests below need it to
// find a brand's midnight.
dayjs.extend(utc)

interface Point {
  group: string
  num: number
}

/**
 * Signs a user in and returns a function that asks as that user for one brand. Another brand needs
 * another session.
 */
async function session(user: string, brand: number) {
  const send = async (address: string, init?: RequestInit) =>
    (await server.request(`http://localhost${address}`, init)).json()
  const { token } = (await send('/sandbox/session', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ user }),
  })) as { token: string }
  const headers = { 'running-mode': 'brand', authorization: token, 'bg-target-brand-id': String(brand) }
  // Just the data part is handed back, so a refusal shows as missing or empty data and not as an
  // error.
  return async <T>(address: string) => ((await send(address, { headers })) as { data: T }).data
}

// The third value is the brand's offset from UTC in hours; dayjs reads such small numbers as
// hours, not minutes. The days must be cut where the server cuts them, or orders near midnight
// would fall out of the sums.
it.each([
  ['nora', 11842, -5],
  ['nora', 11843, 1],
  ['lou', 13517, -5],
])('the days of %s, brand %i, add up to the month and to all time', async (user, brand, offset) => {
  const ask = await session(user, brand)
  const today = dayjs().utcOffset(offset).startOf('day')
  const points = async (type: string, days: number) => {
    // Today is included, so 30 days start 29 days back at midnight and run to the end of today.
    const [from, to] = [today.subtract(days - 1, 'day').unix(), today.endOf('day').unix()]
    const address = `/a/performance/charts_v2?type=${type}&start_date=${from}&end_date=${to}`
    const { list } = await ask<{ list: Point[] }>(address)
    return { list, total: list.reduce((sum, { num }) => sum + num, 0) }
  }

  const month = await ask<{ data: { sales: number; clicks: number } }>(
    '/a/report/call?report_name=dtcForUnamesTotalInfos&groupby=month',
  )
  const sales = await points('gross_sales', 30)
  // Amounts are fractions added up in a different order, so they may differ slightly; one digit
  // allows less than 0.05. Clicks are whole numbers and must match exactly.
  expect(sales.total).toBeCloseTo(month.data.sales, 1)
  expect((await points('clicks', 30)).total).toBe(month.data.clicks)
  // An empty list is allowed, as a range without sales has no points. Otherwise the last point
  // must be today, even if today sold nothing.
  if (sales.list.length) expect(sales.list.at(-1)!.group).toBe(today.format('YYYY-MM-DD'))

  const all = await ask<{ amount: number }>('/a/report/call?report_name=totalStats')
  // This compares with the figure for all time, so it holds as long as no order is older than 800
  // days.
  expect((await points('gross_sales', 800)).total).toBeCloseTo(all.amount, 1)
})

interface Figures {
  clicks: string
  orders: string
  total_payout: string
  group_list?: Figures[]
}

it('every grouping of two brands adds up to its totals and to the cards; other brands are refused', async () => {
  const ask = await session('nora', 11842)
  const asked = 'm_id=61842,61843&source=notice&page_size=1000'
  const cards = await ask<Record<string, { value: number }>>(`/a/performance/charts_stats?${asked}`)
  // Everything but digits is removed, so a payout of "$1,234.50" becomes 123450, an amount in
  // cents.
  const sums = (rows: Figures[]) =>
    (['clicks', 'orders', 'total_payout'] as const).map((key) =>
      rows.reduce((sum, row) => sum + Number(row[key].replace(/\D/g, '')), 0),
    )
  // The order follows the keys in sums. The card gives the spend in whole units, so it is
  // multiplied by 100 to match the cents.
  const expected = [
    cards.clicks!.value,
    cards.transactions!.value,
    Math.round(cards.total_spend!.value * 100),
  ]
  for (const by of ['time', 'mid', 'product', 'publisher', 'custom_group', 'device', 'publisher_location']) {
    const { total, data } = await ask<{ total: Figures; data: Figures[] }>(
      `/a/performance/list_v2?${asked}&arranged_by=${by}`,
    )
    // An order with two products counts for both.
    const added = by === 'product' ? expected.with(1, expect.any(Number) as number) : expected
    // The rows are held against added and the total row against expected, so the looser order
    // count for products doesn't reach the total. The second argument of expect names the grouping
    // that failed.
    expect([sums(data), sums([total])], by).toEqual([added, expected])
    // Nested rows must add up to the row that holds them, in all three figures.
    for (const row of data) if (row.group_list) expect(sums(row.group_list)).toEqual(sums([row]))
  }
  expect(await ask('/a/performance/list_v2?m_id=63304')).toBeFalsy()
})

it('a product has as many orders as are listed behind it', async () => {
  const ask = await session('nora', 11842)
  // Both requests use the same two moments, so that they count the same orders.
  const [from, to] = [dayjs().subtract(9, 'day').unix(), dayjs().unix()]
  const { data } = await ask<{ data: (Figures & { sku_id: string })[] }>(
    `/a/performance/list_v2?m_id=61842&arranged_by=product&sort_by=orders&start_date=${from}&end_date=${to}`,
  )
  const { sku_id, orders } = data[0]!
  const { total_size } = await ask<{ total_size: number }>(
    `/a/transaction/list4?m_id[]=61842&trans_keywords=${sku_id}&trans_time_start=${from}&trans_time_end=${to}`,
  )
  expect(total_size).toBe(Number(orders.replace(',', '')))
})
