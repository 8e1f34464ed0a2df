import { isPartnerPath } from '../i18n/languages'
import type { RunMode } from '../runMode'
import { APP_CONFIG } from '../settings'
import { isSecondLevelHost } from '../hosts'

/** What an address opens: one side of the platform, or another site. */
export type Entry = { mode: RunMode } | { leaveFor: string }

export function entryOf(path: string): Entry {
  const [first, second] = path.split('/').filter(Boolean)
  if (isPartnerPath(path)) return { mode: 'partner' }
  const isBrandPath = first === 'brand' || (first?.length === 2 && second === 'brand')
  if (isSecondLevelHost()) {
    const { SECOND_LEVEL_HOST, SECOND_LEVEL_WWW_HOST } = APP_CONFIG
    return { leaveFor: isBrandPath ? `${SECOND_LEVEL_HOST}/partner/404` : SECOND_LEVEL_WWW_HOST }
  }
  return isBrandPath ? { mode: 'brand' } : { leaveFor: `${APP_CONFIG.API_HOST}/brand/login` }
}
