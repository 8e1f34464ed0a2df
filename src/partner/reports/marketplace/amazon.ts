/*
 * Describes the three Amazon reports as data: their filters, cards, chart metrics and columns.
 * `useReport` takes a definition and does the loading, so nothing is fetched here except through
 * the `find` functions of the filters. Pieces used by several reports are declared once at the top
 * and spread or sliced into each definition. Columns and points are functions because they look up
 * texts or read a row when called.
 */
import { type ReportDefinition, figureColumn as figure } from './definition'
import type { FilterField } from './filterBar'
import { findProductUids, findSourceUids, findSubcategories } from './marketplace.api'
import { datePoint, sourcePoint, told } from './points'
import { t } from './texts'

const brands: FilterField = {
  name: 'mids',
  title: 'ROUTE_AMAZON_REPORT_KEY4',
  placeholder: 'ROUTE_AMAZON_REPORT_KEY25',
}
const domains: FilterField = { name: 'domains', title: 'ROUTE_AMAZON_REPORT_KEY29' }
/**
 * `stays` makes the bar's clear() pass over it, so the currency that `useReport` sets at the start
 * outlives a reset.
 */
const currency: FilterField = {
  name: 'payment_currency',
  title: 'COMMON_CURRENCY_LABEL',
  single: true,
  stays: true,
}
const channels: FilterField = {
  name: 'channel_id',
  title: 'ROUTE_AMAZON_REPORT_KEY42',
  chipTitle: 'ROUTE_AMAZON_REPORT_KEY291',
}

type Card = ReportDefinition['cards'][number]
const views: Card = ['dpvs', 'ROUTE_AMAZON_REPORT_KEY14']
const sales: Card = ['sales', 'ROUTE_AMAZON_REPORT_KEY10']
const commission: Card = ['commission', 'ROUTE_AMAZON_REPORT_KEY33']
const outcome: Card[] = [
  ['conversion_rate', 'ROUTE_AMAZON_REPORT_KEY7'],
  sales,
  ['quantity', 'ROUTE_AMAZON_REPORT_KEY9'],
  commission,
]

/**
 * The order counts: the first entry is the metric a chart opens with, and the product report cuts
 * off clicks by position with slice(1), so it opens with dpvs. The source report picks its three
 * by name instead.
 */
const metrics: ReportDefinition['metrics'] = [
  ['clicks', 'ROUTE_AMAZON_REPORT_KEY12'],
  ['dpvs', 'ROUTE_AMAZON_REPORT_KEY14', 'ROUTE_AMAZON_REPORT_KEY19'],
  ['add_to_cart', 'ROUTE_AMAZON_REPORT_KEY15', 'ROUTE_AMAZON_REPORT_KEY6'],
  ['conversion_rate', 'ROUTE_AMAZON_REPORT_KEY21'],
  ['sales', 'ROUTE_AMAZON_REPORT_KEY22'],
  ['quantity', 'ROUTE_AMAZON_REPORT_KEY23'],
  ['commission', 'ROUTE_AMAZON_REPORT_KEY24'],
]

/**
 * A function, since `figure` looks up its label at once; a constant would fix the texts when the
 * module loads.
 */
const visitColumns = () => [
  figure('dpvs', 'ROUTE_AMAZON_REPORT_KEY3', 'ROUTE_AMAZON_REPORT_KEY3_TIP'),
  figure('add_to_cart', 'ROUTE_AMAZON_REPORT_KEY6', 'ROUTE_AMAZON_REPORT_KEY6_TIP'),
]
const earningColumns = () => [
  figure('sales', 'ROUTE_AMAZON_REPORT_KEY10', 'ROUTE_AMAZON_REPORT_KEY35'),
  figure('commission', 'ROUTE_AMAZON_REPORT_KEY33', 'ROUTE_AMAZON_REPORT_KEY36'),
]

/**
 * `satisfies` checks the fields yet keeps them as present; annotated as a Partial they would turn
 * optional, and the reports that spread them would no longer be complete.
 */
const amazon = {
  market: 'amazon',
  note: 'ROUTE_AMAZON_REPORT_KEY16',
  exportKinds: ['ROUTE_AMAZON_REPORT_KEY38', 'ROUTE_AMAZON_REPORT_KEY39'],
} satisfies Partial<ReportDefinition>

const product: ReportDefinition = {
  ...amazon,
  kind: 'product',
  title: 'ROUTE_AMAZON_REPORT_KEY13',
  filters: [
    brands,
    { name: 'subcategory_ids', title: 'ROUTE_AMAZON_REPORT_KEY5', find: findSubcategories },
    domains,
    {
      name: 'conversion_type',
      title: 'ROUTE_AMAZON_REPORT_KEY26',
      choices: { Promoted: 'ROUTE_AMAZON_REPORT_KEY27', Brand_Halo: 'ROUTE_AMAZON_REPORT_KEY28' },
    },
    currency,
    channels,
    {
      name: 'uid1',
      title: 'ROUTE_AMAZON_REPORT_KEY5_1',
      // The bar's keyword and channel ids are passed on in that order, after the market and the
      // kind of sub-id.
      find: (...asked) => findProductUids('amazon', 'uid1', ...asked),
    },
    {
      name: 'uid2',
      title: 'ROUTE_AMAZON_REPORT_KEY5_2',
      find: (...asked) => findProductUids('amazon', 'uid2', ...asked),
    },
  ],
  search: { name: 'asin', placeholder: 'ROUTE_AMAZON_REPORT_KEY18' },
  cards: [views, ['add_to_cart', 'ROUTE_AMAZON_REPORT_KEY15'], ...outcome],
  metrics: metrics.slice(1),
  point: ({ asin, product_name, country_code }) => ({
    name: told(asin),
    heading: told(product_name),
    facts: [
      [t('CHART_ASIN'), told(asin)],
      [t('CHART_COUNTRY'), told(country_code)],
    ],
  }),
  columns: () => [
    { key: 'name', label: t('ROUTE_AMAZON_REPORT_KEY30'), fixed: true },
    {
      key: 'brand_name',
      label: t('ROUTE_AMAZON_REPORT_KEY32'),
      fixed: true,
      text: ({ brand_name, id }) => `${told(brand_name)} (${told(id)})`,
    },
    ...visitColumns(),
    figure('conversion_rate', 'ROUTE_AMAZON_REPORT_KEY7', 'ROUTE_AMAZON_REPORT_KEY8'),
    figure('quantity', 'ROUTE_AMAZON_REPORT_KEY9'),
    ...earningColumns(),
    figure('avg_commission', 'ROUTE_AMAZON_REPORT_KEY44', 'ROUTE_AMAZON_REPORT_KEY44_TIP'),
    { key: 'conversion_type', label: t('ROUTE_AMAZON_REPORT_KEY34') },
  ],
}

const performance: ReportDefinition = {
  ...amazon,
  kind: 'performance',
  title: 'ROUTE_AMAZON_REPORT_KEY17',
  filters: [
    {
      name: 'arranged_by',
      title: 'ARRANGED_BY',
      single: true,
      leads: true,
      choices: { date: 'ARRANGED_BY_DATE', brand: 'ARRANGED_BY_BRAND' },
    },
    { ...brands, placeholder: undefined },
    domains,
    currency,
    channels,
  ],
  cards: [['clicks', 'ROUTE_AMAZON_REPORT_KEY12', 'ROUTE_AMAZON_REPORT_KEY17_TIP'], views, ...outcome],
  metrics,
  point: datePoint,
  // Arranged by brand, the group column holds brands and two more columns appear; arranged by
  // date, those two are `false` and must be filtered out by whoever draws the table.
  columns: (byBrand) => [
    {
      key: 'group',
      label: t(byBrand ? 'ROUTE_AMAZON_REPORT_KEY1_1' : 'ROUTE_AMAZON_REPORT_KEY1'),
      sortable: true,
      fixed: true,
    },
    byBrand && {
      key: 'brand_id',
      label: t('ROUTE_AMAZON_REPORT_KEY45'),
      // With `||`, an empty or zero brand_id also gives way to the row's id.
      text: (row) => row.brand_id || row.id,
    },
    figure('clicks', 'ROUTE_AMAZON_REPORT_KEY12'),
    ...visitColumns(),
    figure('conversion_rate', 'ROUTE_AMAZON_REPORT_KEY7', 'ROUTE_AMAZON_REPORT_KEY8_PERFORMANCE'),
    figure('quantity', 'ROUTE_AMAZON_REPORT_KEY9'),
    figure('sales', 'ROUTE_AMAZON_REPORT_KEY10', 'ROUTE_AMAZON_REPORT_KEY35_PERFORMANCE'),
    figure('commission', 'ROUTE_AMAZON_REPORT_KEY33', 'ROUTE_AMAZON_REPORT_KEY36_PERFORMANCE'),
    byBrand && {
      ...figure('default_commission', 'ROUTE_AMAZON_REPORT_KEY46', 'ROUTE_AMAZON_REPORT_KEY46_TIP'),
      // The rate may come under any of three names. With `??` only null or undefined moves on to
      // the next, so a rate of 0 is shown as 0.
      text: (row) => row.default_commission ?? row.default_commission_rate ?? row.brand_default_commission,
    },
  ],
}

/**
 * Its rows belong to one channel, so the shared channel filter is narrowed to a single choice that
 * can be replaced but not removed. `useReport` fills it with the default channel before the first
 * load.
 */
const source: ReportDefinition = {
  ...amazon,
  kind: 'source',
  title: 'ROUTE_AMAZON_REPORT_KEY17_1',
  filters: [
    brands,
    domains,
    currency,
    { ...channels, single: true, stays: true },
    { name: 'uid1', title: 'ROUTE_AMAZON_REPORT_KEY5_1', find: findSourceUids },
  ],
  cards: [['clicks', 'ROUTE_AMAZON_REPORT_KEY12'], sales, commission],
  footnote: 'ROUTE_AMAZON_REPORT_KEY43',
  metrics: metrics.filter(([metric]) => ['clicks', 'sales', 'commission'].includes(metric)),
  point: sourcePoint,
  columns: () => [
    {
      key: 'channel',
      label: t('CHANNEL'),
      // An absent host leaves only the id, as in (12); an empty or zero id reads as a dash, as in
      // shop(-).
      text: ({ site_host = '', site_id }) => `${site_host}(${site_id || '-'})`,
    },
    { key: 'uid1', label: `${t('COMMON_UID')}1` },
    { key: 'uid2', label: `${t('COMMON_UID')}2` },
    figure('clicks', 'ROUTE_AMAZON_REPORT_KEY12', 'ROUTE_AMAZON_REPORT_KEY17_TIP'),
    ...earningColumns(),
  ],
}

/**
 * The filter bar's test takes the product report from the first place.
 */
export const amazonReports = [product, performance, source]
