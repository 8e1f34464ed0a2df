/*
 * Turns affiliate orders into the lines from which the creator-connection figures are summed.
 * linesIn prepares the campaigns and sources once and returns a function that judges one SKU row;
 * linesOf runs it over the brand's orders and drops the rows it gives nothing for. What an upload
 * said of a row takes precedence over the campaign, creator and clicks worked out here.
 */
import { createHash } from 'node:crypto'
import { memoize, uniqBy } from 'es-toolkit'
import type { AccLine } from '@/brand/amazon/acc/records'
import {
  type Brand,
  type Order,
  type OrderLine,
  type World,
  day,
  ordersOf,
  records,
  sum,
  toCents,
  todayOf,
} from '~sandbox/core'
import { untouched } from '~sandbox/core/untouched'
import { campaignsOf } from '~sandbox/world/commission/rule-samples'
import { type Source, sourcesIn } from '~sandbox/world/reports/facts'

/**
 * Ids follow the place in campaignsOf, and uploads refer to campaigns by these ids, so reordering
 * that list would move uploaded rows to other campaigns. A start after today gives 'Pending'
 * whatever the stored status is.
 */
export const accCampaignsOf = (brand: Brand) =>
  campaignsOf(brand).map(({ budget, status, ...campaign }, nth) => ({
    ...campaign,
    id: 301 + nth,
    status:
      campaign.start_date > todayOf(brand)
        ? 'Pending'
        : ({ Paused: 'Canceled', Ended: 'Completed' }[status] ?? status),
    commission_rate: brand.commission,
    campaign_budget: budget,
  }))
export type Campaign = ReturnType<typeof accCampaignsOf>[number]

/** One SKU row of a creator-connection order: every figure of the centre is summed from these. */
export interface Line {
  order: Order
  row: OrderLine
  day: string
  campaign: Campaign
  creator: string
  md5: string
  /** Where the creator is a partner here too. */
  source?: Source
  clicks: number
  /**
   * Counts pieces, not orders: a row with quantity 3 adds 3.
   */
  orders: number
  sales: number
  spend: number
  fee: number
}

/** What an upload said of a SKU row, by the row's id. */
export const uploadedRows = records(
  'acc-uploaded-rows',
  () => new Map<number, { campaign: number; creator: string; clicks: number }>(),
)

const outsiders = [
  'Commute Sounds',
  'Dad Tests Things',
  'The Quiet Desk',
  'Lena Unboxes',
  '<script>alert(1)</script> Deals',
]
/**
 * Remembered by name, since the same few creators come back on many rows.
 */
const md5Of = memoize((name: string) => createHash('md5').update(name).digest('hex'))
export const creatorName = ({ channel, partner }: Source) =>
  partner.kind === 'influencer' ? partner.name : channel.title

/**
 * The filter makes a new array, which is why callers can sort the result in place.
 */
const accOrders = (world: World, { id }: Brand) =>
  ordersOf(world, { brand: id }).filter(({ type }) => type === 'amz_affiliate_vantor')

/** The SKU rows of the one creator who promoted 25 ASINs. */
const rowsOfCollector = (world: World, brand: Brand) =>
  world.get(untouched).get(
    records(`acc collector of ${brand.id}`, (past) => {
      // Latest orders first, so uniqBy keeps the newest row of each SKU.
      const rows = accOrders(past, brand)
        .sort((one, other) => other.time - one.time)
        .flatMap(({ lines }) => lines)
      // Holds row ids and not SKUs: older rows of the same SKU stay with other creators.
      return new Set(
        uniqBy(rows, ({ sku }) => sku)
          .slice(0, 25)
          .map(({ id }) => id),
      )
    }),
  )

/** Says for which campaign and by whom a SKU row was sold; nothing for other orders. */
export function linesIn(world: World, brand: Brand) {
  const campaigns = accCampaignsOf(brand)
  const sourceOf = sourcesIn(world, brand)
  return (order: Order, row: OrderLine): Line | undefined => {
    if (order.type !== 'amz_affiliate_vantor') return
    const told = world.get(uploadedRows).get(row.id)
    const running = campaigns.filter(
      ({ start_date, end_date }) => start_date <= order.day && order.day <= end_date,
    )
    // An uploaded row keeps its campaign whatever the dates. Otherwise the order's time picks
    // among those running that day: with two running, an odd time takes the second. With none, the
    // remainder is NaN, no campaign is found and the row gives no line.
    const campaign = told
      ? campaigns.find(({ id }) => id === told.campaign)
      : running[order.time % running.length]
    if (!campaign) return
    const source = sourceOf(order.channel)
    // Remainders 0 to 4 name an outsider; 5 to 12 find nothing, and the order's own partner is
    // used.
    const outsider = rowsOfCollector(world, brand).has(row.id) ? 'Gadget Grove' : outsiders[order.id % 13]
    const creator = told?.creator ?? outsider ?? creatorName(source)
    // The source is kept only if the final creator bears its name, so outsiders carry none.
    // Without an upload a piece brings 9 to 31 clicks: quantity 2 with a remainder of 5 gives 2 *
    // 14 = 28.
    return {
      order,
      row,
      day: order.day,
      campaign,
      creator,
      md5: md5Of(creator),
      source: creator === creatorName(source) ? source : undefined,
      clicks: told?.clicks ?? row.quantity * (9 + (order.time % 23)),
      orders: row.quantity,
      sales: row.amount,
      spend: row.commission,
      fee: row.fee,
    }
  }
}

/** The latest first. */
export function linesOf(world: World, brand: Brand) {
  // Brands without sub-accounts have no lines here, even if they have orders of this type.
  if (!brand.hasSubAccounts) return []
  const lineOf = linesIn(world, brand)
  return accOrders(world, brand)
    .sort((one, other) => other.time - one.time || other.id - one.id)
    .flatMap((order) => order.lines.flatMap((row) => lineOf(order, row) ?? []))
}

/** What a month's support fee is billed for. Uploads come after the bill. */
export const linesOfMonth = (world: World, brand: Brand, month: string) =>
  linesOf(world, brand).filter(({ day, order }) => day.startsWith(month) && !order.upload)

/** Hollin & Rye's one trial on Amazon, billed by hand: its fees make the 150 of "Campaign support". */
export const handBilledLines = (): AccLine[] =>
  (
    [
      ['Kettle Notes', 40, 'effective'],
      ['The Slow Kitchen', 25, 'mixed'],
      ['Quiet Rooms', 10, 'effective'],
      ['Dad Tests Things', 0, 'void'],
    ] as const
  ).map(([creator_name, orders, qx_status], nth) => ({
    campaign_id: 'acc-6900',
    campaign_name: 'Boards and bowls, a trial',
    date: day(12 + nth * 5),
    asin: `B0HOLUS00${nth + 1}`,
    creator_name,
    commission_rate: 10,
    clicks: 60 + orders * 14,
    orders,
    sales: (orders * 80).toFixed(2),
    spend: (orders * 8).toFixed(2),
    qx_fee: (orders * 2).toFixed(2),
    qx_status,
  }))

export function figuresOf(lines: Line[]) {
  // The names on the left are matched by place, so both lists must keep the same order.
  const [clicks = 0, orders = 0, sales = 0, spend = 0, fee = 0] = (
    ['clicks', 'orders', 'sales', 'spend', 'fee'] as const
  ).map((key) => sum(lines, key))
  // Sales of 200 with a spend of 20 and a fee of 5 leave 175, a return of 700 percent on the 25
  // paid. Where nothing was paid or clicked, percent gives 0 instead of dividing by zero.
  const revenue = toCents(sales - spend - fee)
  const percent = (part: number, whole: number) => (whole ? toCents((100 * part) / whole) : 0)
  return {
    clicks,
    orders,
    sales,
    spend,
    premium_support_fee: fee,
    revenue,
    roi: percent(revenue, spend + fee),
    conversion_rate: percent(orders, clicks),
    creators: new Set(lines.map(({ md5 }) => md5)).size,
    promoted_asins: new Set(lines.map(({ row }) => row.sku)).size,
  }
}
