/*
 * Pins down which drops in the rule list are allowed and which sort each allowed one gets, using
 * one set of five rows.
 */
import { expect, it } from 'vitest'
import { type RuleRow, sortOfDrop } from './rows'

/**
 * Place 0 is the default rule, and only place 4 carries the white-ASIN flag.
 */
const rows = ['default', 'special', 'special', 'special', 'special'].map(
  (type, place) => ({ type, is_white_asin_commission: place === 4 }) as RuleRow,
)

// An `undefined` sort means that the drop is refused.
it.each([
  ['cps', 'normal', 3, 1, 0],
  ['cpi', 'normal', 1, 3, 2],
  ['cps', 'normal', 3, 0, undefined],
  ['cps', 'normal', 0, 2, undefined],
  ['cps', 'normal', 1, 4, undefined],
  ['cps', 'normal', 4, 1, undefined],
  ['cps', 'expire', 3, 1, undefined],
  ['associate', 'expire', 3, 0, 0],
  ['cpc', 'normal', 1, 4, 4],
  ['cpc', 'normal', 0, -1, undefined],
] as const)('%s, %s view: row %d dropped at %d has the sort %s', (model, view, from, to, sort) =>
  expect(sortOfDrop(rows, from, to, model, view)).toBe(sort),
)
