/*
 * Checks the address at which a browser sign-in begins, by run mode and start, and the toast that
 * follows when the phone app's own sign-in window fails. The first test calls buildAuthUrl
 * directly; the second goes through signInWith with a providerToken that rejects, so the page is
 * not left.
 */
import { expect, it, vi } from 'vitest'
import { native } from '@/core/native'
import { type RunMode, setRunMode } from '@/core/runMode'
import { toast } from '@/core/toast'
import type { Provider } from '../auth.api'
import { type Start, buildAuthUrl, signInWith } from './thirdPartySignIn'

vi.mock('@/core/toast', () => ({ toast: { error: vi.fn() } }))

it.each<[RunMode, Start, string]>([
  ['brand', {}, ''],
  ['brand', { stepKey: 'Overseas', pid: '7' }, '&step=Overseas'],
  ['partner', { stepKey: '2' }, '&HTTP_RUNNING_MODE=partner'],
  ['partner', { pid: '7' }, '&HTTP_RUNNING_MODE=partner&pid=7'],
])('%s with %o begins at …%s', (mode, start, expected) => {
  setRunMode(mode)
  // The base lets an address without a host parse as well; only path and query are compared.
  const address = new URL(buildAuthUrl('google', start), location.href)
  expect(address.pathname + address.search).toBe(`/api_admin.php?a=user/google_login_auth${expected}`)
})

it.each<[Provider, string, string | undefined]>([
  ['google', 'popup_closed_by_user', undefined],
  ['apple', 'SIGN_IN_CANCELED', undefined],
  ['google', 'Something went wrong', 'Google login failed'],
  ['google', 'No account (12501)', 'Google login failed: No account (12501)'],
  ['facebook', 'E7', 'Facebook login failed'],
])("%s's own window on the phone ends with %s", async (provider, message, expected) => {
  // Rows that expect no toast read `lastCall` as undefined, so the calls of earlier rows have to
  // be gone.
  vi.mocked(toast.error).mockClear()
  native.providerToken = () => Promise.reject(new Error(message))
  await signInWith(provider, {})
  expect(vi.mocked(toast.error).mock.lastCall?.[0]).toBe(expected)
})
