/*
 * Serves the reward reports of two marketplaces, each as a list, a chart and a file. All six
 * handlers start from channelsOf, which adds up the facts of each channel and returns the rows
 * filtered and sorted. Amounts stay numbers until brbFigures or wsrFigures sums and writes them;
 * either one makes the totals from all rows, and the figures of a single row from a list of one.
 */
import { maxBy, orderBy } from 'es-toolkit'
import type { fetchBrbChart, fetchWsrChart, listBrb, listWsr } from '@/brand/reports/rewards/rewards.api'
import {
  type BrandCall,
  Input,
  actions,
  brand,
  checkScope,
  csvFile,
  moneyText,
  page,
  sum,
  toCents,
} from '~sandbox/core'
import { factsOf } from '~sandbox/world/reports/facts'
import { countText, groupsOf, tally } from '~sandbox/world/reports/tally'

/** What each marketplace calls the fields of a request. */
const markets = {
  AMAZON: {
    channel: 'publisher_site_id',
    publisher: 'publisher_uid',
    group: 'partner_group',
    sort: 'sort_field',
  },
  WALMART: {
    channel: 'publisher_id',
    publisher: 'publisher_group_account',
    group: 'custom_group',
    sort: 'sort_by',
  },
}

/** A row for each channel; brands that don't sell on this marketplace have none. */
function channelsOf(call: BrandCall, market: keyof typeof markets, input = call.input) {
  // The check comes before the test of the marketplace, so a caller without the scope is refused
  // even where the brand would have no rows.
  checkScope(call, 'view_reports_menu')
  if (call.brand.special_type !== market) return []
  // An empty text becomes undefined, so that it counts as no bound and not as a day.
  const days = { from: input.text('start_date') || undefined, to: input.text('end_date') || undefined }
  const rows = groupsOf(factsOf(call, call.brand, days), ({ source }) => source.channel.id).map((facts) => {
    const { clicks, orders, quantity, sales, voided } = tally(facts)
    // Void sales come off before the percentage. Sales of 1000 with 200 void leave 800, which
    // gives 48 here and 80 for brb; with 10 orders or more a flat 25 is added, for a total of 73.
    const sales_rewards = toCents((sales - voided) * 0.06)
    const other_rewards = orders >= 10 ? 25 : 0
    // The spread brings in channel, partner, group and groupId, which the filter and the row
    // writers read later. The name is copied to the row itself, so the change to it further down
    // does not reach the shared channel. The estimates follow from clicks: 100 of them give 82
    // dpvs, and 4 in add_to_cart on top of the orders.
    return {
      ...facts[0]!.source,
      name: facts[0]!.source.channel.title,
      clicks,
      orders,
      quantity,
      sales,
      dpvs: Math.round(clicks * 0.82),
      add_to_cart: orders + Math.round(clicks * 0.04),
      brb: toCents((sales - voided) * 0.1),
      sales_rewards,
      other_rewards,
      total_rewards: toCents(sales_rewards + other_rewards),
    }
  })
  // Marketplaces hand on whatever name was typed there.
  const best = maxBy(rows, ({ sales }) => sales)
  // The best row is chosen before the filters run, so a request can filter it out, and then no
  // name in the answer has the addition. Without rows there is no best one and nothing happens.
  if (best) best.name += ' <b>deals</b>'

  const fields = markets[market]
  const asked = rows.filter(
    ({ channel, partner, groupId }) =>
      input.allows(fields.channel, channel.id) &&
      input.allows(fields.publisher, partner.uid) &&
      input.allows(fields.group, groupId),
  )
  const by = input.text(fields.sort, 'clicks') as Figure
  // Sorting is descending unless the direction begins with asc, so asc and ascending both work and
  // a missing direction means descending.
  return orderBy(asked, [by], [input.text('sort').startsWith('asc') ? 'asc' : 'desc'])
}

type Figure =
  | 'clicks'
  | 'orders'
  | 'quantity'
  | 'sales'
  | 'dpvs'
  | 'add_to_cart'
  | 'brb'
  | `${'sales' | 'other' | 'total'}_rewards`
type Row = ReturnType<typeof channelsOf>[number]

const CHART_POINTS = 20
/**
 * The rows arrive sorted, so the cut keeps the first 20 in the request's own sorting and not the
 * 20 highest of the metric. A metric that no row has gives 0.
 */
const pointsOf = (rows: Row[], metric: string) =>
  rows.slice(0, CHART_POINTS).map((row) => ({
    channel_name: row.name,
    publisher_site_id: row.channel.id,
    value: row[metric as Figure] ?? 0,
  }))

function brbFigures({ brand }: BrandCall, rows: Row[]) {
  const count = (key: Figure) => countText(sum(rows, key))
  const money = (key: Figure) => moneyText(sum(rows, key), brand.currency)
  return {
    clicks: count('clicks'),
    dpvs: count('dpvs'),
    add_to_cart: count('add_to_cart'),
    sales: money('sales'),
    quantity: count('quantity'),
    brb: money('brb'),
  }
}

const brbRow = (call: BrandCall, row: Row) => ({
  channel_name: row.name,
  publisher_site_id: row.channel.id,
  nickname: row.partner.name,
  uid: row.partner.uid,
  partner_group: { name: row.group.name },
  ...brbFigures(call, [row]),
})

function wsrFigures({ brand }: BrandCall, rows: Row[]) {
  const money = (key: Figure) => moneyText(sum(rows, key), brand.currency)
  return {
    clicks: countText(sum(rows, 'clicks')),
    orders: countText(sum(rows, 'orders')),
    sales: money('sales'),
    quantity: countText(sum(rows, 'quantity')),
    sales_rewards: money('sales_rewards'),
    other_rewards: money('other_rewards'),
    total_rewards: money('total_rewards'),
  }
}

/**
 * Here publisher_id and publisher_name stand for the channel, and the partner goes out under
 * publisher_group_account and publisher_group_id. As a filter, publisher_group_account is matched
 * with the partner's uid, while in this row it holds the name.
 */
const wsrRow = (call: BrandCall, row: Row) => ({
  publisher_name: row.name,
  publisher_id: row.channel.id,
  publisher_group_account: row.partner.name,
  publisher_group_id: row.partner.uid,
  custom_group: row.group.name,
  ...wsrFigures(call, [row]),
})

export default actions({
  'amazon-service/brand/brb_report': brand<typeof listBrb>((call) => {
    const rows = channelsOf(call, 'AMAZON')
    // The prefix turns clicks into total_clicks and keeps the sums apart from the plain total,
    // which is the number of rows on all pages.
    const totals = Object.entries(brbFigures(call, rows)).map(
      ([key, text]) => [`total_${key}`, text] as const,
    )
    const data = page(rows, call.input).data.map((row) => brbRow(call, row))
    return { ...Object.fromEntries(totals), data, total: rows.length }
  }),
  'amazon-service/brand/brb_report_chart': brand<typeof fetchBrbChart>((call) =>
    pointsOf(channelsOf(call, 'AMAZON'), call.input.text('chart_type')),
  ),
  'amazon-service/brand/brb_report_download': brand((call) => {
    // For all, a new Input with nothing but the two sort fields replaces the request. That drops
    // the dates and filters, and the file still comes in the sequence asked for.
    const { sort, sort_field, download_type } = call.input.fields
    const rows = channelsOf(
      call,
      'AMAZON',
      download_type === 'all' ? new Input({ sort, sort_field }) : call.input,
    )
    // In the list partner_group is an object; a cell needs plain text, so the name replaces it.
    return csvFile(
      'brb.csv',
      rows.map((row) => ({ ...brbRow(call, row), partner_group: row.group.name })),
    )
  }),

  'walmart/wsr_list': brand<typeof listWsr>((call) => {
    // The summary and total_size come from all rows that pass the filters, and only data is cut to
    // a page.
    const rows = channelsOf(call, 'WALMART')
    const data = page(rows, call.input).data.map((row) => wsrRow(call, row))
    return { data, summary: wsrFigures(call, rows), total_size: rows.length }
  }),
  'walmart/wsr_charts': brand<typeof fetchWsrChart>((call) =>
    pointsOf(channelsOf(call, 'WALMART'), call.input.text('type')),
  ),
  'walmart/wsr_export': brand((call) =>
    csvFile(
      'rewards.csv',
      channelsOf(call, 'WALMART').map((row) => wsrRow(call, row)),
    ),
  ),
})
