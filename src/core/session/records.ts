/** Flags and ids come as numbers or as digit texts. */
export type Flag = boolean | number | string | null | undefined
export const isSet = (flag: Flag) => Boolean(Number(flag))
export type Id = number | string
/** 7 and "7" are the same; a missing id is the same as none other. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined) =>
  one != null && other != null && String(one) === String(other)

export interface CurrencyRecord {
  id: number
  /** Code such as "USD"; "MIX" where a brand works in several. */
  simple_name: string
  sign: string
}

export interface Country {
  id: number
  code?: string
  name: string
  simple_name?: string
  name_en: string
  /** Its continent's code. */
  continent: string
}

interface Continent {
  id: number
  code: string
  name_en: string
}

export interface Category {
  id: number
  name: string
  en_title?: string
  en_name?: string
  /** Its parent's id, where the list is flat. */
  pid?: Id | null
  /** How many products it has. */
  all_num?: Id
  children?: Category[]
}

/** How a channel promotes. */
export interface PromotionMethod {
  id: Id
  en_title: string
  en_name?: string
  /** In Chinese. */
  title?: string
}

/** What "common/config" answers. */
export interface CommonConfig {
  countries?: Country[]
  countries_area?: Continent[]
  currencies?: CurrencyRecord[]
  categories_tree?: Category[]
  unified_categories?: Category[]
  media_categories?: { id: Id; en_title?: string }[]
  /** Names, and what requests call each. */
  language?: string[]
  language_i18n_map?: Record<string, string>
  promotion_c_id_types?: PromotionMethod[]
  /** Codes of the kinds of shop that a group may add. */
  brand_type?: string[]
}

export interface UserPermission {
  /** Scopes separated by ",". */
  permissions: string
  isMainUser: boolean
  program_level: number
}

export interface BrandMerchant {
  id: number
  m_id: number
  sitename?: string
  logo?: string
  program_level: number
  program_status: number
  currency: CurrencyRecord
  /** "AMAZON", "WALMART" or another kind of shop. */
  special_type: string
  /** Such as "GMT -05:00". */
  timezone: string
  brand_type?: { type: string; main_type: string; pay_type: string }
  is_bw?: Flag
  /** May pay per click. */
  cpc_open?: Flag
  is_zelto_account?: Flag
  balance_amount: Id
  /** Paid in advance and held for commission; it is no part of the balance. */
  prepaid_locked?: Id
  show_guide_doc?: Flag
  show_acc_upload?: Flag
  can_add_product?: Flag
  is_amazon_associate_extra?: Flag
  is_only_amazon?: Flag
  show_menu_guide?: Flag
  [more: string]: unknown
}

/** The signed-in brand user, as "user/userInfo" answers it. */
export interface BrandUserInfo {
  user: {
    uid: number
    uname: string
    is_main: Flag
    is_zelto_sub_account?: Flag
    /** Came from the Kestrom ads product. */
    is_kestrom?: Flag
    email?: string
    phone?: string
  }
  merchant: BrandMerchant
  permissions: string
  base_currency?: {
    symbol: string
    currency: string
    /** The brand pays in this currency, not in dollars. */ has_base_currency?: Flag
  }
  billing_info?: { mid?: Id; [more: string]: unknown }
  group_info?: { shopify_other_payment?: Flag }
  norm?: unknown
  /** The least commission in percent that the platform allows this brand. */
  global_commission_rule?: { aff_ba?: Id }
  has_acc_sub_account_auth?: Flag
  support_regions?: unknown
  has_cap?: Flag
  /** The brand's store is connected. */
  has_brand_authorization?: Flag
  is_show_wechat?: Flag
  show_notice_lost_order?: Flag
  /** The brand's own mailbox, once it is connected. */
  email_settings?: { email?: string }
  group_list?: { id: Id; name: string; is_default: Flag }[]
}

/** The signed-in partner, as "user/userInfo" answers it. */
export interface PartnerUserInfo {
  uid: number
  uname?: string
  email: string
  is_sub_user?: Flag
  sub_user?: { id: Id; uname?: string; email?: string; permissions?: string[] }
  payment_currency_list?: string[]
  can_send_forget_email?: Flag
  tfa_enabled?: Flag
  is_feature_restricted?: Flag
  show_walmart_affiliate_vantor?: Flag
  account_level_collaboration?: Flag
  /** Brand id to merchant id of the brands for which `is_feature_restricted` doesn't count. */
  feature_restricted_whitelist_mids?: Record<string, Id>
  clicktracker_enabled?: Flag
  allChannels?: { id: Id; host: string; title?: string; url?: string; property_type?: string }[]
  reg_referer_host?: string
  [more: string]: unknown
}

/** A file that the back end prepares for the download centre. */
export interface DownloadJob {
  id: Id
  title: string
  object: {
    /** "0" and "1" while it is being prepared, "2" once it is ready. */
    status: string
    status_text: string
    file?: string
  }
}
