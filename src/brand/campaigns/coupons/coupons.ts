/*
 * Checks coupon discounts and commission ranges, and runs the form for a campaign's coupon
 * settings. The checks return a text key, or undefined when nothing is wrong, and leave
 * translating to the caller.
 */
import { isSet } from '@/core/session/records'
import { useForm } from '@/shared/forms/useForm'
import { numberOrNull } from '../campaign'
import type { Bounds } from '../fields/compensation'
import type { CouponSettings, RateKind } from '../records'
import { t } from '../texts'

export function discountFault(discount: number | null, kind: RateKind) {
  if (discount === null) return 'CAMP_DEALSITE_KEY36'
  // An amount must be above 0 and has no ceiling, while a percentage may be anything from 0 to
  // 100, both included.
  if (kind === 'flat_amount') return discount > 0 ? undefined : 'CAMP_COUPON_KEY11'
  if (discount < 0 || discount > 100) return 'CAMP_DEALSITE_KEY71'
}

export function rangeFault({ lower, upper }: Bounds, kind: RateKind) {
  if (lower === null || upper === null) return 'CAMP_COUPON_KEY11'
  // Equal bounds are refused too. Past this line lower is below upper, so testing the upper one
  // keeps both within 100.
  if (lower >= upper) return 'CAMP_CREATE_KEY16'
  if (kind === 'percent' && upper > 100) return 'CAMP_DEALSITE_KEY71'
}

export const settingValues = (stored?: CouponSettings) => ({
  isCustom: isSet(stored?.is_custom_coupon),
  isAttributed: isSet(stored?.is_coupon_attribution),
  range: {
    lower: numberOrNull(stored?.coupon_commission_lower),
    upper: numberOrNull(stored?.coupon_commission_upper),
  },
  kind: stored?.coupon_commission_type || 'percent',
})

export const useCouponSettings = (send: (settings: CouponSettings) => void) =>
  useForm(settingValues(), {
    checkOn: 'submit',
    // The range counts only while attribution is on.
    rules({ isAttributed, range, kind }) {
      const fault = isAttributed && rangeFault(range, kind)
      return { range: fault && t(fault) }
    },
    // The `!` marks rest on `rules` having refused null bounds. With attribution off, the range
    // and its kind are left out.
    send: ({ isCustom, isAttributed, range, kind }) =>
      send({
        is_custom_coupon: isCustom ? '1' : '0',
        is_coupon_attribution: isAttributed ? '1' : '0',
        ...(isAttributed && {
          coupon_commission_lower: range.lower!,
          coupon_commission_upper: range.upper!,
          coupon_commission_type: kind,
        }),
      }),
  })
