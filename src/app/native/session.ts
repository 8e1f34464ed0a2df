/*
 * Finds out at launch whether a stored session still holds, and gives back the first page with the
 * role, token and account. `restoreNativeSession` reads the role, then the token, passes the
 * biometric lock and only then asks the server. Each step that fails leads to a login page, so the
 * checks must keep this order.
 */
import type { ApiResponse } from '@/core/api'
import { DEFAULT_LANG, getCurrentLang } from '@/core/i18n/languages'
import type { NativeSession } from '@/core/native'
import type { RunMode } from '@/core/runMode'
import { ACCOUNT_TIMEOUT_MS } from '@/core/session/commonConfig'
import { APP_CONFIG } from '@/core/settings'
import { cookieNames, cookies } from '@/core/storage'
import { authenticateWithBiometric, isBiometricEnabled } from './biometrics'
import { quietly } from './platform'
import {
  AUTH_TOKEN_KEY,
  NATIVE_ROLE_KEY,
  PARTNER_AUTH_TOKEN_KEY,
  secureGet,
  secureRemove,
} from './secureStorage'

const places = {
  brand: { key: AUTH_TOKEN_KEY, cookie: cookieNames.brandToken },
  partner: { key: PARTNER_AUTH_TOKEN_KEY, cookie: cookieNames.partnerToken },
}

/**
 * `||` and not `??`: an empty stored token falls back on the cookie too.
 */
const getAuthToken = async (role: RunMode) =>
  (await secureGet(places[role].key)) || cookies.read(places[role].cookie)

/** Goes past the API client: no side runs yet, and nothing is to be said or signed out. */
async function verifyStoredAuthToken(token: string, brandId: string, role: RunMode): Promise<ApiResponse> {
  const response = await fetch(`${APP_CONFIG.API_HOST}/api_admin.php?a=user/userInfo`, {
    headers: {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      Authorization: token,
      'Running-Mode': role,
      Lang: getCurrentLang() || DEFAULT_LANG,
      ...(brandId && { 'Bg-Target-Brand-Id': brandId }),
    },
    credentials: 'include',
    signal: AbortSignal.timeout(ACCOUNT_TIMEOUT_MS),
  })
  // Throws before the body is read, so an error page with a code in it can't pass for the server's
  // verdict and cost the token.
  if (!response.ok) throw new Error(`HTTP ${response.status}`)
  return response.json()
}

/** Decides where the app opens. Only the server's own no costs the token. */
export async function restoreNativeSession(): Promise<NativeSession> {
  const role = await secureGet(NATIVE_ROLE_KEY)
  if (role !== 'brand' && role !== 'partner') return { path: '/brand/login' }
  const signIn: NativeSession = { path: `/${role}/login`, role }

  // Trimmed before the check, so a token of blanks counts as none.
  const token = (await getAuthToken(role)).trim()
  if (!token) return signIn
  // The prompt comes before the request: after a refusal the token isn't sent, and it stays
  // stored.
  if ((await isBiometricEnabled()) && !(await authenticateWithBiometric())) return signIn

  const brandId = role === 'brand' ? cookies.read(cookieNames.brandId) : ''
  const answer = await quietly(verifyStoredAuthToken(token, brandId, role))
  // A timeout, a lost connection, a bad status or an answer without a code all end here with the
  // token kept. The test is for null because code 0 means success.
  if (answer?.code == null) return signIn
  if (answer.code === 0) return { path: `/${role}/dashboard`, role, token, userInfo: answer.data }
  // Any other code, such as 10013, ends the session. `secureRemove` swallows its own failure, so
  // storage trouble can't stop the launch.
  await secureRemove(places[role].key)
  return { ...signIn, cleared: true }
}
