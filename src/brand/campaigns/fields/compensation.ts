import { isSet, type Id } from '@/core/session/records'
import type { Compensation, RateKind } from '../records'

export interface Bounds {
  lower: number | null
  upper: number | null
}

/** The bounds of an unticked kind stay here, and are there again when it is ticked. */
export interface Pay extends Record<'price' | 'cps' | 'gift', Bounds & { isOn: boolean }> {
  cpsType: RateKind
  isFree: boolean
}

const kindOf = (lower?: Id, upper?: Id) =>
  Number(upper) > 0
    ? { isOn: true, lower: Number(lower ?? 0), upper: Number(upper) }
    : { isOn: false, lower: null, upper: null }

export const payOf = (stored: Compensation = {}): Pay => ({
  price: kindOf(stored.pay_per_content_amount_lower, stored.pay_per_content_amount_upper),
  cps: kindOf(stored.cps_lower, stored.cps_upper),
  gift: kindOf(stored.gift_card_amount_lower, stored.gift_card_amount_upper),
  cpsType: (Number(stored.cps_upper) > 0 && stored.cps_type) || 'percent',
  isFree: isSet(stored.free_product_enable),
})

export const compensationOf = ({ price, cps, gift, cpsType, isFree }: Pay): Compensation => ({
  ...(isFree && { free_product_enable: '1' }),
  ...(price.isOn && {
    pay_per_content_amount_lower: price.lower!,
    pay_per_content_amount_upper: price.upper!,
  }),
  ...(cps.isOn && { cps_lower: cps.lower!, cps_upper: cps.upper!, cps_type: cpsType }),
  ...(gift.isOn && { gift_card_amount_lower: gift.lower!, gift_card_amount_upper: gift.upper! }),
})

const isIncomplete = ({ isOn, lower, upper }: Pay['price']) => isOn && (lower === null || !upper)

/** What is wrong: its message in the builder, that on a saved campaign, and the range that it is about. */
export function payFault({ price, cps, gift, cpsType, isFree }: Pay, isSaved = false) {
  // On a saved campaign an upper bound of 0 counts as missing.
  const isReversed = ({ isOn, lower, upper }: Pay['price']) =>
    isOn && lower !== null && upper !== null && lower >= upper && !(isSaved && upper === 0)
  if (!(price.isOn || cps.isOn || gift.isOn || isFree)) return ['CAMP_CREATE_KEY15', 'CAMP_PAY_NONE'] as const
  if (isReversed(price)) return ['CAMP_CREATE_KEY7', 'CAMP_CREATE_KEY7', 'price'] as const
  if (isReversed(cps)) return ['CAMP_CREATE_KEY16', 'CAMP_PAY_REVERSED', 'cps'] as const
  if (cps.isOn && cpsType === 'percent' && Number(cps.upper) > 100)
    return ['CAMP_CREATE_KEY17', 'CAMP_PAY_PERCENT', 'cps'] as const
  if (isReversed(gift)) return ['CAMP_CREATE_KEY16', 'CAMP_PAY_REVERSED', 'gift'] as const
}

/** A ticked kind that lacks a bound; messages as above. */
export function payGap({ price, cps, gift }: Pay) {
  if (isIncomplete(price)) return ['CAMP_CREATE_KEY12', 'CAMP_PAY_PRICE'] as const
  if (isIncomplete(cps)) return ['CAMP_CREATE_KEY13', 'CAMP_PAY_CPS'] as const
  if (isIncomplete(gift)) return ['CAMP_CREATE_KEY14', 'CAMP_PAY_GIFT'] as const
}
