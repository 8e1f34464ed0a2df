/*
 * Declares the requests behind the media insight pages. `cap` turns an action name into a function
 * that sends its query as GET parameters, so most exports are just a name with its types.
 * listExposures is the exception: it chooses between two actions and reshapes the page it
 * receives.
 */
import { ApiClient, reading } from '@/core/api'
import type {
  ArticleId,
  ComparedBrand,
  CompetitorRow,
  ContentDetail,
  ExposureRow,
  Gaps,
  Highlight,
  MatrixRow,
  ProsCons,
  Sentiment,
  Summary,
} from './records'

/**
 * The default query, for actions that need nothing beyond the number of days.
 */
type Window = { days: number }
type Paged = Window & { page_num: number; page_size: number }

/**
 * The first call fixes the types and the action, the second sends the request. `Data` is only a
 * promise to the compiler: nothing here checks the answer against it. Query values may be
 * undefined so that unset filters can be passed along.
 */
const cap =
  <Data, Query extends Record<string, string | number | string[] | undefined> = Window>(action: string) =>
  (params: Query) =>
    ApiClient.get<Data>(`/api_admin.php?a=cap/${action}`, { params })

/**
 * The filters from `type` to `date_to` bear the names that filterFields gives them, with several
 * types joined by commas in one string.
 */
export type ExposureQuery = Paged & {
  type?: string
  media?: string
  keyword?: string
  sov_min?: number
  sov_max?: number
  date_from?: string
  date_to?: string
  sort_field: 'sov' | 'published_at'
  sort_order: 'ascend' | 'descend'
  competitor?: string
}

export interface Exposures {
  list?: ExposureRow[]
  total?: number
  total_sov?: number
}

export async function listExposures(query: ExposureQuery) {
  // Naming a competitor switches the action, and the query goes along unchanged, the name
  // included.
  const answer = await cap<Exposures | null, ExposureQuery>(
    query.competitor ? 'competitor_exposure_list' : 'exposure_list',
  )(query)
  // The page may be null and its fields absent; both read as an empty list and zeros.
  return reading(answer, (page) => ({
    data: page?.list ?? [],
    total_size: page?.total ?? 0,
    totalSov: page?.total_sov ?? 0,
  }))
}

export const fetchContentDetail = cap<ContentDetail, { id: ArticleId }>('content_detail')
export const fetchHighlights = cap<{ highlights: Highlight[]; total_count: number }>('highlights')
export const fetchSummary = cap<Summary>('summary')
export const fetchTrend = cap<
  { points: { date: string; sov_score: number; coverage: number }[]; coverage_total: number },
  Window & { granularity: 'week' | 'month' }
>('trend')
export const listCompetitors = cap<{ data: CompetitorRow[]; total_size: number; names: string[] }, Paged>(
  'competitor_overview',
)
export const fetchComparison = cap<{ brands: ComparedBrand[] }, Window & { competitors: string[] }>(
  'competitor_compare',
)
export const fetchMediaVoices = cap<
  { quote: string; media: string; publish_date: string }[],
  Window & { brand: string }
>('brand_context')
export const fetchMatrix = cap<{
  myBrand: string
  competitors: string[]
  highlighted?: string
  rows: MatrixRow[]
}>('media_matrix')
export const fetchSentiment = cap<Sentiment>('sentiment')
export const fetchProsCons = cap<ProsCons, Window & { brand?: string }>('pros_cons')
export const fetchGaps = cap<Gaps>('content_gap')
