import { inDays, productsOf, records, type World } from '~sandbox/core'

/** A seller's promotion of one Amazon product. */
export interface Promotion {
  id: number
  product: number
  /** 1 coupon, 2 deal, 3 promo code. */
  type: number
  /** Unix seconds. */
  start: number
  end: number
  /** 1 percentage, 2 amount. */
  discount_type: number
  discount_value: number
  code: string
  isShared: boolean
  note: string
  /** Answered as `promo_code`, not among `promotions`. */
  isOldFormat: boolean
}

/** Every third product has one; the variations' first has all kinds. */
export const promotions = records('amazon-promotions', (world): Promotion[] =>
  productsOf(world, { feed: 'amazon' })
    .filter((_, nth) => nth % 3 === 0)
    .flatMap(({ id: product, sku }, nth) =>
      (sku === 'B0FENUS001' ? [0, 1, 2] : [nth]).map((turn) => {
        const type = (turn % 3) + 1
        const first = turn % 4 === 1 ? 4 : -3
        return {
          id: product * 10 + type,
          product,
          type,
          start: inDays(first, '08:00').unix(),
          end: inDays(first + 14, '23:59').unix(),
          discount_type: type === 1 ? 2 : 1,
          discount_value: type === 1 ? 5 : 10 + (turn % 5) * 10,
          code: type === 3 ? `SAVE${sku.slice(-3)}` : '',
          isShared: turn % 5 !== 0,
          note: turn % 4 === 2 ? 'While stocks last.' : '',
          isOldFormat: turn % 6 === 5,
        }
      }),
    ),
)

export const promotionsOf = (world: World, id: number) =>
  world.get(promotions).filter(({ product }) => product === id)
