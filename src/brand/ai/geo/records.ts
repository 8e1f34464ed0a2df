/**
 * Shapes of the GEO report as it is received: types only, so nothing is checked at run time. A
 * `GeoReport` wraps the `GeoAiReport`, whose sections build on the same metrics for brands,
 * platforms and units. Nearly all fields are optional and a `Figure` may be text or null, so
 * readers must supply defaults and convert before they calculate.
 */
export type Figure = number | string | null

export interface GeoChange {
  trend?: string
  relative_change_percentage?: Figure
  absolute_change?: Figure
}

/** What is measured of a brand; each place of the report has some of it. */
export interface GeoMetrics {
  visibility_percentage?: Figure
  visibility_change?: GeoChange | null
  visibility_rank?: Figure
  voice_share_percentage?: Figure
  voice_share_change?: GeoChange | null
  voice_share_rank?: Figure
  average_position?: Figure
  average_position_change?: GeoChange | null
  favorability_percentage?: Figure
  favorability_change?: GeoChange | null
}

export interface GeoBrand extends GeoMetrics {
  /**
   * Tells brands apart across platforms in `matrixRows`; the name takes its place when this is
   * missing.
   */
  competitor_id?: Figure
  brand_name?: string
  is_self?: boolean
}

interface GeoDay {
  date: string
  visibility_percentage?: Figure
  sample_count?: Figure
}

export interface GeoPlatformEntry {
  /**
   * Serves as the key in `MatrixRow.on`, where a number turns into text.
   */
  ai_platform_id: number | string
  ai_platform_name: string
  sample_count?: Figure
  self_metrics?: GeoMetrics
  brand_visibility?: GeoBrand[]
}

export interface DomainRow {
  domain?: string
  source_type?: string
  citation_count?: Figure
  cited_page_count?: Figure
  response_count?: Figure
  average_citations_per_page?: Figure
  citation_percentage?: Figure
  /**
   * `readCitations` sets this anew: from the counts when there are details and a total, else from
   * what was sent.
   */
  citation_share_percentage?: Figure
}

/**
 * The same facts under several names. The label comes from the first filled one of `source_type`,
 * `type` and `name`; the count from `citation_count`, then `count`, then `value`.
 */
export interface SourceCount {
  source_type?: string
  type?: string
  name?: string
  citation_count?: Figure
  count?: Figure
  value?: Figure
}

export interface GeoCitationsSection {
  total_citation_count?: Figure
  total_domain_count?: Figure
  /**
   * Wins over `top_domains` as soon as it has one row.
   */
  domains_detail?: DomainRow[]
  top_domains?: DomainRow[]
  /**
   * Either a list, or an object whose keys are the codes of the types and whose values may be bare
   * figures.
   */
  source_types?: SourceCount[] | Record<string, Figure | SourceCount> | null
}

export interface Theme {
  keyword: string
  supporting_detail: string
}

export interface GeoSentiment extends GeoMetrics {
  sample_count?: Figure
  feedbacks_positive?: Theme[]
  feedbacks_negative?: Theme[]
  /**
   * Read by `themesOf` only when the list above for the same side is missing or empty.
   */
  feedback_samples?: { positive?: Theme[]; negative?: Theme[] }
}

export interface UnitRanking extends GeoBrand {
  rank?: Figure
  appearance_count?: Figure
  appearance_percentage?: Figure
}

export interface OptimizationUnit extends GeoMetrics {
  optimization_unit_id: number | string
  name: string
  response_sample_count?: Figure
  prompt_count?: Figure
  priority?: string | null
  intent_node_label?: string
  brand_rankings?: UnitRanking[] | null
}

export interface GeoAiReport {
  meta?: {
    brand_name?: string
    target_market?: string
    sample_count?: Figure
    /**
     * Each end has two possible names, and the one with `_date` is tried first.
     */
    period?: { start_date?: string; start?: string; end_date?: string; end?: string }
  }
  visibility?: {
    self?: GeoMetrics & { daily?: GeoDay[] }
    brands?: GeoBrand[]
    daily?: GeoDay[]
    sample_count?: Figure
  }
  platforms?: { platforms?: GeoPlatformEntry[] }
  citations?: GeoCitationsSection
  sentiment?: GeoSentiment
  optimization_units?: {
    position_summary?: {
      top_3_unit_count?: Figure
      rank_4_to_6_unit_count?: Figure
      rank_7_or_lower_unit_count?: Figure
      uncovered_unit_count?: Figure
    }
    items?: OptimizationUnit[]
  }
}

export interface GeoReport {
  /**
   * Either this or `ai_report` must be filled for `useGeoReport` to count the report as present.
   */
  id?: number | string
  updated_at?: number
  ai_report?: GeoAiReport | null
}
