import { isSet } from '@/core/session/records'
import type { CouponOffer, ProposalCoupon } from '../records'
import { t } from '../texts'

/** Digits and one point, with two decimals at most. */
export function cleanAmount(typed: string) {
  const [whole = '', ...decimals] = typed.replace(/[^\d.]/g, '').split('.')
  return decimals.length ? `${whole}.${decimals.join('').slice(0, 2)}` : whole
}

export function couponValues(coupon?: ProposalCoupon) {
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

export const isCouponBlank = ({ code, discount, commission, isAttributed }: CouponValues) =>
  !code && !discount && !(isAttributed && commission)

/** The first thing wrong with a coupon; one that is left blank isn't asked for. */
export function couponProblem(coupon: CouponValues, offer: CouponOffer) {
  const { code, type, isAttributed, commission } = coupon
  const discount = Number(coupon.discount)
  if (isCouponBlank(coupon)) return
  if (!code.trim()) return t('CAMPAIGN_APPLY_STEP1_RULE10')
  if (!coupon.discount) return t('CAMPAIGN_APPLY_STEP1_RULE11')
  if (type === 'percent' && (discount < 1 || discount > 100)) return t('CAMPAIGN_APPLY_STEP1_RULE12')
  if (discount <= 0) return t('CAMPAIGN_APPLY_STEP1_RULE11')
  if (isSet(offer.is_coupon_attribution) && isAttributed && !commission.trim())
    return t('CAMPAIGN_APPLY_STEP1_RULE11')
}
