/*
 * Checks which addresses may be followed after signing in, and which brand a referring address
 * names. Accepted addresses come back in full, resolved against the stubbed origin; refused ones
 * give undefined.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { ownAddress, referringBrand } from './jump'

// The tested code reads `location.origin`, which a `URL` object has too, so it can take the place
// of the browser's `location`.
beforeEach(() => void vi.stubGlobal('location', new URL('https://app.example.com/brand/login?x=1')))

// `/brand/..%2Ftrack` is refused because decoding makes it `/brand/../track`, whereas
// `/.//other.site/` stays a path on this host and passes.
it.each([
  ['/brand/dashboard?month=3#top', 'https://app.example.com/brand/dashboard?month=3#top'],
  ['https://app.example.com/brand/reports', 'https://app.example.com/brand/reports'],
  ['/./', 'https://app.example.com/'],
  ['/.//other.site/', 'https://app.example.com//other.site/'],
  ['//other.site', undefined],
  ['/\\other.site', undefined],
  ['/\t/other.site', undefined],
  ['/tracker?url=/track', 'https://app.example.com/tracker?url=/track'],
  ['/brand/tools/track?url=100%', 'https://app.example.com/brand/tools/track?url=100%'],
  ['/track?url=https://other.site', undefined],
  ['https://app.example.com/track/5c1f?url=https://other.site', undefined],
  ['/brand/../Track#top', undefined],
  ['/.//track%20?url=https://other.site', undefined],
  ['/%74rack%2F5c1f', undefined],
  ['/%2e%2Ftrack', undefined],
  ['/brand/..%2Ftrack', undefined],
  ['/brand/%2E%2E%5Ctrack', undefined],
  ['https://other.site/brand/dashboard', undefined],
  ['https://app.example.com.other.site/', undefined],
  ['https://app.example.com@other.site/', undefined],
  ['http://app.example.com/brand/dashboard', undefined],
  ['javascript:alert(1)', undefined],
  ['blob:https://app.example.com/7a3c', undefined],
  ['https://[', undefined],
  ['', undefined],
  [['/brand/a', '/brand/b'], undefined],
  [undefined, undefined],
])('%s: %s', (jump, expected) => {
  expect(ownAddress(jump)).toBe(expected)
})

// The empty parameter in `?&id=42` is skipped, so the id is still found. An undefined address
// falls back to the bare origin, whose path `/` names no brand.
it.each([
  ['https://app.example.com/publisher/merchants_detail?&id=42', '42'],
  ['https://other.site/publisher/merchants_detail?&id=42', null],
  ['https://app.example.com/partner/payments?id=42', null],
  [undefined, null],
])('%s comes from the brand %s', (refer, brand) => {
  expect(referringBrand(refer)).toBe(brand)
})
