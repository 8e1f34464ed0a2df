import type { useLoad } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { AmazonCategory } from '@/shared/selectors/AmazonCategoryList.vue'
import type { ApplyKind, Product } from '../records'

export const ALL_CATEGORIES = '0'

/** A marketplace's tree of categories, as `useLoad` brings it. */
export type CategoryLoad = Omit<ReturnType<typeof useLoad<AmazonCategory[], unknown[]>>, 'load'>

export interface PromotionBadge {
  /** 1 coupon, 2 deal, 3 promo code. */
  promotion_type?: Id
  status?: string
  /** 2 is an amount, any other a percentage. */
  discount_type?: Id
  discount_value?: Id | null
}

/** Amounts are in the marketplace's currency; those of `cv_comm` and the payout of `acc_info` in dollars. */
export interface AmazonProduct extends Product {
  /** The ASIN. */
  sku?: string
  ori_currency_symbol?: string
  ori_price: Id
  ori_old_price?: Id
  discount?: Id
  /** 1 is a percentage, any other an amount. */
  commission_type?: Id
  commission_rate?: Id
  commission_value?: Id
  /** Creator Vantor. */
  cv_comm?: { commission_rate?: Id; commission_unit?: string; commission_value?: Id } | null
  /** Creator Connections. */
  acc_info?: {
    commission_rate?: Id
    commission_value?: Id
    remaining_budget?: Id
    timezone?: string
    start_date?: string
    end_date?: string
  } | null
  promotion_badge?: PromotionBadge | null
  /** The search and the page of a dead link send this in place of the badge. */
  promo_code?: (Omit<ProductPromoCode, 'id'> & { description?: string }) | null
  /** Only for shoppers and on the networks' portals. */
  amazon_coupon?: string
  /** These two only for shoppers, in dollars. */
  price?: Id
  old_price?: Id
  is_amazons_choice?: Flag
  bestsellers_rank?: Id
  bestsellers_rank_list?: { rank: Id; category: string }[]
  amazon_rating?: Id
  amazon_reviews?: Id
  recent_sales?: string
  variant_count?: Id
  /** Ours, never sent. */
  applyStatus?: ApplyKind
  // From here on in the detail only.
  category_name?: string
  availability?: string
  brand_id?: Id
  /** The seller's own title. */
  description?: string
  amazon_country_code?: string
  track_setup_id?: Id
  /** 2: the brand has no storefront links. */
  shop_brand_type?: Id
  plugs_id?: Id
  plug_id?: Id
}

export interface ProductPromotion {
  type: Id
  type_label?: string
  status?: string
  /** In the marketplace's time. */
  start_datetime?: string
  end_datetime?: string
  promo_code_value?: string
  note?: string
  full_price?: Id
  discounted_price?: Id
  /** 1 percentage, 2 amount. */
  discount_type?: Id
  discount_value?: Id | null
  discount_percent?: Id | null
}

/** The older form of a promotion. */
export interface ProductPromoCode {
  id: Id
  /** 2: it came through Amazon's Selling Partner API. */
  business_type?: Id
  combine_coupon?: Flag
  redemptions_per_customer?: string
  timezone?: string
  start_date: string
  start_time: string
  end_date: string
  end_time: string
  max_commission_rate?: Id
  status?: string
  is_visible?: Flag
  claim_code?: string
  buyer_gets: Id
}

export interface AmazonListAnswer {
  data: AmazonProduct[]
  applyStatus?: { notJoin?: Id[] }
  noMore?: Flag
  show_export_btn?: Flag
}

export interface AmazonSkuDetail {
  product: AmazonProduct
  applyStatus?: { notJoin?: Id[] }
  apply_style: Id
  /** Where this is sent, even empty, `promo_code` doesn't count. */
  promotions?: ProductPromotion[]
  promo_code?: ProductPromoCode[]
}
