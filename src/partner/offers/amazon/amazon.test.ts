/*
 * Covers the wording of Amazon offers: clipboard text, badges, discounts, time zones, clock times
 * and commissions, along with the reading of typed discounts and ranks.
 */
import { expect, test } from 'vitest'
import { requestFields, typedDiscount, typedRank } from '../filters/filters'
import { commissionLines } from './commissions'
import { timeFormat } from './promoCodes'
import { badgeText, copiedText, countryTimezone } from './promotions'
import { formatDiscount } from './wording'

/**
 * It has neither an end date nor a code and gives its figure as `discount_percent`, so `block`
 * below shows '-' twice and still '15%'.
 */
const code = {
  type: 3,
  status: 'Active',
  start_datetime: '2026-01-02 08:00',
  discount_type: 1,
  discount_percent: 15,
}
const block =
  'Promotions:\n1. Promotion Type: Promo Code\n   Status: Active\n   Start Date: 2026-01-02\n   End Date: -\n   Promo Code: -\n   Discount Value: 15%\n'

// 'Coupon code : A' is dropped while 'Coupons : 2' stays, as the pattern wants ' :' right after
// the word. The new block goes before a Short Link; with a Smart Link alone it goes to the end,
// after an added line break.
test.each([
  ['Mug\nCoupon code : A\nCoupons : 2\nPromotions: x', [], 'Mug\nCoupons : 2\nPromotions: x'],
  ['Mug\nPromotions :\nold\nShort Link : a', [code], `Mug\n${block}Short Link : a`],
  ['Mug\nPromotions:\nold\nSmart Link : b', [code], `Mug\nSmart Link : b\n${block}`],
])('the copied text of %j', (sent, promotions, text) => expect(copiedText(sent, promotions)).toBe(text))

// '15.00' loses its zeros through `Number`, a discount of 0 still counts as given, and an unknown
// type falls back to the general name.
test.each([
  [{ promotion_type: 2, discount_value: '15.00' }, '15% OFF Deal'],
  [{ promotion_type: 1, discount_type: 2, discount_value: 5 }, '£5 OFF Coupon'],
  [{ promotion_type: 3, discount_value: 0 }, '0% OFF Promo Code'],
  [{ promotion_type: 9, discount_value: '' }, 'Promotion'],
])('the badge %j', (badge, text) => expect(badgeText(badge, '£')).toBe(text))

// An amount (type 2) wins over a percentage sent with it; without a type the percentage wins.
test.each([
  [{ discount_type: 1, discount_value: 5 }, '5% off'],
  [{ discount_type: 2, discount_value: 5, discount_percent: 10 }, '£5 off'],
  [{ discount_value: 5, discount_percent: 10 }, '10% off'],
  [{}, ''],
])('the discount %j', (discount, text) => expect(formatDiscount({ type: 1, ...discount }, '£')).toBe(text))

// January and July differ for 'US' because of daylight saving time. London in winter is told as
// plain 'GMT', which becomes '+0', and 'MX' has no zone in the table.
test.each([
  ['ca', '01', 'UTC-8'],
  ['US', '07', 'UTC-7'],
  ['UK', '01', 'UTC+0'],
  ['IN', '01', 'UTC+5:30'],
  ['MX', '01', ''],
])('the offset of %s in month %s', (country, month, offset) =>
  expect(countryTimezone(country, new Date(`2026-${month}-15`))).toBe(offset),
)

// '00:00' isn't among the choices, as the day starts at '00:01', so it comes back unchanged.
test('times read by the 12-hour clock, if they are among the choices', () => {
  expect(['00:01', '12:00', '23:59', '00:00'].map(timeFormat)).toEqual([
    '12:01 AM',
    '12:00 PM',
    '11:59 PM',
    '00:00',
  ])
})

// The product has no `cv_comm`, so at most two lines come: Attribution with '£12' and the campaign
// with '$12'.
test('only Attribution pays in the currency of the marketplace, and only it is hidden', () => {
  const pay = { commission_rate: '12.50', commission_value: 12 }
  const product = { id: 1, m_id: 1, name: '', ori_price: 9, ori_currency_symbol: '£', ...pay, acc_info: pay }
  const payouts = (hides: boolean) => commissionLines(product, hides, true).map(({ payout }) => payout)
  expect([payouts(false), payouts(true)]).toEqual([['£12', '$12'], ['$12']])
})

// An empty lower end is sent as 0, while an empty upper end stays empty.
test.each([
  ['10', '', 'percent', { off_type: 'percent', off_min: '10', off_max: '' }],
  ['', 'max', 'amount', { off_type: 'amount', off_min: 0, off_max: 'max' }],
  ['1.5', '', 'amount', 'notWhole'],
  ['9', '3', 'percent', 'reversed'],
] as const)('a discount typed from "%s" to "%s"', (min, max, unit, sent) => {
  // A string is the name of a mistake; anything else is a choice, which is checked in the form a
  // request would carry.
  const read = typedDiscount(min, max, unit)
  expect(
    typeof read === 'string'
      ? read
      : requestFields([{ field: 'off', title: '', kind: 'discount' }], { off: [read] }),
  ).toEqual(sent)
})

test.each(['1', '02', '2.5', ''])('"%s" is no rank', (typed) => expect(typedRank(typed)).toBe('badRank'))
