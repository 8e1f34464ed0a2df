import { sum, toCents } from './sums'

/** Not approved yet, approved, paid out; or taken back. */
export type LineStatus = 'new' | 'effective' | 'paid' | 'void'

interface Amounts {
  quantity: number
  /** In the brand's currency. A void sale still counts as one. */
  amount: number
  /** Nothing once it is void. */
  commission: number
  /** What the platform takes from the brand on top of the commission. */
  fee: number
}

/** One SKU row of an order, with the product as it was then. */
export interface OrderLine extends Amounts {
  id: number
  /** Id in `products`; 0 where the brand has no feed. */
  product: number
  sku: string
  name: string
  image: string
  category_name: string
  brand_name: string
  status: LineStatus
  void_reason: string
}

/** What a channel sold for a brand. Both sides read it: the brand's commission is the partner's earnings. */
export interface Order extends Amounts {
  id: number
  /** The shop's own number for it. */
  number: string
  /** Id of the brand's programme. */
  brand: number
  channel: number
  uid: number
  type:
    | 'dtc'
    | 'tiktok'
    | `${'amz' | 'wmt'}_${'attribution' | 'affiliate_vantor'}`
    | 'placement_fee'
    | 'merchant_bonus'
    | 'amazon_cpc'
  /** Unix seconds. */
  time: number
  clickTime: number
  /** The day where the brand is, by which both sides report it. */
  day: string
  /** Status and amounts follow from these, unless there are none. */
  lines: OrderLine[]
  status: LineStatus | 'mixed'
  /** Where it has no SKU rows to say it. */
  void_reason?: string
  /** The commission in percent that it was priced by. */
  rate: number
  /** Code of the customer's country, and of the Amazon marketplace. */
  country: string
  marketplace: string
  device: string
  isNewCustomer: boolean
  /** The partner's five sub-ids. */
  tags: string[]
  coupon: string
  /** Id of the upload of creator-connection orders that brought it. */
  upload?: number
  /** The days on which it was approved and paid out; empty before. */
  approved: string
  paid: string
}

/** The clicks that a channel brought a brand on one day. */
export interface Clicks {
  brand: number
  channel: number
  uid: number
  day: string
  clicks: number
}

/** The platform's share, on top of a commission. */
export const feeOn = (commission: number) => Math.round(commission * 20) / 100

/** What carries a status: the SKU rows, or the order itself where it has none. */
export const partsOf = (order: Order): (Order | OrderLine)[] => (order.lines.length ? order.lines : [order])

/** The commission that has this status, also within mixed orders. */
export function commissionIn(orders: Order[], status: LineStatus) {
  const of = (part: Order | OrderLine): number => (part.status === status ? part.commission : 0)
  const within = (order: Order) => order.lines.reduce((total, line) => total + of(line), 0)
  return toCents(
    orders.reduce((total, order) => total + (order.status === 'mixed' ? within(order) : of(order)), 0),
  )
}

const monthly = (owner: number, day: string) =>
  day ? owner * 10_000 + Number(day.slice(2, 4) + day.slice(5, 7)) : 0

/** Id of the brand's bill for the month in which the order was approved; 0 before. */
export const billOf = ({ brand, approved }: Pick<Order, 'brand' | 'approved'>) => monthly(brand, approved)
/** Id of the partner's payment for the month in which the order was paid out; 0 before. */
export const paymentOf = ({ uid, paid }: Order) => monthly(uid, paid)

/** Makes what follows from the SKU rows agree with them again. */
export function settle(order: Order, today: string) {
  const parts = partsOf(order)
  for (const part of parts) {
    if (part.status === 'void') part.commission = 0
    part.fee = feeOn(part.commission)
  }
  const statuses = new Set(parts.map(({ status }) => status))
  order.status = statuses.size > 1 ? 'mixed' : parts[0]!.status
  for (const key of ['quantity', 'amount', 'commission', 'fee'] as const) order[key] = sum(parts, key)
  order.paid = statuses.has('paid') ? order.paid || today : ''
  order.approved = statuses.has('paid') || statuses.has('effective') ? order.approved || today : ''
}
