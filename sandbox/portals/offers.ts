/*
 * Chooses the offers that a portal's request asks for and shapes an offer into the portal's row.
 * Filters and rows read coupons and promo codes through the same helpers, so a row shows the very
 * code that let its offer through.
 */
import { omit } from 'es-toolkit'
import type { PortalProduct } from '@/portals/portal.api'
import type { PartnerCall, Product } from '~sandbox/core'
import { amazonRow, fitsAmazon, promoCodesAnswer } from '~sandbox/world/offers/amazon'
import { isWithin, searchOffers, type Offer } from '~sandbox/world/offers/products'
import { promotionsOf } from '~sandbox/world/offers/promotions.records'

/** The service tells coupons, which are amounts, and deals, which are percentages, alike as coupons. */
function couponOf({ world }: PartnerCall, { id }: Product) {
  // The field doubles as the name of the matching filter and as the mark of the kind: min_coupon
  // stands for a percentage, min_coupon_value for an amount.
  const one = promotionsOf(world, id).find(({ type }) => type !== 3)
  return (
    one && { value: one.discount_value, field: one.discount_type === 1 ? 'min_coupon' : 'min_coupon_value' }
  )
}

/**
 * If the request has any of these, an offer needs a fitting promo code to stay.
 */
const codeFilters = ['promo_code_status', 'min_promo_buyer_gets', 'promo_start_date']

/** The first of a product's promo codes that the filters leave. */
function codeOf(call: PartnerCall, product: Product) {
  const { input } = call
  // The two date conditions ask for an overlap of periods, not for containment. Without
  // promo_end_date, the start date is compared with itself, which always holds.
  return promoCodesAnswer(call, product).find(
    (code) =>
      input.allows('promo_code_status', code.status!) &&
      Number(code.buyer_gets) >= input.number('min_promo_buyer_gets') &&
      code.end_date >= input.text('promo_start_date') &&
      code.start_date <= input.text('promo_end_date', code.start_date),
  )
}

/**
 * A coupon of 15 reads 15% or, as an amount, the currency symbol followed by 15. Without a fitting
 * code, promo_code is undefined.
 */
export function portalRow(call: PartnerCall, offer: Offer): PortalProduct {
  const row = amazonRow(call, offer)
  const code = codeOf(call, offer.product)
  const coupon = couponOf(call, offer.product)
  return {
    ...omit(row, ['is_favorite', 'favorite_num', 'cv_comm', 'acc_info', 'promotion_badge', 'variant_count']),
    country_code: offer.product.marketplace,
    amazon_coupon: !coupon
      ? ''
      : coupon.field === 'min_coupon'
        ? `${coupon.value}%`
        : `${row.ori_currency_symbol}${coupon.value}`,
    promo_code: code && omit(code, ['claim_code']),
  }
}

function fitsCoupon(call: PartnerCall, product: Product) {
  // If both filters are sent, only min_coupon counts.
  const field = ['min_coupon', 'min_coupon_value'].find((name) => call.input.has(name))
  if (!field) return true
  const coupon = couponOf(call, product)
  // The kinds must agree before the values are compared, since 20 percent and an amount of 20 have
  // no common scale. A product without a coupon fails here.
  return coupon?.field === field && isWithin(call.input, field, coupon.value)
}

export const portalOffers = (call: PartnerCall) =>
  searchOffers(call, 'amazon', '').filter(
    ({ product, entry }) =>
      fitsAmazon(call, product) &&
      fitsCoupon(call, product) &&
      (!codeFilters.some((field) => call.input.has(field)) || codeOf(call, product)) &&
      entry.brand.commission >= call.input.number('min_commission'),
  )
