/*
 * Checks that `moneyText` keeps the text around an amount, cuts extra decimals and returns
 * unreadable values as they came.
 */
import { expect, it } from 'vitest'
import { moneyText } from './walmart'

// The number 0 is written "-", but the text "0" counts as an amount and becomes "0.00".
it.each([
  ['$1234.5', '$1,234.50'],
  ['1,234.239 USD', '1,234.23 USD'],
  ['$-5', '$-5.00'],
  ['-$5.00', '-$5.00'],
  ['1.2.3', '1.2.3'],
  ['n/a', 'n/a'],
  ['0', '0.00'],
  [0, '-'],
  ['-', '-'],
  [undefined, '-'],
])('%s is written %s', (value, text) => {
  expect(moneyText(value)).toBe(text)
})
