/*
 * Checks how a history of rates is cut into coloured stretches and which two values bound its
 * axis.
 */
import { expect, it } from 'vitest'
import { scaleOf, stretchesOf } from './history'

const pointsOf = (rules: string) =>
  [...rules].map((rule) => ({
    commission_rate: 5,
    datetime: '',
    rule_type: rule === 's' ? 'special' : 'normal',
  }))

// In nnsn the special point 2 colours 1-2, but 2-3 ends the line and so follows the change of -2.
it.each([
  ['n', 0, ''],
  ['nn', 0, '0-1 fell'],
  ['snns', 2, '0-2 base, 2-3 rose'],
  ['nnsn', -2, '0-1 base, 1-2 special, 2-3 fell'],
  ['nsnnn', 1, '0-2 special, 2-3 base, 3-4 rose'],
])('colours the rules %s with a change of %i', (rules, change, expected) => {
  const stretches = stretchesOf(pointsOf(rules), change)
  expect(stretches.map(({ from, to, tone }) => `${from}-${to} ${tone}`).join(', ')).toBe(expected)
})

// Equal rates would leave no height, so the axis starts at 0.
it.each([
  [[8], 0, 8],
  [[8, 8], 0, 8],
  [[0, 0], 0, 5],
  [[12, 8, 10], 8, 12],
])('draws %j from %i to %i', (rates, min, max) => {
  expect(scaleOf(rates)).toEqual({ min, max, interval: max - min })
})
