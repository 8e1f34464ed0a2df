/*
 * Sends selected ids through `ticksFrom` and back through `idsFrom`. The answer follows the order
 * of `categories` and uses their own ids, so `[13, 11]` returns as `[11, 13]` and the text `'12'`
 * as a number.
 */
import { expect, it } from 'vitest'
import { idsFrom, ticksFrom } from './categories'

const categories = [
  { id: 1, children: [{ id: 11 }, { id: 12 }, { id: 13 }] },
  { id: 2, children: [] },
  { id: 3 },
  { id: 4, children: [{ id: 41 }] },
]

it.each([
  ['a whole parent as its own id', [11, 12, 13], [1]],
  ['two of three children as theirs', [13, 11], [11, 13]],
  ['a parent as all its children', [1], [1]],
  ['ids that come as texts', ['12', '2'], [12, 2]],
  ['categories without children', [3, 2], [2, 3]],
  ['an only child as its parent', [41], [4]],
  ['nothing for ids that are gone', [99], []],
])('reads and answers %s', (_, selected, expected) => {
  expect(idsFrom(categories, ticksFrom(categories, selected))).toEqual(expected)
})
