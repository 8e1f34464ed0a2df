import { expect, test } from 'vitest'
import { contactPieces } from './contact'

test.each([
  [{ type: '1', sign: '$', amount: 5 }, 'You paid *Ida* a bonus of *$5.00*'],
  [{ type: 4, campaign_name: 'May' }, '*Ida* has *terminated* the relationship on *May*'],
  [{ type: '9' }, ''],
])('%j is said so', (entry, sentence) => {
  expect(
    contactPieces(entry, 'Ida')
      .map((piece, place) => (place % 2 ? `*${piece}*` : piece))
      .join(''),
  ).toBe(sentence)
})
