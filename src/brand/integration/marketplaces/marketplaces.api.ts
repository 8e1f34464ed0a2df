import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'
import type { AmazonAdsProfile } from '../wizard/wizard.api'

/** The first connection and every renewal. */
export const connectWalmart = () =>
  ApiClient.post<{ walmartAuthorizeUri?: string } | null>('/a/walmart/connect')
/** Takes all that Walmart put into the address. */
export const bindWalmart = (query: Record<string, unknown>) => ApiClient.post('/a/walmart/bind', query)
export const disconnectWalmart = () => ApiClient.post('/a/walmart/disconnect')

export interface KestromShop {
  profile_id: Id
  shop_name: string
  country_code: string
  disabled?: Flag
}

export const listKestromShops = () => ApiClient.get<KestromShop[]>('/a/kestrom/shop_list')
export const submitKestromShop = (shop: { profile_id?: Id; url: string }) =>
  ApiClient.post('/a/kestrom/submit_shop', shop)

/** The platform as a user of the brand's Amazon seller account. */
export interface SubAccountAuthStatus {
  /** The address to invite; empty where that isn't offered. */
  acc_account_email: string
  /** 0 not sent, 1 sent, 2 accepted. */
  invite_status: Id
  /** The server's words for any other. */
  invite_status_desc?: string
}

export const fetchSubAccountAuthStatus = () =>
  ApiClient.get<SubAccountAuthStatus | null>('/a/amazon_acc_v2/sub_account_auth_status')
export const confirmSubAccountInvite = () => ApiClient.post('/a/amazon_acc_v2/invite')

export interface VerifiedProfile extends AmazonAdsProfile {
  is_match: Flag
  amazon_shop_id: Id
}

export const verifySpApiStore = (store: { amazon_shop_id?: Id; url: string }) =>
  ApiClient.post<VerifiedProfile[] | null>('/a/amazon/spapi_verify', store)
export const saveSpApiStore = (amazon_shop_id: Id) =>
  ApiClient.post('/a/amazon/spapi_save_store', { amazon_shop_id })
