/*
 * Puts promotions into words for badges and for the clipboard, and tells a marketplace's UTC
 * offset. `copiedText` cleans the server's text of its own promotion lines and inserts a block
 * that `promotionLines` writes for each promotion.
 */
import { type Id, sameId } from '@/core/session/records'
import type { ProductPromotion, PromotionBadge } from './records'
import { t } from './texts'
import { utcOffset } from './wording'

export const promotionTypeNames: Record<Id, string> = { 1: 'Coupon', 2: 'Deal', 3: 'Promo Code' }
/**
 * The order matters: `badgeText` takes type 1 from the first place. A missing or unknown type
 * finds nothing and gets the general name.
 */
const typeKeys = [
  'AMAZON_PROMO_V2_KEY_TYPE_COUPON',
  'AMAZON_PROMO_V2_KEY_TYPE_DEAL',
  'AMAZON_PROMO_V2_KEY_TYPE_PROMO_CODE',
] as const

/**
 * Zero counts as given, so '0%' is shown; null, undefined and an empty string don't.
 */
const isGiven = (value?: Id | null) => (value ?? '') !== ''

export function badgeText({ promotion_type, discount_type, discount_value }: PromotionBadge, sign = '') {
  const name = t(typeKeys[Number(promotion_type) - 1] ?? 'AMAZON_PROMO_V2_KEY_BADGE_PROMOTION')
  if (!isGiven(discount_value)) return name
  const value = Number(discount_value)
  return `${sameId(discount_type, 2) ? `${sign}${value}` : `${value}%`} OFF ${name}`
}

const PACIFIC = 'America/Los_Angeles'
const PARIS = 'Europe/Paris'
/**
 * One zone stands for a whole country, so 'US' and 'CA' follow Pacific time. A country that isn't
 * listed gets an empty offset.
 */
const marketplaceTimeZones: Record<string, string> = {
  US: PACIFIC,
  CA: PACIFIC,
  UK: 'Europe/London',
  DE: PARIS,
  FR: PARIS,
  IT: PARIS,
  ES: PARIS,
  AU: 'Australia/Sydney',
  IN: 'Asia/Kolkata',
  JP: 'Asia/Tokyo',
}

/** The marketplace's offset at present, such as "UTC+5:30". */
export function countryTimezone(code = '', now = new Date()) {
  const timeZone = marketplaceTimeZones[code.toUpperCase()]
  return timeZone ? utcOffset(timeZone, now) : ''
}

function promotionLines(one: ProductPromotion, nth: number, sign: string) {
  const dateOf = (time?: string) => time?.split(' ')[0] || '-'
  const isPercent = sameId(one.discount_type, 1)
  // A percentage may come in either field, and `discount_percent` counts just where
  // `discount_value` is empty.
  const value = isPercent && !isGiven(one.discount_value) ? one.discount_percent : one.discount_value
  return [
    `${nth + 1}. Promotion Type: ${promotionTypeNames[one.type] ?? '-'}`,
    `Status: ${one.status || '-'}`,
    `Start Date: ${dateOf(one.start_datetime)}`,
    `End Date: ${dateOf(one.end_datetime)}`,
    sameId(one.type, 3) && `Promo Code: ${one.promo_code_value || '-'}`,
    one.note && `Note: ${one.note}`,
    isGiven(value) && `Discount Value: ${isPercent ? `${value}%` : `${sign}${value}`}`,
  ]
    .filter(Boolean)
    .join('\n   ')
}

/**
 * The space and colon must follow the caption directly, so 'Coupons : 2' and 'Promotions:' don't
 * match.
 */
const legacyLine = /^(Discount (Start|End) Date|Coupon( code)?|Code (Start|End) Day|Promo Code) :/

/** The server's text for the clipboard, with the product's promotions in place of its own lines about them. */
export function copiedText(sent: string, promotions: ProductPromotion[], sign = '') {
  const text = sent
    .split('\n')
    .filter((line) => !legacyLine.test(line))
    .join('\n')
  // Without promotions the server's own 'Promotions:' section stays; the older caption lines are
  // gone either way.
  if (!promotions.length) return text
  const block = `Promotions:\n${promotions.map((one, nth) => promotionLines(one, nth, sign)).join('\n')}\n`
  // The `s` flag lets the match run over line breaks, and being lazy it stops before the nearest
  // Short or Smart Link, or at the end of the text. The links after the section are thus kept.
  const rest = text.replace(/Promotions\s*:.*?(?=(?:Short|Smart)\s*Link|$)/s, '')
  const place = rest.indexOf('Short Link')
  // At the end it begins a line of its own, or it would become part of the last link.
  if (place < 0) return rest.replace(/[^\n]$/, '$&\n') + block
  return rest.slice(0, place) + block + rest.slice(place)
}
