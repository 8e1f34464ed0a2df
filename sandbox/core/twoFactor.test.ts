/*
 * Pins currentCode to two known samples, passing seconds times 1000 because it counts in
 * milliseconds.
 */
import { expect, it } from 'vitest'
import { currentCode } from './twoFactor'

it.each([
  [59, '287082'],
  [1_111_111_109, '081804'],
])('shows what authenticator apps show, by the samples of RFC 6238 (second %i)', (second, code) => {
  expect(currentCode({ secret: 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ' }, second * 1000)).toBe(code)
})
