/*
 * Signs a person in through Google, Facebook or Apple, in the way that the device offers. Where
 * the phone app can fetch a provider's token, signInWith exchanges it with the back end at once;
 * otherwise Apple goes through its own script, and the others leave the page for the address from
 * buildAuthUrl. RUNNING_MODE chooses between brand and partner parameters along the way. What is
 * thrown meanwhile ends in signInWith, as a toast or, if the person gave up, in silence.
 */
import { isSecondLevelHost } from '@/core/hosts'
import { isNativeApp, native } from '@/core/native'
import { RUNNING_MODE } from '@/core/runMode'
import { APPLE_ACCOUNT, APP_CONFIG, SECOND_LEVEL_APPLE_ACCOUNT } from '@/core/settings'
import { toast } from '@/core/toast'
import { type Provider, SIGN_UP_UNFINISHED, type SignInResult, signInWithProvider } from '../auth.api'
import { enterBrand, enterPartner, goToSignUp, tellFailure } from '../handOver'
import { t } from '../texts'
import { type AppleSignInConfig, appleIdSignIn } from './appleIdLoader'
import { t as say } from './texts'

export interface Start {
  /** Set on sign-up pages. */
  isSignUp?: boolean
  /** Brands: the sign-up step to come back to. */
  stepKey?: string
  /** Partners: under which the back end keeps the sign-up prepared so far. */
  pid?: string
}

/**
 * The query has already begun with `a=`, so whatever callers append has to start with `&`.
 */
const backEnd = (action: string) => {
  const mode = RUNNING_MODE === 'brand' ? '' : '&HTTP_RUNNING_MODE=partner'
  return `${APP_CONFIG.API_HOST}/api_admin.php?a=user/${action}${mode}`
}

/** Where the back end begins a provider's sign-in. It brings the browser back with the outcome in the address. */
export function buildAuthUrl(provider: 'google' | 'facebook', { stepKey, pid }: Start = {}) {
  // Each mode passes on its own value only: a brand with { stepKey: 'Overseas', pid: '7' } gets
  // `&step=Overseas`, and the pid is dropped. An empty value adds no parameter.
  const [name, value] = RUNNING_MODE === 'brand' ? ['step', stepKey] : ['pid', pid]
  return backEnd(`${provider}_login_auth`) + (value ? `&${name}=${encodeURIComponent(value)}` : '')
}

function appleConfig({ isSignUp, pid = '' }: Start = {}): AppleSignInConfig {
  const { clientId, loginState, signUpState } = isSecondLevelHost()
    ? SECOND_LEVEL_APPLE_ACCOUNT
    : APPLE_ACCOUNT
  // A partner's sign-up is known by its pid, a brand's by the signUpState of the chosen Apple
  // account. Without `isSignUp` neither counts, and loginState is sent.
  const preparedState = RUNNING_MODE === 'partner' ? pid : signUpState
  return {
    clientId,
    scope: 'email name',
    redirectURI: backEnd('login_apple_third') + (isSecondLevelHost() ? '&isSecondLevel=1' : ''),
    state: isSignUp ? preparedState : loginState,
  }
}

async function enter(result: SignInResult) {
  const isBrand = RUNNING_MODE === 'brand'
  toast.success(t(isBrand ? 'LOGIN_SUCCESS' : 'ALL_LOGIN_SUCCESS'))
  await (isBrand ? enterBrand(result) : enterPartner(result))
}

/** With the token that a provider gave to the phone app. */
async function signInWithToken(provider: Provider, token: string) {
  const type = RUNNING_MODE === 'brand' ? '1' : undefined
  const answer = await signInWithProvider({ provider, token, type })
  if (answer.ok) return enter(answer.data)
  // Comes before the general failure, because this refusal carries the data with which the sign-up
  // goes on.
  if (answer.code === SIGN_UP_UNFINISHED) return goToSignUp(answer.data as SignInResult)
  tellFailure(answer, say('PROVIDER_LOGIN_FAILED'), say('PROVIDER_LOGIN_UNANSWERED'))
}

const givenUp = ['popup_closed_by_user', 'SIGN_IN_CANCELED']

/**
 * Google's message is appended unless it is empty, generic or the text itself: 'No account
 * (12501)' gives 'Google login failed: No account (12501)'. Facebook's is dropped, and Apple's
 * replaces the text only outside the phone app.
 */
function failureText(provider: Provider, message: string) {
  if (provider === 'facebook') return say('APP_FACEBOOK_LOGIN_FAILED')
  if (provider === 'apple') return (!isNativeApp() && message) || say('APP_APPLE_LOGIN_FAILED')
  const text = say('APP_GOOGLE_LOGIN_FAILED')
  return ['', text, 'Something went wrong'].includes(message) ? text : `${text}: ${message}`
}

export async function signInWith(provider: Provider, start: Start) {
  try {
    if (native.providerToken) {
      const token = await native.providerToken(provider, appleConfig(start))
      // An empty token without an error ends the attempt quietly.
      if (token) await signInWithToken(provider, token)
    } else if (provider === 'apple') {
      await appleIdSignIn(appleConfig(start))
    } else {
      location.assign(buildAuthUrl(provider, start))
    }
  } catch (error) {
    // Anything can be thrown, even undefined, so a missing message becomes '' and failureText
    // falls back to its own wording.
    const { message = '' } = (error ?? {}) as Partial<Error>
    if (!givenUp.includes(message)) toast.error(failureText(provider, message), { key: 'request' })
  }
}
