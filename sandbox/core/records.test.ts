// @vitest-environment node
import { randomUUID } from 'node:crypto'
import { expect, it, onTestFinished, vi } from 'vitest'
import {
  addOrder,
  billOf,
  brands,
  changeOrder,
  clicksOf,
  commissionIn,
  creatives,
  creativesFor,
  now,
  ordersOf,
  paymentOf,
  products,
  relations,
  sum,
} from '.'
import { rare } from './product-samples'
import { worldNamed } from './world'

/**
 * A random name each time, so that what one test changes doesn't show in another.
 */
const newWorld = () => worldNamed(randomUUID())
const hollin = { brand: 11842 }
const ida = { uid: 18224 }

it('has products whose ids and SKUs never repeat, the odd ones among them', () => {
  const all = newWorld().get(products)
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length)
  // The brand is part of the key because three brands share one SKU on purpose.
  expect(new Set(all.map(({ brand, sku }) => `${brand} ${sku}`)).size).toBe(all.length)
  // A key that no product bears would drop its special case without a word, so each must be found
  // exactly once.
  for (const sku of Object.keys(rare))
    expect(
      all.filter((one) => one.sku === sku),
      sku,
    ).toHaveLength(1)
})

it('gives a partner only creatives that run and are meant for its channels', () => {
  const world = newWorld()
  const [ended, coming, forOthers, forIda] = creativesFor(world, 11842, [70_001])
  // These edits go straight into the records that `creativesFor` handed out, and the second call
  // has to see them. An end at this very second already counts as over.
  ended!.end_time = now()
  coming!.start_time = now() + 3600
  Object.assign(forOthers!, { privacy: 'PRIVATE', private_site_ids: [70_006] })
  Object.assign(forIda!, { privacy: 'PRIVATE', private_site_ids: [70_006, 70_001] })
  const left = creativesFor(world, 11842, [70_001])
  // Looks only at the four changed ones, by identity; other creatives may be left as well.
  expect([ended, coming, forOthers, forIda].filter((one) => left.includes(one!))).toEqual([forIda])
  const all = world.get(creatives)
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length)
})

it('has orders that are the sum of their SKU rows, billed once approved and with a payment once paid', () => {
  // Collects the orders that break a rule, so a failure prints them. An effective order must have
  // a bill but no payment, a paid one both, and the others neither.
  const wrong = ordersOf(newWorld(), ida).filter(
    (order) =>
      (['amount', 'commission', 'fee', 'quantity'] as const).some(
        (key) => sum(order.lines, key) !== order[key],
      ) ||
      billOf(order) > 0 !== ['effective', 'paid'].includes(order.status) ||
      paymentOf(order) > 0 !== (order.status === 'paid'),
  )
  expect(wrong).toEqual([])
})

it("lays a world's changes over the past, for both sides and for no other world", () => {
  const [world, other] = [newWorld(), newWorld()]
  // Taken from the untouched world, as the measure for what moves in the other.
  const before = ordersOf(other, hollin)
  const order = ordersOf(world, hollin).find(({ status, lines }) => status === 'new' && lines.length === 2)!
  const [locked, voided] = order.lines
  // Both worlds hold this same order object, as the last check shows, so writing to it directly
  // must throw.
  expect(() => (locked!.status = 'void')).toThrow()

  changeOrder(world, order, ({ lines }) => (lines[0]!.status = 'effective'))
  // Passes the old `order` again, yet the first change has to survive: one line effective and one
  // void make "mixed".
  changeOrder(world, order, ({ lines }) => (lines[1]!.status = 'void'))
  const seen = ordersOf(world, { uid: order.uid }).filter(({ id }) => id === order.id)
  expect(seen).toMatchObject([{ status: 'mixed', commission: locked!.commission, amount: order.amount }])
  expect(billOf(seen[0]!)).toBeGreaterThan(0)
  const moved = (status: 'new' | 'effective') =>
    commissionIn(ordersOf(world, hollin), status) - commissionIn(before, status)
  expect(moved('effective')).toBeCloseTo(locked!.commission)
  // Both lines leave "new", though only one arrives in "effective": commissions of 3 and 2 would
  // give -5 and +3.
  expect(moved('new')).toBeCloseTo(-locked!.commission - voided!.commission)
  expect(ordersOf(other, hollin)).toContain(order)
})

it('has sold something, and nothing later than now, a minute after midnight', () => {
  // Registered before the clock is faked, so that it is restored even if a check fails.
  onTestFinished(() => void vi.useRealTimers())
  // Only `Date` is faked; real timers go on running.
  vi.useFakeTimers({ now: new Date('2027-03-31T00:01Z'), toFake: ['Date'] })
  const world = newWorld()
  const today = { from: '2027-03-31' }
  for (const asked of [
    { ...ida, ...today },
    { brand: 11093, ...today },
  ]) {
    const orders = ordersOf(world, asked)
    expect(orders.length).toBeGreaterThan(0)
    expect(clicksOf(world, asked).length).toBeGreaterThan(0)
    expect(orders.filter(({ time }) => time > now())).toEqual([])
  }
})

it('finds an added order under its partner and day only', () => {
  const world = newWorld()
  const bonus = addOrder(world, world.get(brands)[0]!, { ...ida, channel: 70_001, commission: 50 })
  expect(ordersOf(world, { ...ida, from: bonus.day })).toContain(bonus)
  expect(ordersOf(world, { ...ida, to: '2000-01-01' })).toEqual([])
  expect(ordersOf(world, { uid: 40318 })).not.toContain(bonus)
})

it('keeps the past when a brand changes its rate or its partners', () => {
  const world = newWorld()
  world.get(brands)[0]!.commission = 50
  // Empties the world's own array in place.
  world.get(relations).length = 0
  const orders = ordersOf(world, hollin)
  // One rate, the old 8 and not 50. Having no orders would fail too, as the set would be empty.
  expect(new Set(orders.map(({ rate }) => rate))).toEqual(new Set([8]))
})
