import { expect, it } from 'vitest'
import { canonicalPowParams } from './pow'

it.each([
  [undefined, ''],
  [{}, '{}'],
  [{ search_word: ' Foo ', Page: 2 }, '{"page":"2","search_word":"foo"}'],
  [{ a: 1, n: 5, t: 6, h: 'x', d: 4, missing: null, absent: undefined }, '{"a":"1"}'],
  [{ on: true, Ids: ['A'] }, '{"ids":["A"],"on":true}'],
])('reads %o as %s', (params, canonical) => {
  expect(canonicalPowParams(params)).toBe(canonical)
})
