/*
 * Describes the two Walmart reports, by item and by performance, as data for `useReport`. Both
 * spread a common base and take the same six figures, differing in filters, leading columns and
 * help texts. Neither has a currency filter, so no payment_currency is set for them.
 */
import { type ReportDefinition, figureColumn as figure } from './definition'
import type { FilterField } from './filterBar'
import { findProductUids } from './marketplace.api'
import { datePoint, told } from './points'
import { t } from './texts'

/**
 * Has no placeholder of its own; the item report adds one to a copy.
 */
const brands: FilterField = { name: 'mids', title: 'WALMART_REPORT_KEY18' }
const channels: FilterField = { name: 'channel_id', title: 'WALMART_REPORT_KEY20' }

/**
 * Serves as both cards and chart metrics, so a new entry appears in both. Keep the entries to two
 * parts: a third would be the help text on a card but the button's text on the chart.
 */
const metrics: ReportDefinition['metrics'] = [
  ['clicks', 'WALMART_REPORT_CLICKS'],
  ['orders', 'WALMART_REPORT_ORDERS'],
  ['conversion_rate', 'WALMART_REPORT_KEY8'],
  ['quantity', 'WALMART_REPORT_QUANTITY'],
  ['sales', 'WALMART_REPORT_KEY10'],
  ['commission', 'WALMART_REPORT_KEY11'],
]

/**
 * The argument completes the keys of the help texts: TIP_PERFORMANCE gives
 * WALMART_REPORT_KEY8_TIP_PERFORMANCE. Another ending would need a text for each of the three
 * figures that use it.
 */
const figureColumns = (tip: 'TIP' | 'TIP_PERFORMANCE') => [
  figure('clicks', 'WALMART_REPORT_CLICKS'),
  figure('orders', 'WALMART_REPORT_ORDERS'),
  figure('conversion_rate', 'WALMART_REPORT_KEY8', `WALMART_REPORT_KEY8_${tip}`),
  figure('quantity', 'WALMART_REPORT_QUANTITY'),
  figure('sales', 'WALMART_REPORT_KEY10', `WALMART_REPORT_KEY10_${tip}`),
  figure('commission', 'WALMART_REPORT_KEY11', `WALMART_REPORT_KEY11_${tip}`),
]

const walmart = {
  market: 'walmart',
  cards: metrics,
  metrics,
  note: 'WALMART_REPORT_KEY30',
  exportKinds: ['WALMART_REPORT_KEY27', 'WALMART_REPORT_KEY28'],
} satisfies Partial<ReportDefinition>

const items: ReportDefinition = {
  ...walmart,
  kind: 'product',
  title: 'WALMART_REPORT_ITEMS',
  filters: [
    { ...brands, placeholder: 'WALMART_REPORT_KEY19' },
    channels,
    {
      name: 'uid1',
      title: 'WALMART_REPORT_KEY21',
      find: (...asked) => findProductUids('walmart', 'uid1', ...asked),
    },
    {
      name: 'uid2',
      title: 'WALMART_REPORT_KEY22',
      find: (...asked) => findProductUids('walmart', 'uid2', ...asked),
    },
  ],
  search: { name: 'item_id', placeholder: 'WALMART_REPORT_KEY23' },
  // A missing id or name reads as a dash, so the point keeps a name on the axis.
  point: ({ item_id, item_name }) => ({
    name: told(item_id),
    heading: told(item_name),
    facts: [[t('CHART_ITEM_ID'), told(item_id)]],
  }),
  columns: () => [
    { key: 'name', label: t('WALMART_REPORT_ITEM'), fixed: true },
    {
      key: 'brand_name',
      label: t('WALMART_REPORT_KEY18'),
      fixed: true,
      // The id in brackets is `brand_id` here, where the Amazon product report reads `id`.
      text: ({ brand_name, brand_id }) => `${told(brand_name)} (${told(brand_id)})`,
    },
    ...figureColumns('TIP'),
  ],
}

const performance: ReportDefinition = {
  ...walmart,
  kind: 'performance',
  title: 'WALMART_REPORT_PERFORMANCE',
  filters: [
    {
      name: 'arranged_by',
      title: 'WALMART_REPORT_KEY36',
      single: true,
      leads: true,
      choices: { date: 'WALMART_REPORT_DATE', brand: 'WALMART_REPORT_KEY18' },
    },
    brands,
    channels,
  ],
  point: datePoint,
  // Arranged by date, the brand id's place holds `false` instead of a column.
  columns: (byBrand) => [
    {
      key: 'group',
      label: t(byBrand ? 'WALMART_REPORT_KEY18' : 'WALMART_REPORT_DATE'),
      sortable: true,
      fixed: true,
    },
    byBrand && { key: 'brand_id', label: t('WALMART_REPORT_BRAND_ID') },
    ...figureColumns('TIP_PERFORMANCE'),
  ],
}

export const walmartReports = [items, performance]
