/*
 * Decides which network orders a brand sees, which of them pass the request's filters, and how one
 * is written as a transaction row. Listing narrows and sorts what networkOrdersOf returns after
 * its check of scope and brand. The arrays are new but hold the stored orders themselves, so a
 * caller that changes one changes the world.
 */
import type { BrandTransaction } from '@/brand/reports/orders/orders.api'
import { type BrandCall, checkScope, moneyText } from '~sandbox/core'
import {
  type NetworkOrder,
  networkPublishers,
  networkResults,
  networks,
} from '~sandbox/world/reports/networks.records'
import { ruleOf } from '~sandbox/world/reports/pricing'

/**
 * The publisher has to be in networkPublishers: filter and row both read fields of the result
 * without a test.
 */
const publisherOf = (order: NetworkOrder) => networkPublishers.find(({ id }) => id === order.publisher)!

/** A network reports each order with one SKU row. */
export const networkKeys = ({ id }: NetworkOrder) => [`sku-net-${id}`, `net-${id}`] as const

export function networkOrdersOf(call: BrandCall) {
  checkScope(call, 'view_multiplatform_menu', 'view_multiplatform_trans')
  return call.world.get(networkResults).orders.filter(({ brand }) => brand === call.brand.id)
}

/** The one filter of list, export and the change of all pages. */
export function listedNetworkOrders(call: BrandCall) {
  const { input } = call
  // The filter makes a new array, so the sort, which works in place, leaves the stored sequence
  // alone. Both time bounds are inclusive, and a missing end counts as Infinity.
  return networkOrdersOf(call)
    .filter(
      (order) =>
        order.time >= input.number('trans_time_start') &&
        order.time <= input.number('trans_time_end', Infinity) &&
        input.allows('network_ids', order.network) &&
        input.allows('publisher_ids', order.publisher) &&
        input.allows('publisher_location', publisherOf(order).country) &&
        input.allows('trans_status', order.status) &&
        input.finds('trans_keywords', order.number) &&
        (order.commission !== 0 || !input.flag('has_commission')),
    )
    .sort((one, other) => other.time - one.time)
}

export function networkRow({ world, brand }: BrandCall, order: NetworkOrder): BrandTransaction {
  const money = (amount: number) => moneyText(amount, brand.currency)
  // Order 7 gives sku-net-7 and net-7. The outer row takes the second as id_alias and its only SKU
  // row the first, which is also the key that a change of all pages compares with the spared ids.
  const [skuKey, orderKey] = networkKeys(order)
  const { id, status, quantity, void_reason } = order
  const rule = ruleOf(world, brand, id)
  // The sku_id is made up from the id and repeats after 12: an id of 25 gives HR-101, as 1 does.
  const row = {
    id,
    trans_id: id,
    status,
    quantity,
    void_reason,
    oid: order.number,
    trans_time: order.time,
    type: 'trans',
    sku_id: `HR-${100 + (id % 12)}`,
    medium_id: order.publisher,
    publisher_name: publisherOf(order).name,
    network_name: networks.find((one) => one.id === order.network)!.name,
    amount: money(order.amount),
    ori_amount: order.amount,
    norm_id: rule.id,
    norm_display: `${rule.aff_ba}%`,
    medium_commission: money(order.commission),
    local_profit: money(order.fee),
    total_spend: money(order.commission + order.fee),
  }
  return { ...row, id_alias: orderKey, sku_list: [{ ...row, id_alias: skuKey }] }
}
