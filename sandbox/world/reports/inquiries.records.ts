/*
 * Holds the sample inquiries about lost orders, and the names of their reasons and statuses. The
 * samples are built from one partner's real orders with the popular brand, so that they can be
 * checked against those orders; a sample's own fields are laid over the derived ones.
 */
import { mapValues } from 'es-toolkit'
import type { LostOrderInquiry } from '@/shared/reports/inquiry'
import { type Input, type Order, daysAgo, ordersOf, popular, records } from '~sandbox/core'

/** One record for both sides. */
export interface Inquiry extends LostOrderInquiry {
  id: number
  /** Id of the brand's programme. */
  brand: number
  site_id: number
  u_id: number
  trade_time: number
  create_time: number
  /**
   * A key of `statuses`: 1 is pending, 2 declined, 3 approved.
   */
  handle_status: 1 | 2 | 3
}

const named = (names: Record<string, string>) => mapValues(names, (name) => ({ name }))
export const reasons = named({ 1: 'Missing order', 2: 'Wrong commission', 3: 'Wrong amount' })
export const statuses = named({ 1: 'Pending', 2: 'Declined', 3: 'Approved' })

/** The time that a list's day filter is about. */
export const timeAsked = (input: Input, inquiry: Inquiry) =>
  input.number('search_date') === 1 ? inquiry.trade_time : inquiry.create_time

/** Ida's inquiries: one for each outcome of a check, and an answered one. */
export const inquiries = records('inquiries', (world): Inquiry[] => {
  const orders = ordersOf(world, { brand: popular, uid: 18224 })
  // Falls back to the last order of any status, so the partner needs at least one order.
  const latest = (status: Order['status']) =>
    orders.findLast((order) => order.status === status) ?? orders.at(-1)!
  // Several samples share an order; an order_id of their own sets some apart from it.
  const samples: [reason: number, order: Order, more?: Partial<Inquiry>][] = [
    [1, latest('new'), { order_id: 'HO-90001' }],
    [3, latest('new')],
    [2, latest('effective')],
    [2, latest('void')],
    [2, latest('new'), { order_id: 'HO-90002' }],
    [1, latest('paid')],
    [
      1,
      latest('paid'),
      {
        order_id: 'HO-90003',
        handle_status: 2,
        handle_comment: 'Attributed to Other Channel',
        handle_time: daysAgo(2).unix(),
      },
    ],
  ]
  // Ids fall from 4107 while the age grows by a day a place. An inquiry is never dated before its
  // order, hence the maximum. `more` is spread last so that it can replace the pending status and
  // the order number.
  return samples.map(([reason, order, more], place) => ({
    id: 4107 - place,
    brand: popular,
    site_id: order.channel,
    u_id: order.uid,
    comment: String(reason),
    comment_2: 'A reader sent me the receipt.',
    order_id: order.number,
    order_amount: (order.amount + 20).toFixed(2),
    currencySimpleName: 'USD',
    tag: order.tags[0],
    trade_time: order.time,
    create_time: Math.max(order.time, daysAgo(3 + place).unix()),
    handle_status: 1,
    ...more,
  }))
})
