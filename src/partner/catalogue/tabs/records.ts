import type { Flag, Id } from '@/core/session/records'
import type { PerformanceBonus } from '@/shared/commission/bonus'

/** From when to when; a timestamp of "0" leaves it to the date's text. */
export interface Validity {
  start_timestamp: Id
  end_timestamp: Id
  start_time: string
  end_time: string
}

/** What a commission rule is limited to; kinds that don't matter are missing. */
export interface Conditions {
  cates?: string[]
  parent_asin?: string[]
  parent_asin_not?: string[]
  skus?: string[]
  skus_not?: string[]
  sku_contains?: string[]
  sku_begin_with?: string[]
  sku_end_with?: string[]
  coupon?: string[]
  promotional?: string[]
  customer_type?: string | string[]
}

export interface CommissionRule extends Validity {
  id: Id
  name: string
  /** HTML. */
  desc: string
  aff_ba: string
  updated_timestamp: Id
  conditions?: Conditions
  performance_bonus?: PerformanceBonus
}

/** A campaign for influencers. */
export interface CampaignSummary {
  id: Id
  name: string
  image: string
  content_platforms: string[]
  gender: string
  content_format: string[]
  /** Names with commas between them. */
  country: string
  currency_id: Id
  pay_per_content_amount_lower: Id
  pay_per_content_amount_upper: Id
  cps_type: string
  cps_lower: Id
  cps_upper: Id
  gift_card_amount: Id
  free_product_enable: Id
  start_time: Id
  end_time: Id
  created_time: Id
  is_can_apply: Flag
}

export type CreativeKind = 'banner' | 'text' | 'coupon'

interface Creative {
  id: Id
  title: string
  /** Where it leads. */
  link: string
  start_time: Id
  end_time: Id
}
export interface Banner extends Creative {
  image_url: string
  category?: string
  width: Id
  height: Id
  /** Bytes. */
  size: Id
}
export interface TextCreative extends Creative {
  /** HTML. */
  text: string
}
export interface Coupon extends Creative {
  coupon_code: string
  description: string
  restrictions: string
  keywords: string
  category: string
  image_url_1?: string
  image_url_2?: string
}
export interface Creatives {
  IMAGE?: Banner[]
  TEXT?: TextCreative[]
  COUPON?: Coupon[]
}

/** What a programme tells in its further tabs. */
export interface ProgrammeOffers {
  traffic_source?: { title: string; status: Id; notes: string }[]
  ppc_keyword?: { keywords: string; status: string; notes: string }[]
  default_sale?: string
  default_commission?: Validity & { desc: string }
  special_commission?: CommissionRule[]
  expired_commission?: CommissionRule[]
  union_id?: Id
  campaign_list?: CampaignSummary[]
  creatives?: Creatives
}
