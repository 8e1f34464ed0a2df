import { formatMoney, formatTime } from '@/core/format'
import type { DealSiteAdRecord } from './placements.api'

const day = 'MMM D,YYYY'

/** What is agreed about an advertisement, as it is read; amounts are in the currency of its first product. */
export function termsOf({ price, proposal }: DealSiteAdRecord, signOf: (code: string) => string) {
  const code = proposal.products?.[0]?.currency
  const sign = code ? signOf(code) : ''
  const { aff_ba, coupon_code, coupon_discount, discount_start_time, discount_end_time } = proposal
  return {
    price: formatMoney(price, sign),
    commission: proposal.aff_ba_unit === '%' ? `${aff_ba}%` : sign + aff_ba,
    coupon: `${coupon_code} (${coupon_discount}% off)`,
    period: `${formatTime(discount_start_time, day)} - ${formatTime(discount_end_time, day)}`,
  }
}
