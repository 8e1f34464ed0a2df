import { expect, it } from 'vitest'
import { isEmail, isUserName, isWebsite } from './brandRules'

it.each([
  ['ash_42', true],
  ['a'.repeat(30), true],
  ['a'.repeat(31), false],
  ['ash42', false],
  ['ash-brien', false],
  ['ash brien', false],
])('%s as a user name: %s', (text, expected) => {
  expect(isUserName(text)).toBe(expected)
})

it.each([
  ["o'brien@mail.example.com", true],
  ['ash@localhost', false],
  ['ash@example.com.', false],
  ['ash example@example.com', false],
])('%s as an e-mail address: %s', (text, expected) => {
  expect(isEmail(text)).toBe(expected)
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
