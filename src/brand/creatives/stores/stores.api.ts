import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

type ShopifyField = 'product_category_sign' | 'product_unique_sign' | 'product_sync_period'
type WalmartField = 'display_item_type' | 'update_frequency'
export type SyncValues = Partial<Record<ShopifyField | WalmartField, string>>

/** Without a type, Shopify's; its `status` is 0 until the sync was set up. */
export const getSyncStatus = (type?: 'walmart') =>
  ApiClient.get<{ result?: SyncValues & { status?: Id } }>('a/datafeed/product_sync_status', {
    params: { type },
  })

/** With the mode "redirect", the store must grant access first. */
export const saveShopifySync = (settings: SyncValues) =>
  ApiClient.post<{ mode?: string; auth_url?: string } | null>('a/datafeed/set_product_sync_config', settings)
export const saveWalmartSync = (settings: SyncValues = {}) =>
  ApiClient.post<null>('/a/walmart/setting', settings)
