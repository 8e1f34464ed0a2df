/*
 * Makes up one partner's pools of tracking links, one for each of up to 25 products, with clicks
 * and the orders that came of them. A pool's status isn't stored but read from its switch and the
 * time by `statusOf`.
 */
import { daysAgo, now, productsOf, records, type Partner, type Product } from '~sandbox/core'

export interface Click {
  id: number
  /** Unix seconds. */
  at: number
  order?: { id: string; at: number; isMatched: boolean }
}

export interface Pool {
  id: number
  uid: number
  channel_id: number
  product: Product
  accepted_quantity: number
  /** Unix seconds at which its links have warmed up. */
  readyAt: number
  isOff: boolean
  uids: Record<string, string>
  clicks: Click[]
}

export const hasTracker = ({ uid }: Partner) => uid === 18224

/**
 * Being switched off outweighs the time, so a pool that is off never shows as preparing.
 */
export const statusOf = ({ isOff, readyAt }: Pool) =>
  isOff ? 'disabled' : readyAt > now() ? 'preparing' : 'available'

/** Ida's, newest first: the second has 35 clicks, and 40 clicks in all led to an order. */
export const pools = records('link-pools', (world, random): Pool[] =>
  productsOf(world, { brand: 13304 })
    .slice(0, 25)
    .map((product, nth) => {
      const id = 125 - nth
      // With all products there, five pools have clicks: 35 and four times 10. The first eight of
      // each led to an order, which makes the 40.
      const clicks = Array.from({ length: nth === 1 ? 35 : nth >= 2 && nth <= 5 ? 10 : 0 }, (_, turn) => {
        const at = daysAgo(1 + turn, `${random.whole(7, 20)}:${random.whole(0, 59)}`).unix()
        // Orders come 15 minutes after the click, and every fourth is unmatched.
        const order = { id: `113-${random.whole(1e6, 9e6)}`, at: at + 900, isMatched: turn % 4 !== 3 }
        return { id: id * 100 + turn, at, order: turn < 8 ? order : undefined }
      })
      // `Infinity` keeps a pool preparing for good; 0 means ready from the start.
      return {
        id,
        uid: 18224,
        channel_id: nth % 4 === 3 ? 70003 : 70001,
        product,
        accepted_quantity: random.whole(2, 20) * 10,
        readyAt: nth % 8 === 0 ? Infinity : 0,
        isOff: nth % 7 === 6,
        uids: { uid1: nth % 2 ? 'newsletter' : '' },
        clicks,
      }
    }),
)
