/*
 * Turns the bare sales of one channel with one brand into full orders with SKU rows. `detailing`
 * sorts the brand's wares by marketplace once and returns a function that takes one sale at a
 * time. That function picks a marketplace, lets `linesOf` divide the amount and commission among
 * wares of that shelf, and adds up quantity and fee from the rows. All sales share one run of
 * random draws, so what a sale turns into depends on those before it, and they must come in a
 * fixed order.
 */
import type { Brand } from './brands.records'
import { feeOn, type LineStatus, type Order, type OrderLine } from './order'
import { wareOf } from './product-samples'
import { products, type Product } from './products.records'
import { randomFrom } from './random'
import { sum, toCents } from './sums'
import type { World } from './world'

export type Sale = Pick<
  Order,
  'id' | 'uid' | 'time' | 'day' | 'amount' | 'commission' | 'approved' | 'paid'
> & {
  /**
   * Narrower than an order's status: `linesOf` gives each row the status of its sale, so "mixed"
   * cannot arise here.
   */
  status: LineStatus
}
type Ware = Pick<
  Product,
  'id' | 'sku' | 'name' | 'image' | 'category_name' | 'brand_name' | 'ori_price' | 'marketplace' | 'feed'
>

/** How an order's amount falls to its SKU rows. */
const splits = [[1], [1], [1], [1], [1], [1], [0.6, 0.4], [0.75, 0.25], [0.5, 0.3, 0.2]]
const devices = ['pc', 'pc', 'iphone', 'iphone', 'android']
const firstTags = ['', '', '', 'newsletter', 'review', 'gift guide']
const secondTags = ['', 'top', 'footer']
const reasons = ['[Returned] Sent back within 30 days', '[Cancelled]', 'Ordered twice']

/**
 * Never empty, since the picks and the `%` by a shelf's length need at least one ware. A brand
 * without products gets six made-up ones with id 0, priced 20, 32 and so on up to 80.
 */
function waresOf(world: World, brand: Brand): Ware[] {
  const own = world.get(products).filter((product) => product.brand === brand.id)
  if (own.length) return own
  const marketplace = brand.special_type === 'AMAZON' ? 'US' : ''
  return Array.from({ length: 6 }, (_, nth) => ({
    ...wareOf(brand, nth),
    ...(marketplace && { sku: `B0${brand.id}00${nth}` }),
    id: 0,
    brand_name: brand.sitename,
    ori_price: 20 + nth * 12,
    marketplace,
    feed: 'dtc',
  }))
}

/** Fills in what a channel's sales were made of. It has its own dice, so that more detail moves no sum. */
export function detailing(world: World, brand: Brand, channel: number) {
  const random = randomFrom(`details of ${channel} for ${brand.id}`)
  const wares = waresOf(world, brand)
  // Each marketplace has its empty shelf before the loop below fills them, so the `!` there holds.
  const shelves = new Map(wares.map(({ marketplace }) => [marketplace, [] as Ware[]]))
  for (const ware of wares) shelves.get(ware.marketplace)!.push(ware)
  const market = ({ AMAZON: 'amz', WALMART: 'wmt', '': '' } as const)[brand.special_type]
  const letters = brand.sitename.slice(0, 2).toUpperCase()

  function linesOf({ id, amount, commission, status }: Sale, shelf: Ware[]) {
    const shares = random.pick(splits)
    // The first of a shelf sell best.
    const first = Math.floor(shelf.length * random.next() ** 2)
    const void_reason = status === 'void' ? random.pick(reasons) : ''
    // Later rows are rounded and the first takes what is left, so that the rows add up to the
    // total: 9.99 split by 0.5, 0.3 and 0.2 gives them 3.00 and 2.00, and the first 4.99. `other
    // &&` keeps the first row's own share from being taken off.
    const part = (total: number, nth: number) =>
      toCents(
        nth
          ? total * shares[nth]!
          : shares.reduce((rest, share, other) => rest - (other && toCents(total * share)), total),
      )
    // Rows take neighbouring wares and wrap round at the shelf's end: starting at index 3 of 4
    // wares, three rows get 3, 0 and 1. A shelf with one ware repeats it.
    return shares.map((_, nth): OrderLine => {
      const ware = shelf[(first + nth) % shelf.length]!
      const [sold, earned] = [part(amount, nth), part(commission, nth)]
      return {
        id: id * 10 + nth,
        product: ware.id,
        sku: ware.sku,
        name: ware.name,
        image: ware.image,
        category_name: ware.category_name,
        brand_name: ware.brand_name,
        quantity: Math.max(1, Math.round(sold / ware.ori_price)),
        amount: sold,
        commission: earned,
        fee: feeOn(earned),
        status,
        void_reason,
      }
    })
  }

  return (sale: Sale): Order => {
    const { marketplace, feed } = random.pick(wares)
    const lines = linesOf(sale, shelves.get(marketplace)!)
    const tag = random.pick(firstTags)
    // Decides the country just where the marketplace is empty, but is drawn for each sale.
    const abroad = random.chance(0.3) ? random.pick(brand.regions) : brand.regions[0]!
    // Named one by one, as a spread makes fifty thousand of them slow to build and to read.
    const { id, uid, time, day, amount, commission, status, approved, paid } = sale
    // In `number`, channel 70003 and an id ending in 0005 give "3-1006" after the brand's two
    // letters.
    return {
      id,
      brand: brand.id,
      channel,
      uid,
      time,
      day,
      amount,
      commission,
      status,
      approved,
      paid,
      number: `${letters}${channel % 1e4}-${1001 + (id % 1e4)}`,
      type: market
        ? (`${market}_${random.chance(0.8) ? 'attribution' : 'affiliate_vantor'}` as const)
        : feed === 'tiktok'
          ? feed
          : ('dtc' as const),
      clickTime: time - random.whole(120, 200_000),
      lines,
      quantity: sum(lines, 'quantity'),
      fee: sum(lines, 'fee'),
      rate: brand.commission,
      country: marketplace.replace('UK', 'GB') || abroad,
      marketplace,
      device: random.pick(devices),
      isNewCustomer: random.chance(0.6),
      tags: [tag, tag && random.pick(secondTags), '', '', ''],
      coupon: random.chance(0.15) ? random.pick(['TEN', 'SHIPFREE']) : '',
    }
  }
}
