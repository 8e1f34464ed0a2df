/*
 * Checks how a rate's text is split into kind and figure, and how a missing figure is shown.
 */
import { expect, it } from 'vitest'
import { commissionOf, percent } from './commission'

// Two shares split into '', ' 10% ' and ' 20%'; the second piece is the one told.
it.each([
  ['8%', { isShare: false, text: '8%' }],
  ['Revenue share 14%', { isShare: true, text: '14%' }],
  ['share 10% share 20%', { isShare: true, text: '10%' }],
  ['', { isShare: false, text: '--' }],
  [null, { isShare: false, text: '--' }],
])('%o is told as a commission', (per_sale, told) => {
  expect(commissionOf(per_sale)).toEqual(told)
})

it('writes no percent sign without a figure', () => {
  expect([3.5, '0', '', null].map(percent)).toEqual(['3.5%', '0%', '--', '--'])
})
