/**
 * Describes the answers to the media insight requests, from article rows and their details to
 * sentiment, pros and cons, and gaps. These are types only, so an answer isn't checked against
 * them, and the optional and nullable fields mark what readers must be ready to miss. An article's
 * id leads from a row to the request for its detail.
 */
export type ArticleId = number | string

export interface ExposureRow {
  id: ArticleId
  media: string
  /** A content type's display name. */
  type: string
  title: string
  publish_date?: string
  /**
   * Null and absent both occur, so a test for undefined alone isn't enough.
   */
  rank?: number | null
  sov: number
  /** Above 0 where the medium is a channel here. */
  channel_id?: number
}

/**
 * Only the title is required; a reader has to cope without any of the others.
 */
export interface ContentDetail {
  title: string
  url?: string
  media_name?: string
  publish_date?: string
  /**
   * Holds the type's code, such as "listicle_best_of", where ExposureRow has the display name;
   * contentType finds either.
   */
  content_type?: string
  brand?: string
  asin?: string[]
  rank?: number | null
  rank_total?: number | null
  listicle_rankings?: { rank?: number; brand: string; product_name?: string; is_target?: boolean }[]
  co_brands?: string[]
  has_affiliate?: boolean
  affiliate_platform?: string
  cta?: boolean
  /**
   * summaryText takes this only once null and undefined are ruled out, but bears the absence of
   * either list.
   */
  ai_summary?: { content?: string[]; structure?: string[] } | null
  quality_score?: number
  article_word_count?: number
  brand_position_in_article?: string
  share_count?: number
  comment_count?: number
  like_count?: number
}

export interface Highlight {
  type: string
  icon: string
  text: string
}

export interface Summary {
  coverage_current: number
  coverage_total: number
  coverage_trend: number
  sov_score: number
  /** In percent. */
  sov_trend: number
  /**
   * The mix comes with its percentages ready, the competitors below with plain counts.
   */
  content_mix?: { name: string; percent: number }[]
  top_competitors?: { name: string; count: number }[]
}

/**
 * Unlike most records here these keys are in camel case; `cap` renames nothing, so they must match
 * the answer.
 */
export interface CompetitorRow {
  competitor: string
  mentions: number
  topMediaCount: number
  topMediaTotal: number
  topMediaPercent: number
  overlapCount: number
  overlapTotal: number
  overlapPercent: number
  coOccur: number
}

export interface ComparedBrand {
  name: string
  mentions: number
  publisher_percent: number
  sov_score: number
  positive_rate: number
  recommended: number
  /** Articles by the content type's display name. */
  types: Record<string, number>
}

/** Beside these, whether the medium covered a competitor, by its name. */
export type MatrixRow = { media: string; myBrandHas: boolean } & Record<string, string | boolean>

/**
 * Shared by the account's own brand, each competitor and each month, so a change to the tones
 * reaches all three.
 */
export type Tones = Record<'positive' | 'neutral' | 'negative', number>

export interface Sentiment {
  my_brand?: string
  my_sentiment?: Tones & { total: number; recommended: number }
  my_labels?: { recommendation_label: string; cnt: number }[]
  competitors?: (Tones & { name: string })[]
  trend?: (Tones & { month: string })[]
}

export interface ProsCons {
  /** Whose they are, and who else can be asked about. */
  brand: string
  brands: string[]
  top_pros: { text: string; count: number }[]
  top_cons: { text: string; count: number }[]
  details: { id: ArticleId; title: string; media: string; pros: string[]; cons: string[] }[]
}

/**
 * The competitors come as one string, not as a list, so their number has to be read from
 * `competitor_count`.
 */
export interface Gap {
  competitor_count: number
  article_count: number
  competitors: string
}

/**
 * Listicle gaps don't build on Gap: they have no article count, and their competitors stand under
 * another name.
 */
export interface Gaps {
  media_gaps?: (Gap & { media_name: string })[]
  type_gaps?: (Gap & { type_display: string })[]
  listicle_gaps?: {
    title: string
    media_name: string
    competitor_count: number
    ranked_competitors: string
  }[]
}
