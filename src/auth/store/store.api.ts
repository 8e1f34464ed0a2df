import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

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
