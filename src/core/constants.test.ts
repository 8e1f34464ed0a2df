/*
 * Checks the patterns of `formRegex` against whole texts, accepted and refused.
 */
import { expect, it } from 'vitest'
import { formRegex } from './constants'

// `shop.example.` fails because an address may not end in a dot, and `1.` because a point needs
// digits after it.
it.each([
  ['url', 'shop.example', true],
  ['url', 'https://shop.example/a?b=c#d', true],
  ['url', 'shop.example.', false],
  ['url', 'shop', false],
  ['url', 'javascript:alert(1)//shop.example', false],
  ['protocolUrl', 'shop.example', false],
  ['protocolUrl', 'http://shop.example', true],
  ['positive', '12.50', true],
  ['positive', '-1', false],
  ['positive', '1.', false],
  ['email', "o'brien@example.com", true],
  ['email', 'ida@example', false],
  ['phone', '19212345678', true],
  ['phone', '15412345678', false],
] as const)('%s of %s: %s', (pattern, text, fits) => expect(formRegex[pattern].test(text)).toBe(fits))
