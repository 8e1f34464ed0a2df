/*
 * Lets a partner report orders that are missing from the reports, and follow those inquiries. The
 * handlers supply the choices for the form, find tracked orders to compare with, save an inquiry
 * and list the earlier ones. Saved inquiries go into the world's records, from which the list is
 * read. The channels offered as choices and those accepted on saving come from the same function,
 * so the two agree.
 */
import dayjs from 'dayjs'
import type {
  fetchInquiryChoices,
  findTrackedOrders,
  listOwnInquiries,
} from '@/partner/inquiries/inquiries.api'
import {
  type PartnerCall,
  actions,
  brands,
  channels,
  now,
  ordersOf,
  page,
  partner,
  refuse,
} from '~sandbox/core'
import { currencies, currencyOf } from '~sandbox/core/lists'
import { inquiries, reasons, statuses, timeAsked } from '~sandbox/world/reports/inquiries.records'
import { channelCode } from '~sandbox/world/reports/pricing'

/**
 * Object.entries gives its keys as text, so the ids are turned back into numbers.
 */
const sub_reason_list = Object.entries(reasons).map(([id, { name }]) => ({ id: Number(id), name }))
/**
 * Two pairs of names meet here: the order's own status and the one in the answer. effective and
 * paid become the same word, so the answer cannot tell them apart.
 */
const orderStatuses = {
  new: 'untreated',
  mixed: 'pre_effective',
  effective: 'effective',
  paid: 'effective',
  void: 'expired',
}

/**
 * Only the user's own channels with status 1 count, which makes this the ownership check for
 * subjectOf as well.
 */
const sitesOf = ({ world, me }: PartnerCall) =>
  world
    .get(channels)
    .filter(({ uid, status }) => uid === me.uid && status === 1)
    .map(({ id, title }) => ({ id, title, medium_id: channelCode(id) }))

/**
 * The field names are parameters because the two requests differ: one sends site_id and m_id, the
 * other order_site and order_mid.
 */
function subjectOf(call: PartnerCall, siteField: string, brandField: string) {
  const site =
    sitesOf(call).find(({ id }) => id === call.input.number(siteField)) ??
    refuse(1, 'This channel is not yours')
  // Requests name a brand by m_id, while orders and inquiries refer to it by id. Callers therefore
  // take brand.id from the result.
  const brand =
    call.world.get(brands).find(({ m_id }) => m_id === call.input.number(brandField)) ??
    refuse(1, 'There is no such brand')
  return { site, brand }
}

export default actions({
  'payments/payments_information': partner<typeof fetchInquiryChoices>((call) => ({
    sitelist: sitesOf(call),
    sub_reason_list,
    currencies: currencies.filter(({ sign }) => sign),
  })),

  'payments/order_simple_list': partner<typeof findTrackedOrders>((call) => {
    const { world, input } = call
    const { site, brand } = subjectOf(call, 'site_id', 'm_id')
    // Both ends of the time span are included. Amounts leave as text with two decimals, so 12.5
    // becomes "12.50".
    const list = ordersOf(world, { brand: brand.id, channel: site.id })
      .filter(
        ({ time, number }) =>
          time >= input.number('startdate') &&
          time <= input.number('enddate') &&
          input.finds('order_number', number),
      )
      .map((order) => ({
        c_order_id: order.number,
        c_transaction_date: order.time,
        c_currency: brand.currency,
        c_purchase_amount: order.amount.toFixed(2),
        status: orderStatuses[order.status],
      }))
    return { list }
  }),

  'payments/save_lost_order': partner((call) => {
    const { world, me, input } = call
    const { site, brand } = subjectOf(call, 'order_site', 'order_mid')
    // Stands before the write, so an order without a number, or with an amount of zero or less,
    // leaves no inquiry behind.
    if (!input.has('order_number') || input.number('order_amount') <= 0)
      refuse(1, 'The order needs a number and an amount')
    // Added at the front, so the newest inquiry comes first in the list. trim removes the line
    // break that joins comment and remark when either of them is empty.
    world.get(inquiries).unshift({
      id: world.newId(),
      brand: brand.id,
      site_id: site.id,
      u_id: me.uid,
      comment: input.text('order_type'),
      comment_2: `${input.text('order_comment')}\n${input.text('order_remark')}`.trim(),
      order_id: input.text('order_number'),
      order_amount: input.number('order_amount').toFixed(2),
      currencySimpleName: input.text('order_currency'),
      trade_time: input.number('order_date'),
      create_time: now(),
      handle_status: 1,
    })
  }),

  'payments/lost_order_list': partner<typeof listOwnInquiries>((call) => {
    const { world, me, input } = call
    // flatMap filters and maps in one step: an empty array drops the inquiry, and a single row
    // keeps it with the brand's m_id added.
    const rows = world.get(inquiries).flatMap((one) => {
      const { m_id, sitename } = world.get(brands).find(({ id }) => id === one.brand)!
      // All conditions must hold, ownership first. A handle_status of '100' switches that one
      // filter off. The time is in Unix seconds and is made a day before it is compared.
      const isListed =
        one.u_id === me.uid &&
        (input.text('handle_status') === '100' || input.allows('handle_status', one.handle_status)) &&
        input.allows('start_date', dayjs.unix(timeAsked(input, one)).format('YYYY-MM-DD')) &&
        input.finds('m_id', m_id, sitename) &&
        input.finds('order_id', one.order_id)
      return isListed ? [{ ...one, m_id, currency: currencyOf(one.currencySimpleName!).id }] : []
    })
    // Only list is cut to a page, of 10 by default; count is the number of all matching rows, as
    // text.
    return {
      list: page(rows, input, 10).data,
      count: String(rows.length),
      site_list: sitesOf(call),
      sub_reason_list,
      currency_list: Object.fromEntries(currencies.map((one) => [one.id, one])),
      handle_status_list: statuses,
    }
  }),
})
