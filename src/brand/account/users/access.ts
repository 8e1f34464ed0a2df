/*
 * Turns a user's rights into entries to edit and back. `entriesOf` makes one entry per merchant,
 * an entry may then hold several merchants, and `mid2scopes` spreads them into one list of scopes
 * per merchant id.
 */
import { type PermissionNode, withGroups } from '@/shared/selectors/permissions'
import { t } from './texts'
import type { GroupUserRecord } from './users.api'

/** The same rights in one or several brands. */
export interface AccessEntry {
  key: number
  merchantIds: string[]
  scopes: string[]
}

/**
 * The key is one above the highest in use, so keys 1 and 3 give 4 and not a second 3. The 0 gives
 * an empty list the key 1.
 */
export const newEntry = (entries: AccessEntry[]): AccessEntry => ({
  key: Math.max(0, ...entries.map(({ key }) => key)) + 1,
  merchantIds: [],
  scopes: [],
})

/** One for each of the user's brands, and never none. */
export function entriesOf(user?: GroupUserRecord): AccessEntry[] {
  const entries = Object.entries(user?.scopes ?? {}).map(([id, { scopes }], place) => ({
    key: place + 1,
    merchantIds: [id],
    scopes: scopes ?? [],
  }))
  return entries.length ? entries : [newEntry([])]
}

/**
 * A merchant that stands in two entries gets the scopes of the later one; they aren't merged.
 */
export const mid2scopes = (entries: AccessEntry[], tree: PermissionNode[]) =>
  Object.fromEntries(
    entries.flatMap(({ merchantIds, scopes }) =>
      merchantIds.map((id) => [id, withGroups(tree, scopes)] as const),
    ),
  )

/**
 * An empty password skips the first check and gets the text about its length. False means there is
 * no problem.
 */
export function passwordProblem(password: string) {
  if (password && !(/[a-z]/i.test(password) && /\d/.test(password))) return t('ACCOUNT_DETAIL_SUB_KEY19')
  return password.length < 8 && t('ACCOUNT_DETAIL_SUB_KEY20')
}
