/*
 * Checks how link parameters are previewed and when they are refused.
 */
import { expect, it } from 'vitest'
import { divide, previewOf, problemOf } from './parameters'

// The third row keeps a value from an earlier choice, which the preview ignores because its type
// isn't CUSTOM.
it.each([
  [{ name: 'my param', type: 'CUSTOM', value: 'spring' }, 'my_param=spring'],
  [{ name: 'a', type: 'CHANNEL_ID' }, 'a={PUBLISHER_ID}'],
  [{ name: 'a', type: 'PUBLISHER_ID', value: 'left over' }, 'a={PUBLISHER_GROUP_ID}'],
  [{ name: 'a', type: 'UID3' }, 'a={UID3}'],
])('%j is previewed as %s', (row, part) =>
  expect(previewOf([row])).toBe(`https://{YOUR_URL}/?qxtid={Track_Code}&${part}`),
)

// Empty words mean that nothing is refused. The last case has both an incomplete and a miswritten
// row, and shows that the complaint about characters comes first.
it.each([
  [[{ name: 'ref-id_2', type: 'CUSTOM', value: 'spring24' }], ''],
  [[{ name: 'utm_source', type: 'CUSTOM', value: 'two words' }], ''],
  [[{ name: 'my param', type: 'UID' }], 'Use only'],
  [[{ name: 'a', type: 'CUSTOM', value: 'two words' }], 'Use only'],
  [[{ name: 'utm_source', type: 'CUSTOM', value: '' }], 'Fill in'],
  [[{ name: 'a' }], 'Fill in'],
  [[{ name: 'utm_source' }, { name: 'my param', type: 'UID' }], 'Use only'],
])('%j is refused with "%s"', (rows, words) =>
  expect(problemOf(divide(rows))).toEqual(words ? expect.stringContaining(words) : undefined),
)
