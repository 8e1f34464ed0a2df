/*
 * Talks to the server about the Amazon and Walmart reports: their rows and totals, chart points,
 * downloads and the choices of their filters. The market and the kind of report go into the
 * address, so one function serves several reports. Answers about filters are turned into options
 * of label and value here, and the filter bar later joins the chosen values with commas to make
 * the query.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { SelectOption } from '@/shared/selectors/options'

export type Market = 'amazon' | 'walmart'
export type ReportKind = 'product' | 'performance' | 'source'
export type DownloadType = 'all' | 'filter'

/** Lists are joined by commas; what isn't chosen is left out. */
export type AmazonReportQuery = Record<string, string | number | undefined>

/** Figures come as finished texts. */
export type ReportRow = Record<string, Id | undefined>

/** Beside the rows stand the totals, each under a name of its own. */
export interface ReportAnswer {
  data: ReportRow[]
  total_size: Id
  conversion_rate?: Id
  avg_commission?: Id
  /**
   * `totalOf` builds these names from a column's key, so sales is read from total_sales. The
   * conversion rate is read only under its own name; avg_commission is tried under its own name
   * first, then as total_avg_commission.
   */
  [total: `total_${string}`]: Id | undefined
}

/** Its other fields say what it stands for. A conversion rate is a fraction. */
export type ChartPoint = ReportRow & { value: Id }

/**
 * For example, walmart and product_report give /a/walmart_report/product_report.
 */
const address = (market: Market, action: string) => `/a/${market}_report/${action}`

export const listReport = (market: Market, kind: ReportKind, params: AmazonReportQuery) =>
  ApiClient.get<ReportAnswer>(address(market, `${kind}_report`), { params })

/** The points come as a list, or as the `data` of a record. */
export async function fetchPoints(market: Market, kind: ReportKind, params: AmazonReportQuery) {
  const answer = await ApiClient.get<ChartPoint[] | { data: ChartPoint[] }>(
    address(market, `${kind}_chart_data`),
    { params },
  )
  // A null answer, or a record without `data`, yields an empty list, so the chart can always map
  // over the points.
  return reading(answer, (points) => (Array.isArray(points) ? points : (points?.data ?? [])))
}

export const exportReport = (market: Market, kind: ReportKind, query: AmazonReportQuery) =>
  ApiClient.post(address(market, `download_${kind}_report`), query)

export interface FilterBrand {
  brand_name: string
  id: Id
  m_id: Id
}
export interface FilterChannel {
  id: Id
  host: string
  isdefault?: Id
}
export interface AmazonReportFilterOptions {
  brand: FilterBrand[]
  amazonDomains?: { code: string; name: string }[]
  channelList: FilterChannel[]
}

/**
 * The label shows `id`, but the value sent in the query is `m_id`; the two must not be swapped.
 * Channels use `id` for both.
 */
export const brandOption = ({ brand_name, id, m_id }: FilterBrand) => ({
  label: `${brand_name} (${id})`,
  value: m_id,
})
export const channelOption = ({ host, id }: FilterChannel) => ({ label: `${host}(${id})`, value: id })

/**
 * Domains may be missing from the answer, while the brands and channels must be there to be
 * mapped. The default channel comes as a list of one option or none, ready to be set as a filter's
 * choice; the flag may be the number 1 or the text "1", and only the first channel flagged is
 * taken.
 */
export async function fetchOptions(market: Market) {
  const answer = await ApiClient.get<AmazonReportFilterOptions>(address(market, 'filter'))
  return reading(answer, ({ brand, amazonDomains, channelList }) => ({
    lists: {
      mids: brand.map(brandOption),
      domains: (amazonDomains ?? []).map(({ code, name }) => ({ label: `(${code}) ${name}`, value: code })),
      channel_id: channelList.map(channelOption),
    },
    defaultChannel: channelList
      .filter(({ isdefault }) => Number(isdefault) === 1)
      .slice(0, 1)
      .map(channelOption),
  }))
}

export interface Subcategories {
  subcategory: { product_subcategory_name: string; product_subcategory_id: Id }[]
}

/**
 * Asks for Amazon whatever the report, as the address is fixed.
 */
export async function findSubcategories(keyword?: string) {
  const answer = await ApiClient.get<Subcategories>(address('amazon', 'filter_subcategory'), {
    params: { keyword },
  })
  return reading(answer, ({ subcategory }) =>
    subcategory.map((one) => ({ label: one.product_subcategory_name, value: one.product_subcategory_id })),
  )
}

const asOptions = (texts: string[]): SelectOption[] => texts.map((text) => ({ label: text, value: text }))

/**
 * Both sub-ids share this address and differ by `type`. The channel ids, joined by commas, come
 * from the bar.
 */
export async function findProductUids(
  market: Market,
  type: 'uid1' | 'uid2',
  keyword?: string,
  channel_id?: string,
) {
  const params = { type, keyword, channel_id }
  const answer = await ApiClient.get<{ list: string[] }>(address(market, 'product_filter_uids'), { params })
  return reading(answer, ({ list }) => asOptions(list))
}

export async function findSourceUids(keyword?: string, channel_id?: string) {
  const params = { keyword, channel_id }
  const answer = await ApiClient.get<{ uid1List: string[] }>(address('amazon', 'filter_uids'), { params })
  return reading(answer, ({ uid1List }) => asOptions(uid1List))
}
