/*
 * Settles orders in bulk, either by the keys sent or for all that the filters list, and serves the
 * usable rules, manual orders and templates that belong to it. The handler for uploaded files
 * changes no order: it reads the lines, matches them with the brand's orders and answers with the
 * keys to lock, the keys to void and the lines that failed. The status changes themselves are made
 * by the two batch handlers.
 */
import Papa from 'papaparse'
import { readSheet } from 'read-excel-file/node'
import type { listUsableRules } from '@/brand/reports/orders/orders.api'
import type { readStatusFile } from '@/brand/reports/transactions/transactions.api'
import { actions, brand, checkScope, open, partsOf, refuse, xlsxFile } from '~sandbox/core'
import { takesStatusFiles } from '~sandbox/world/account/account'
import { basicRule, specialRules } from '~sandbox/world/reports/pricing'
import { listedNetworkOrders, networkKeys } from './network-orders'
import {
  addManualOrder,
  changeNetworkOrder,
  groupOrders,
  saleTime,
  settleKeys,
  settleOrder,
  verdictOf,
} from './settling'
import { keyOf, listedOrders } from './transactions'

/**
 * The default is evaluated only when no file was sent, so a missing upload is refused before
 * anything is read.
 */
async function linesIn(file = refuse(1, 'Choose a file') as File) {
  const rows: unknown[][] = /\.csv$/i.test(file.name)
    ? Papa.parse<string[]>(await file.text(), { skipEmptyLines: true }).data
    : await readSheet(Buffer.from(await file.arrayBuffer())).catch(() => refuse(1, 'The file cannot be read'))
  // The first row is taken for the headings and dropped, whatever it holds. Cells become trimmed
  // text and null an empty one, so an order number that a sheet stores as a number still matches.
  return rows.slice(1).map((row) => row.map((cell) => String(cell ?? '').trim()))
}

export default actions({
  'transaction/batch_sku_edit_status': brand((call) => {
    const { input } = call
    // Only skuids takes its status from the request; the other two fields have theirs fixed. One
    // request may send all three, and they are then settled in this sequence.
    const batches = { skuids: input.text('status'), void_skuids: 'void', lock_skuids: 'effective' }
    for (const [field, status] of Object.entries(batches))
      if (input.has(field)) settleKeys(call, input.list(field), verdictOf(call, status))
  }),

  'transaction/batch_sku_edit_status_all': brand((call) => {
    const verdict = verdictOf(call, call.input.text('modify_status'), 'modify_msg')
    const spared = new Set(call.input.list('except_sku_ids'))
    // The presence of network_ids tells the two kinds of orders apart. A network order has one SKU
    // row, so its key spares the order as a whole; for the others settleOrder gets the test itself
    // and can spare single rows.
    if (call.input.has('network_ids')) {
      for (const order of listedNetworkOrders(call))
        if (!spared.has(networkKeys(order)[0])) changeNetworkOrder(order, verdict)
    } else {
      for (const { order } of listedOrders(call)) settleOrder(call, order, verdict, (key) => !spared.has(key))
    }
  }),

  'transaction/useable_norms': brand<typeof listUsableRules>((call) => {
    checkScope(call, 'view_reports_menu', 'view_multiplatform_trans')
    // The basic rule depends on the brand alone, while the special ones also depend on the channel
    // and the time of the sale.
    return {
      basic: basicRule(call.brand),
      special: specialRules(call, call.input.text('medium_id'), saleTime(call)),
    }
  }),

  'transaction/manual_order': brand((call) => {
    // The scope is checked here because solve_inquiry, which calls the same addManualOrder, makes
    // its own check on the way through waiting.
    checkScope(call, 'view_reports_menu')
    addManualOrder(call)
  }),

  'transaction/bulk_order_status': brand<typeof readStatusFile>(async (call) => {
    if (!takesStatusFiles(call.brand)) refuse(1, 'Changes by file are not switched on for this brand')
    const orders = new Map(groupOrders(call).map((order) => [order.number, order]))
    const bySku = call.input.text('order_type') === 'sku'
    const lines = await linesIn(call.input.file('file'))
    const found = { lock: [] as string[][], void: [] as string[][] }
    const fail_order: string[] = []

    for (const cells of lines) {
      const [number = '', sku] = cells
      // A file by SKU has the order, the SKU and the wish; a file by order has no SKU column, so
      // the wish moves from index 2 to 1. Its case doesn't matter.
      const wish = cells[bySku ? 2 : 1]?.toLowerCase()
      const order = orders.get(number)
      const parts = !order ? [] : bySku ? order.lines.filter((line) => line.sku === sku) : partsOf(order)
      // Rows that are already settled give no key. An order with one new and one void row yields
      // one key, and a line fails if no key is left, if the order is unknown or if the wish is
      // neither lock nor void.
      const keys = parts.filter(({ status }) => status === 'new').map(keyOf)
      if (keys.length && (wish === 'lock' || wish === 'void')) found[wish].push(keys)
      else fail_order.push(bySku ? `${number} ${sku}` : number)
    }
    // Each line that matched pushed one list of keys, so the counts below are of lines and the
    // entries of keys: two lines with 3 keys and 1 key give a count of 2 and 4 entries.
    const entries = (keys: string[][]) => keys.flat().map((id) => ({ id }))
    return {
      count: lines.length,
      lock_order: entries(found.lock),
      lock_order_count: found.lock.length,
      void_order: entries(found.void),
      void_order_count: found.void.length,
      fail_order,
      fail_order_count: fail_order.length,
    }
  }),

  'static/docs/transaction_order_template.xlsx': open(() =>
    xlsxFile('transaction_order_template.xlsx', [{ 'Order ID': 'EXAMPLE-1', 'Lock or void': 'lock' }]),
  ),
  'static/docs/transaction_sku_template.xlsx': open(() =>
    xlsxFile('transaction_sku_template.xlsx', [
      { 'Order ID': 'EXAMPLE-1', SKU: 'SKU-1', 'Lock or void': 'void' },
    ]),
  ),
})
