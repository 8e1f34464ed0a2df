import type { ProductFeedItem } from '@/brand/creatives'
import type { Flag, Id } from '@/core/session/records'
import type { Picks } from './creatives/picks'

export type RateKind = 'percent' | 'flat_amount'

/** The second of each pair stands in for the first. */
export interface NamedPartner {
  nickname?: string
  uname: string
  logo?: string
  avatar?: string
}

/** Sent as numbers, and only for the kinds on offer; answered as texts, "0.00" for the others. */
export interface Compensation {
  pay_per_content_amount_lower?: Id
  pay_per_content_amount_upper?: Id
  cps_lower?: Id
  cps_upper?: Id
  cps_type?: RateKind
  gift_card_amount_lower?: Id
  gift_card_amount_upper?: Id
  free_product_enable?: Flag
}

export interface MainInfo extends Compensation {
  name: string
  currency_id: Id
  amount_total: Id
  start_time: Id
  end_time: Id
  description: string
  objective: string
}

export interface Place {
  country_id?: Id
  city?: string
}

export interface Targets {
  location: Place[]
  gender: string
  age_group?: { fromNum: number; toNum: number }
  age_lower: Id
  age_upper: Id
  interests: string
  target_description?: string
}

export interface Guidelines {
  dos?: string
  donts?: string
  terms_and_conditions?: string
  terms_and_conditions_file?: string
}

export interface CouponSettings {
  is_custom_coupon: Flag
  is_coupon_attribution: Flag
  coupon_commission_lower?: Id
  coupon_commission_upper?: Id
  coupon_commission_type?: RateKind
}

export interface CampaignCoupon {
  id?: Id
  code: string
  discount: Id
  discount_type: RateKind
  desc?: string
}

export interface CampaignTask {
  id?: Id
  format: string | string[]
  /** Sent as a list, answered joined by commas. */
  platform: string | string[]
  quantity: Id
  suggested_price?: Id
  hashtags?: string
  at?: string
  postcaption?: string
  deadline_review_start: Id
  deadline_review_end: Id
  deadline_post_start: Id
  deadline_post_end: Id
  /** A single deadline, shown in place of the window. */
  deadline_review_time?: Id
  deadline_post_time?: Id
  allow_delete?: Flag
}

export interface CampaignRecord extends MainInfo, Targets, Guidelines, CouponSettings {
  id: Id
  platforms?: string[]
}

export interface CampaignListItem extends Pick<CampaignRecord, 'id' | 'name' | 'start_time' | 'end_time'> {
  image?: string
  applied_count?: Id
}

/** All that a launch sends. */
export interface NewCampaign extends MainInfo, Targets, Guidelines, CouponSettings {
  creatives: Picks
  cover?: string
  campaign_coupon: CampaignCoupon[]
  /** The ids of all products, not only of the free samples. */
  free_product_list: string
  products: ProductFeedItem[]
  tasks: CampaignTask[]
}
