/*
 * Describes the data of the four report kinds. AiCenterReport gives each one the same two halves:
 * `stats` with the figures and `ai_report` with what the AI wrote, the latter extended by the
 * advice that the kinds have in common. Small generic types build the fields from lists of names.
 * Nearly all fields are optional and nothing is checked at run time, so readers must supply their
 * own defaults; `filled` does so only for the two halves themselves.
 */
import type { Amount } from '@/core/format'
import type { Id } from '@/core/session/records'

/** An AI text comes once for each language: `summary_en`, `summary_zh`. */
export type Worded<Base extends string> = Partial<Record<`${Base}_${'en' | 'zh'}`, string>>
/** Any of them may be missing. */
export type Figures<Name extends string> = Partial<Record<Name, Amount>>
/**
 * For texts that come without a language suffix, unlike Worded.
 */
export type Words<Name extends string> = Partial<Record<Name, string>>

/** `change` is in percent, and for a percentage in points. */
export type KpiEntry = { value?: Amount; change?: Amount } | Amount
/**
 * Each figure may be a bare amount such as 1200 or an object such as `{ value: 100, change: 5 }`,
 * so a reader has to handle both.
 */
type Kpis<Name extends string> = Partial<Record<Name, KpiEntry>>

export type Period = Words<'start' | 'end'>

export type AiRecommendation = Worded<'title' | 'description' | 'data_reference'> &
  Words<'data_reference' | 'category' | 'impact'>
/**
 * The form in which recommendations arrive. normalizedRecommendations carries a `reason` over into
 * the `description` that AiRecommendation has.
 */
export type SentRecommendation = Worded<'title' | 'description' | 'reason'> &
  Words<'title' | 'reason' | 'impact' | 'impact_level' | 'priority'>
export type Potential = Words<'growth_potential' | 'potential'>
export type Opportunity = Potential &
  Worded<'title' | 'potential' | 'description' | 'detail' | 'insight' | 'action'> &
  Words<'title' | 'description' | 'action' | 'source'> & { source_areas?: string[] }
/**
 * Either a bare word such as `high` or an object with its own text. The level then sits under one
 * of two names, so code that needs it should go through riskLevel.
 */
export type Risk = string | (Words<'level' | 'risk_level'> & Worded<'detail' | 'assessment' | 'description'>)

/**
 * Without a `key`, the weight of a dimension is found from its English or else its Chinese name.
 */
export type Dimension = Worded<'name'> & { key?: string; score?: Amount }
/**
 * When no dimension carries weight, the score falls back to `overall`, and to `total` only if that
 * is missing.
 */
export type HealthScoreRecord = Figures<'overall' | 'total'> & { dimensions?: Dimension[]; status?: string }
export type Tier = Worded<'name' | 'criteria'> &
  Words<'key' | 'name' | 'tier'> &
  Figures<'count' | 'partners' | 'revenue_share' | 'revenue_pct' | 'avg_revenue'>
/**
 * The label can sit in any of three fields, and readers differ in their order: the health rows try
 * `name` first, the order rows `channel`, and the partner rows read `method` alone.
 */
export type MethodRow = Words<'name' | 'channel' | 'method' | 'quality'> &
  Figures<'revenue' | 'orders' | 'clicks' | 'conversion' | 'partner_count' | 'avg_revenue'>
export type Suggestion = string | (Worded<'title' | 'detail'> & Figures<'target_count'>)

/** What the AI writes for every kind of report. */
export interface Advice extends Worded<'summary'> {
  analysis_summary?: Worded<'summary'> & { status?: string }
  /** The older form of the summary. */
  diagnosis_status?: string
  diagnosis_summary?: string | Worded<'text'>
  key_findings?: (Worded<'finding' | 'text' | 'title'> & { status?: string })[]
  recommendations?: SentRecommendation[]
  opportunities?: Opportunity[]
}

/**
 * With the default type arguments only the common fields remain, which lets `filled` accept any of
 * the four reports.
 */
export interface AiCenterReport<Stats = unknown, Written = unknown> {
  /** Unix seconds. */
  updated_at?: number
  stats: Stats & { period?: Period }
  ai_report: Written & Advice
}

/**
 * The date is the one field that is sure to be there; a gap in the figures is possible on any day.
 */
type Day<Name extends string> = Figures<Name> & { date: string }
type Month<Name extends string> = Figures<Name> & { month: string }

export type HealthReport = AiCenterReport<
  Kpis<'revenue' | 'orders' | 'clicks' | 'conversion' | 'commissions'> & {
    partners?: Figures<'active' | 'active_change'>
    daily_trend?: Day<'revenue' | 'orders' | 'clicks' | 'conversion' | 'commissions' | 'active_partners'>[]
    channel_breakdown?: MethodRow[]
    tier_distribution?: Tier[]
    /**
     * `share` is in percent: the warning adds the shares up and prints the sum with a percent
     * sign.
     */
    concentration?: (Words<'partner_name' | 'type' | 'website'> &
      Figures<'revenue' | 'share'> & { platforms?: string[] })[]
  },
  {
    health_score?: HealthScoreRecord
    commission_analysis?: Worded<'efficiency'> & {
      efficiency?: string
      suggestions?: (string | Worded<'detail' | 'text' | 'suggestion'>)[]
    }
    channel_insights?: (string | Worded<'performance' | 'insight' | 'text'>)[]
    partner_tier_analysis?: { tiers?: Tier[]; concentration_risk?: Risk }
  }
>

export type SoldProduct = Words<'name' | 'sku'> & Figures<'orders' | 'revenue' | 'avg_price'>
export type Prevention = Worded<'title' | 'detail'> & { impact?: string }
/**
 * `voids` and `commissions` in the daily trend serve as substitutes where a day lacks `void_rate`
 * or `commission_total`.
 */
export type OrderReport = AiCenterReport<
  Kpis<'total_orders' | 'orders' | 'revenue' | 'avg_order_value' | 'void_rate' | 'commission_total'> & {
    daily_trend?: Day<
      'orders' | 'revenue' | 'avg_order_value' | 'void_rate' | 'voids' | 'commission_total' | 'commissions'
    >[]
    /**
     * The names are left open because statusSlices tries several for the same status, such as
     * `new`, `awaiting_confirmation` and `pending`.
     */
    status_distribution?: Figures<string>
    top_products?: SoldProduct[]
    /**
     * Preferred over `channel_breakdown` whenever it is present, even as an empty list.
     */
    channel_orders?: MethodRow[]
    channel_breakdown?: MethodRow[]
  },
  {
    void_diagnosis?: Worded<'analysis' | 'common_patterns'> & {
      risk_level?: string
      prevention_suggestions?: Prevention[]
    }
    /**
     * `channel` has to equal the untranslated name of a row, or the quality text is not found.
     */
    channel_attribution?: (Worded<'quality'> & { channel?: string })[]
  }
>

export type TopPartner = Words<'name' | 'type' | 'joined_date'> &
  Figures<'revenue' | 'orders' | 'commission' | 'conversion'> & { partner_id?: Id }
export type PartnerReport = AiCenterReport<
  {
    /**
     * The counts here can be wrapped with a change, but those in `by_type` are plain amounts, so
     * the two need different readers.
     */
    partner_overview?: Kpis<'total' | 'active' | 'new' | 'dormant' | 'pending'> & {
      by_type?: Figures<'publisher' | 'influencer'>
    }
    partners?: Kpis<'active'>
    /**
     * Just two counts come by month, so the cards for total, dormant and pending have no line of
     * their own.
     */
    partner_monthly_trend?: Month<'active_count' | 'new_count'>[]
    top_partners?: TopPartner[]
    promotion_method_breakdown?: MethodRow[]
  },
  Partial<
    Record<'potential_partner_warning' | 'dormant_warning', { reactivation_suggestions?: Suggestion[] }>
  > & {
    /**
     * A non-empty list of dimensions replaces the ones computed from the counts.
     */
    partner_health?: { ecosystem_score?: Amount; dimensions?: Dimension[] }
    tier_analysis?: Worded<'balance_assessment'> & { tiers?: Tier[] }
    new_partner_assessment?: Worded<'onboarding_quality'> & {
      first_order_rate?: Amount
      suggestions?: Suggestion[]
    }
    channel_distribution?: (Worded<'assessment' | 'opportunity'> & { channel?: string })[]
  }
>

/**
 * `revenue_share` is in percent from 0 to 100; the alert compares it with 50.
 */
export type Category = Figures<'product_count' | 'revenue' | 'revenue_share'> & { category?: string }
export type ProductRow = Words<'product_name' | 'product' | 'sku_id' | 'asin' | 'item_id'> &
  Figures<'revenue' | 'orders' | 'clicks' | 'conversion' | 'commission'>
/**
 * `product_id_field`, `merchant_type` and `platform` are no figures but settle how products are
 * labelled and whether clicks count.
 */
export type ProductReport = AiCenterReport<
  Kpis<'total_products' | 'avg_product_revenue'> &
    Words<'product_id_field' | 'merchant_type' | 'platform'> &
    Partial<
      Record<'top_products' | 'high_conversion_products' | 'underperforming_products', ProductRow[]>
    > & {
      product_monthly_trend?: Month<'unique_products' | 'total_revenue'>[]
      category_breakdown?: Category[]
      /**
       * Only an explicit false switches conversions off; when it is missing, the shop's name
       * decides.
       */
      product_click_supported?: boolean
    },
  {
    portfolio_health?: Worded<'assessment'> & { diversity_score?: Amount; concentration_risk?: Risk }
    category_analysis?: (Worded<'insight'> & { trend?: string })[]
    product_insights?: (ProductRow & Worded<'performance' | 'recommendation'>)[]
    /**
     * `product` must equal a `product_name` among the underperforming products for the card to
     * show a conversion.
     */
    underperformer_diagnosis?: (Worded<'issue' | 'fix'> & { product?: string })[]
    cross_sell_opportunities?: (Potential & Worded<'title' | 'rationale'> & { products?: string[] })[]
  }
>

/**
 * Ties each report kind to its type. ReportKind is taken from these keys, so a new entry here
 * widens it too.
 */
export interface Reports {
  affiliate_health: HealthReport
  order_analysis: OrderReport
  partner_analysis: PartnerReport
  product_analysis: ProductReport
}
export type ReportKind = keyof Reports

/** Both halves of a report may be missing; the pages find them empty then. */
export const filled = <Report extends AiCenterReport>(report?: Partial<Report> | null) =>
  ({ ...report, stats: report?.stats ?? {}, ai_report: report?.ai_report ?? {} }) as Report
