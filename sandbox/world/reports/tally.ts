import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { groupBy, orderBy } from 'es-toolkit'
import { type Input, moneyText, toCents } from '~sandbox/core'

dayjs.extend(utc)

export const nothing = {
  clicks: 0,
  orders: 0,
  quantity: 0,
  sales: 0,
  voided: 0,
  commission: 0,
  fee: 0,
  bonus: 0,
}

/** What reports add up: a day's clicks and an order's rows alike. */
export type Tally = typeof nothing

export function tally(facts: readonly Tally[]): Tally {
  const total = { ...nothing }
  for (const fact of facts) {
    total.clicks += fact.clicks
    total.orders += fact.orders
    total.quantity += fact.quantity
    total.sales += fact.sales
    total.voided += fact.voided
    total.commission += fact.commission
    total.fee += fact.fee
    total.bonus += fact.bonus
  }
  for (const key of ['sales', 'voided', 'commission', 'fee', 'bonus'] as const)
    total[key] = toCents(total[key])
  return total
}

/** The facts of each group, in no particular order. */
export const groupsOf = <Fact>(facts: Fact[], keyOf: (fact: Fact) => string | number) =>
  Object.values(groupBy(facts, keyOf))

const per = (amount: number, count: number) => (count ? amount / count : 0)

/** The columns of a grouped report. */
export function figuresOf(facts: readonly Tally[]) {
  const { clicks, orders, quantity, sales, commission, fee, bonus } = tally(facts)
  return {
    clicks,
    epc: per(commission, clicks),
    orders,
    quantity,
    conversion: 100 * per(orders, clicks),
    gross_sales: sales,
    AOV: per(sales, orders),
    avg_commission: per(commission, orders),
    commission,
    network_fee: fee,
    performance_bonus_payouts: bonus,
    total_payout: toCents(commission + fee),
  }
}

export type Figures = ReturnType<typeof figuresOf>

export const countText = (count: number) => count.toLocaleString('en-US')

/** The server writes a table's figures; the screen shows them as they come. */
export function written(figures: Figures, currency: string) {
  const write = (key: string, value: number) => {
    if (key === 'conversion') return `${value.toFixed(2)}%`
    return ['clicks', 'orders', 'quantity'].includes(key) ? countText(value) : moneyText(value, currency)
  }
  const texts = Object.entries(figures).map(([key, value]) => [key, write(key, value)])
  return Object.fromEntries(texts) as Record<keyof Figures, string>
}

/** Groups with their figures, in the order asked for; otherwise the latest days, or the biggest sales, come first. */
export function ranked<Fact extends Tally & { day: string }>(
  groups: Fact[][],
  input: Input,
  isByTime: boolean,
) {
  const rows = groups.map((facts) => ({ facts, first: facts[0]!, figures: figuresOf(facts) }))
  const asked = input.text('sort_by') as keyof Figures | ''
  return orderBy(
    rows,
    [({ first, figures }) => (asked ? figures[asked] : isByTime ? first.day : figures.gross_sales)],
    [asked && input.text('sort') === 'ascend' ? 'asc' : 'desc'],
  )
}

const spans = new Map<string, { name: string; from: string; to: string }>()

/** The day, week, month or year in which a day lies. Weeks begin on Monday and are named after it. */
export function spanOf(day: string, timeGroup: string) {
  const key = timeGroup + day
  if (spans.has(key)) return spans.get(key)!
  const date = dayjs.utc(day)
  const unit = ({ weekly: 'week', monthly: 'month', yearly: 'year' } as const)[timeGroup as 'weekly'] ?? 'day'
  const start = unit === 'week' ? date.subtract((date.day() + 6) % 7, 'day') : date.startOf(unit)
  const from = start.format('YYYY-MM-DD')
  const to = start.add(1, unit).subtract(1, 'day').format('YYYY-MM-DD')
  const span = {
    name: from.slice(0, timeGroup === 'yearly' ? 4 : timeGroup === 'monthly' ? 7 : 10),
    from,
    to,
  }
  spans.set(key, span)
  return span
}

/** The first and the last second of some days, for clocks that are `offset` seconds ahead of GMT. */
export const secondsOf = (from: string, to: string, offset = 0) => ({
  start_date: Date.parse(from) / 1000 - offset,
  end_date: Date.parse(to) / 1000 + 86_399 - offset,
})

/** Like `input.allows`, for very many rows. */
export function filterOf(input: Input, name: string) {
  const chosen = new Set(input.list(name))
  return (value: string | number) => !chosen.size || chosen.has(String(value))
}
