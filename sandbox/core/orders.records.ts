import { brands, type Brand } from './brands.records'
import { now } from './dates'
import { dayOf, todayOf } from './days'
import { settle, type Clicks, type Order } from './order'
import { resultsOf } from './past'
import { relations } from './relations.records'
import { untouched } from './untouched'
import { records, type World } from './world'

/** The orders that this world changed or added, by id. They lie over the past that all worlds share. */
const changed = records('changed-orders', () => new Map<number, Order>())

/** Whose results, and of which days, both included. */
export interface Asked {
  brand?: number
  uid?: number
  channel?: number
  from?: string
  to?: string
}

const isOf =
  ({ brand, uid, channel }: Asked) =>
  (one: Pick<Order, 'brand' | 'uid' | 'channel'>) =>
    (!brand || one.brand === brand) && (!uid || one.uid === uid) && (!channel || one.channel === channel)

function pastOf(world: World, asked: Asked) {
  const shared = world.get(untouched)
  // A brand that has changed its time zone counts other days.
  const moved = world
    .get(brands)
    .filter(({ timezone }, place) => timezone !== shared.get(brands)[place]?.timezone)
  return shared
    .get(relations)
    .filter(isOf(asked))
    .map((one) => {
      const results = shared.get(resultsOf(one))
      const brand = moved.find(({ id }) => id === one.brand)
      if (!brand) return results
      const orders = results.orders.map((order) => ({ ...order, day: dayOf(brand, order.time) }))
      return { ...results, orders: orders.sort((first, second) => first.time - second.time) }
    })
}

/** The rows of the days asked for. Each list runs by day, so that older days needn't be looked at. */
function within<Row extends { day: string }>(lists: Row[][], { from, to }: Asked) {
  const until = (rows: Row[], isEarlier: (day: string) => boolean) =>
    rows.findLastIndex(({ day }) => isEarlier(day)) + 1
  const cut = (rows: Row[]) =>
    rows.slice(from ? until(rows, (day) => day < from) : 0, to ? until(rows, (day) => day <= to) : undefined)
  // `flatMap` takes several times as long for so many rows.
  return ([] as Row[]).concat(...lists.map(cut))
}

/** In no particular order. They are read only: see `changeOrder`. */
export function ordersOf(world: World, asked: Asked): Readonly<Order>[] {
  const own = world.get(changed)
  const past = within(
    pastOf(world, asked).map(({ orders }) => orders),
    asked,
  )
  if (!own.size) return past
  const laidOver = [...own.values()].filter(isOf(asked)).map((order) => [order])
  return past.filter(({ id }) => !own.has(id)).concat(within(laidOver, asked))
}

/** The clicks of this world's own, one after another. */
const added = records('added-clicks', (): Clicks[] => [])

export const clicksOf = (world: World, asked: Asked) =>
  within([...pastOf(world, asked).map(({ clicks }) => clicks), world.get(added).filter(isOf(asked))], asked)

export function addClick(world: World, { brand, channel, uid }: Pick<Clicks, 'brand' | 'channel' | 'uid'>) {
  const day = todayOf(world.get(brands).find(({ id }) => id === brand)!)
  world.get(added).push({ brand, channel, uid, day, clicks: 1 })
}

/** Locks, voids or edits, in this world only. Change the SKU rows of the copy: its status and sums follow. */
export function changeOrder(world: World, order: Order, change: (copy: Order) => void) {
  const own = world.get(changed)
  const copy = structuredClone(own.get(order.id) ?? order)
  change(copy)
  settle(copy, todayOf(world.get(brands).find((brand) => brand.id === copy.brand)!))
  own.set(order.id, copy)
  return copy
}

/** An order that no click brought, such as one entered by hand or a bonus. It needs SKU rows or amounts of its own. */
export function addOrder(world: World, brand: Brand, told: Pick<Order, 'channel' | 'uid'> & Partial<Order>) {
  const id = world.newId()
  const time = told.time ?? now()
  const blank: Order = {
    id,
    number: String(id),
    brand: brand.id,
    type: 'dtc',
    time,
    clickTime: 0,
    day: dayOf(brand, time),
    lines: [],
    status: 'new',
    quantity: 0,
    amount: 0,
    commission: 0,
    fee: 0,
    rate: brand.commission,
    country: '',
    marketplace: '',
    device: 'merchant_admin',
    isNewCustomer: false,
    tags: ['', '', '', '', ''],
    coupon: '',
    approved: '',
    paid: '',
    ...told,
  }
  return changeOrder(world, blank, () => {})
}
