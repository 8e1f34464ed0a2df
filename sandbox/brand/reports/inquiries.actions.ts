/*
 * Lets a brand page through its inquiries about orders, look up the tracked order behind one, and
 * solve or decline it. Both answers go through waiting, which checks scope and brand by way of
 * inquiriesOf and accepts only handle_status 1; they then write 3 or 2 together with the time.
 * Solving also reprices rows of the tracked order or adds a manual one.
 */
import type { TrackedRow, checkInquiry, listInquiries } from '@/brand/reports/inquiries/inquiries.api'
import {
  type BrandCall,
  type LineStatus,
  actions,
  brand,
  changeOrder,
  channels,
  checkScope,
  now,
  ordersOf,
  page,
  partsOf,
  refuse,
} from '~sandbox/core'
import { inquiries, reasons, statuses, timeAsked } from '~sandbox/world/reports/inquiries.records'
import { channelCode, priced, pricedBy, ruleOf } from '~sandbox/world/reports/pricing'
import { addManualOrder } from './settling'

function inquiriesOf(call: BrandCall) {
  checkScope(call, 'view_reports_menu')
  return call.world.get(inquiries).filter((one) => one.brand === call.brand.id)
}

function waiting(call: BrandCall) {
  const inquiry =
    inquiriesOf(call).find(({ id }) => id === call.input.number('inquiry_id')) ??
    refuse(1, 'There is no such inquiry')
  return inquiry.handle_status === 1 ? inquiry : refuse(1, 'This inquiry has been answered already')
}

const tracked = ({ world, brand }: BrandCall, channel: number, number: string) =>
  ordersOf(world, { brand: brand.id, channel }).find((order) => order.number === number)

/** An inquiry knows pending, locked and void orders only. */
function simple(parts: { status: string }[]) {
  // A single new row outweighs the others, so new with void gives new, while void with effective
  // gives effective. An empty list gives void, because every holds when there are no rows.
  if (parts.some(({ status }) => status === 'new')) return 'new'
  return parts.every(({ status }) => status === 'void') ? 'void' : 'effective'
}

function updateOrder(call: BrandCall, channel: number, number: string) {
  const order = tracked(call, channel, number)
  // A missing order yields undefined here, which equals no number, so this one test also refuses
  // an order that was not found.
  if (order?.id !== call.input.number('id')) return refuse(1, 'This is not the order of the inquiry')
  changeOrder(call.world, order, (copy) => {
    // Rows are looked up in the copy as it changes, so a row that has already left the status new
    // is refused if its id comes a second time.
    for (const row of call.input.raw<TrackedRow[]>('skus') ?? []) {
      const part =
        partsOf(copy).find(({ id, status }) => id === Number(row.id) && status === 'new') ??
        refuse(1, 'Only a pending row can be changed')
      // Pricing takes the time of the order and not the present one. The rule that comes back is
      // no field of the row, so it goes into a separate map under the row's id.
      const { rule, amounts } = priced(call, row.ori_amount, row.norm_id, channelCode(channel), order.time)
      Object.assign(part, amounts, { status: row.status as LineStatus })
      call.world.get(pricedBy).set(part.id, rule)
    }
  })
}

export default actions({
  'transaction/lost': brand<typeof listInquiries>((call) => {
    const { input, world } = call
    const rows = inquiriesOf(call).filter((one) => {
      // Seconds from the start of the day asked for. The test below takes 0 to 86399, so an
      // inquiry exactly 86400 seconds later falls to the next day.
      const sinceDay = timeAsked(input, one) - input.number('trans_time')
      // Two booleans are compared first: history keeps the answered inquiries, and any other
      // activeType keeps those that still wait. The other filters then narrow what is left.
      return (
        (one.handle_status === 1) === (input.text('activeType') !== 'history') &&
        (!input.number('status') || input.allows('status', one.handle_status)) &&
        (!input.has('trans_time') || (sinceDay >= 0 && sinceDay < 86_400)) &&
        input.finds('medium_id', channelCode(one.site_id)) &&
        input.finds('oid', one.order_id) &&
        input.allows('u_id', one.u_id)
      )
    })
    // The sites come from all rows that pass the filters, not from the page shown, so the list
    // stays the same while paging.
    const sites = world.get(channels).filter(({ id }) => rows.some(({ site_id }) => site_id === id))
    return {
      ...page(rows, input, 10),
      handleStatusList: statuses,
      reasonList: reasons,
      sites: Object.fromEntries(sites.map(({ id, title }) => [id, title])),
    }
  }),

  'transaction/lost_check': brand<typeof checkInquiry>((call) => {
    checkScope(call, 'view_reports_menu')
    const order = tracked(call, call.input.number('site_id'), call.input.text('order_id'))
    const norm = { aff_ba: call.brand.commission, aff_ba_unit: '%' }
    // An unknown order is an answer and not a refusal. The brand's own commission still goes out
    // with it, and solve_inquiry without skus is the path that adds an order.
    if (!order) return { order: null, norm, skus: [] }
    return {
      norm,
      order: {
        id: order.id,
        oid: order.number,
        medium_id: channelCode(order.channel),
        trans_time: order.time,
        created_time: order.time,
        ori_currency: call.brand.currency,
        ori_amount: order.amount,
        ori_commission: order.commission,
        status: simple(partsOf(order)),
      },
      skus: partsOf(order).map((part) => ({
        id: part.id,
        sku_id: 'sku' in part ? part.sku : '',
        ori_amount: part.amount,
        status: simple([part]),
        norm_id: ruleOf(call.world, call.brand, part.id).id,
      })),
    }
  }),

  'transaction/solve_inquiry': brand((call) => {
    const inquiry = waiting(call)
    // The order is changed or added before the inquiry is marked. A refusal on the way therefore
    // leaves handle_status at 1, and the inquiry can be answered again.
    if (call.input.has('skus')) updateOrder(call, inquiry.site_id, inquiry.order_id)
    else addManualOrder(call)
    Object.assign(inquiry, { handle_status: 3, handle_time: now() })
  }),

  'transaction/decline_lost': brand((call) => {
    const inquiry = waiting(call)
    const handle_comment = call.input.text('reason') || refuse(1, 'Say why the inquiry is declined')
    Object.assign(inquiry, { handle_status: 2, handle_comment, handle_time: now() })
  }),
})
