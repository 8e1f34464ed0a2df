/*
 * Answers the pages of the Amazon ACC centre: rankings, option lists, charts, summaries, campaign
 * details and the lines behind a bill. Most requests take one path: linesAsked checks the scope
 * and narrows the brand's lines by days and facets, then the lines are grouped and figuresOf sums
 * each group. Comparisons run the same path again with shifted days. The campaign list and the
 * payment detail pick their lines themselves and so check their own scopes.
 */
import { mapValues, uniq } from 'es-toolkit'
import type {
  AccCampaignDetailRecord,
  AccCampaignRow,
  AccLine,
  AccRow,
  ChartAnswer,
  CreatorSummary,
  Listing,
  Summary,
} from '@/brand/amazon/acc/records'
import type { CompareMode } from '@/brand/reports/filters/periods'
import {
  type BrandCall,
  actions,
  brand,
  brands,
  checkScope,
  daysBetween,
  page,
  refuse,
  toCents,
  todayOf,
  wholeAddress,
} from '~sandbox/core'
import dayjs from 'dayjs'
import { groupBills } from '~sandbox/world/billing/bills.records'
import { filterOf, groupsOf, spanOf } from '~sandbox/world/reports/tally'
import {
  type Line,
  accCampaignsOf,
  figuresOf,
  handBilledLines,
  linesOf,
  linesOfMonth,
} from '~sandbox/world/amazon/acc/lines'

type Days = [from: string, to: string]
type Metric = keyof ReturnType<typeof figuresOf>

const daysAsked = ({ input }: BrandCall): Days => [input.text('start_date'), input.text('end_date')]
/**
 * Days are YYYY-MM-DD texts, which sort like dates, so plain comparison will do. Both ends count,
 * and without an end the span stays open.
 */
const isWithin =
  ([from, to]: Days) =>
  ({ day }: Pick<Line, 'day'>) =>
    day >= from && (!to || day <= to)

/**
 * Maps the name of a request field to the value of a line that it filters. Several names may lead
 * to one value, as id, acc_id and acc_ids do; a field missing here does not narrow the lines.
 */
const facets: Record<string, (line: Line) => string | number> = {
  id: ({ campaign }) => campaign.id,
  acc_id: ({ campaign }) => campaign.id,
  acc_ids: ({ campaign }) => campaign.id,
  asin: ({ row }) => row.sku,
  asins: ({ row }) => row.sku,
  creator_name_md5: ({ md5 }) => md5,
  qx_joined: ({ source }) => (source ? 'yes' : 'no'),
  status: ({ row }) => row.status,
}

/**
 * The scope check sits here, so the callers are covered by it. The days can be passed in to read a
 * comparison span under the same filters.
 */
function linesAsked(call: BrandCall, days = daysAsked(call)) {
  checkScope(call, 'view_campaigns_menu')
  // Each filter is built once per request and then used on every line; a line has to pass all of
  // them.
  const checks = Object.entries(facets).map(
    ([name, valueOf]) => [filterOf(call.input, name), valueOf] as const,
  )
  return linesOf(call.world, call.brand)
    .filter(isWithin(days))
    .filter((line) => checks.every(([allows, valueOf]) => allows(valueOf(line))))
}

function daysCompared(call: BrandCall) {
  const days = daysAsked(call)
  // No comparison without a start or without the wish for one; callers take undefined as "leave it
  // out".
  if (!days[0] || !call.input.has('compare_period')) return
  // Only pop depends on the length of the span: 8 to 14 May has 7 days and becomes 1 to 7 May. The
  // others move both ends by a calendar year or month, where dayjs falls back to the last day of a
  // shorter month.
  const steps = { yoy: [1, 'year'], mom: [1, 'month'], pop: [daysBetween(...days).length, 'day'] } as const
  const [count, unit] =
    steps[call.input.text('compare_period') as CompareMode] ?? refuse(1, 'No such comparison')
  return days.map((day) => dayjs(day).subtract(count, unit).format('YYYY-MM-DD')) as Days
}

/** The figures of each day, week or month; without dates, from the first line to today. */
function course(call: BrandCall, days = daysAsked(call)) {
  const lines = linesAsked(call, days)
  const nameOf = (day: string) => spanOf(day, call.input.text('dimension')).name
  // Groups are filed under the name of their span, the same name the categories below carry, so
  // that the two can be matched.
  const groups = new Map(
    groupsOf(lines, ({ day }) => nameOf(day)).map((group) => [nameOf(group[0]!.day), group]),
  )
  // Built from the calendar and not from the lines, so a span without lines keeps its place on the
  // axis; uniq folds the days of one week or month into one name. Without a start, the last line
  // gives the first day, which needs the lines to come newest first. No lines at all means no
  // axis.
  const categories = lines.length
    ? uniq(daysBetween(days[0] || lines.at(-1)!.day, days[1] || todayOf(call.brand)).map(nameOf))
    : []
  // A name without a group gets the figures of an empty list, which keeps points and categories
  // equally long.
  const points = categories.map((name) => figuresOf(groups.get(name) ?? []))
  return {
    categories,
    sum: figuresOf(lines),
    // Picks one metric from points already summed, so several series cost no further grouping.
    seriesOf: (metric: string) => points.map((point) => point[metric as Metric]),
  }
}

function chart(call: BrandCall) {
  // The request's name for the fee differs from the key in the figures, so it is translated before
  // the lookup.
  const metric = call.input.text('metric').replace('spend_qx', 'premium_support_fee')
  const days = daysCompared(call)
  // Each span gets its own axis, so the two series can differ in length; they are not padded to
  // match.
  const [now, before] = [course(call), days && course(call, days)]
  const totals = ({ orders, sales, clicks, revenue, spend, premium_support_fee }: typeof now.sum) => ({
    total_orders: orders,
    total_sales: sales,
    total_clicks: clicks,
    total_revenue: revenue,
    spend,
    premium_support_fee,
  })
  return {
    categories: now.categories,
    series: now.seriesOf(metric),
    sum: totals(now.sum),
    compare_categories: before?.categories,
    compare_series: before?.seriesOf(metric),
    compare_sum: before && totals(before.sum),
  }
}

/**
 * Describes a row by the first line of its group, so only values that all lines of the group share
 * belong here.
 */
const subjects = {
  campaign: ({ campaign: { id, campaign_id, campaign_name } }: Line): AccRow => ({
    id,
    campaign_id,
    campaign_name,
  }),
  asin: ({ row, order }: Line, call: BrandCall): AccRow => ({
    asin: row.sku,
    product_name: row.name,
    image: wholeAddress(call, row.image),
    country_code: order.marketplace,
  }),
  // A creator without a source has not joined: the type and the publisher ids then stay undefined.
  creator: ({ creator, md5, source }: Line, call: BrandCall): AccRow => ({
    creator_name: creator,
    creator_name_md5: md5,
    avatar: wholeAddress(call, source?.channel.pic),
    qx_joined: source ? 'yes' : 'no',
    atype: source && (source.partner.kind === 'influencer' ? 2 : 1),
    publisher_site_id: source?.channel.id,
    publisher_uid: source?.partner.uid,
  }),
}
/**
 * The same functions serve as filters, so the value that identifies a row can be sent back to ask
 * for its lines.
 */
const keys = { campaign: facets.id!, asin: facets.asin!, creator: facets.creator_name_md5! }

/** The best first: by the metric asked for, or by sales. */
function rowsOf(call: BrandCall, subject: keyof typeof subjects) {
  const metric = call.input.text('metric', 'sales') as Metric
  // Keywords are tested on finished rows, so they hide whole rows and never change the figures of
  // those that stay. A row has only its own subject's fields; the other names passed to the search
  // are undefined.
  return groupsOf(linesAsked(call), keys[subject])
    .map((lines) => {
      const figures = figuresOf(lines)
      return { ...subjects[subject](lines[0]!, call), ...figures, creator_count: figures.creators }
    })
    .filter((row) =>
      call.input.finds(
        'keywords',
        row.campaign_name,
        row.campaign_id,
        row.asin,
        row.product_name,
        row.creator_name,
      ),
    )
    .sort((one, other) => other[metric] - one[metric])
}

/**
 * Cuts to ten after sorting, so these are the ten best by the metric asked for.
 */
const ranking = (subject: keyof typeof subjects) =>
  brand<Listing<AccRow>>((call) => ({ list: rowsOf(call, subject).slice(0, 10) }))
const options = (subject: keyof typeof subjects) => brand<Listing<AccRow>>((call) => rowsOf(call, subject))
const list = (subject: keyof typeof subjects) =>
  brand<Listing<AccRow>>((call) => page(rowsOf(call, subject), call.input))

/**
 * Amounts become texts with two decimals, while clicks and orders stay numbers.
 */
const lineRow = ({
  campaign,
  day,
  row,
  order,
  creator,
  clicks,
  orders,
  sales,
  spend,
  fee,
}: Line): AccLine => ({
  campaign_id: campaign.campaign_id,
  campaign_name: campaign.campaign_name,
  date: day,
  asin: row.sku,
  creator_name: creator,
  commission_rate: order.rate,
  clicks,
  orders,
  sales: sales.toFixed(2),
  spend: spend.toFixed(2),
  qx_fee: fee.toFixed(2),
  qx_status: row.status,
})

/**
 * Searches the shown brand's campaigns only, so another brand's id is refused like an unknown one.
 * As id is also a facet, linesAsked narrows to the same campaign by itself.
 */
export const campaignAsked = ({ brand, input }: BrandCall) =>
  accCampaignsOf(brand).find(({ id }) => id === input.number('id')) ??
  refuse(1, 'This campaign does not belong to your brand')

export default actions({
  'amazon_acc_v3/options_campaign': options('campaign'),
  'amazon_acc_v3/options_asin': options('asin'),
  'amazon_acc_v3/options_creator': options('creator'),
  'amazon_acc_v3/campaign_ranking': ranking('campaign'),
  'amazon_acc_v3/asin_ranking': ranking('asin'),
  'amazon_acc_v3/creator_ranking': ranking('creator'),
  'amazon_acc_v3/asin_list': list('asin'),
  'amazon_acc_v3/creator_list': list('creator'),
  'amazon_acc_v3/creator_asin_list': list('asin'),
  'amazon_acc_v3/asin_creator_list': list('creator'),
  'amazon_acc_v3/dashboard_chart': brand<ChartAnswer>(chart),
  'amazon_acc_v2/chart_detail': brand<ChartAnswer>((call) => campaignAsked(call) && chart(call)),

  'amazon_acc_v3/dashboard_summary': brand<Summary>((call) => {
    const days = daysCompared(call)
    // Stays undefined without a comparison, and every compare_value with it.
    const before = days && figuresOf(linesAsked(call, days))
    // From 120 to 150 gives 100 * 30 / 120 = 25. A former value of 0 gives null, as there is
    // nothing to divide by.
    return mapValues(figuresOf(linesAsked(call)), (value, key) => ({
      value,
      compare_value: before?.[key],
      growth_rate: before?.[key] ? toCents((100 * (value - before[key])) / before[key]) : null,
    }))
  }),

  'amazon_acc_v3/creator_detail_summary': brand<CreatorSummary>((call) => {
    const lines = linesAsked(call)
    // Searches all days and not just those asked for, so a creator who was idle in the span still
    // gets a profile, with figures summed from no lines.
    const any = linesOf(call.world, call.brand).find(({ md5 }) => md5 === call.input.text('creator_name_md5'))
    if (!any) refuse(1, 'This creator has not promoted your brand')
    return {
      ...subjects.creator(any, call),
      ...figuresOf(lines),
      asins: uniq(lines.map(({ row }) => row.sku)),
    }
  }),

  'amazon_acc_v3/creator_detail_chart': brand<unknown>((call) => {
    const { categories, seriesOf } = course(call)
    return {
      categories,
      series: Object.fromEntries(['sales', 'orders', 'spend', 'revenue'].map((key) => [key, seriesOf(key)])),
    }
  }),

  'amazon_acc_v2/list': brand<Listing<AccCampaignRow>>((call) => {
    checkScope(call, 'view_campaigns_menu')
    // A campaign is listed if its run overlaps the span: one from 1 to 10 May shows for 8 to 20
    // May, but not for 11 to 20 May.
    const [from, to] = daysAsked(call)
    const lines = linesOf(call.world, call.brand).filter(isWithin([from, to]))
    // Starts from the campaigns and not from the lines, so one without any activity is listed as
    // well.
    const rows = accCampaignsOf(call.brand)
      .filter(
        (one) =>
          call.input.allows('status', one.status) &&
          call.input.finds('keywords', one.campaign_name, one.campaign_id),
      )
      .filter((one) => one.end_date >= from && (!to || one.start_date <= to))
      .map((one) => {
        // Counts the days asked for, not the campaign's whole run.
        const figures = figuresOf(lines.filter(({ campaign }) => campaign.id === one.id))
        return {
          ...one,
          ...figures,
          status_desc: one.status,
          creator_count: figures.creators,
          asin_count: figures.promoted_asins,
        }
      })
    return page(rows, call.input)
  }),

  'amazon_acc_v2/detail': brand<AccCampaignDetailRecord>((call) => {
    const lines = linesAsked(call)
    const campaign = campaignAsked(call)
    // Leaves the days and facets aside, so the list of products stays complete while the paged
    // lines follow the filters.
    const own = linesOf(call.world, call.brand).filter((line) => line.campaign.id === campaign.id)
    return {
      ...campaign,
      storefront: call.brand.sitename,
      asins: uniq(own.map(({ row }) => row.sku)).sort(),
      ...page(lines.map(lineRow), call.input),
    }
  }),

  'amazon_acc_v2/payment_detail': brand<Listing<AccLine>>((call) => {
    checkScope(call, 'view_payments_menu')
    const { world, input } = call
    // Looks through the bills of all the user's brands, not only the one shown, and takes support
    // fees alone.
    const bill = groupBills(world, call.me.brands).find(
      ({ id, type }) => type === 'support_fee' && id === input.number('payment_id'),
    )
    if (!bill) refuse(1, 'This bill does not belong to your brand')
    // The bill may belong to another of the user's brands, so its lines are read for that brand
    // and not for the one shown.
    const owner = world.get(brands).find(({ id }) => id === bill.brand)!
    // A bill with a month is explained by that month's lines; one without has hand-billed lines,
    // which are used as rows directly. Days and keywords are tested after this, on the row fields
    // that both sorts share.
    const lines = (bill.month ? linesOfMonth(world, owner, bill.month).map(lineRow) : handBilledLines())
      .filter(({ date }) => isWithin(daysAsked(call))({ day: date }))
      .filter((line) =>
        input.finds('keyword', line.campaign_id, line.campaign_name, line.asin, line.creator_name),
      )
    return page(lines, input)
  }),
})
