/*
 * Describes the rows and details that the promotion endpoints exchange, with the numbers that
 * stand for types and discount units. Many fields are optional, so readers have to provide for
 * gaps. A partner and a rule's impact are kept apart because an example partner is both at once,
 * while a detail carries the impact alone.
 */
import type { Flag, Id } from '@/core/session/records'

export const COUPON = 1
export const DEAL = 2
export const PROMO_CODE = 3

/**
 * Says how `discount_value` is to be read: 5 is "5%" with PERCENT, but five units of currency with
 * AMOUNT.
 */
export const PERCENT = 1
export const AMOUNT = 2

/**
 * `product` is present even when its own fields are missing, so `product.name` can be read without
 * a check on `product`.
 */
export interface AmazonPromotionV2 {
  id: Id
  amazon_shop_id?: Id
  country_code?: string
  timezone?: string
  product: { datafeed_id?: Id; name?: string; image?: string; asin?: string }
  asin?: string
  type: Id
  promo_code_value?: string
  full_price?: Id
  discounted_price?: Id
  discount_type: Id
  discount_value?: Id
  /** "YYYY-MM-DD HH:mm" on the storefront's clock. */
  start_datetime?: string
  end_datetime?: string
  status?: string
  partner_all?: Flag
  partner_count?: Id
  comm_adj_enabled?: Id
  commission_adj_status?: string
  note?: string
}

export interface PromotionProduct {
  id: Id
  name: string
  sku: string
  image: string
  ori_price?: Id
}

export interface PromotionV2Partner {
  channel_id: Id
  channel_name?: string
  avatar?: string
  /** Only influencers have one. */
  platform?: string
  promotion_method?: string
}

/** What an adjustment makes of one commission rule. */
export interface RuleImpact {
  original_commission: Id
  adjusted_commission: Id
  rule_id: Id
  rule_start_datetime?: string
  rule_end_datetime?: string
}

/**
 * The product stands beside the promotion, which also lacks its id, so a caller has to keep the id
 * it asked with.
 */
export interface CommAdjDetail {
  product: AmazonPromotionV2['product']
  promotion: Omit<AmazonPromotionV2, 'id' | 'product'>
  comm_adj?: {
    /** As a row's `commission_adj_status`. */
    status?: string
    adj_start_datetime: string
    adj_end_datetime: string
    discount_percent: Id
    public?: RuleImpact
  }
}

export interface PromotionV2Batch {
  id: Id
  file_name: string
  file?: string
  file_url?: string
  import_file?: string
  asin_file?: string
  /** Seconds or milliseconds. */
  upload_time?: Id
  status?: Id
  status_desc?: string
}
