/*
 * Defines what the performance report can be arranged by, which figures it has and how its table
 * is laid out. The keys of `arrangedBy` give the `Grouping` type, the list of groupings and the
 * title of the first column, and the metric cards give `Metric` in the same way.
 * `buildPerformanceColumns` joins the naming column, an optional id or count column and the shared
 * figure columns. The device helpers serve both the table and the link to the transactions.
 */
import type { Id } from '@/core/session/records'
import { PERFORMANCE_BONUS_BRAND_IDS } from '@/core/settings'
import type { Column } from '@/shared/reports/table'
import type { SelectOption } from '@/shared/selectors/options'
import { channelTypeOptions, worded } from '../filters/options'
import { figureColumns } from '../grouped/figures'
import { type ReportText, t } from '../texts'
import type { PerformanceListRow } from './performance.api'

/** Each with the title of its first column. Those that the menu lacks are reached by saved formats. */
const arrangedBy = {
  time: 'PERFORMANCE_TIME',
  mid: 'PERFORMANCE_FILTER_KEY2_1',
  product: 'PRODUCTS_SELECT_TXT2',
  publisher: 'PERFORMANCE_PUB',
  partner_group: 'GROUP',
  channel: 'PERFORMANCE_CHANNEL',
  channel_type: 'PERFORMANCE_CHANNEL_TYPE',
  device: 'PERFORMANCE_DEVICE',
  publisher_location: 'PERFORMANCE_PUB_LOC',
  custom_group: 'GROUP',
} satisfies Record<string, ReportText>

export type Grouping = keyof typeof arrangedBy
/**
 * The cast is needed because `Object.keys` is typed as plain strings.
 */
export const groupings = Object.keys(arrangedBy) as Grouping[]

/**
 * "__partner__" is a heading and no `Grouping`. The three options after it are indented to stand
 * beneath it.
 */
export const arrangeMenuOptions = (): SelectOption[] => [
  ...worded({ mid: 'BRAND', product: 'BRAND_LIST_MENU_TXT4', time: 'PERFORMANCE_TIME' }),
  { value: '__partner__', label: t('PARTNER'), isGroup: true },
  ...worded({ publisher: 'PERFORMANCE_PUB', custom_group: 'GROUP', channel: 'PERFORMANCE_CHANNEL' }).map(
    (option) => ({ ...option, indent: true }),
  ),
]

export const reportMetricCards = {
  clicks: 'CLICKS',
  transactions: 'TRANS_KEY31',
  quantities: 'QUANTITY',
  sales: 'SALES',
  commissions: 'PERFORMANCE_COMMISSION',
  network_fee: 'TRANS_TH_FEE',
  total_spend: 'TRANS_TH_SPEND',
} satisfies Record<string, ReportText>

/**
 * Also sent to the server as the `dimension` of the chart, so renaming a card's key changes the
 * request.
 */
export type Metric = keyof typeof reportMetricCards

/** Links name a metric by the `type` of the former report's tabs. */
export const metricOfType = new Map<unknown, Metric>([
  ['clicks', 'clicks'],
  ['orders', 'transactions'],
  ['voids', 'transactions'],
  ['gross_sales', 'sales'],
  ['net_sales', 'sales'],
  ['commissions', 'commissions'],
])

/**
 * The whole text must match, in either case: "iPhone" passes, "iPhone 12" does not.
 */
export const isPhone = (device = '') => /^(iphone|android)$/i.test(device)

/**
 * An unknown device has no name here and gives undefined, whereas the link to its transactions
 * counts it as "pc".
 */
export function deviceName(device = '') {
  if (isPhone(device)) return t('PERFORMANCE_FILTER_KEY19')
  if (/^pc$/i.test(device)) return t('PERFORMANCE_FILTER_KEY18')
  if (/^merchant_admin$/i.test(device)) return t('PERFORMANCE_FILTER_KEY20')
}

type Row = PerformanceListRow

/**
 * First-column texts for groupings whose `group` is missing or is a code. The others show
 * `row.group` as it comes.
 */
const names: Partial<Record<Grouping, (row: Row) => string | undefined>> = {
  time: ({ date }) => date,
  publisher_location: ({ country }) => country,
  device: ({ group }) => deviceName(group),
  channel_type: ({ group }) => channelTypeOptions().find(({ value }) => value === group)?.label,
}

/**
 * The column beside the name, for groupings whose rows have an id or a count worth showing. Time,
 * brand, product, device, channel type and location have none.
 */
function secondColumn(grouping: Grouping): Column<Row> | undefined {
  // The first column has the channels' names.
  if (grouping === 'channel') return { key: 'site_id', label: t('INQUIRY_PUB_ID') }
  // A publisher says how many channels it has, each of those its id.
  if (grouping === 'publisher')
    return {
      key: 'group_list',
      label: t('PERFORMANCE_TH_CHANNEL'),
      // A publisher with three channels shows 3, and one with an empty list shows 0. Rows from
      // `channelsOf` have their `group_list` cleared, so they fall through to `site_id`.
      text: (row) => row.group_list?.length ?? row.site_id,
    }
  // The key is made from the grouping, giving `partner_group_id` or `custom_group_id`, so both
  // fields must keep those names in the row type.
  if (grouping === 'partner_group' || grouping === 'custom_group')
    return { key: `${grouping}_id`, label: t('GROUP_TABLE_HEAD1') }
}

export function buildPerformanceColumns(grouping: Grouping, brandId: Id | undefined): Column<Row>[] {
  const second = secondColumn(grouping)
  // `Number` lets a brand id held as text match the numeric list.
  const hasBonus = PERFORMANCE_BONUS_BRAND_IDS.includes(Number(brandId))
  // The figure columns are copied before they are changed. `orders` gets this report's own title,
  // and `total_payout` is the one figure that stays fixed.
  return [
    {
      key: 'firstNo',
      label: t(arrangedBy[grouping]),
      fixed: true,
      text: names[grouping] ?? ((row) => row.group),
    },
    ...(second ? [{ ...second, kind: 'number' as const, fixed: true }] : []),
    ...figureColumns(hasBonus ? [] : ['performance_bonus_payouts']).map((column) => ({
      ...column,
      label: column.key === 'orders' ? t('PERFORMANCE_TRANSACTION') : column.label,
      fixed: column.key === 'total_payout',
    })),
  ]
}

/** A publisher's channels, to stand under the same columns. */
export const channelsOf = ({ group_list }: Row) =>
  group_list?.map((channel) => ({ ...channel, group: channel.title, group_list: undefined }))
