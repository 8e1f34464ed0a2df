import { expect, it } from 'vitest'
import { accountRules, isWebsite } from './brandRules'

it.each([
  ['username', 'ash_42', true],
  ['username', 'a'.repeat(30), true],
  ['username', 'a'.repeat(31), false],
  ['username', 'ash42', false],
  ['username', 'ash-brien', false],
  ['username', 'ash brien', false],
  ['email', "o'brien@mail.example.com", true],
  ['email', 'ash@localhost', false],
  ['email', 'ash@example.com.', false],
  ['email', 'ash example@example.com', false],
] as const)('%s %s: %s', (field, text, expected) => {
  expect(!accountRules[field](text)).toBe(expected)
})

it.each([
  ['https://ash.example/shop', true],
  ['ash.example', true],
  ['例子.中国', true],
  ['https://', false],
  ['my shop', false],
  ['localhost', false],
  ['javascript:alert(1.2)', false],
])('%s as a website: %s', (text, expected) => {
  expect(isWebsite(text)).toBe(expected)
})
