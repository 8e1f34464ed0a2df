import type { CompareMode } from '@/brand/reports'
import type { Amount } from '@/core/format'
import type { Id } from '@/core/session/records'
import type { AccMetricKey } from './metrics'

type Figures = Partial<Record<AccMetricKey, Amount>>
export type Dimension = 'daily' | 'weekly' | 'monthly'
export type Subject = 'campaign' | 'creator' | 'asin'

/** A campaign, a creator or an ASIN with its figures, as rankings, lists and options bring it. */
export interface AccRow extends Figures {
  /** Ours; `campaign_id` is Amazon's. */
  id?: Id | null
  campaign_id?: Id
  campaign_name?: string
  creator_name_md5?: string
  creator_name?: string
  creator_id?: Id
  avatar?: string
  qx_joined?: unknown
  /** 1 is a publisher's channel, anything else an influencer. */
  atype?: Id
  publisher_site_id?: Id
  publisher_uid?: Id
  asin?: string
  product_name?: string
  image?: string
  product_image?: string
  country_code?: string
  creator_count?: Amount
  name?: string
  label?: string
  metric_value?: Amount
}

export interface AccCampaign {
  id: Id
  campaign_id?: Id
  campaign_name?: string
  start_date?: string
  end_date?: string
  commission_rate?: Amount
  campaign_budget?: Amount
}

export interface AccCampaignRow extends AccCampaign, Figures {
  creator_count?: Amount
  asin_count?: Amount
  status_desc?: string
}

export interface AccLine {
  campaign_id?: Id
  campaign_name?: string
  date: string
  asin: string
  creator_name: string
  commission_rate: Amount
  clicks: Amount
  orders: Amount
  sales: Amount
  spend: Amount
  qx_fee: Amount
  qx_status?: string
}

export interface AccCampaignDetailRecord extends AccCampaign {
  storefront?: string
  status?: string
  asins?: string[]
  data?: AccLine[]
  total_size?: Id
}

export interface Compared {
  value?: Amount
  compare_value?: Amount
  growth_rate?: Amount
}
export type Summary = Partial<Record<AccMetricKey, Compared | Amount>>

export interface ChartAnswer {
  categories?: string[]
  date?: string[]
  series?: Amount[]
  compare_series?: Amount[]
  sum?: Record<string, Amount>
  compare_sum?: Record<string, Amount> | null
}

export interface ChartQuery {
  metric: AccMetricKey
  dimension: Dimension
  compare_period?: CompareMode
}

/** A line with what it was asked for, so that it keeps its name and unit until the next one is there. */
export interface Trend {
  metric: AccMetricKey
  compare?: CompareMode
  categories: string[]
  series: Amount[]
  compareSeries: Amount[]
}

export interface CreatorSummary extends Omit<AccRow, 'asins'> {
  asins?: string[] | Amount
  primary_asin?: string
}

/** Lists come bare, or inside one of several members. */
export type Listing<Row> =
  Row[] | { data?: Row[]; list?: Row[]; options?: Row[]; total_size?: Id | null } | null
