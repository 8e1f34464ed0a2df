/*
 * Turns the codes in promotion records into translated words, icons and looks. The tables serve
 * two uses, finding the entry for one record and listing the options of a filter, so a new entry
 * reaches both. Labels of options are translated when the function is called, not when the module
 * loads, so calling it again picks up the wording of that moment. The text functions give an empty
 * string or dashes for missing values.
 */
import { BadgePercent, Tag, Ticket } from '@lucide/vue'
import { type Id, sameId } from '@/core/session/records'
import { utcOffset } from '@/partner/offers'
import { AMOUNT, type AmazonPromotionV2, COUPON, DEAL, PROMO_CODE } from './records'
import { t } from './texts'

const types = [
  { value: COUPON, text: 'AMAZON_PROMO_V2_KEY_TYPE_COUPON', icon: Ticket },
  { value: DEAL, text: 'AMAZON_PROMO_V2_KEY_TYPE_DEAL', icon: BadgePercent },
  { value: PROMO_CODE, text: 'AMAZON_PROMO_V2_KEY_TYPE_PROMO_CODE', icon: Tag },
] as const
const statuses = [
  { value: 'Active', text: 'AMAZON_PROMO_V2_KEY_STATUS_ACTIVE', look: 'success' },
  { value: 'Upcoming', text: 'AMAZON_PROMO_V2_KEY_STATUS_UPCOMING', look: 'primary' },
  { value: 'Pending', text: 'AMAZON_PROMO_V2_KEY_STATUS_PENDING', look: 'warning' },
  { value: 'Expired', text: 'AMAZON_PROMO_V2_KEY_COMM_EXPIRED', look: 'info' },
  { value: 'Canceled', text: 'AMAZON_PROMO_V2_KEY_STATUS_CANCELED', look: 'danger' },
] as const
const adjustments = [
  { value: 'enabled', text: 'AMAZON_PROMO_V2_KEY_COMM_ENABLED', look: 'success' },
  { value: 'expired', text: 'AMAZON_PROMO_V2_KEY_COMM_EXPIRED', look: 'info' },
  { value: 'cancelled', text: 'AMAZON_PROMO_V2_KEY_COMM_CANCELLED', look: 'danger' },
] as const

/**
 * `type` is an Id, so it is compared through sameId instead of ===. An unknown type gives
 * undefined.
 */
export const typeOf = (type: Id) => types.find(({ value }) => sameId(value, type))
/**
 * Case is ignored on both sides, so "active" finds "Active". A missing status becomes "", which
 * matches no entry and gives undefined.
 */
export const statusOf = (status = '') =>
  statuses.find(({ value }) => value.toLowerCase() === status.toLowerCase())
/**
 * Compared exactly, unlike statusOf: "Enabled" would find nothing.
 */
export const adjustmentOf = (status?: string) => adjustments.find(({ value }) => value === status)

/**
 * The tables hold literal values; callers name a wider type, so the options fit a field of plain
 * numbers or strings.
 */
const optionsOf = <Value>(list: readonly { value: Value; text: Parameters<typeof t>[0] }[]) =>
  list.map(({ value, text }) => ({ value, label: t(text) }))

export const typeOptions = () => optionsOf<number>(types)
export const statusOptions = () => optionsOf<string>(statuses)
/**
 * "off" is a choice for filtering and isn't in the table, so adjustmentOf("off") gives undefined.
 */
export const adjustmentOptions = () =>
  optionsOf<string>([...adjustments, { value: 'off', text: 'AMAZON_PROMO_V2_KEY_COMM_OFF' }])

/**
 * With the sign "$", a value of 5 gives "$5" as an AMOUNT and "5%" under another type. A missing,
 * zero or unreadable value gives an empty string, so no "0%" appears.
 */
export function discountText(
  { discount_type, discount_value }: Pick<AmazonPromotionV2, 'discount_type' | 'discount_value'>,
  sign: string,
) {
  const value = Number(discount_value)
  return value
    ? t('PROMOTION_DISCOUNT', { amount: sameId(discount_type, AMOUNT) ? sign + value : `${value}%` })
    : ''
}

/**
 * An empty string counts as missing too: a start of "2025-01-01" with an empty end gives
 * "2025-01-01 ~ -".
 */
export const periodText = (start?: string, end?: string) => `${start || '-'} ~ ${end || '-'}`

/** A storefront's zone as an offset on the day of that moment, which summer time may make another than today's. */
export const zoneText = (zone?: string, moment?: string) =>
  zone ? utcOffset(zone, new Date(Date.parse(`${moment?.slice(0, 10)}T12:00Z`) || Date.now())) : ''
