/*
 * Checks that blank parts leave no stray separator, that ids match as text or number, and that an
 * unknown country gives nothing.
 */
import { expect, it } from 'vitest'
import { addressLine } from './addressLine'

it.each([
  [{ address2: 'Flat 2' }, '1 Elm St,Flat 2,Ely,Canada'],
  [{ address2: null, state: '  ' }, '1 Elm St,Ely,Canada'],
  [{ country_id: 9 }, ''],
])('writes an address with %j', (more, line) => {
  const place = { address1: '1 Elm St', city: 'Ely', country_id: '4', ...more }
  expect(addressLine(place, [{ id: 4, name_en: 'Canada' }])).toBe(line)
})
