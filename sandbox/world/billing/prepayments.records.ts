/*
 * Holds the sample prepayments of one brand and adds up what is locked of them, as text with two
 * decimals.
 */
import { daysAgo, records, sum, type World } from '~sandbox/core'

export interface Prepayment {
  id: number
  brand: number
  amount: number
  paid_status: 'unpaid' | 'paid'
  /** Paid, and not used up by commission yet. */
  isLocked: boolean
  time: number
}

/**
 * Place 0 is 7400, unpaid; place 1 is 7399, paid and locked, so `lockedOf` starts at "250.00" for
 * this brand.
 */
export const prepayments = records('prepayments', (): Prepayment[] =>
  [300, 250, 400, 180].map((amount, place) => ({
    id: 7400 - place,
    brand: 11842,
    amount,
    paid_status: place ? 'paid' : 'unpaid',
    isLocked: place === 1,
    time: daysAgo(3 + place * 30).unix(),
  })),
)

export const lockedOf = (world: World, brandId: number) =>
  sum(
    world.get(prepayments).filter(({ brand, isLocked }) => brand === brandId && isLocked),
    'amount',
  ).toFixed(2)
