/*
 * Turns partner and link data, much of it optional, into what the screen shows. Each function has
 * a fallback for missing fields, down to '?' for a blank name and '' for a link without an
 * address.
 */
import { sameId } from '@/core/session/records'
import { socialPlatformIcon } from '@/shared/display/socialPlatformIcons'
import type { PromoLink, PromoPartner } from './promo.api'
import { t } from './texts'

export function initials(name = '') {
  // Spreading splits by code points, so an emoji is not cut in half. 'Ann Lee' gives 'AL' and
  // 'Ann' gives 'AN'.
  const [first = [], second] = name
    .trim()
    .split(/\s+/)
    .map((word) => [...word])
  return (second ? first[0]! + second[0]! : first.slice(0, 2).join('')).toUpperCase() || '?'
}

export function typeLine({ partner_type_label, partner_type, atype }: PromoPartner) {
  // Counts only when the partner brings no label of its own.
  const isInfluencer = partner_type === 'influencer' || sameId(atype, 0)
  return (
    partner_type_label ||
    t(isInfluencer ? 'PRODUCT_FEED_PROMO_LINK_INFLUENCER' : 'PRODUCT_FEED_PROMO_LINK_PUBLISHER')
  )
}

const aliases: Record<string, string> = {
  '': 'website',
  web: 'website',
  site: 'website',
  ins: 'instagram',
  twitter: 'x',
}

export function platformKey(platform?: string) {
  const key = (platform ?? '').toLowerCase()
  // 'Twitter' becomes 'x'; a name without an alias just stays in lower case.
  return aliases[key] ?? key
}

/** What has no icon of its own shows the website's. */
export const iconKey = (platform?: string) =>
  socialPlatformIcon(platform) ? platformKey(platform) : 'website'

export const displayUrl = (link: PromoLink) => link.tracking_url_short || link.tracking_url || ''
