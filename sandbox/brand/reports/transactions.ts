/*
 * Finds the orders that a request asks for and turns them into the rows that the application
 * shows. listedOrders narrows them by day, payment and keywords, joins each to its brand and
 * source, then applies the facets one after another. transactionRow takes such a joined entry and
 * builds one row for the order with a row for each SKU inside. The keys made by keyOf tie a row to
 * the order or line it stands for, and come back when someone settles it.
 */
import type { BrandTransaction } from '@/brand/reports/orders/orders.api'
import {
  type Brand,
  type BrandCall,
  type Order,
  type OrderLine,
  checkScope,
  dayOf,
  moneyText,
  ordersOf,
  partsOf,
  wholeAddress,
  type World,
} from '~sandbox/core'
import { linesIn } from '~sandbox/world/amazon/acc/lines'
import { decreaseAt } from '~sandbox/world/amazon/promotions/adjustments'
import { groupBills, ordersOfBill, ordersOfBonus } from '~sandbox/world/billing/bills.records'
import { prepayments } from '~sandbox/world/billing/prepayments.records'
import { type Source, brandsAsked, categoryOf, sourcesIn } from '~sandbox/world/reports/facts'
import { channelCode, ruleOf } from '~sandbox/world/reports/pricing'
import { filterOf } from '~sandbox/world/reports/tally'

/**
 * Filters and rows need more than the order: the brand brings currency and rule, the source brings
 * channel, partner and group.
 */
export interface Listed {
  order: Order
  brand: Brand
  source: Source
}

export const keyOf = (part: Order | OrderLine) => ('lines' in part ? String(part.id) : `sku-${part.id}`)

/**
 * Types without an entry give undefined, which the affiliate_type filter compares as an empty
 * text.
 */
const attributions: Partial<Record<Order['type'], string>> = {
  amz_attribution: 'amazon_attribution',
  amz_affiliate_vantor: 'amazon_associate_amazon_creator_connection',
  wmt_attribution: 'walmart_attribution',
  wmt_affiliate_vantor: 'walmart_associate',
  amazon_cpc: 'amazon_cpc',
}

/** Some were sold during a promotion that lowered the rate. */
const decreaseOf = (world: World, { type, time }: Order, line?: OrderLine) =>
  line && type.startsWith('amz') ? decreaseAt(world, line.product, time) : undefined

type Value = string | number | undefined
/**
 * Maps a request field to the values that an order has for it. An order with several values, such
 * as the statuses of its parts, is found by any one of them.
 */
const facets = ({ world }: BrandCall): Record<string, (one: Listed) => Value[]> => ({
  trans_status: ({ order }) => [order.status],
  trans_sku_status: ({ order }) => partsOf(order).map(({ status }) => status),
  partner_group: ({ source }) => [source.groupId],
  custom_group: ({ source }) => [source.groupId],
  transaction_category: ({ order }) => [categoryOf(order)],
  partner_id: ({ order }) => [order.uid],
  partner_channel_id: ({ order }) => [order.channel],
  partner_channel_type: ({ source }) => [source.channel.property_type],
  partner_location: ({ source }) => [source.country.id, source.country.name_en],
  // Any device but the two named counts as 'pc', including the 'merchant_admin' of orders entered
  // by hand.
  trans_client_device: ({ order }) => [['iphone', 'android'].includes(order.device) ? 'mobile' : 'pc'],
  trans_norm_id: ({ order, brand }) => partsOf(order).map(({ id }) => ruleOf(world, brand, id).id),
  amazon_shop_country: ({ order }) => [order.marketplace],
  amazon_product_brand: ({ order }) => order.lines.map(({ brand_name }) => brand_name),
  affiliate_type: ({ order }) => [attributions[order.type]],
  // Gives 1 as soon as one line had its rate lowered, and 0 otherwise, also for an order without
  // lines.
  trans_comm_adj: ({ order }) => [Number(order.lines.some((line) => decreaseOf(world, order, line)))],
  trans_tag: ({ order }) => order.tags,
  acc_upload_id: ({ order }) => [order.upload],
})

/** A prepayment covers what was approved in the 30 days after it. */
function paidBy({ world, me, input }: BrandCall): (order: Order) => boolean {
  // Asking for a bill or bonus type wins over pre_payment_id, which is then not looked at.
  if (input.has('payment_id') || input.has('performance_bonus_type_id')) {
    const bills = groupBills(world, me.brands).filter(
      (bill) =>
        input.allows('payment_id', bill.payment_id) &&
        input.allows('performance_bonus_type_id', bill.type_id),
    )
    const orders = bills.flatMap((bill) => [...ordersOfBill(world, bill), ...ordersOfBonus(world, bill)])
    // Collected once per request, so that testing an order is a mere lookup.
    const ids = new Set(orders.map(({ id }) => id))
    return ({ id }) => ids.has(id)
  }
  if (!input.has('pre_payment_id')) return () => true
  const paid = world.get(prepayments).find(({ id }) => id === input.number('pre_payment_id'))
  return ({ brand, approved }) => {
    // Date.parse gives milliseconds, the prepayment's time is in seconds. An approval exactly 30
    // days later gives 2,592,000 and is out, one second earlier is in. A text that is no date
    // gives NaN and fails both comparisons, and an unknown prepayment matches no order through its
    // brand.
    const since = Date.parse(approved) / 1000 - (paid?.time ?? 0)
    return brand === paid?.brand && since >= 0 && since < 30 * 86_400
  }
}

/** The one filter of list, cards, export and the change of all pages; the latest order comes first. */
export function listedOrders(
  call: BrandCall,
  span = [call.input.number('trans_time_start'), call.input.number('trans_time_end')],
) {
  checkScope(call, 'view_reports_menu')
  const { world, input } = call
  // A missing or zero time is passed on as undefined and not as a day in 1970.
  const [from, to] = span.map((time) => (time ? dayOf(call.brand, time) : undefined))
  const isPaid = paidBy(call)
  // A lone '-' asks for orders without SKU lines; other words are sought in the order's id and
  // number and in the SKUs and names of its lines.
  const isFound = ({ id, number, lines }: Order) =>
    !input.has('trans_keywords') ||
    (input.text('trans_keywords') === '-'
      ? !lines.length
      : input.finds('trans_keywords', id, number, ...lines.flatMap(({ sku, name }) => [sku, name])))

  let listed = brandsAsked(call).flatMap((brand) => {
    const sourceOf = sourcesIn(world, brand)
    return ordersOf(world, { brand: brand.id, from, to })
      .filter((order) => isPaid(order) && isFound(order))
      .map((order): Listed => ({ order, brand, source: sourceOf(order.channel) }))
  })
  // An order must pass every field that the request has, but one fitting value per field is
  // enough. An undefined value is compared as an empty text.
  for (const [name, valuesOf] of Object.entries(facets(call))) {
    if (!input.has(name)) continue
    const allows = filterOf(input, name)
    listed = listed.filter((one) => valuesOf(one).some((value) => allows(value ?? '')))
  }
  // Orders of the same second fall back on the higher id, so their order is fixed and pages
  // neither repeat nor skip one.
  return listed.sort((one, other) => other.order.time - one.order.time || other.order.id - one.order.id)
}

/**
 * The type is tested before the device, so a bonus stays 'partner_bonus' even if its device is
 * 'merchant_admin'.
 */
function typeOf({ type, device }: Order) {
  if (type === 'merchant_bonus') return 'partner_bonus'
  if (type === 'placement_fee') return 'campaign_proposal_pay'
  return device === 'merchant_admin' ? 'manual_trans' : 'trans'
}

export function transactionRow(call: BrandCall, { order, brand, source }: Listed): BrandTransaction {
  const { channel, partner, group } = source
  const money = (amount: number) => moneyText(amount, brand.currency)
  const isSub = order.type === 'amz_affiliate_vantor'
  const lineOf = isSub ? linesIn(call.world, brand) : undefined
  const [tag, tag2, tag3, tag4, tag5] = order.tags

  // `part` supplies amounts and status, `line` the product. They are the same object in a SKU row;
  // the order's own row borrows its first line, or has none.
  function rowOf(part: Order | OrderLine, line?: OrderLine): BrandTransaction {
    // Without a line the rule is sought under the order's own id, where addManualOrder stores it.
    const rule = ruleOf(call.world, brand, (line ?? part).id)
    // False for the order's own row, so comm_adj appears on SKU rows alone. With a rate of 8 and a
    // decrease of 20, the original is 8 / 0.8 = 10.00.
    const decrease = part === line && decreaseOf(call.world, order, line)
    const acc = line && lineOf?.(order, line)
    // For other types the zeros keep the three performance_bonus fields filled.
    const bonus = order.type === 'merchant_bonus' ? part : { commission: 0, fee: 0 }
    return {
      id_alias: keyOf(part),
      id: part.id,
      trans_id: order.id,
      oid: order.number,
      status: part.status,
      trans_time: order.time,
      click_time: order.clickTime,
      quantity: part.quantity,
      sku_id: line?.sku,
      product_name: line?.name,
      product_image: wholeAddress(call, line?.image),
      void_reason: part.void_reason,
      amount: money(part.amount),
      ori_amount: part.amount,
      medium_commission: money(part.commission),
      local_profit: money(part.fee),
      total_spend: money(part.commission + part.fee),
      performance_bonus: money(bonus.commission),
      performance_bonus_fee: money(bonus.fee),
      performance_bonus_total: money(bonus.commission + bonus.fee),
      norm_id: rule.id,
      norm_display: rule.aff_ba_unit === '%' ? `${rule.aff_ba}%` : money(Number(rule.aff_ba)),
      norm_type: isSub ? 'associate_acc' : 'cps',
      tracking_coupon_id: order.coupon === 'TEN' ? 15 : undefined,
      comm_adj: decrease
        ? {
            original_norm_id: rule.id,
            original_aff_ba: (order.rate / (1 - decrease / 100)).toFixed(2),
            original_aff_ba_unit: '%',
            aff_ba: order.rate.toFixed(2),
            aff_ba_unit: '%',
            discount_percent: decrease.toFixed(2),
          }
        : null,
      channel_name: channel.title,
      channel_url: channel.host,
      site_id: channel.id,
      medium_id: channelCode(channel.id),
      atype: partner.kind === 'influencer' ? '2' : '1',
      userid: partner.uid,
      publisher_name: partner.name,
      partner_group: { ...group, is_default: group.is_default ? '1' : '0' },
      couponcode: order.coupon,
      promo_code: order.coupon,
      customer_country: order.country,
      device: order.device,
      amazon_shop_country: order.marketplace,
      amazon_product_brand: line?.brand_name,
      affiliate_type: attributions[order.type],
      acc_creator_name: acc?.creator,
      acc_campaign_id: acc?.campaign.campaign_id,
      acc_campaign_name: acc?.campaign.campaign_name,
      sub_affiliate_name: isSub ? 'Deal Lantern' : '',
      sub_affiliate_url: isSub ? (order.id % 3 ? 'https://deallantern.example' : 'javascript:alert(1)') : '',
      is_new_customer: order.isNewCustomer ? '1' : '0',
      type: typeOf(order),
      tag,
      tag2,
      tag3,
      tag4,
      tag5,
    }
  }

  const sku_list = order.lines.map((line) => rowOf(line, line))
  const rules = new Set(sku_list.map(({ norm_id }) => norm_id))
  // 'Mix' is spread after the order's row to replace the first line's rule. With one rule or no
  // lines, false is spread and changes nothing.
  return { ...rowOf(order, order.lines[0]), ...(rules.size > 1 && { norm_display: 'Mix' }), sku_list }
}
