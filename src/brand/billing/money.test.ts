import { expect, it } from 'vitest'
import { centsOf, withSymbol } from './money'

it.each([
  ['1,234.50', 123450],
  [1234.5, 123450],
  ['-12.00', -1200],
  [0.1 + 0.2, 30],
  ['', NaN],
  ['12 USD', NaN],
  [undefined, NaN],
])('reads %o as %d cents', (amount, cents) => expect(centsOf(amount)).toBe(cents))

it('puts the minus before the symbol, and leaves the digits alone', () => {
  expect([withSymbol('-12.00', '€'), withSymbol('1,250.5', '$')]).toEqual(['-€12.00', '$1,250.5'])
})
