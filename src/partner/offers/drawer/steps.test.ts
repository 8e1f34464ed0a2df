/*
 * Pins down, in two tables of cases, on which step a drawer is entered and when an address asks
 * for a product at all.
 */
import { expect, test } from 'vitest'
import { entryStep, productAsked } from './steps'

// Style 0 and a type of join are settled before the click is looked at. After them an avatar click
// sets open back to 1, even for style '2', which alone opens on 2.
test.each([
  [0, { click: 'avatar' }, 3, 3],
  [1, { type: 'join', click: 'avatar' }, 1, 3],
  [1, { type: 'link', click: 'avatar' }, 1, 2],
  [1, { type: 'link' }, 1, 1],
  ['2', { type: 'join' }, 2, 3],
  ['2', { click: 'avatar' }, 1, 2],
  ['2', {}, 2, 2],
])('style %s with %j is entered on %i and shows step %i', (style, query, open, step) => {
  expect(entryStep(style, query)).toEqual({ open, step })
})

test.each([
  [{ m_id: '9' }, undefined],
  [{ id: '5' }, '5'],
  [{ id: '5', m_id: '9', type: 'RateCard' }, undefined],
  [{ id: '5', type: 'Campaign' }, undefined],
  [{ id: '5', proposal_id: '5' }, undefined],
  [{ id: '5', proposal_id: '5', m_id: '9' }, '5'],
])('%j asks for the product %s', (query, id) => {
  expect(productAsked(query)).toBe(id)
})
