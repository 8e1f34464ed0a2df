import { expect, it } from 'vitest'
import { previewOf, problemOf } from './parameters'

it.each([
  [{ name: 'my param', type: 'CUSTOM', value: 'spring' }, 'my_param=spring'],
  [{ name: 'a', type: 'CHANNEL_ID' }, 'a={PUBLISHER_ID}'],
  [{ name: 'a', type: 'PUBLISHER_ID', value: 'left over' }, 'a={PUBLISHER_GROUP_ID}'],
  [{ name: 'a', type: 'UID3' }, 'a={UID3}'],
])('%j is previewed as %s', (row, part) =>
  expect(previewOf([row])).toBe(`https://{YOUR_URL}/?qxtid={Track_Code}&${part}`),
)

it.each([
  [{ name: 'ref-id_2', type: 'CUSTOM', value: 'spring24' }, true, true],
  [{ name: 'my param', type: 'UID' }, true, false],
  [{ name: 'a', type: 'CUSTOM', value: 'two words' }, true, false],
  [{ name: 'utm_source', type: 'CUSTOM', value: 'two words' }, false, true],
  [{ name: 'utm_source', type: 'CUSTOM', value: '' }, false, false],
  [{ name: 'a' }, true, false],
])('%j (own: %s) can be saved: %s', (row, isCustom, passes) => expect(!problemOf(row, isCustom)).toBe(passes))
