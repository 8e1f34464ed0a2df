/*
 * Fetches the ACC data: option lists, dashboard figures, rankings, creators, ASINs, campaigns and
 * bills. Requests go through get, which words a refusal, and most answers then pass through
 * reading with a function that shapes their data. Summaries and the campaign detail are returned
 * as they come.
 */
import { type Answer, ApiClient, reading } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Amount } from '@/core/format'
import type { AccMetricKey } from './metrics'
import { type OptionRow, optionOf, pageOf, rowsOf, trendOf } from './reading'
import type {
  AccCampaignDetailRecord,
  AccCampaignRow,
  AccLine,
  AccRow,
  ChartAnswer,
  ChartQuery,
  CreatorSummary,
  Listing,
  Subject,
  Summary,
} from './records'
import { t } from './texts'

/**
 * Only a refusal without a message gets the general text; other failures pass unchanged.
 */
async function get<Data>(action: string, params: object): Promise<Answer<Data>> {
  const answer = await ApiClient.get<Data>(action, { params: params as Params })
  return answer.outcome === 'refused'
    ? { ...answer, message: answer.message || t('ACC_V3_KEY_LOAD_FAILED') }
    : answer
}

/**
 * Takes an action and gives back the function that fetches it, so the lists below differ only in
 * address and row type.
 */
const list =
  <Row>(action: string) =>
  async (query: object) =>
    reading(await get<Listing<Row>>(action, query), pageOf)

/**
 * Options whose value is an empty string are left out.
 */
export const listOptions = async (subject: Subject, query: object = {}) =>
  reading(await get<Listing<OptionRow>>(`/a/amazon_acc_v3/options_${subject}`, query), (rows) =>
    rowsOf(rows)
      .map((row) => optionOf(subject, row))
      .filter(({ value }) => value !== ''),
  )

export const fetchSummary = (query: object) =>
  get<Summary | null>('/a/amazon_acc_v3/dashboard_summary', query)
export const fetchTrend = async (query: ChartQuery) =>
  reading(await get<ChartAnswer | null>('/a/amazon_acc_v3/dashboard_chart', query), (chart) =>
    trendOf(chart, query),
  )

/**
 * The metric is returned beside its rows, so the caller knows which one they were ranked by even
 * if the choice has changed meanwhile.
 */
export const fetchRanking = async (subject: Subject, metric: AccMetricKey, days: object) =>
  reading(await get<Listing<AccRow>>(`/a/amazon_acc_v3/${subject}_ranking`, { metric, ...days }), (rows) => ({
    metric,
    data: rowsOf(rows),
  }))

export const listCampaigns = list<AccCampaignRow>('/a/amazon_acc_v2/list')
export const listCreators = list<AccRow>('/a/amazon_acc_v3/creator_list')
export const listAsinsOfCreator = list<AccRow>('/a/amazon_acc_v3/creator_asin_list')
export const listAsins = list<AccRow>('/a/amazon_acc_v3/asin_list')
export const listCreatorsOfAsin = list<AccRow>('/a/amazon_acc_v3/asin_creator_list')
export const listBillLines = list<AccLine>('/a/amazon_acc_v2/payment_detail')

export const fetchCreatorSummary = (query: object) =>
  get<CreatorSummary | null>('/a/amazon_acc_v3/creator_detail_summary', query)
/**
 * This chart holds several series by name. Only sales is taken, put into the single-series form
 * that trendOf reads, with the metric added because the query has none.
 */
export const fetchCreatorTrend = async (query: Omit<ChartQuery, 'metric'>) =>
  reading(
    await get<{ categories?: string[]; series?: Record<string, Amount[]> } | null>(
      '/a/amazon_acc_v3/creator_detail_chart',
      query,
    ),
    (chart) =>
      trendOf({ categories: chart?.categories, series: chart?.series?.sales }, { ...query, metric: 'sales' }),
  )

export const fetchCampaign = (query: object) => get<AccCampaignDetailRecord>('/a/amazon_acc_v2/detail', query)
export async function fetchCampaignChart(query: ChartQuery) {
  // This metric goes by another name in the request. trendOf below still gets the original query,
  // so the result is read under the metric the caller asked for.
  const metric = query.metric === 'premium_support_fee' ? 'spend_qx' : query.metric
  const answer = await get<ChartAnswer | null>('/a/amazon_acc_v2/chart_detail', { ...query, metric })
  // sums is the whole chart answer, or an empty object when the server sends null.
  return reading(answer, (chart) => ({ ...trendOf(chart, query), sums: chart ?? {} }))
}
