/*
 * Reads and changes API credentials and loads the tree of permissions they can be given. Reading
 * and saving use different shapes: a record holds a grant object for each brand, while
 * saveCredential() sends just the scope keys for each brand.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { PermissionNode } from '@/shared/selectors/permissions'

/** What a credential may do for one brand. */
export interface SiteScopeGrant {
  sitename: string
  has_full_permission: boolean
  scopes: string[]
}

export interface ApiCredentialRecord {
  id: Id
  token: string
  secret: string
  /** "Y" for the group's main one, which may do everything. */
  is_main: string
  /** By the brand's `m_id`. */
  scopes?: Record<string, SiteScopeGrant> | null
}

export const listCredentials = () => ApiClient.get<ApiCredentialRecord[]>('/a/business_group/token_list')

export const getScopeTree = () =>
  ApiClient.get<PermissionNode[]>('/a/business_group/token_permission_setting')

/**
 * Only an undefined id creates a credential. The comparison is strict, so an id of 0 or an empty
 * text would still go to the update endpoint.
 */
export const saveCredential = (mid2scopes: Record<string, string[]>, id?: Id) =>
  id === undefined
    ? ApiClient.post('/a/business_group/add_token', { mid2scopes })
    : ApiClient.post('/a/business_group/update_token', { mid2scopes, id })

export const changeCredential = (change: 'refresh' | 'delete', id: Id) =>
  change === 'refresh'
    ? ApiClient.post('/a/business_group/refresh_token', { id })
    : ApiClient.post('/a/business_group/delete_token', { id })
