/*
 * Checks the label and figure of a commission, and the dashes that stand for missing figures.
 */
import { expect, it } from 'vitest'
import { commissionOf, mainFigures } from './figures'

it.each([
  ['8%', 'Commission', '8%'],
  ['Revenue share 14%', 'Revenue share', '14%'],
  ['share 10% share 20%', 'Revenue share', '10%'],
  ['', 'Commission', '--'],
  [null, 'Commission', '--'],
])('%o is told as a commission', (per_sale, label, value) => {
  expect(commissionOf({ per_sale })).toMatchObject({ label, value })
})

// CR '0' is a real figure and keeps its sign, since a percentage counts as missing only when it is
// empty, null or undefined.
it('writes no percent sign without a figure', () => {
  const figures = mainFigures({ per_sale: '', day_30_epc: '', CR: '0', acceptance: '' })
  expect(figures.map(({ value }) => value)).toEqual(['--', '--', '0%', '--'])
})
