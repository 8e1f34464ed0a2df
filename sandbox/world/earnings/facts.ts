/*
 * Breaks a partner's orders and clicks down into `Fact`s, and provides the grouping, sums and
 * sorting that reports build on them. `factsOf` first makes facts from the parts of orders, then
 * spreads the clicks over those of the same brand, channel and day. Clicks without a sale get a
 * fact of their own, so the clicks add up however the facts are grouped. An order can have several
 * facts, which is why `sumsOf` counts distinct ids.
 */
import {
  brands,
  clicksOf,
  convert,
  ordersOf,
  partsOf,
  productsOf,
  relations,
  sum,
  toCents,
  type Asked,
  type Brand,
  type Order,
  type OrderLine,
  type PartnerCall,
  type World,
} from '~sandbox/core'

/** The smallest thing that reports add up: a SKU row with its share of the day's clicks, or clicks that sold nothing. */
export interface Fact {
  brand: Brand
  channel: number
  day: string
  country: string
  marketplace: string
  tags: string[]
  clicks: number
  quantity: number
  /** In the currency that was asked for. */
  amount: number
  commission: number
  /**
   * Status, order and line are absent from a fact that stands for clicks alone.
   */
  status?: 'pending' | 'effective' | 'expired'
  order?: Order
  line?: OrderLine
}

const statusOf = {
  new: 'pending',
  effective: 'effective',
  paid: 'effective',
  void: 'expired',
  mixed: 'pending',
} as const

export const currencyAsked = ({ input }: PartnerCall) => input.text('payment_currency') || 'USD'

/** The signed-in partner's own, in no particular order. */
export function factsOf(call: PartnerCall, days: Pick<Asked, 'from' | 'to'>) {
  const { world } = call
  const asked = { ...days, uid: call.partner.uid }
  const currency = currencyAsked(call)
  const brandOf = new Map(world.get(brands).map((brand) => [brand.id, brand]))
  // Brand, channel and day together decide which sales share which clicks.
  const placeOf = (one: Pick<Order, 'brand' | 'channel' | 'day'>) => `${one.brand} ${one.channel} ${one.day}`

  const sold = ordersOf(world, asked).flatMap((order) => {
    const brand = brandOf.get(order.brand)!
    const { channel, day, country, marketplace, tags } = order
    return partsOf(order).map((part): Fact => ({
      brand,
      channel,
      day,
      country,
      marketplace,
      tags,
      order,
      line: 'sku' in part ? part : undefined,
      status: statusOf[part.status],
      clicks: 0,
      quantity: part.quantity,
      amount: convert(part.amount, brand.currency, currency),
      commission: convert(part.commission, brand.currency, currency),
    }))
  })

  // The groups hold the very objects of `sold`, so the clicks added to them below show up in the
  // result.
  const byPlace = new Map(grouped(sold, ({ order }) => placeOf(order!)))
  // A Map keeps the last value for a key, so the list is reversed to let each brand's first
  // product decide its marketplace.
  const homeOf = new Map(
    productsOf(world, { feed: 'amazon' })
      .toReversed()
      .map((one) => [one.brand, one.marketplace]),
  )
  const unsold = clicksOf(world, asked).flatMap((row): Fact[] => {
    const { channel, day, clicks } = row
    const sharing = byPlace.get(placeOf(row))
    // Shares out whole clicks without losing any: 7 clicks over three facts give 2, 2 and 3, as
    // the position is added before rounding down.
    sharing?.forEach((fact, nth) => (fact.clicks += Math.floor((clicks + nth) / sharing.length)))
    // Clicks that have been shared out must not come back as a fact of their own, and a row
    // without clicks has nothing to add.
    if (sharing || !clicks) return []
    const brand = brandOf.get(row.brand)!
    const marketplace = brand.special_type === 'AMAZON' ? (homeOf.get(brand.id) ?? 'US') : ''
    return [
      {
        brand,
        channel,
        day,
        clicks,
        marketplace,
        country: brand.regions[0]!,
        tags: [],
        quantity: 0,
        amount: 0,
        commission: 0,
      },
    ]
  })
  return sold.concat(unsold)
}

/**
 * Groups come in the order in which their keys first occur, and rows keep their order within them.
 * Keys are compared as a Map does, so use numbers or texts; two equal-looking arrays would make
 * two groups.
 */
export function grouped<Row, Key>(rows: Row[], keyOf: (row: Row) => Key) {
  const groups = new Map<Key, Row[]>()
  for (const row of rows) {
    const key = keyOf(row)
    // `push` returns the new length, which is at least 1, so the right side runs only when the key
    // has no group yet.
    if (!groups.get(key)?.push(row)) groups.set(key, [row])
  }
  return [...groups]
}

export const sumsOf = (facts: Fact[]) => ({
  clicks: sum(facts, 'clicks'),
  orders: new Set(facts.flatMap(({ order }) => order?.id ?? [])).size,
  quantity: sum(facts, 'quantity'),
  sales: sum(facts, 'amount'),
  commission: sum(facts, 'commission'),
})

/**
 * A whole of 0 gives 0 percent instead of a division by zero.
 */
export const percentOf = (part: number, whole: number) => (whole ? toCents((100 * part) / whole) : 0)

/** By a number or a text of each row. */
export const sorted = <Row>(rows: Row[], order: string, valueOf: (row: Row) => number | string) =>
  rows.toSorted((one, other) => {
    // Any order but 'asc' sorts downwards. The values are swapped rather than the result reversed,
    // so equal rows keep their order both ways.
    const [a, b] = order === 'asc' ? [valueOf(one), valueOf(other)] : [valueOf(other), valueOf(one)]
    return typeof a === 'number' ? a - Number(b) : a.localeCompare(String(b))
  })

/** Its Monday and its Sunday. */
export function weekOf(day: string) {
  const date = new Date(day)
  // `(getUTCDay() + 6) % 7` is the number of days since Monday: a Wednesday gives 2, so its week
  // runs from two days before to four days after. A Sunday gives 6 and closes its week. UTC is
  // used throughout, as a bare date is parsed as UTC midnight.
  const after = (days: number) =>
    new Date(date.getTime() + (days - ((date.getUTCDay() + 6) % 7)) * 86_400_000).toISOString().slice(0, 10)
  return [after(0), after(6)] as const
}

/** Those that have approved one of the partner's channels. */
export function amazonBrandsOf(world: World, partner: number) {
  const joined = world.get(relations).filter(({ uid, status }) => uid === partner && status === 'adopt')
  return world
    .get(brands)
    .filter(({ id, special_type }) => special_type === 'AMAZON' && joined.some(({ brand }) => brand === id))
}

/** What a brand select finds. */
export function brandsWithOrders(call: PartnerCall) {
  // Without a range of days, an order from any time puts its brand into the choice. The limit
  // applies after the search, so it doesn't hide matches further down the list of brands.
  const sold = new Set(ordersOf(call.world, { uid: call.partner.uid }).map(({ brand }) => brand))
  return call.world
    .get(brands)
    .filter(({ id, sitename }) => sold.has(id) && call.input.finds('keywords', sitename, id))
    .slice(0, call.input.number('limit', 25))
    .map(({ id, m_id, sitename }) => ({ id, m_id, sitename }))
}
