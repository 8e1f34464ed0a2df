/*
 * Holds the rules for listing and naming keys and for wording their scopes. The functions keep no
 * state, and those that show a scope fall back step by step until there is something to show.
 */
import type { KeyList, KeyRow, KeyUser } from './records'
import { t } from './texts'

/** Every key carries it. */
export const READ_SCOPE = 'mcp:read'

export type StatusFilter = 'all' | 'active' | 'archived'

/**
 * Strict on purpose of type: a status of '1' as text counts as archived.
 */
export const isActive = (key: KeyRow) => key.status === 1

/** Active keys first, the newest of each kind first. */
export const shownKeys = (keys: KeyRow[], status: StatusFilter, brand: string) =>
  keys
    .filter((key) => status === 'all' || isActive(key) === (status === 'active'))
    .filter((key) => brand === 'all' || String(key.brand_id) === brand)
    .sort(
      (one, other) => Number(isActive(other)) - Number(isActive(one)) || Number(other.id) - Number(one.id),
    )

/** Enough to tell keys apart; nothing of a short one. */
export const masked = (key: string) =>
  key.length > 16 ? `${key.slice(0, 4)}••••••••${key.slice(-4)}` : '••••••••'

export const userName = (user: KeyUser) => user.uname || user.nickname || String(user.uid)
export const defaultKeyName = (user?: KeyUser) => (user ? `${userName(user)}'s key` : '')

/**
 * An empty list is passed over like a missing one. The result is a copy, so changing it leaves the
 * server's list alone.
 */
export const defaultScopes = (list: KeyList) => [
  ...([list.default_scopes, list.allowed_scopes].find((scopes) => scopes?.length) ?? [READ_SCOPE]),
]
export const withReadScope = (scopes: string[]) =>
  scopes.includes(READ_SCOPE) ? scopes : [READ_SCOPE, ...scopes]

/**
 * A lookup that gives back its own key means there is no text. For mcp:read and _SHORT the key is
 * SKILL_HUB_SCOPE_MCP_READ_SHORT.
 */
function scopeText(scope: string, ending: string) {
  const key = `SKILL_HUB_SCOPE_${scope.replaceAll(':', '_').toUpperCase()}${ending}`
  return t.fromServer(key) === key ? '' : t.fromServer(key)
}
export const scopeLabel = (scope: string) => scopeText(scope, '') || scope
/**
 * Falls back to the full label, and from there to the raw scope.
 */
export const shortScopeLabel = (scope: string) => scopeText(scope, '_SHORT') || scopeLabel(scope)
export const scopeDescription = (scope: string) => scopeText(scope, '_DESC')

export const copyNotices = () => ({
  done: t('SKILL_HUB_TOAST_CLIPBOARD_OK'),
  failed: t('SKILL_HUB_TOAST_CLIPBOARD_FAIL'),
})
