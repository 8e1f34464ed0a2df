/*
 * Gets a token from the phone's own Google, Facebook or Apple sign-in. `providerToken` looks the
 * provider up in `tokenOf` and runs its function, which calls a registered Capacitor plug-in and
 * picks the token out of the answer. An answer without a token gives undefined and no error, so
 * callers must allow for both that and a rejection. Only the Apple function reads the request that
 * is passed along.
 */
import { registerPlugin } from '@capacitor/core'
import type { AppleRequest } from '@/core/native'
import { APPLE_ACCOUNT } from '@/core/settings'

export const GoogleAuth = registerPlugin<{
  signIn(): Promise<{ authentication?: { idToken?: string } }>
  signOut(): Promise<unknown>
}>('GoogleAuth')

const FacebookLogin = registerPlugin<{
  login(asked: { permissions: string[] }): Promise<{ accessToken?: { token?: string } | null }>
}>('FacebookLogin')

const SignInWithApple = registerPlugin<{
  authorize(
    asked: Omit<AppleRequest, 'scope'> & { scopes: string },
  ): Promise<{ response?: { identityToken?: string } }>
}>('SignInWithApple')

async function nativeGoogleIdToken() {
  try {
    return (await GoogleAuth.signIn()).authentication?.idToken
  } catch (cause) {
    // A closed Google window ends as undefined. Other failures are thrown anew with the first one
    // as `cause`: message "failed" and code "10" become "failed (10)".
    const { message, code } = cause as { message?: string; code?: string }
    if (message === 'popup_closed_by_user') return
    // Google's words say little without their code.
    throw new Error((message || 'Google login failed') + (code ? ` (${code})` : ''), { cause })
  }
}

const nativeFacebookAccessToken = async () =>
  (await FacebookLogin.login({ permissions: ['email', 'public_profile'] })).accessToken?.token

/**
 * An empty client id or state falls back on `APPLE_ACCOUNT`; the plug-in takes our `scope` under
 * the name `scopes`.
 */
async function nativeAppleIdentityToken({ clientId, scope, redirectURI, state }: AppleRequest) {
  const { response } = await SignInWithApple.authorize({
    clientId: clientId || APPLE_ACCOUNT.clientId,
    scopes: scope,
    redirectURI,
    state: state || APPLE_ACCOUNT.loginState,
  })
  return response?.identityToken
}

const tokenOf = {
  google: nativeGoogleIdToken,
  facebook: nativeFacebookAccessToken,
  apple: nativeAppleIdentityToken,
}

export const providerToken = (provider: keyof typeof tokenOf, apple: AppleRequest) => tokenOf[provider](apple)
