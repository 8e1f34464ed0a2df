/*
 * Makes the sample promotions and promo codes for Amazon products and tells which of them partners
 * may see. Both record lists start from everyThird and split it by hasCodeInstead, so that a
 * product's position there decides which kind it gets. Dates are set relative to today, and
 * statusOf reads the status from the clock at each call instead of storing it. promotionsOf and
 * promoCodesOf are the filtered views; reading the records directly also gives expired, held and
 * offline ones.
 */
import { daysAgo, inDays, now, productsOf, records, relations, type Product, type World } from '~sandbox/core'

/** A seller's promotion of one Amazon product. */
export interface Promotion {
  id: number
  product: number
  /** 1 coupon, 2 deal, 3 promo code. */
  type: number
  /** Unix seconds. */
  start: number
  end: number
  created: number
  /** 0 in records from before prices were kept. */
  full_price: number
  /** 1 percentage, 2 amount. */
  discount_type: number
  discount_value: number
  code: string
  /** Who gets the code; without it, everybody. */
  channels?: number[]
  note: string
  /** In place of the status that the clock gives. */
  held?: 'Canceled' | 'Pending'
  /** The commission is lowered by the discount's share. */
  adjustment?: 'asked' | 'cancelled'
}

/** A code for several products, which partners get as `promo_code`. */
export interface PromoCode {
  id: number
  brand: number
  amazon_shop_id: number
  business_type: string
  asins: string[]
  buyer_gets: string
  start: number
  end: number
  tracking_id: string
  claim_code: string
  commission_rate: string
  channels?: number[]
  combine_coupon: string
  redemptions_per_customer: string
  isOffline?: boolean
}

/**
 * Takes the last adopted channels of the brand, or fewer if it has not that many.
 */
const someMembers = (world: World, brand: number, count: number) =>
  world
    .get(relations)
    .filter((one) => one.brand === brand && one.status === 'adopt')
    .slice(-count)
    .map(({ channel }) => channel)

/** Days from today. */
const running = (first: number, last: number) => ({
  start: inDays(first, '14:00').unix(),
  end: inDays(last, '20:00').unix(),
  created: daysAgo(Math.max(2 - first, 1)).unix(),
})

function sample(world: World, { id, sku, brand, ori_price }: Product, turn: number): Promotion {
  // Turns 0, 1 and 2 give types 1, 2 and 3, then it starts over.
  const type = (turn % 3) + 1
  // Turns 1, 5, 9 and so on start in four days and are upcoming; the others began three days ago.
  // Both last 14 days.
  const first = turn % 4 === 1 ? 4 : -3
  // Turn 20 has type 3, so it takes 10 + 0 percent off, carries a code and is limited to twelve
  // members, as 20 is divisible by 5. Turn 3 has type 1 and takes an amount of 5 off. The id ends
  // in the type, which leaves the ending 9 free for the rare ones.
  return {
    id: id * 10 + type,
    product: id,
    type,
    ...running(first, first + 14),
    full_price: ori_price,
    discount_type: type === 1 ? 2 : 1,
    discount_value: type === 1 ? 5 : 10 + (turn % 5) * 10,
    code: type === 3 ? `SAVE${sku.slice(-3)}` : '',
    channels: type === 3 && turn % 5 === 0 ? someMembers(world, brand, 12) : undefined,
    note: turn % 4 === 2 ? 'While stocks last.' : '',
  }
}

const everyThird = (world: World) => productsOf(world, { feed: 'amazon' }).filter((_, nth) => nth % 3 === 0)
/**
 * True for positions 5, 11, 17 and so on. The position must be the one within everyThird in both
 * record lists, or a product could end up with both kinds or neither.
 */
const hasCodeInstead = (nth: number) => nth % 6 === 5

/** What happens less often, all at Fennick Audio. */
const rare = (world: World): [sku: string, turn: number, Partial<Promotion>][] => [
  ['B0FENUS040', 0, { ...running(-200, -20), adjustment: 'asked', discount_type: 1, discount_value: 20 }],
  ['B0FENUS041', 1, { ...running(-400, -380), full_price: 0 }],
  ['B0FENUS043', 2, { held: 'Canceled' }],
  ['B0FENUS044', 1, { held: 'Pending' }],
  ['B0FENUS046', 0, { adjustment: 'cancelled', note: 'Stacks with Subscribe & Save. '.repeat(12).trim() }],
  ['B0FENUS047', 2, { adjustment: 'asked', channels: someMembers(world, 13304, 12) }],
  ['B0FENDE029', 0, { ...running(20, 30), adjustment: 'asked', full_price: 49.9 }],
  ['B0FENDE030', 0, { adjustment: 'asked', discount_type: 1, discount_value: 25 }],
]

/** Every third product has one, or a code; the variations' first has all kinds. */
export const promotions = records('amazon-promotions', (world): Promotion[] => [
  ...everyThird(world).flatMap((product, nth) =>
    (product.sku === 'B0FENUS001' ? [0, 1, 2] : hasCodeInstead(nth) ? [] : [nth]).map((turn) =>
      sample(world, product, turn),
    ),
  ),
  ...rare(world).flatMap(([sku, turn, special]) =>
    productsOf(world, { brand: 13304 })
      .filter((product) => product.sku === sku)
      .map((product) => ({ ...sample(world, product, turn), id: product.id * 10 + 9, ...special })),
  ),
])

/**
 * Each product gets four codes: one running, one upcoming, one expired and one that runs but is
 * offline. Here nth counts anew after the filter: of every three products the first is open to
 * everybody, the second to three members, and the third to one member with a commission rate of
 * its own.
 */
export const promoCodes = records('amazon-promo-codes', (world): PromoCode[] =>
  everyThird(world)
    .filter((_, nth) => hasCodeInstead(nth))
    .flatMap(({ id, brand, amazon_shop_id, sku }, nth) =>
      [running(-3, 11), running(4, 18), running(-60, -30), running(-9, 9)].map(({ start, end }, turn) => ({
        id: id * 10 + turn,
        brand,
        amazon_shop_id,
        business_type: nth % 3 === 2 ? '2' : '1',
        asins: [sku],
        buyer_gets: String(10 + turn * 5),
        start,
        end,
        tracking_id: `track-${sku.slice(-5).toLowerCase()}-${turn + 1}`,
        claim_code: `CODE${sku.slice(-3)}${'ABCD'[turn]}`,
        commission_rate: nth % 3 === 2 ? '20' : '',
        channels: nth % 3 ? someMembers(world, brand, nth % 3 === 2 ? 1 : 3) : undefined,
        combine_coupon: '1',
        redemptions_per_customer: 'yes',
        isOffline: turn === 3,
      })),
    ),
)

/**
 * A held status beats the clock. The start second already counts as active, the end second as
 * expired.
 */
export const statusOf = ({ start, end, held }: Pick<Promotion, 'start' | 'end' | 'held'>) =>
  held ?? (start > now() ? 'Upcoming' : end > now() ? 'Active' : 'Expired')

/**
 * Takes its parameter type from statusOf, so it accepts promotions as well as promo codes, which
 * have no held.
 */
const isOnOffer = (one: Parameters<typeof statusOf>[0]) => ['Active', 'Upcoming'].includes(statusOf(one))

/** Those that partners see. */
export const promotionsOf = (world: World, id: number) =>
  world.get(promotions).filter((one) => one.product === id && isOnOffer(one))
export const promoCodesOf = (world: World, { brand, sku }: Product) =>
  world
    .get(promoCodes)
    .filter((one) => one.brand === brand && one.asins.includes(sku) && !one.isOffline && isOnOffer(one))

/**
 * A full price of 80 gives "60.00" with 25 percent off and "75.00" with an amount of 5 off. An
 * unknown full price of 0 gives "0.00" whatever the discount.
 */
export const discountedPrice = ({ full_price, discount_type, discount_value }: Promotion) =>
  (full_price ? full_price - discount_value * (discount_type === 1 ? full_price / 100 : 1) : 0).toFixed(2)
