/*
 * Describes what the server sends about the skill, its keys and their users, plus the one local
 * shape for a newly made key. Many fields are optional, so code that reads them needs a fallback.
 */
import type { Id } from '@/core/session/records'

export interface McpServer {
  name?: string
  summary?: string
  status?: string
  capabilities_label?: string
  capabilities_hint?: string
  capabilities?: string[]
  highlight?: string
  guide_url?: string
  guide_label?: string
}

export interface SkillDetail {
  name?: string
  summary?: string
  status?: string
  api_key?: string
  has_api_key?: boolean
  /**
   * May be null or lack any field of a row, so check each one before use.
   */
  api_key_info?: Partial<KeyRow> | null
  is_sub_account?: boolean
  use_cases?: string[]
  endpoint_url?: string
  published_date?: string
  download_url?: string
  docs_url?: string
  agreement_status?: string
  mcp?: McpServer | null
}

export interface KeyRow {
  id: Id
  brand_id: Id
  merchant_name: string
  uname: string
  name?: string
  scopes?: string[]
  /** Only the number 1 is active. */
  status: number | string
  api_key: string
  created_time?: number
  last_used_time?: number
  archived_time?: number
}

/** A whole key, for as long as it is shown. */
export interface NewKey {
  text: string
  /** Whom it was made for, if somebody else. */
  owner?: string
}

export interface KeyUser {
  uid: Id
  uname?: string
  nickname?: string
}

export interface KeyList {
  keys?: KeyRow[]
  users?: KeyUser[]
  /**
   * Picked from KeyRow, so the brand's id and name keep the same types in both places.
   */
  merchants?: Pick<KeyRow, 'brand_id' | 'merchant_name'>[]
  allowed_scopes?: string[]
  /**
   * Preferred over allowed_scopes when a new key's scopes are preset, unless it is empty.
   */
  default_scopes?: string[]
  main_agreement_signed?: boolean
}
