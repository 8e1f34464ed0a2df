/*
 * Checks how long a token counts as valid and how the state protects the way back from WeChat,
 * using the browser's storage and a faked clock. Local storage is emptied after each test, as a
 * token left there would reach the next one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { authorisationAddress, hasValidToken, isOwnState, keepToken } from './wechat'

vi.mock('@/core/toast', () => ({ toast: {} }))

const now = 1_800_000_000

// The clock stands 0.4 s past `now`. Both floor and round bring that back to `now`, so a lifetime
// of 7200 gives exactly now + 7200.
beforeEach(() => void vi.useFakeTimers({ now: now * 1000 + 400 }))
afterEach(() => {
  vi.useRealTimers()
  localStorage.clear()
})

it.each([
  ['', String(now + 1), false],
  ['token', '', false],
  ['token', String(now), false],
  ['token', String(now + 1), true],
])('token "%s" that runs out at "%s": valid %s', (token, expire, isValid) => {
  localStorage.setItem('qx_wechat_access_token', token)
  if (expire) localStorage.setItem('qx_wechat_token_expire', expire)
  expect(hasValidToken()).toBe(isValid)
})

it('keeps a token for as long as WeChat says', () => {
  keepToken({ access_token: 'token', expires_in: 7200 })
  expect(localStorage.getItem('qx_wechat_token_expire')).toBe(String(now + 7200))
})

it('comes back from WeChat once, with the target that it left with', () => {
  const { searchParams } = new URL(authorisationAddress('bills & more'), location.origin)
  const back = new URL(searchParams.get('redirect_uri')!)
  // The `&` checks the encoding of the target inside the inner address: unencoded there, it would
  // end the parameter after 'bills '.
  expect([back.pathname, back.searchParams.get('redirect')]).toEqual([
    '/brand/mobile/callback',
    'bills & more',
  ])
  const state = searchParams.get('state')
  // The first call removes the kept state, so the same value fails the second time.
  expect([isOwnState(state), isOwnState(state)]).toEqual([true, false])
  authorisationAddress('bills')
  expect(isOwnState(state)).toBe(false)
})
