/*
 * Checks how amounts that come as text are turned into figures, and when an old price is worth
 * showing beside the current one.
 */
import { expect, test } from 'vitest'
import { commissionFigure, hasOldPrice, roundedPayout, vantorFigure } from './figures'

const norm = (aff_ba_unit: string) => ({ aff_ba: '8.90', aff_ba_unit, aff_commission: '1.45' })

// Going through Number drops idle zeros, so '8.90' reads 8.9. MIX wins over a currency_id that
// would match, and an id that isn't listed leaves the figure without a sign.
test.each([
  [{}, '-'],
  [{ norm: norm('COMM') }, '8.9%'],
  [{ norm: norm('ORIC'), currency: 'MIX', currency_id: 3 }, 'MIX$8.9'],
  [{ norm: norm('ORIC'), currency: 'EUR', currency_id: '3' }, '€8.9'],
  [{ norm: norm('ORIC'), currency: 'XYZ', currency_id: 99 }, '8.9'],
  [{ norm: { ...norm('COMM'), aff_ba: '8.00' } }, '8%'],
  [{ norm: norm(' points') }, '8.9 points'],
])('the commission of %j reads %s', (product, figure) => {
  expect(commissionFigure(product, [{ id: 3, sign: '€' }])).toBe(figure)
})

test('the second commission has a unit of its own, and a payout is rounded to a tenth', () => {
  expect([vantorFigure(norm('%')), vantorFigure(norm('USD'))]).toEqual(['8.9%', '$8.9'])
  // 1.45 times 10 is 14.5, which rounds up to 15 and so gives 1.5.
  expect([roundedPayout(norm('%')), roundedPayout()]).toEqual(['$1.5', '-'])
})

test.each([
  ['0.00', false],
  ['10.00', false],
  [undefined, false],
  [12, true],
])('an old price of %s beside 10 is shown: %s', (old_price, isShown) => {
  expect(hasOldPrice({ price: 10, old_price })).toBe(isShown)
})
