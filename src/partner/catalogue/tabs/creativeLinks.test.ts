/*
 * Checks the tracking link and the HTML that partners copy for pictures and coupons. The link
 * cases look at how the destination and the partner's mark are encoded and which host is used. The
 * code cases look at quotes in addresses, at schemes other than http and https, and at missing
 * parts.
 */
import { expect, it, vi } from 'vitest'
import { APP_CONFIG } from '@/core/settings'
import { couponCode, creativeLink, pictureCode } from './creativeLinks'

const basics = { mid: '11842', bid: 77, pid: 'QX00070001' }
/**
 * In a browser the link starts at the page's own origin, which the test therefore reads instead of
 * writing it out.
 */
const start = `${location.origin}/track?mid=11842&bid=77&pid=QX00070001&plugs_id=8`

// Were the destination's "&" and "#" not encoded, "b=2" would become a parameter of the tracking
// link and "#top" its fragment. The mark "a&b" would break in the same way.
it.each([
  [{ url: 'https://shop.example/' }, '&url=https%3A%2F%2Fshop.example%2F'],
  [
    { url: 'https://shop.example/s?a=1&b=2#top', uid: 'a&b' },
    '&uid=a%26b&url=https%3A%2F%2Fshop.example%2Fs%3Fa%3D1%26b%3D2%23top',
  ],
])('keeps the destination whole in a tracking link: %j', (more, end) => {
  expect(creativeLink({ ...basics, ...more })).toBe(start + end)
})

it('leads to a host that others reach when the link is taken in the phone app', () => {
  // The user agent makes the code take itself for the phone app, where the configured host
  // replaces the page's origin.
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Quillanderix/1.0')
  vi.spyOn(APP_CONFIG, 'AFF_HOST', 'get').mockReturnValue('https://go.example')
  expect(creativeLink({ ...basics, url: '' })).toMatch(/^https:\/\/go\.example\/track\?mid=11842/)
})

const [LINK, PICTURE] = ['https://go.example/l', 'https://a.example/b.png']
/**
 * The expected markup for one linked picture; coupon cases put two of them together.
 */
const shown = (src: string) => `<a target="_blank" href="${LINK}"><img src="${src}" border="0" /></a>`

// A quote in the picture's address comes out as %22 and one in the link as an entity, so neither
// ends its attribute. Where the link or the picture can't be used, the result is empty text rather
// than half a tag.
it.each([
  [pictureCode(LINK, PICTURE), shown(PICTURE)],
  [pictureCode(LINK, `${PICTURE}"onerror="alert(1)`), shown(`${PICTURE}%22onerror=%22alert(1)`)],
  [pictureCode(`${LINK}"onclick="x`, PICTURE), shown(PICTURE).replace('/l', '/l&quot;onclick=&quot;x')],
  [pictureCode(LINK, 'javascript:alert(1)'), ''],
  [pictureCode('javascript:alert(1)', PICTURE), ''],
  [pictureCode(LINK), ''],
  [couponCode(LINK, []), ''],
  [couponCode('', [PICTURE, PICTURE]), ''],
  [couponCode(LINK, [PICTURE, `${PICTURE}?2`]), `${shown(PICTURE)}\r\n${shown(`${PICTURE}?2`)}`],
])('writes code that is safe on any page: %s', (code, expected) => {
  expect(code).toBe(expected)
})
