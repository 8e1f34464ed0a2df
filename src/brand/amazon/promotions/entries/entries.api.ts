/*
 * Reads and changes the promotion entries of the first generation, whose endpoints use other names
 * than the rest. The list call translates in both directions, so its callers can page through it
 * like the newer lists. Calls that take several ids join them into one string, and saving passes
 * its body on unchanged.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'

/**
 * This ends inside the value of the query parameter `a`, so a suffix such as "/list" extends that
 * value and not the path.
 */
const at = '/api_admin.php?a=amazon_promotion'

export type DiscountName = 'amz_deal' | 'amz_coupon' | 'qx_coupon'

/** A promotion of the first generation. A discount's unit is "%", or "ORIC" for an amount. */
export interface AmazonPromotion
  extends Partial<Record<`${DiscountName}_unit`, string>>, Partial<Record<`${DiscountName}_value`, Id>> {
  id: Id
  asin: string
  name?: string
  brand?: string
  image?: string
  ori_old_price: Id
  final_price?: Id
  aff_ba?: Id
  start_time?: Id
  end_time?: Id
  update_time?: Id
  status: string
  variation?: Id
  fulfillment_type?: Id
  tips?: string
  valid_start_time?: Id
  valid_end_time?: Id
  coupon_code?: string
  /** 0 until it has been set up. */
  init_set: Id
}

export interface EntryPage {
  list: AmazonPromotion[]
  page: Id
  count: Id
}

interface EntryQuery {
  page_num: number
  page_size: number
  status?: string
  asin: string
  product_name: string
}

/**
 * `page_num` is sent as `page`, and the answer's `list` and `count` come back as `data` and
 * `total_size`. A missing list becomes an empty one.
 */
export const listEntries = async ({ page_num, ...query }: EntryQuery) =>
  reading(
    await ApiClient.get<EntryPage>(`${at}/list`, { params: { ...query, page: page_num } }),
    ({ list, count }) => ({
      data: list ?? [],
      total_size: count,
    }),
  )
export const getEntry = (id: Id) => ApiClient.get<AmazonPromotion>(`${at}/detail`, { params: { id } })
/**
 * The ids go out as one string: [3, 5] becomes "3,5", and an empty array an empty string.
 */
export const addEntries = (products: Id[]) =>
  ApiClient.post(`${at}/init_insert`, { datafeed_ids: products.join(',') })
export const saveEntry = (body: object) => ApiClient.post(`${at}/save`, body)
export const deleteEntries = (ids: Id[]) => ApiClient.post(`${at}/delete_ids`, { ids: ids.join(',') })
