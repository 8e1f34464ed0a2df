/*
 * Cleans, fills and checks the coupon part of the proposal form. couponValues makes the form's
 * fields from a saved coupon or from nothing, and couponProblems checks them against what the
 * campaign offers, but only once isCouponBlank has found something filled in.
 */
import { isSet } from '@/core/session/records'
import type { CouponOffer, ProposalCoupon } from '../records'
import { t } from '../texts'

/** Digits and one point, with two decimals at most. */
export function cleanAmount(typed: string) {
  // What follows the first point is joined and cut, not rounded: "1.2.3" gives "1.23" and "12.345"
  // gives "12.34". "5." keeps its point, so that decimals can still be typed.
  const [whole = '', ...decimals] = typed.replace(/[^\d.]/g, '').split('.')
  return decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole
}

export function couponValues(coupon?: ProposalCoupon) {
  // A saved "0.00" counts as no attribution and leaves the commission field empty.
  const isAttributed = Number(coupon?.attribution_commission) > 0
  return {
    code: coupon?.code ?? '',
    discount: String(coupon?.discount ?? ''),
    type: coupon?.discount_type || 'percent',
    isAttributed,
    commission: isAttributed ? String(coupon!.attribution_commission) : '',
  }
}
export type CouponValues = ReturnType<typeof couponValues>

/**
 * A commission counts only while attribution is ticked.
 */
export const isCouponBlank = ({ code, discount, commission, isAttributed }: CouponValues) =>
  !code && !discount && !(isAttributed && commission)

function discountProblem({ discount: typed, type }: CouponValues) {
  const discount = Number(typed)
  // The range comes first, so 0.5 percent gets RULE12; an empty field skips it, counts as 0 below
  // and gets RULE11.
  if (typed && type === 'percent' && (discount < 1 || discount > 100)) return t('CAMPAIGN_APPLY_STEP1_RULE12')
  return discount <= 0 && t('CAMPAIGN_APPLY_STEP1_RULE11')
}

/** A coupon that is left blank isn't asked for. */
export function couponProblems(coupon: CouponValues, offer: CouponOffer) {
  if (isCouponBlank(coupon)) return
  const asksCommission = isSet(offer.is_coupon_attribution) && coupon.isAttributed
  return {
    code: !coupon.code.trim() && t('CAMPAIGN_APPLY_STEP1_RULE10'),
    discount: discountProblem(coupon),
    commission: asksCommission && !coupon.commission.trim() && t('CAMPAIGN_APPLY_STEP1_RULE11'),
  }
}
