import { APP_CONFIG, PORTAL_HOSTS, PRODUCT_DOMAIN, productLabel } from './settings'
import { cookieNames, cookies } from './storage'

/** True on the sibling platform Vostramelite, which serves partners only. */
export const isSecondLevelHost = () => location.origin === APP_CONFIG.SECOND_LEVEL_HOST

export const platformName = () => (isSecondLevelHost() ? 'Vostramelite' : 'Quillanderix')

const siblingDomain = () => APP_CONFIG.SECOND_LEVEL_HOST.replace(/^https?:\/\/(app\.)?/, '')
const hasSiblingDomain = (text: string) => Boolean(siblingDomain()) && text.includes(siblingDomain())

/** Other pages of the platform write the partner's cookie for the whole domain: remove it wherever it may lie. */
export function removePartnerAuthCookie() {
  const parents = location.hostname.split('.').map((_, index, labels) => `.${labels.slice(index).join('.')}`)
  const domains = new Set([
    `.${PRODUCT_DOMAIN}`,
    `.test.${PRODUCT_DOMAIN}`,
    `.pre.${PRODUCT_DOMAIN}`,
    ...parents,
  ])
  for (const domain of domains) cookies.remove(cookieNames.partnerToken, domain)
  cookies.remove(cookieNames.partnerToken)
}

const partnerHost = (isSibling: boolean) => (isSibling ? APP_CONFIG.SECOND_LEVEL_HOST : APP_CONFIG.API_HOST)

/** Where a partner who signed out ends up; the whole page loads anew. */
export const partnerLogoutAddress = () =>
  `${partnerHost(hasSiblingDomain(location.origin))}/partner/login?op=logout`

/** Passwords are reset on the platform where the partner signed up. */
export const partnerResetAddress = (registeredOn = '') =>
  `${partnerHost(hasSiblingDomain(registeredOn))}/partner/reset`

export function replaceFavicon(address: string) {
  document.head.querySelector('link[rel*="icon"]')?.remove()
  const link = Object.assign(document.createElement('link'), {
    rel: 'icon',
    type: address.endsWith('.svg') ? 'image/svg+xml' : 'image/x-icon',
    href: address,
  })
  document.head.append(link)
}

/** One page serves both platforms, so it learns its name, icon and accent only here. */
export function applyPlatform() {
  document.title = platformName()
  replaceFavicon(isSecondLevelHost() ? '/favicon1.png' : '/favicon.svg')
  if (isSecondLevelHost()) document.documentElement.dataset.platform = 'vostramelite'
}

const portalIcons: Record<string, string> = {
  [PORTAL_HOSTS.zelto]: 'zelto-favicon.png',
  [PORTAL_HOSTS.nerevant]: 'nv-favicon.ico',
}

/** The co-branded editions have page icons of their own. */
export function applyPortalFavicon() {
  const file = portalIcons[location.host]
  if (file) replaceFavicon(`${APP_CONFIG.API_HOST}/${file}`)
}

export const isOwnDomain = (host: string) => new RegExp(`(^|\\.)${productLabel}\\.[a-z0-9]+$`, 'i').test(host)
