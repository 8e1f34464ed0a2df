/*
 * Pins down how loosely shaped rows, lists and summaries are read, and how figures are written.
 * The tables of cases feed plain objects to pure functions, so no mocks or set-up are needed and
 * the order of the tests does not matter.
 */
import { expect, it } from 'vitest'
import { figureText } from './metrics'
import { barOf, comparedIn, comparedSums, optionOf, pageOf, partnerQuery } from './reading'

// `toMatchObject` checks only the members listed. In the second case `sales` is present but null,
// so the value is 0 and `metric_value` of 35 is not used; in the last, `1,200` is no number and
// also gives 0.
it.each([
  [
    { creator_name: 'Ada', sales: '12.5', qx_joined: 'Yes' },
    { name: 'Ada', value: 12.5, qxJoined: true },
  ],
  [
    { sales: null, metric_value: 35, qx_joined: 'no' },
    { name: '—', value: 0, qxJoined: false },
  ],
  [
    { campaign_name: 'Spring', campaign_id: 77, metric_value: '35', qx_joined: '0' },
    { value: 35, subtitle: '77', qxJoined: false },
  ],
  [
    { product_name: 'Buds', asin: 'B01', product_image: 'b.png', sales: '1,200' },
    { value: 0, subtitle: 'B01', image: 'b.png' },
  ],
])('the bar of %j', (row, bar) => expect(barOf(row, 'sales')).toMatchObject(bar))

// The numeric string `1` counts as type 1 and leads to `cid`. The last two cases give nothing for
// different reasons: one creator is not joined, the other is joined but has neither id.
it.each([
  [{ qx_joined: 1, atype: '1', publisher_site_id: 88, publisher_uid: 5 }, { cid: 88 }],
  [{ qx_joined: true, atype: 2, publisher_site_id: 88, publisher_uid: 901 }, { uid: 901 }],
  [{ qx_joined: 'no', atype: 2, publisher_uid: 901 }, undefined],
  [{ qx_joined: 'yes' }, undefined],
])('the way to the partner of %j', (row, query) => expect(partnerQuery(row)).toEqual(query))

// A null `id` falls through to `campaign_id`, while a present one wins over it. A row's own
// `label` beats the composed `Spring (77)` form, and an option without any campaign fields falls
// back to `value` and `title`.
it.each([
  ['campaign', { id: null, campaign_id: 77, campaign_name: 'Spring' }, '77', 'Spring (77)'],
  ['campaign', { id: 12, campaign_id: 77, label: 'Own words' }, '12', 'Own words'],
  ['campaign', { value: 4, title: 'Summer' }, '4', 'Summer'],
  ['asin', { asin: 'B01' }, 'B01', 'B01'],
  ['creator', { creator_name_md5: 'ab12' }, 'ab12', 'ab12'],
] as const)('the %s option of %j', (subject, row, value, label) =>
  expect(optionOf(subject, row)).toEqual({ value, label }),
)

it('reads lists in each of their forms', () => {
  // A bare array and a wrapped list without a total count their own rows; a given total of 9
  // stands although only one row came; null is an empty page.
  expect(
    [[1], { list: [1] }, { data: [1], total_size: 9 }, null].map((one) => pageOf(one).total_size),
  ).toEqual([1, 1, 9, 0])
})

it('reads a summary, and works out the growth of sums', () => {
  expect(comparedIn({ spend: 120 }, 'spend')).toEqual({ value: 120 })
  const chart = {
    sum: { total_revenue: 50, orders: 3, spend: 8 },
    compare_sum: { total_revenue: -100, total_orders: 0 },
  }
  // Revenue goes from -100 to 50, a rise of 150 on a base of 100, hence 150. Orders were 0 before
  // and spend has no earlier sum, so neither has a growth rate.
  expect((['revenue', 'orders', 'spend'] as const).map((key) => comparedSums(chart, key))).toEqual([
    { value: 50, compare_value: -100, growth_rate: 150 },
    { value: 3, compare_value: 0, growth_rate: null },
    { value: 8, growth_rate: null },
  ])
})

it.each([
  [null, 'count', '—'],
  ['n/a', 'money', 'n/a'],
  [0, 'money', '$0.00'],
  [-12.5, 'money', '-$12.50'],
  ['1363.92', 'percent', '1,363.92%'],
  [3.456, 'percent', '3.456%'],
] as const)('writes %j as %s', (value, kind, text) => expect(figureText(value, kind)).toBe(text))
