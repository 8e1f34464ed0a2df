/*
 * Checks the password rule at its edges: `abcdefg1` has just the eight characters needed,
 * `abcde12` only seven.
 */
import { expect, it } from 'vitest'
import { isSoundPassword } from './passwordRule'

// `пароль123` is long enough and has digits, but only A to Z count as letters.
it.each([
  ['abcdefg1', true],
  ['1234567a!', true],
  ['abcdefgh', false],
  ['12345678', false],
  ['abcd 123', false],
  ['abcde12', false],
  ['пароль123', false],
])('%s: %s', (password, expected) => {
  expect(isSoundPassword(password)).toBe(expected)
})
