/*
 * Takes a deal for a deal site from form to display. `dealValues` fills the form from the chosen
 * placement, `dealProblems` checks it, and `dealOf` turns the values into the `Deal` to send. That
 * order matters, because `dealOf` takes for granted that an attribution was chosen. `dealFacts`
 * goes the other way and lays a deal out as rows of text.
 */
import { formRegex } from '@/core/constants'
import { formatMoney, formatTime, getSourceUrl } from '@/core/format'
import { type Id, isSet } from '@/core/session/records'
import type { DayRange } from '@/shared/dates/days'
import { required } from '@/shared/forms/problems'
import { secondsOf } from '../campaign'
import { t } from '../texts'
import type { Attribution, Deal, DealSitePlacement, Unit } from './deals.api'

const hostOf = (address: string) => address.replace(/^(https?:\/\/)?(www\.)?/i, '').split('/')[0]

/**
 * Returns the first key that applies, so the order decides what the user is told: a malformed
 * address is reported before a missing site of the brand's own.
 */
export function landingFault(address: string, ownSite?: string) {
  if (!address) return 'CAMP_DEALSITE_KEY27'
  if (!formRegex.url.test(address)) return 'CAMP_DEALSITE_KEY28'
  if (!ownSite) return 'CAMP_DEALSITE_KEY72'
  if (!address.startsWith('https://')) return 'CAMP_DEALSITE_KEY73'
  // Hosts must match as a whole: for `shop.example`, neither `m.shop.example` nor
  // `shop.example.other.example` will do.
  if (hostOf(address) !== hostOf(ownSite)) return 'CAMP_DEALSITE_KEY74'
}

function rateProblem(rate: string, unit: Unit) {
  // An empty rate passes here, so `required` has to run first where one is needed. The ceiling is
  // for `%`: 150 is too much as a percentage, but meets no limit as an amount.
  if (rate && !formRegex.positive.test(rate)) return t('CAMP_DEALSITE_KEY70')
  return unit === '%' && Number(rate) > 100 && t('CAMP_DEALSITE_KEY71')
}

/**
 * The placement's commission terms come filled in. An empty `cps_mode` becomes null, which leaves
 * the attribution for the brand to choose.
 */
export const dealValues = (offer: DealSitePlacement) => ({
  campaign_name: '',
  brand_name: '',
  name: '',
  landing_url: '',
  attribution: (offer.cps_mode || null) as Attribution | null,
  coupon_code: '',
  coupon_discount: '',
  coupon_discount_unit: '%' as Unit,
  aff_ba: offer.aff_ba ?? '',
  aff_ba_unit: offer.aff_ba_unit || '%',
  sku: '',
  days: [] as DayRange,
  old_price: '',
  price: '',
  description: '',
  remark: '',
})
type DealValues = ReturnType<typeof dealValues>

export function dealProblems(values: DealValues, offer: DealSitePlacement, ownSite?: string) {
  // Code and discount are demanded only for a coupon deal. A discount that is filled in has its
  // rate checked under either attribution, because `dealOf` sends it under both.
  const hasCoupon = values.attribution === 'coupon_and_link'
  const landing = landingFault(values.landing_url, ownSite)
  return {
    campaign_name: required(values.campaign_name, t('CAMP_DEALSITE_KEY21')),
    brand_name: required(values.brand_name, t('CAMP_DEALSITE_KEY23')),
    name: required(values.name, t('CAMP_DEALSITE_KEY25')),
    landing_url: landing && t(landing),
    attribution: required(values.attribution, t('CAMP_DEALSITE_KEY30')),
    coupon_code: hasCoupon && required(values.coupon_code, t('CAMP_DEALSITE_KEY34')),
    coupon_discount:
      (hasCoupon && required(values.coupon_discount, t('CAMP_DEALSITE_KEY36'))) ||
      rateProblem(values.coupon_discount, values.coupon_discount_unit),
    aff_ba:
      isSet(offer.allow_cps) &&
      (required(values.aff_ba, t('CAMP_DEALSITE_KEY40')) || rateProblem(values.aff_ba, values.aff_ba_unit)),
    sku: required(values.sku, t('CAMP_DEALSITE_KEY44')),
    days: required(values.days, t('CAMP_DEALSITE_KEY46')),
    old_price:
      required(values.old_price, t('CAMP_DEALSITE_KEY48')) ||
      (!formRegex.positive.test(values.old_price) && t('CAMP_DEALSITE_KEY49')),
    price:
      required(values.price, t('CAMP_DEALSITE_KEY51')) ||
      (!formRegex.positive.test(values.price) && t('CAMP_DEALSITE_KEY52')),
  }
}

export function dealOf(values: DealValues, offer: DealSitePlacement, currency = ''): Deal {
  // Takes out what changes shape or is sent on a condition: the product fields become the single
  // entry of `products`, and `days` becomes two times in seconds. The commission goes along only
  // if the placement allows one, which is also when `dealProblems` checks it.
  const { name, sku, price, old_price, description, days, aff_ba, aff_ba_unit, attribution, ...others } =
    values
  const [discount_start_time, discount_end_time] = secondsOf(days)
  return {
    ...others,
    attribution: attribution!,
    ...(isSet(offer.allow_cps) && { aff_ba, aff_ba_unit }),
    discount_start_time,
    discount_end_time,
    products: [{ name, price, old_price, currency, description, sku }],
  }
}

/**
 * A rate of `10` gives `10%` with `%`, and `$10` with `ORIC` and the sign `$`. If rate or unit is
 * missing the text is empty, not half a value.
 */
export const withUnit = (rate: string | undefined, unit: Unit | undefined, sign = '') =>
  rate && unit ? (unit === 'ORIC' ? sign + rate : rate + unit) : ''
/**
 * Both ends are needed: a start or end of 0 gives an empty text instead of a date in 1970.
 */
export const periodText = (start: Id, end: Id) =>
  Number(start) && Number(end) ? [start, end].map((time) => formatTime(time, 'MMM D, YYYY')).join(' - ') : ''

/** `cpsSign` stands before a commission that is an amount. */
export function dealFacts(deal: Deal, symbol?: string, cpsSign?: string) {
  const product = deal.products?.[0]
  // A deal without products keeps its product rows, with no value, and marks them optional.
  const optional = !product
  // A missing price stays undefined instead of being formatted.
  const priceOf = (price?: string) => price && formatMoney(price, symbol ?? '')
  return [
    { label: t('CAMP_DEALSITE_KEY20'), value: deal.campaign_name },
    { label: t('CAMP_DEALSITE_KEY22'), value: deal.brand_name },
    { label: t('CAMP_DEALSITE_KEY24'), value: product?.name, optional },
    { label: t('CAMP_DEALSITE_KEY26'), value: deal.landing_url },
    {
      label: t('CAMP_DEALSITE_KEY29'),
      value: t(deal.attribution === 'coupon_and_link' ? 'CAMP_DEALSITE_KEY31' : 'CAMP_DEALSITE_KEY32'),
    },
    { label: t('CAMP_DEALSITE_KEY33'), value: deal.coupon_code },
    {
      label: t('CAMP_DEALSITE_KEY35'),
      value: withUnit(deal.coupon_discount, deal.coupon_discount_unit, symbol),
    },
    { label: t('CAMP_DEALSITE_KEY39'), value: withUnit(deal.aff_ba, deal.aff_ba_unit, cpsSign) },
    { label: t('CAMP_DEALSITE_KEY43'), value: product?.sku, optional },
    { label: t('CAMP_DEALSITE_KEY45'), value: periodText(deal.discount_start_time, deal.discount_end_time) },
    { label: t('CAMP_DEALSITE_KEY47'), value: priceOf(product?.old_price), optional },
    { label: t('CAMP_DEALSITE_KEY50'), value: priceOf(product?.price), optional },
    { label: t('CAMP_DEALSITE_KEY53'), value: product?.description, optional },
    { label: t('CAMP_DEALSITE_KEY54'), value: deal.remark },
  ]
}

/** An address with a query of its own may be signed, and stays as it is. */
export function snapshotAddress(path: string) {
  const address = getSourceUrl(path)
  return address.includes('?') ? address : `${address}?x-oss-process=image/resize,w_952,h_500`
}
