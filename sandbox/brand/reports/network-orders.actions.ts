/*
 * Serves the list and the export of network orders, and the edit or void of a single one. List and
 * export both start from listedNetworkOrders and networkRow, so they show the same orders in the
 * same sequence. Both changes go through edited, which searches the brand's own orders only and
 * lets none but the status new pass.
 */
import { pick } from 'es-toolkit'
import type { exportNetworkOrders, listNetworkOrders } from '@/brand/reports/networks/networks.api'
import {
  type BrandCall,
  actions,
  brand,
  csvFile,
  feeOn,
  keepFile,
  page,
  refuse,
  sum,
  toCents,
  wholeAddress,
} from '~sandbox/core'
import { priced } from '~sandbox/world/reports/pricing'
import { listedNetworkOrders, networkOrdersOf, networkRow } from './network-orders'
import { changeNetworkOrder, verdictOf } from './settling'

function edited(call: BrandCall) {
  const order = networkOrdersOf(call).find(({ id }) => id === call.input.number('skuid'))
  // A missing order has no status, so it is refused with the same words as a settled one.
  return order?.status === 'new' ? order : refuse(1, 'Only a pending order can be changed')
}

export default actions({
  'multiplatform/trans_list': brand<typeof listNetworkOrders>((call) => {
    const listed = listedNetworkOrders(call)
    // Only data is cut to a page. The counts and totals below are taken from listed and so cover
    // all pages.
    const { data, ...counts } = page(listed, call.input, 10)
    return {
      ...counts,
      list: data.map((order) => networkRow(call, order)),
      new_count: String(listed.filter(({ status }) => status === 'new').length),
      total_amount: {
        total_orders: listed.length,
        total_sales: sum(listed, 'amount'),
        total_commission: sum(listed, 'commission'),
        total_spend: toCents(sum(listed, 'commission') + sum(listed, 'fee')),
      },
    }
  }),

  'multiplatform/trans_export': brand<typeof exportNetworkOrders>((call) => {
    const columns = [
      'oid',
      'trans_time',
      'network_name',
      'publisher_name',
      'amount',
      'medium_commission',
      'status',
    ] as const
    // The spread has to come first, so that the day as text replaces the numeric trans_time of the
    // row.
    const rows = listedNetworkOrders(call).map((order) => ({
      ...pick(networkRow(call, order), columns),
      trans_time: order.day,
    }))
    return wholeAddress(call, keepFile(csvFile('network-transactions.csv', rows)))
  }),

  'transaction/sku_edit': brand((call) => {
    const { input } = call
    const order = edited(call)
    const { amounts } = priced(call, input.text('ori_amount'), input.text('norm_id'), '', order.time)
    // Any status but effective leaves the order at new, so an edit cannot void it; sku_void does
    // that.
    const status = input.text('status') === 'effective' ? 'effective' : 'new'
    // The fee depends on the commission and is worked out again with it, or total_spend would add
    // a new commission to an old fee.
    Object.assign(order, amounts, { fee: feeOn(amounts.commission), status })
  }),

  'transaction/sku_void': brand((call) => changeNetworkOrder(edited(call), verdictOf(call, 'void'))),
})
