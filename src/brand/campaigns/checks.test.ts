/*
 * Pins down which message key the checks give for pay, discounts, commission ranges and landing
 * URLs, and what `compensationOf` sends. The checks are plain functions, so no form is mounted.
 * Many cases sit at a limit, to fix on which side an equal, zero or missing value falls.
 */
import { expect, test } from 'vitest'
import { discountFault, rangeFault } from './coupons/coupons'
import { landingFault } from './deals/deal'
import { type Pay, compensationOf, payFault, payGap, payOf } from './fields/compensation'

const on = (lower: number | null, upper: number | null) => ({ isOn: true, lower, upper })

test.each<[Partial<Pay>, string | undefined]>([
  [{}, 'CAMP_CREATE_KEY15'],
  [{ isFree: true, price: { ...on(9, 1), isOn: false } }, undefined],
  [{ price: on(0, 50) }, undefined],
  [{ price: on(50, 50) }, 'CAMP_CREATE_KEY7'],
  [{ price: on(null, 50) }, 'CAMP_CREATE_KEY12'],
  [{ cps: on(10, 100) }, undefined],
  [{ cps: on(10, 101) }, 'CAMP_CREATE_KEY17'],
  [{ cps: on(10, 500), cpsType: 'flat_amount' }, undefined],
  [{ cps: on(null, null) }, 'CAMP_CREATE_KEY13'],
  [{ gift: on(9, 1) }, 'CAMP_CREATE_KEY16'],
  [{ gift: on(9, null) }, 'CAMP_CREATE_KEY14'],
])('pay %j: %s', (some, fault) => {
  // `payOf()` has each kind unticked, so a row names just what differs. The unticked price from 9
  // to 1 shows that the bounds of such a kind aren't checked.
  const pay = { ...payOf(), ...some }
  // Faults come before gaps, as in the form, and index 0 is the builder's key. A gift from 9 to
  // null isn't reversed, so it falls through to `payGap`.
  expect((payFault(pay) ?? payGap(pay))?.[0]).toBe(fault)
})

test('an upper bound of 0 is reversed in the builder and missing on a saved campaign', () => {
  const pay = { ...payOf(), cps: on(5, 0) }
  expect(payFault(pay)?.[0]).toBe('CAMP_CREATE_KEY16')
  // With `isSaved` the same 5 to 0 passes `payFault`, and `payGap` reports it because an upper
  // bound of 0 is falsy.
  expect((payFault(pay, true) ?? payGap(pay))?.[1]).toBe('CAMP_PAY_CPS')
})

test('only the kinds on offer are sent', () => {
  const stored = {
    cps_lower: '0.00',
    cps_upper: '7.50',
    cps_type: 'flat_amount',
    gift_card_amount_upper: '0.00',
    free_product_enable: 0,
  } as const
  // Strict equality also fails on keys set to undefined, so the gift and free sample fields must
  // be truly absent.
  expect(compensationOf(payOf(stored))).toStrictEqual({
    cps_lower: 0,
    cps_upper: 7.5,
    cps_type: 'flat_amount',
  })
})

test.each([
  [null, 'percent', 'CAMP_DEALSITE_KEY36'],
  [0, 'percent', undefined],
  [100.5, 'percent', 'CAMP_DEALSITE_KEY71'],
  [0, 'flat_amount', 'CAMP_COUPON_KEY11'],
  [150, 'flat_amount', undefined],
] as const)('a discount of %s %s: %s', (discount, kind, fault) =>
  expect(discountFault(discount, kind)).toBe(fault),
)

// 0 to 0 is refused because equal bounds count as reversed; 500 passes because the limit of 100 is
// for percentages.
test.each([
  [null, 5, 'percent', 'CAMP_COUPON_KEY11'],
  [0, 0, 'percent', 'CAMP_CREATE_KEY16'],
  [0, 100, 'percent', undefined],
  [5, 101, 'percent', 'CAMP_DEALSITE_KEY71'],
  [5, 500, 'flat_amount', undefined],
] as const)('a commission from %s to %s %s: %s', (lower, upper, kind, fault) =>
  expect(rangeFault({ lower, upper }, kind)).toBe(fault),
)

test.each([
  ['https://www.shop.example/sale', 'shop.example', undefined],
  ['no address', 'shop.example', 'CAMP_DEALSITE_KEY28'],
  ['https://shop.example', undefined, 'CAMP_DEALSITE_KEY72'],
  ['http://shop.example/?to=https://shop.example', 'shop.example', 'CAMP_DEALSITE_KEY73'],
  ['https://shop.example.other.example', 'https://shop.example', 'CAMP_DEALSITE_KEY74'],
])('the landing URL %s for %s: %s', (address, site, fault) => expect(landingFault(address, site)).toBe(fault))
