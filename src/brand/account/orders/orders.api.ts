import { ApiClient } from '@/core/api'
import { post } from '@/brand/merchant'

/** "redirect": the platform holds no token, and the store grants one at `auth_url`. */
export const checkOfflineToken = () =>
  ApiClient.get<{ mode: string; auth_url: string }>('a/user/check_shopify_offline_token')
export const removeOfflineToken = () => post('/a/user/rm_shopify_offline_token')

export const updateOrderSettings = (order_id_display: string) =>
  ApiClient.get('a/account/update_order_settings', { params: { order_id_display } })
