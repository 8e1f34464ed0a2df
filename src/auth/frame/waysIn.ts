/*
 * Builds the links that lead each kind of account to its sign-in or sign-up page. The host decides
 * how many kinds are offered and where the partner links begin, while the running mode and
 * `isAboveForm` only change the wording of the brand and influencer links.
 */
import { isSecondLevelHost } from '@/core/hosts'
import { RUNNING_MODE } from '@/core/runMode'
import { APP_CONFIG } from '@/core/settings'
import { t } from '../texts'

export type AccountKind = 'brand' | 'publisher' | 'influencer' | 'agency'

interface WayIn {
  kind: AccountKind
  text: string
  href: string
}

/** The sign-in or sign-up page of each kind of account; the sibling platform serves two of them. */
export function waysIn(page: 'login' | 'signup', isAboveForm = false): WayIn[] {
  const isSibling = isSecondLevelHost()
  const partner = `${isSibling ? APP_CONFIG.SECOND_LEVEL_HOST : APP_CONFIG.API_HOST}/partner/${page}`
  // Both conditions must hold for the special wording; it has no effect on any address.
  const isBrandLogin = RUNNING_MODE === 'brand' && isAboveForm
  const influencer: WayIn = {
    kind: 'influencer',
    text: t(isBrandLogin ? 'LOGIN_INFLUENCER' : 'LOGIN_CATEGORY3'),
    href: `${partner}?type=influencer`,
  }
  // The sibling platform offers no brand or agency link, and its publisher link carries no `type`,
  // even for signing in.
  if (isSibling) return [{ kind: 'publisher', text: 'Affiliate', href: partner }, influencer]
  return [
    {
      kind: 'brand',
      text: t(isBrandLogin ? 'LOGIN_BRAND' : 'LOGIN_CATEGORY1'),
      href: `${APP_CONFIG.API_HOST}/brand/${page}`,
    },
    {
      kind: 'publisher',
      text: t('LOGIN_CATEGORY2'),
      href: page === 'login' ? `${partner}?type=publisher` : partner,
    },
    influencer,
    { kind: 'agency', text: t('LOGIN_CATEGORY_AGENCY'), href: `${partner}?type=agency` },
  ]
}
