import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { StoreApp, StoreRequest } from './storeApps'

export interface Shop {
  id: Id
  sitename: string
}

/** Walmart's own parameters go along as they came; an earlier session has no say in it. */
export const signInFromWalmart = (fields: Record<string, unknown>) =>
  ApiClient.post<{ shops: Shop[]; token: { token: string } }>('/a/walmart/login', fields, {
    skipStoreAuthorization: true,
  })

export const selectWalmartBrand = (id: Id) =>
  ApiClient.post<{ walmartAuthorizeUri: string }>('/a/walmart/select_bind', { id })

export interface StoreAuthInfo {
  /** The store, as SHOPLINE and as Shopify name it. */
  handle?: string
  myshopifyDomain?: string
  state?: string
  shop_owner?: string
  email?: string
}

export interface StoreAuthAnswer {
  mode?: string
  url?: string
  token?: string
  info?: StoreAuthInfo
  shops?: Shop[]
}

/** The refusals of a new account. */
export const EMAIL_TAKEN = 10015
export const SITE_TAKEN = 10016

/** An earlier session has no say in it: the store says whose it is. */
export const askStoreApp = (app: StoreApp, request: StoreRequest, fields: object) =>
  ApiClient.post<StoreAuthAnswer | null>(`/a/${app}/${request}`, fields, { skipStoreAuthorization: true })
