import { expect, test } from 'vitest'
import { encodeAddress, framedAddress } from './frame'

const framed = (encoded: unknown) => framedAddress(encoded, ['media.example'], 'http://localhost:5173')

test.each([
  ['https://media.example/edit?for=茶', true],
  ['http://localhost:5173/a/page', true],
  ['http://media.example/edit', false],
  ['http://localhost:9000/', false],
  ['https://media.example.evil.example/', false],
  ['https://media.example@evil.example/', false],
  ['javascript:alert(1)', false],
  ['/brand/dashboard', false],
])('%s may be framed: %s', (address, isTaken) => {
  expect(framed(encodeAddress(address))).toBe(isTaken ? new URL(address).href : '')
})

test('what is no Base64 is no address', () => expect([undefined, '%%%'].map(framed)).toEqual(['', '']))
