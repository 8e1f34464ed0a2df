/*
 * Plays launches of the app against a mocked phone and server. `launch` fills the secure storage,
 * sets what `fetch` answers and runs `restoreNativeSession`; the table then checks the outcome,
 * the number of requests and whether the token is still stored. The last test takes the token from
 * the cookies instead.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { cookieNames, cookies } from '@/core/storage'
import { restoreNativeSession } from './session'

/**
 * Hoisted because `vi.mock` is moved above the imports. The mocks read `phone.stored` at each
 * call, so `launch` can put a new map in its place.
 */
const phone = vi.hoisted(() => ({ stored: new Map<string, string>(), authenticate: vi.fn() }))
vi.mock('@aparajita/capacitor-secure-storage', () => ({
  SecureStorage: {
    // A missing key rejects, which `secureGet` has to turn into null.
    get: async (key: string) => phone.stored.get(key) ?? Promise.reject(new Error('nothing there')),
    remove: async (key: string) => phone.stored.delete(key),
  },
}))
vi.mock('@aparajita/capacitor-biometric-auth', () => ({ BiometricAuth: phone }))

const answers = (code: number) => async () => Response.json({ code, data: { uid: 7 } })

function launch(stored: Record<string, string>, server: () => Promise<Response>) {
  phone.stored = new Map(Object.entries(stored))
  // The biometric prompt is always cancelled here, so a launch gets past the lock only where the
  // lock is off.
  phone.authenticate.mockRejectedValue(new Error('cancelled'))
  vi.stubGlobal('fetch', vi.fn(server))
  return restoreNativeSession()
}
// Cookies outlive a test, and `getAuthToken` falls back on them, so a leftover would sign in the
// next case.
afterEach(() => {
  vi.unstubAllGlobals()
  for (const name of Object.values(cookieNames)) cookies.remove(name)
})

/**
 * The spaces around the token are there to be trimmed: `inside` expects "abc".
 */
const ida = { native_role: 'partner', partner_auth_token: ' abc ' }
const signIn = { path: '/partner/login', role: 'partner' }
const inside = { path: '/partner/dashboard', role: 'partner', token: 'abc', userInfo: { uid: 7 } }

// The last column counts requests: 0 where the launch ends before the server is asked, 1 where the
// answer or its absence decides.
it.each([
  ['no role', { partner_auth_token: 'abc' }, answers(0), { path: '/brand/login' }, 0],
  ['a blank token', { ...ida, partner_auth_token: ' ' }, answers(0), signIn, 0],
  ['a cancelled prompt', { ...ida, biometric_enabled: '1' }, answers(0), signIn, 0],
  ['a lock that is not on', { ...ida, biometric_enabled: 'true' }, answers(0), inside, 1],
  ['no line', ida, () => Promise.reject(new TypeError('offline')), signIn, 1],
  ['a failing server', ida, async () => Response.json({ code: 1 }, { status: 502 }), signIn, 1],
  ['an answer that says nothing', ida, async () => Response.json({}), signIn, 1],
  ['an ended session', ida, answers(10013), { ...signIn, cleared: true }, 1],
])('starts after %s', async (_, stored, server, outcome, requests) => {
  expect(await launch(stored, server)).toEqual(outcome)
  expect(fetch).toHaveBeenCalledTimes(requests)
  // Only the outcome with `cleared` may lose the token; being offline or a 502 must leave it for
  // the next launch.
  expect(phone.stored.has('partner_auth_token')).toBe(!('cleared' in outcome))
})

it("falls back on a brand's cookies", async () => {
  cookies.write(cookieNames.brandToken, 'xyz')
  cookies.write(cookieNames.brandId, '12')
  expect(await launch({ native_role: 'brand' }, answers(0))).toMatchObject({ path: '/brand/dashboard' })
  expect(vi.mocked(fetch).mock.calls[0]![1]!.headers).toMatchObject({
    Authorization: 'xyz',
    'Running-Mode': 'brand',
    'Bg-Target-Brand-Id': '12',
  })
})
