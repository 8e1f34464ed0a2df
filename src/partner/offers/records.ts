import type { Flag, Id } from '@/core/session/records'

/** Belongs to a list, not to its products. */
export type FeedKind = 'dtc' | 'walmart' | 'tiktok'

/** Links can be taken at once, or the brand's programme has to be joined first. */
export type ApplyKind = 'link' | 'join'

export interface Commission {
  aff_ba: Id
  /** "ORIC" is an amount in the product's currency, "COMM" a rate. */
  aff_ba_unit: string
  /** The estimated payout in dollars. */
  aff_commission: Id
}

/** What cards and drawers know of a product of any source. */
export interface Product {
  id: Id
  /** The merchant's id, not the programme's. */
  m_id: Id
  name: string
  url?: string
  image?: string
  brand_name?: string
  brand_logo?: string
  sitename?: string
  site_url?: string
  is_favorite?: Flag
  favorite_num?: Id
  is_amazon?: Flag
}

/** A product of a shop, of Walmart or of TikTok, as it is sent. */
export interface SentProduct extends Product {
  /** HTML. */
  description?: string
  sku?: string
  category_name?: string
  price: Id
  old_price?: Id
  /** A code, or "MIX". */
  currency?: string
  currency_id?: Id
  availability?: string
  custom1?: string
  custom2?: string
  custom3?: string
  /** Percent off. */
  discount?: Id
  discount_start_date?: string
  discount_end_date?: string
  average_rating?: Id
  reviews_count?: Id
  norm?: Commission | null
  /** Walmart's second commission. */
  av_norm?: Commission | null
}

export type CampaignProduct = SentProduct & { is_free_product?: Flag }

export type DatafeedProduct = SentProduct & { applyStatus: ApplyKind }

/** Merchant ids, by what the partner is to them. */
export interface BrandStanding {
  joined?: Id[]
  applying?: Id[]
  canApply?: Id[]
  reApply?: Record<Id, Flag>
  /** Amazon's answers have this in place of the four others. */
  notJoin?: Id[]
}

export interface DatafeedListAnswer<Row = SentProduct> {
  data: Row[]
  applyStatus?: BrandStanding
  total_size: Id
  show_export_btn?: Flag
}

export interface DetailedProduct extends SentProduct {
  /** The programme's id. */
  brand_id?: Id
  promotion_tags?: { id: Id; code: string; name: string }[]
  /** 3: links have no choice of target; 4: they lead to the product's page only. */
  source_type?: Id
  can_build_track_url?: boolean
  /** The kind of the links made for a proposal. */
  plugs_id?: Id
  plug_id?: Id
}

export interface SkuMoreInfo {
  product: DetailedProduct
  applyStatus?: BrandStanding
  /** Picks the drawer's first step. */
  apply_style: Id
}
