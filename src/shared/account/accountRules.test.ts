/*
 * Pins down which e-mail addresses and partner passwords are accepted.
 */
import { expect, it } from 'vitest'
import { isEmail, isPartnerPassword } from './accountRules'

// A host needs no dot, but each dot needs a label after it.
it.each([
  ["o'brien@example.com", true],
  ['ida+porch@mail.example.co.uk', true],
  ['ida@localhost', true],
  ['o’brien@example.com', false],
  ['ida@example..com', false],
  ['ida@', false],
  ['ida,ben@example.com', false],
  ['ida brandt@example.com', false],
])('%s as an e-mail address: %s', (text, expected) => {
  expect(isEmail(text)).toBe(expected)
})

// Only the first eight characters are held to the allowed set, so a later space passes. "walnut4="
// fails for want of a special character.
it.each([
  ['walnut4!', true],
  ['walnut42-and more', true],
  ['wal 42!nuts', false],
  ['walnut42', false],
  ['walnut4=', false],
  ['walnuts!', false],
  ['1234567!', false],
  ['walnu4!', false],
])('%s as a password: %s', (text, expected) => {
  expect(isPartnerPassword(text)).toBe(expected)
})
