/*
 * Runs addresses through `encodeAddress` and `framedAddress` together, with one allowed host and
 * https as the application's own protocol. Another port, a longer host name, a name before an @
 * and a bare path must all give an empty string.
 */
import { expect, test } from 'vitest'
import { encodeAddress, framedAddress } from './frame'

const framed = (encoded: unknown) => framedAddress(encoded, ['media.example'], 'https:')

test.each([
  ['https://media.example/edit?for=茶', true],
  [`${location.origin}/track?url=https%3A%2F%2Fevil.example`, false],
  ['http://media.example/edit', false],
  ['https://media.example:9000/', false],
  ['https://media.example.evil.example/', false],
  ['https://media.example@evil.example/', false],
  ['javascript:alert(1)', false],
  ['/brand/dashboard', false],
])('%s may be framed: %s', (address, isTaken) => {
  // Compared with the parsed `href`, since 茶 comes back percent-encoded.
  expect(framed(encodeAddress(address))).toBe(isTaken ? new URL(address).href : '')
})

test('no host named, none framed', () =>
  expect(framedAddress(encodeAddress(`${location.origin}/a/page`))).toBe(''))

test('what is no Base64 is no address', () => expect([undefined, '%%%'].map(framed)).toEqual(['', '']))
