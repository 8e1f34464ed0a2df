/*
 * Applies a decision on pending orders to the records. verdictOf reads the decision from the
 * request, and settleKeys finds the orders that the sent keys name, then hands them to
 * changeNetworkOrder or settleOrder. Both touch nothing but what still has the status 'new', so a
 * decision sent again changes nothing. addManualOrder adds an order by hand and remembers the rule
 * that priced it.
 */
import {
  type BrandCall,
  type Order,
  addOrder,
  changeOrder,
  checkScope,
  now,
  ordersOf,
  partsOf,
  refuse,
} from '~sandbox/core'
import type { NetworkOrder } from '~sandbox/world/reports/networks.records'
import { memberOf, priced, pricedBy } from '~sandbox/world/reports/pricing'
import { networkKeys, networkOrdersOf } from './network-orders'
import { keyOf } from './transactions'

export interface Verdict {
  status: 'effective' | 'void'
  void_reason: string
}

export function verdictOf({ input }: BrandCall, status: string, reasonField = 'msg'): Verdict {
  if (status === 'effective') return { status, void_reason: '' }
  if (status !== 'void') refuse(1, 'An order is either locked or voided')
  const reason = input.text(reasonField) || refuse(1, 'Say why the order is voided')
  // A reason 'Returned' with the further words 'broken lid' becomes '[Returned]broken lid'.
  return { status: 'void', void_reason: `[${reason}]${input.text('other_msg')}` }
}

export function changeNetworkOrder(order: NetworkOrder, verdict: Verdict) {
  // For an effective verdict the last source is false, which Object.assign skips, so commission
  // and fee stay; voiding sets both to 0.
  if (order.status === 'new')
    Object.assign(order, verdict, verdict.status === 'void' && { commission: 0, fee: 0 })
}

/** Changes the pending rows of an order whose keys pass. */
export function settleOrder(
  { world }: BrandCall,
  order: Order,
  verdict: Verdict,
  isMeant: (key: string) => boolean,
) {
  // Runs first on the stored order, to leave it alone if nothing would change, then on the copy,
  // since the assigned parts must belong to the object that changeOrder hands in.
  const meant = (of: Order) => partsOf(of).filter((part) => part.status === 'new' && isMeant(keyOf(part)))
  if (meant(order).length)
    changeOrder(world, order, (copy) => meant(copy).forEach((part) => Object.assign(part, verdict)))
}

export function groupOrders(call: BrandCall) {
  checkScope(call, 'view_reports_menu')
  return call.me.brands.flatMap((brand) => ordersOf(call.world, { brand }))
}

/** An order's key alone changes nothing where it has SKU rows. */
export function settleKeys(call: BrandCall, keys: string[], verdict: Verdict) {
  const named = new Set(keys)
  const isNamed = (key: string) => named.has(key)
  const check = (known: string[]) => {
    // The set counts a repeated key once. Two different keys with one match give 1 < 2 and refuse,
    // before any order is changed.
    if (known.filter(isNamed).length < named.size) refuse(1, 'This order does not belong to your account')
  }
  if (keys.some((key) => key.includes('net-'))) {
    const orders = networkOrdersOf(call).filter((order) => networkKeys(order).some(isNamed))
    check(orders.flatMap(networkKeys))
    // One matching key settles the whole network order, while settleOrder goes part by part.
    return orders.forEach((order) => changeNetworkOrder(order, verdict))
  }
  const keysOf = (order: Order) => [order, ...order.lines].map(keyOf)
  const orders = groupOrders(call).filter((order) => keysOf(order).some(isNamed))
  check(orders.flatMap(keysOf))
  for (const order of orders) settleOrder(call, order, verdict, isNamed)
}

export const saleTime = ({ input }: BrandCall) =>
  input.text('trans_time') === 'now' ? now() : input.number('trans_time')

export function addManualOrder(call: BrandCall) {
  const { world, brand, input } = call
  const mediumId = input.text('medium_id')
  const { channel, uid } = memberOf(call, mediumId) ?? refuse(1, 'This channel is not one of your partners')
  const number = input.text('oid') || refuse(1, 'The order needs a number')
  if (ordersOf(world, { brand: brand.id }).some((order) => order.number === number))
    refuse(1, 'An order of this number exists already')
  const time = saleTime(call)
  const { rule, amounts } = priced(call, input.text('ori_amount'), input.text('norm_id'), mediumId, time)
  // The rule is stored under the new order's id, which exists once addOrder has run.
  world
    .get(pricedBy)
    .set(addOrder(world, brand, { channel, uid, number, time, quantity: 1, ...amounts }).id, rule)
}
