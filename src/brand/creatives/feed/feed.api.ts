/*
 * Describes the products of the brand's feed and sends the requests to list, save, remove and
 * export them. A `ProductFilter` narrows the list, and `ProductChoice` extends it, so that a
 * removal or export can reach past the page on screen. `useProductChoice` builds such a choice
 * from what is ticked.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/**
 * `statusMap` must have words for each of these, so a new state needs an entry there too.
 */
export type Availability = 'IN_STOCK' | 'OUT_STOCK' | 'PRE_ORDER'

/** What an Amazon promotion pays for a while instead. */
interface CommissionChange {
  adj_aff_ba: Id
  adj_aff_ba_unit?: string
  adj_start_datetime?: string
  adj_end_datetime?: string
  promotion_id?: Id
}

/** One product of the brand's feed. */
export interface ProductFeedItem {
  /**
   * Selection goes by this id, and ids are joined by commas in requests.
   */
  id: Id
  sku?: string
  parent_asin?: string
  name?: string
  description?: string
  url?: string
  image?: string
  /** In `currency`; the `ori_` fields are as entered. */
  price?: Id
  old_price?: Id
  currency?: string
  ori_price?: Id
  ori_old_price?: Id
  ori_currency?: string
  category_name?: string
  /** The make. */
  brand_name?: string
  availability?: Availability
  gtin?: string
  mpn?: string
  custom1?: string
  custom2?: string
  custom3?: string
  /**
   * The running commission, with a promotion's temporary change nested in `comm_adj`.
   */
  active_commission?: { aff_ba: Id; aff_ba_unit: string; comm_adj?: CommissionChange }
  /**
   * Either rank may be null or absent, so check both before comparing them.
   */
  bestsellers_rank?: { category?: string; rank?: Id | null; prev_rank?: Id | null }[]
  amazon_shop_id?: Id
  manual_update_status?: Id
  is_free_product?: Id
}

/** Several values are joined by commas. */
export interface ProductFilter {
  keywords?: string
  category_id?: string
  availability?: string
  /** The product's make, not the signed-in brand. */
  brand_id?: string
  /** Such as "price_asc". */
  sort?: string
  amazon_shop_id?: Id
  datafeed_id?: string
  scope?: 'amazon_promotion'
}

/** These products or, with `all_page`, all that the filter finds less `except_ids`. */
export interface ProductChoice extends ProductFilter {
  /**
   * Joined by commas. The ticked products are sent here even when `all_page` is 1.
   */
  ids: string
  /**
   * With 1, the filter fields decide which products are affected, so they must be those of the
   * list on screen.
   */
  all_page: 0 | 1
  /**
   * `useProductChoice` sends it only together with `all_page` 1.
   */
  except_ids?: string
}

export interface FeedBasicInfo {
  upload_history_badge?: Id
  /** "file", "url" or "api". */
  last_update_mode?: string
  parsing_files_num?: Id
  max_upload_num_per_month?: Id
  uploaded_this_month?: Id
  special_type?: string
}

// prettier-ignore
export type ProductFields = Record<
  | 'sku' | 'name' | 'description' | 'url' | 'image' | 'category' | 'brand' | 'price' | 'old_price' | 'currency'
  | 'availability' | 'gtin' | 'mpn' | 'custom1' | 'custom2' | 'custom3',
  string
>

/**
 * The totals are typed as `Id`, which also admits strings; convert them before calculating.
 */
export const listProducts = (query: ProductFilter & { page_num: number; page_size: number }) =>
  ApiClient.get<{ data: ProductFeedItem[]; total_size: Id; total_page: Id }>('/a/datafeed/list', {
    params: { ...query },
  })
export const listProductCategories = () =>
  ApiClient.get<{ category_id: Id; category_name: string }[]>('/a/datafeed/categories')
export const listProductBrands = () =>
  ApiClient.get<{ brand_id: Id; brand_name: string }[]>('/a/datafeed/brands', { params: { type: 1 } })
export const getFeedInfo = () => ApiClient.get<FeedBasicInfo>('a/datafeed/basic')

/**
 * `ProductFields` requires all its keys as strings, so a blank field is sent as an empty string.
 * It says `category` and `brand` where a listed product has `category_name` and `brand_name`.
 */
export const saveProduct = (fields: ProductFields & { id?: Id }) =>
  ApiClient.post('/a/datafeed/save_product', fields)
/**
 * With `all_page` 1 this removes everything that the filter finds except `except_ids`, not just
 * the visible rows.
 */
export const removeProducts = (choice: ProductChoice) => ApiClient.post('/a/datafeed/remove', choice)
export const exportProducts = (choice: ProductChoice) => ApiClient.post('/a/datafeed/export', choice)
/**
 * Works on a single product by id, not on a `ProductChoice`.
 */
export const setManualUpdate = (id: Id, status: 0 | 1) =>
  ApiClient.post('/a/datafeed/edit_manual_update', { id, status })
