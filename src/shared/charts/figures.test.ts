/*
 * Pins down how charts write counts, estimates and money.
 */
import { expect, it } from 'vitest'
import { asCount, asEstimate, asMoney } from './figures'

// The axis rounds, so 6060.47 becomes 6.1K. A minus goes before the currency symbol, and an
// estimate stays short in the tip too.
it.each([
  ['a count', asCount, 15300, '15.3K', '15,300'],
  ['a round count', asCount, 2_000_000, '2M', '2,000,000'],
  ['an estimate', asEstimate, 1500, '1.5K', '1.5K'],
  ['money', asMoney('$'), 6060.47, '$6.1K', '$6,060.47'],
  ['a refund', asMoney('US$'), -2000, '-US$2K', '-US$2,000.00'],
  ['money of an unknown currency', asMoney(), 8000, '8K', '8,000.00'],
])('%s is short on the axis and whole in the tip', (_, figures, value, axis, tip) => {
  expect([figures.axis(value), figures.tip(value)]).toEqual([axis, tip])
})
