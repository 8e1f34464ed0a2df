import { expect, it } from 'vitest'
import { addressToTell } from './visits'

it.each([
  ['/partner/reset/update?token=secret&utm_source=mail', '/partner/reset/update?utm_source=mail'],
  ['/brand/signup?gclid=1&email=a@b.example#x', '/brand/signup?gclid=1'],
])('tells %s as %s', (address, told) => {
  expect(addressToTell(new URL(address, 'https://app.example'))).toBe(`https://app.example${told}`)
})
