import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

/** Type "1" is what the server finds abnormal. */
export interface AsinTag {
  asin: string
  type: Id
}

/** One of the brand's Amazon stores, with the rule for which of its products enter the feed. */
export interface StoreRule {
  amazon_shop_id: Id
  profile_id: Id
  account_name?: string
  country_code: string
  currency_code?: string
  timezone?: string
  type?: string
  list_include?: (string | AsinTag)[]
  /** What older rules have for `list_include`. */
  asin_list?: (string | AsinTag)[]
  list_exclude?: (string | AsinTag)[]
  product_brand_setting?: string
  last_missing_brands?: string
}

export interface RuleFields {
  amazon_shop_id?: Id
  type: 'PART' | 'ALL' | 'PART_ALL'
  list_include: string
  list_exclude: string
  product_brand_setting: string
}

export const listAmazonStores = () => ApiClient.get<StoreRule[]>('/a/datafeed/filter')
export const saveStoreRule = (fields: RuleFields) => ApiClient.post('/a/datafeed/save_filter', fields)

export const storeOption = ({ amazon_shop_id, profile_id, account_name = '', country_code }: StoreRule) => ({
  value: amazon_shop_id,
  label: `${profile_id || account_name}(${country_code})`,
})
