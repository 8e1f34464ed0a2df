/*
 * Carries an entry from the server's record to form values and back to the body that is saved.
 * entryValues makes missing and zero fields uniform, priceOf computes the result of the ticked
 * discounts, and the two step checks return the text key of the first fault or undefined.
 * entryBody checks nothing itself, so both steps should have passed before it is called. Prices
 * are computed with big.js, because binary fractions would upset the rounding to cents.
 */
import Big from 'big.js'
import { inZone } from '@/core/dates'
import { formatTime } from '@/core/format'
import type { Id } from '@/core/session/records'
import type { AmazonPromotion, DiscountName } from './entries.api'

/** In the order in which they are applied. */
const discountNames: DiscountName[] = ['amz_deal', 'amz_coupon', 'qx_coupon']

export interface Discount {
  name: DiscountName
  isOn: boolean
  unit: string
  value: number | null
}

export interface Period {
  /** On the account's clock; empty while day or time is missing. */
  start: string
  end: string
}

/**
 * Both 0 and a missing time give an empty string, which periodFault takes as not filled in.
 */
const clockOf = (time?: Id) => (Number(time) ? formatTime(time, 'YYYY-MM-DD HH:mm:ss') : '')
const secondsOf = (clock: string) => inZone(clock).unix()

/**
 * Zero means "not chosen" here: a variation or price of 0 becomes null, which the checks refuse,
 * while a fulfillment type of 0 falls back to "1".
 */
export const entryValues = (entry: AmazonPromotion) => ({
  period: { start: clockOf(entry.start_time), end: clockOf(entry.end_time) },
  variation: Number(entry.variation) ? String(entry.variation) : null,
  fulfillment_type: String(Number(entry.fulfillment_type) || 1),
  tips: entry.tips ?? '',
  ori_old_price: Number(entry.ori_old_price) || null,
  discounts: discountNames.map((name): Discount => {
    // A missing value becomes NaN, which isn't above 0, so the discount starts unticked and empty,
    // just as with 0 or a negative number.
    const value = Number(entry[`${name}_value`])
    return { name, isOn: value > 0, unit: entry[`${name}_unit`] || '%', value: value > 0 ? value : null }
  }),
  validity: { start: clockOf(entry.valid_start_time), end: clockOf(entry.valid_end_time) },
  coupon_code: entry.coupon_code ?? '',
})
export type EntryValues = ReturnType<typeof entryValues>

const tickedOf = (discounts: Discount[]) => discounts.filter(({ isOn }) => isOn)
const hasOwnCoupon = (discounts: Discount[]) => tickedOf(discounts).some(({ name }) => name === 'qx_coupon')

/** The final price, and the whole percentage that it saves. A discount without a value takes nothing off. */
export function priceOf({ ori_old_price, discounts }: Pick<EntryValues, 'ori_old_price' | 'discounts'>) {
  // Also keeps the division by `base` below from meeting a zero.
  if (!ori_old_price) return undefined
  const base = new Big(ori_old_price)
  // The order changes the result: 25 less 2.5 and then 20% is 18, but less 20% first it is 17.5.
  // Rounding waits until the last discount, so that errors don't add up.
  const final = tickedOf(discounts)
    .reduce(
      (price, { unit, value }) =>
        unit === '%' ? price.times(new Big(100).minus(value ?? 0)).div(100) : price.minus(value ?? 0),
      base,
    )
    .round(2, Big.roundHalfUp)
  // The percentage goes down to the next whole number, so a saving isn't overstated: 49.75 becomes
  // 49. Below zero this takes roundUp, which moves away from zero: -0.5 becomes -1.
  const saved = base.minus(final).times(100).div(base)
  return {
    final_price: final.toFixed(2),
    aff_ba: saved.round(0, saved.lt(0) ? Big.roundUp : Big.roundDown).toNumber(),
  }
}

/**
 * Used for the entry's period and for the coupon's validity. Gaps are reported before the order is
 * compared, and an end equal to the start passes.
 */
function periodFault({ start, end }: Period) {
  if (!start || !end) return 'AMAZON_PROMOTION_MESSAGE7'
  if (secondsOf(start) > secondsOf(end)) return 'AMAZON_PROMOTION_MESSAGE8'
}

export const firstStepFault = ({ period, variation }: EntryValues) =>
  periodFault(period) ?? (variation ? undefined : 'AMAZON_PROMOTION_MESSAGE11')

/**
 * The order matters: the price has to be set before priceOf is asserted to give a result, and the
 * discounts have to be sound before their outcome is judged.
 */
export function secondStepFault(values: EntryValues) {
  const { ori_old_price, discounts, validity, coupon_code } = values
  if (!ori_old_price) return 'AMAZON_PROMOTION_MESSAGE1'
  if (ori_old_price < 0) return 'AMAZON_PROMOTION_MESSAGE2'
  if (!tickedOf(discounts).length) return 'AMAZON_PROMOTION_MESSAGE3'
  // A percentage has to stay below 100. An amount has no upper limit here; the final price at the
  // end catches one that is too large.
  const wrong = tickedOf(discounts).find(
    ({ unit, value }) => !value || value < 0 || (unit === '%' && value >= 100),
  )
  if (wrong) return wrong.unit === '%' ? 'AMAZON_PROMOTION_MESSAGE5' : 'AMAZON_PROMOTION_MESSAGE6'
  if (hasOwnCoupon(discounts)) {
    const fault = periodFault(validity) ?? (coupon_code.trim() ? undefined : 'AMAZON_PROMOTION_MESSAGE9')
    if (fault) return fault
  }
  // A final price of exactly 0 passes: 10 off 10 is accepted, 10.01 off 10 is not.
  if (Number(priceOf(values)!.final_price) < 0) return 'AMAZON_PROMOTION_MESSAGE10'
}

export function entryBody(id: Id, values: EntryValues) {
  // These four are taken out because the server gets them in another form; `fields` keeps the
  // variation, fulfillment type, tips and original price, which are sent as they are.
  const { period, validity, discounts, coupon_code, ...fields } = values
  return {
    id,
    ...fields,
    start_time: secondsOf(period.start),
    end_time: secondsOf(period.end),
    ...priceOf(values),
    ...Object.fromEntries(
      tickedOf(discounts).flatMap(({ name, unit, value }) => [
        [`${name}_unit`, unit],
        [`${name}_value`, value],
      ]),
    ),
    ...(hasOwnCoupon(discounts) && {
      valid_start_time: secondsOf(validity.start),
      valid_end_time: secondsOf(validity.end),
      coupon_code,
    }),
  }
}
