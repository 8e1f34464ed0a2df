/*
 * Turns a credential's grants into form rows and back again. Run problemOf() before
 * scopesByBrand(), which relies on each row having a brand and keeps only the last of two rows for
 * the same one.
 */
import type { ApiCredentialRecord } from './credentials.api'
import { t } from './texts'

/** One brand of the form. */
export interface GrantRow {
  key: number
  /** As text, like the keys of a credential's grants. */
  merchantId?: string
  scopes: string[]
}

/**
 * Takes the highest key plus one, so removing a row can't lead to a duplicate: keys 1 and 3 give
 * 4. The 0 makes the first key 1 when there are no rows.
 */
export const emptyRow = (rows: GrantRow[] = []): GrantRow => ({
  key: Math.max(0, ...rows.map(({ key }) => key)) + 1,
  scopes: [],
})

export function rowsOf(credential?: ApiCredentialRecord): GrantRow[] {
  const grants = Object.entries(credential?.scopes ?? {})
  if (!grants.length) return [emptyRow()]
  return grants.map(([merchantId, { scopes }], index) => ({ key: index + 1, merchantId, scopes }))
}

export function problemOf(rows: GrantRow[]) {
  const faulty = rows.find(({ merchantId, scopes }) => !merchantId || !scopes.length)
  return faulty && t(faulty.merchantId ? 'ACCOUNT_PERMISSION_KEY14' : 'ACCOUNT_PERMISSION_KEY13')
}

export const scopesByBrand = (rows: GrantRow[]) =>
  Object.fromEntries(rows.map(({ merchantId, scopes }) => [merchantId!, scopes]))
