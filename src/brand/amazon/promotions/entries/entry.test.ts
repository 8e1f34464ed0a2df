/*
 * Checks the pricing, the refusals and the saved body of an entry. The cases start from raw
 * records and pass through entryValues, so the reading of records is tested along with the rules.
 * A case states just what differs from a common base entry.
 */
import { expect, test } from 'vitest'
import type { AmazonPromotion } from './entries.api'
import { entryBody, entryValues, firstStepFault, priceOf, secondStepFault } from './entry'

/**
 * The base has a period, a variation and a price but no discount, so by itself it would be refused
 * for want of one.
 */
const valuesOf = (some: Partial<AmazonPromotion>) =>
  entryValues({
    id: 1,
    asin: 'B0',
    status: 'unset',
    init_set: 0,
    ori_old_price: 10,
    variation: 1,
    start_time: 1_750_000_000,
    end_time: 1_750_000_000,
    ...some,
  })
const deal = (amz_deal_value: number, amz_deal_unit = '%') => ({ amz_deal_value, amz_deal_unit })
const coupon = (amz_coupon_value: number, amz_coupon_unit = '%') => ({ amz_coupon_value, amz_coupon_unit })

// In the second row 10 falls to 8.50 by 15%, to 7.50 by the amount, and to 7.125 by the last 5%,
// which rounds to 7.13. The saving of 28.7% is cut to 28.
test.each<[Partial<AmazonPromotion>, string, number]>([
  [{}, '10.00', 0],
  [{ ...deal(15), ...coupon(1, 'ORIC'), qx_coupon_value: 5 }, '7.13', 28],
  [{ ori_old_price: 25, ...deal(2.5, 'ORIC'), ...coupon(20) }, '18.00', 28],
  [{ ori_old_price: 25, ...deal(20), ...coupon(2.5, 'ORIC') }, '17.50', 30],
  [{ ori_old_price: 2.01, ...deal(50) }, '1.01', 49],
  [{ ori_old_price: 1, ...deal(29) }, '0.71', 29],
])('%j costs %s, %s percent less', (some, final_price, aff_ba) =>
  expect(priceOf(valuesOf(some))).toEqual({ final_price, aff_ba }),
)

// Undefined stands for values that pass both steps. The base starts and ends in the same second,
// which is allowed; an end one second earlier gets message 8.
test.each<[Partial<AmazonPromotion>, number | undefined]>([
  [deal(0.01, 'ORIC'), undefined],
  [{ end_time: 0 }, 7],
  [{ end_time: 1_749_999_999 }, 8],
  [{ variation: '' }, 11],
  [{ ori_old_price: 0 }, 1],
  [deal(-1), 3],
  [deal(100), 5],
  [{ qx_coupon_value: 5 }, 7],
  [{ qx_coupon_value: 5, valid_start_time: 1_750_000_000, valid_end_time: 1_750_000_000 }, 9],
  [deal(10.01, 'ORIC'), 10],
])('%j is refused with message %s', (some, nth) => {
  const values = valuesOf(some)
  // `??` runs the second step only when the first finds no fault, and `nth &&` keeps undefined
  // from becoming part of a message key.
  expect(firstStepFault(values) ?? secondStepFault(values)).toBe(nth && `AMAZON_PROMOTION_MESSAGE${nth}`)
})

test('an unticked discount is neither counted nor sent', () => {
  const values = valuesOf({ ...deal(20), qx_coupon_value: 5, coupon_code: 'FIVE' })
  // Index 2 is qx_coupon, since entryValues lists the discounts in their order of application. The
  // value stays filled in, so the tick alone decides.
  values.discounts[2]!.isOn = false
  // toStrictEqual also fails on keys that are present but undefined, so this proves that the
  // coupon's keys are left out altogether.
  expect(entryBody(1, values)).toStrictEqual({
    ...{
      id: 1,
      start_time: 1_750_000_000,
      end_time: 1_750_000_000,
      variation: '1',
      fulfillment_type: '1',
      tips: '',
    },
    ...{ ori_old_price: 10, final_price: '8.00', aff_ba: 20, ...deal(20) },
  })
})
