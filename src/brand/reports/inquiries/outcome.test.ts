/*
 * Pins `outcomeOf` over reasons and order states, with one reason given as a number, since reasons
 * are compared as text.
 */
import { expect, it } from 'vitest'
import { outcomeOf } from './outcome'

it.each([
  ['1', undefined, 'add'],
  ['1', 'new', undefined],
  ['2', undefined, 'add'],
  ['3', 'new', 'update'],
  ['2', 'effective', 'submit'],
  [3, 'void', 'submit'],
])('reason %s with a tracked order %s offers %s', (reason, status, outcome) => {
  expect(outcomeOf(reason, status)).toBe(outcome)
})
