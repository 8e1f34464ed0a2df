/*
 * Describes the Walmart rewards report for the code that both marketplaces share. Its figures may
 * arrive as texts with signs and separators, so the columns pass them through `moneyText` or
 * `countText`. `params` gives filters and sort the server's names, and the list, chart and
 * download build on its result. The server's summary becomes the totals, written by the same
 * columns as the rows.
 */
import { reading } from '@/core/api'
import { inZone } from '@/core/dates'
import { toThousandsAndFixed2 } from '@/core/format'
import type { Id } from '@/core/session/records'
import { sortQuery } from '../grouped/figures'
import { type Rewards, channelColumns, figureColumn } from './rewards'
import { type WalmartWsrRow, downloadWsr, fetchWsrChart, listWsr } from './rewards.api'

/** Writes the number inside such as "$1234.5" with separators and two decimals. */
export function moneyText(value: Id | undefined) {
  // Catches undefined, an empty text and the number 0, but not the text "0".
  if (!value) return '-'
  // Splits the value into what stands before, the number and what follows. "1,234.239 USD" gives
  // "", "1,234.239" and " USD", and ends as "1,234.23 USD". In "-$5.00" the minus is taken as the
  // number by itself, so the next check returns the text unchanged.
  const [, before, digits = '', after] = /^([^\d.-]*)([\d.,-]+)(.*)$/.exec(String(value)) ?? []
  const amount = digits.replaceAll(',', '')
  // "n/a" has no digits and "1.2.3" is no number; both are shown as they came rather than as a
  // wrong amount.
  if (!amount || Number.isNaN(Number(amount))) return String(value)
  return `${before}${toThousandsAndFixed2(amount)}${after}`
}

/**
 * Separators already present are removed first, as "1,234" would not read as a number. A missing
 * value goes on as an empty text.
 */
const countText = (value: Id | undefined) =>
  toThousandsAndFixed2(String(value ?? '').replaceAll(',', ''), true)

/**
 * Serves as the report's opening sort and as the fallback in `params` when the sort has been
 * cleared.
 */
const firstSort = { key: 'total_rewards', order: 'desc' } as const

/** Walmart's sales rewards. */
export const walmartWsr: Rewards<WalmartWsrRow> = {
  platform: 'walmart',
  metrics: [
    { key: 'total_rewards', label: 'WSR_REPORT_KEY3', isMoney: true },
    { key: 'clicks', label: 'ROUTE_AMAZON_REPORT_KEY12' },
    { key: 'orders', label: 'ORDERS' },
    { key: 'sales', label: 'ROUTE_AMAZON_REPORT_KEY22', isMoney: true },
    { key: 'quantity', label: 'ROUTE_AMAZON_REPORT_KEY23' },
  ],
  columns: () => [
    ...channelColumns<WalmartWsrRow>(
      'publisher_name',
      'publisher_id',
      'publisher_group_account',
      'publisher_group_id',
      'custom_group',
    ),
    figureColumn('clicks', 'ROUTE_AMAZON_REPORT_KEY12', countText),
    figureColumn('orders', 'ORDERS', countText),
    figureColumn('sales', 'ROUTE_AMAZON_REPORT_KEY10', moneyText),
    figureColumn('quantity', 'QUANTITY', countText),
    figureColumn('sales_rewards', 'WSR_REPORT_KEY1', moneyText),
    figureColumn('other_rewards', 'WSR_REPORT_KEY2', moneyText),
    figureColumn('total_rewards', 'WSR_REPORT_KEY3', moneyText),
  ],
  columnKeys: { order: 'REPORTS_WALMART_DRAGGABLE_V2', hidden: 'CACHE_NO_DISPLAY_WALMART' },
  firstSort,
  notes: ['WSR_REPORT_KEY4'],
  // The filter's site id goes out as `publisher_id`, because on this server that field means the
  // channel, as it does in the rows.
  params: (filters, sort = firstSort) => ({
    ...sortQuery(sort),
    start_date: filters.start_date,
    end_date: filters.end_date,
    publisher_id: filters.publisher_site_id,
    publisher_group_account: filters.publisher_uid,
    custom_group: filters.partner_group,
  }),
  // Just the summary is renamed; `data` and `total_size` already have the common names.
  list: async (params) =>
    reading(await listWsr(params), ({ summary, ...page }) => ({ ...page, totals: summary })),
  chart: (params, type) => fetchWsrChart({ ...params, type }),
  // The scope "all" keeps nothing but the sort, so neither days nor filters limit the file. These
  // two names must match what `sortQuery` writes.
  download: (params, scope) =>
    downloadWsr(scope === 'all' ? { sort_by: params.sort_by, sort: params.sort } : params),
  fileName: () => `walmart_sales_rewards_report_${inZone().format('YYYYMMDD_HHmmss')}.csv`,
}
