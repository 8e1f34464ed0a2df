/*
 * Describes the Amazon rewards report for the code that all marketplaces share: its metrics,
 * columns, request parameters and calls. A filter and a sort pass through `params` into the
 * server's names, and `list` reshapes the server's page into the common form with rows, size and
 * totals. The chart and the download take the same parameters plus one of their own, the metric or
 * the scope.
 */
import { reading } from '@/core/api'
import { inZone } from '@/core/dates'
import { type Rewards, channelColumns, figureColumn } from './rewards'
import { type BrbReportRow, downloadBrb, fetchBrbChart, listBrb } from './rewards.api'

/** Amazon's Brand Referral Bonus. */
export const amazonBrb: Rewards<BrbReportRow> = {
  platform: 'amazon',
  metrics: [
    { key: 'brb', label: 'ROUTE_BRB_REPORT_KEY1', isMoney: true },
    { key: 'clicks', label: 'ROUTE_AMAZON_REPORT_KEY12' },
    { key: 'dpvs', label: 'ROUTE_AMAZON_REPORT_KEY19', tip: 'ROUTE_AMAZON_REPORT_KEY14' },
    { key: 'add_to_cart', label: 'ROUTE_AMAZON_REPORT_KEY6', tip: 'ROUTE_AMAZON_REPORT_KEY15' },
    { key: 'sales', label: 'ROUTE_AMAZON_REPORT_KEY22', isMoney: true },
    { key: 'quantity', label: 'ROUTE_AMAZON_REPORT_KEY23' },
  ],
  // A function, so that the titles are translated when the table asks for them. The five keys must
  // keep this order, because `channelColumns` pairs them with its titles by place. The group is
  // the one column given its own text: its value is an object or null, and the cell needs the name
  // inside.
  columns: () => [
    ...channelColumns<BrbReportRow>(
      'channel_name',
      'publisher_site_id',
      'nickname',
      'uid',
      'partner_group',
    ).map((column) =>
      column.key === 'partner_group'
        ? { ...column, text: (row: BrbReportRow) => row.partner_group?.name }
        : column,
    ),
    figureColumn('clicks', 'ROUTE_AMAZON_REPORT_KEY12'),
    figureColumn('dpvs', 'ROUTE_AMAZON_REPORT_KEY3'),
    figureColumn('add_to_cart', 'ROUTE_AMAZON_REPORT_KEY6'),
    figureColumn('sales', 'ROUTE_AMAZON_REPORT_KEY10'),
    figureColumn('quantity', 'ROUTE_AMAZON_REPORT_KEY9'),
    figureColumn('brb', 'ROUTE_BRB_REPORT_KEY1'),
  ],
  columnKeys: { order: 'REPORTS_BRB_DRAGGABLE', hidden: 'CACHE_NO_DISPLAY_BRB' },
  firstSort: { key: 'sales', order: 'desc' },
  notes: ['ROUTE_BRB_REPORT_KEY2', 'ROUTE_AMAZON_REPORT_KEY16'],
  // The sort direction goes under `sort` and the column under `sort_field`. The filters pass on
  // under their own names, and being spread last they would win over a sort entry of the same
  // name.
  params: (filters, sort) => ({ sort: sort?.order, sort_field: sort?.key, ...filters }),
  // The server's `total` becomes `total_size`, and its flat `total_clicks` and the like are
  // regrouped under the row's keys, so that a total can be found by the key of its column.
  list: async (params) =>
    reading(await listBrb(params), (page) => ({
      data: page.data,
      total_size: page.total,
      totals: {
        clicks: page.total_clicks,
        dpvs: page.total_dpvs,
        add_to_cart: page.total_add_to_cart,
        sales: page.total_sales,
        quantity: page.total_quantity,
        brb: page.total_brb,
      },
    })),
  // `chart_type` is a metric's key, such as "brb" or "clicks".
  chart: (params, chart_type) => fetchBrbChart({ ...params, chart_type }),
  // The filters are sent along with either scope; `download_type` tells the server which one is
  // meant.
  download: (params, download_type) => downloadBrb({ ...params, download_type }),
  // Reads the clock when called, so downloads made in different seconds get different names.
  fileName: () => `Quillanderix_ReportBRB_${inZone().format('YYYY_MM_DD_HHmmss')}.csv`,
}
