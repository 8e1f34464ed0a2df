/*
 * Checks which slice of a three-column list is drawn at several scroll offsets.
 */
import { expect, it } from 'vitest'
import { drawnItems } from './drawnItems'

it.each([
  ['at the top', 0, [0, 75]],
  ['in the middle of a row', 99 * 27 + 13, [282, 357]],
  ['far down', 100 * 27, [285, 360]],
  ['pulled beyond the top, as phones do', -80, [0, 75]],
])('draws what is in sight %s', (_, scrollTop, items) => {
  // 400 / 27 rounds up to 15 rows, and margins make 25; offset 2686 starts at row 99 - 5 = 94,
  // hence 282 to 357.
  expect(drawnItems(scrollTop, { itemHeight: 27, containerHeight: 400, grid: 3 })).toEqual(items)
})
