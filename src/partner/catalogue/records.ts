import type { Flag, Id } from '@/core/session/records'
import type { ProgrammeOffers } from './tabs/records'

/** What a brand has answered to one of the partner's channels. */
export type ApplyStatus = 'approved' | 'pending' | 'declined' | 'suspended' | 'other'

/** One of the partner's channels as a brand's programme sees it. */
export interface ProgramSiteEntry {
  id: Id
  /** "WEBSITE", "SOCIAL_NETWORK" or "MOBILE". */
  property_type: string
  /** The network's name, or "ios" or "android"; may be empty for websites. */
  c_name: string
  host: string
  title?: string
  medium_id?: string
  isdefault?: Flag
  /** Missing until the channel has applied or was invited. */
  status?: ApplyStatus
  /** The brand asked, not the partner. */
  isInvited: boolean
  /** Unix seconds of the last change of status. */
  updated_time?: Id
}

/** What every list, card and page knows of a brand. */
export interface Brand {
  /** The programme's id. */
  id: Id
  /** The merchant's id: follows, messages and applications name it. */
  m_id: Id
  sitename: string
  site_url: string
  logo: string
  category: string
  support_regions: string[]
  /** Such as "CPS" and "CPC". */
  pricing_model: string[]
  special_type: string
  per_sale: string
  day_30_epc: string
  CR: Id
  acceptance: Id
  balance_status: Id
  is_follow: boolean
  is_tiktok: boolean
  is_amazon: boolean
  amazon_country_code: string
  /** 2: links are taken on the Amazon offers page; 3: neither links nor product pages. */
  shop_brand_type: number
  can_build_track_url: boolean
  tracking_code: { current: CouponCode[]; expired: CouponCode[] }
}

/** What an application needs to know of a brand. */
export type Applicable = Pick<Brand, 'id' | 'm_id' | 'sitename'>

interface CouponCode {
  coupon: string
  aff_ba: Id
  aff_ba_unit: string
  start_time: Id
  end_time: Id
}

/** The partner's channels by what they are to the brand. */
type ChannelsByStatus = Record<'all' | 'free' | Exclude<ApplyStatus, 'other'>, ProgramSiteEntry[]>

export interface BrandListItem extends Brand {
  channels: ChannelsByStatus
  /** The lists that the brand is in for this partner. */
  brand_list_type: string[]
  /** A brand that declined may be asked again. */
  is_apply: boolean
  /** Why it may not. */
  re_apply_tips: string[]
  is_coupon_tracking: boolean
  is_campaign: boolean
  product_numbers: number
}

/** A brand asks some of the partner's channels to join; open until the partner answers. */
export interface ProgramInvitation {
  /** Unix seconds. */
  created_time: Id
  /** HTML, as the brand wrote it. */
  apply_reason: string
  site_list: ProgramSiteEntry[]
}

/** A brand's whole programme. */
export interface BrandProgramRecord extends Brand, ProgrammeOffers {
  channels: ProgramSiteEntry[]
  invitation: ProgramInvitation[]
  approved_count: number
  cookie_days: Id
  billing_cycle_unit: Id
  product: Id
  /** Unix seconds. */
  createdtime: Id
  /** An Amazon seller whose products are in the list of shops all the same. */
  amazon_jump_dtc?: Flag
  program_description?: string
  site_desc_file_name?: string
  site_desc_file_url?: string
  attribution?: { is_link_tracking: Flag; is_coupon_tracking: Flag }
  traffic_geo_name_arr?: string[]
  /** 0: traffic comes from these regions; else from all others. */
  traffic_geo_bool?: Id
  keywords?: string[]
  policies?: { title?: string; content?: string }[]
  program_agreement?: string
  program_agreement_file_name?: string
  program_agreement_file_url?: string
}
