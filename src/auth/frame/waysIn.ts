import { isSecondLevelHost } from '@/core/hosts'
import { APP_CONFIG } from '@/core/settings'
import { t } from '../texts'

export type AccountKind = 'brand' | 'publisher' | 'influencer' | 'agency'

interface WayIn {
  kind: AccountKind
  text: string
  href: string
}

/** The sign-in or sign-up page of each kind of account; the sibling platform serves two of them. */
export function waysIn(page: 'login' | 'signup'): WayIn[] {
  const isSibling = isSecondLevelHost()
  const partner = `${isSibling ? APP_CONFIG.SECOND_LEVEL_HOST : APP_CONFIG.API_HOST}/partner/${page}`
  const influencer: WayIn = {
    kind: 'influencer',
    text: t('LOGIN_CATEGORY3'),
    href: `${partner}?type=influencer`,
  }
  if (isSibling) return [{ kind: 'publisher', text: 'Affiliate', href: partner }, influencer]
  return [
    { kind: 'brand', text: t('LOGIN_CATEGORY1'), href: `${APP_CONFIG.API_HOST}/brand/${page}` },
    {
      kind: 'publisher',
      text: t('LOGIN_CATEGORY2'),
      href: page === 'login' ? `${partner}?type=publisher` : partner,
    },
    influencer,
    { kind: 'agency', text: t('LOGIN_CATEGORY_AGENCY'), href: `${partner}?type=agency` },
  ]
}
