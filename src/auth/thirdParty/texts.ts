/*
 * Holds the English texts for signing in or up through Apple, Facebook and Google, and passes
 * defineTexts a loader for the Chinese ones.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * CONNECT_HINT takes one value and CONNECT_HINT_EMAIL two, filled in by number.
 * thirdPartySignIn.ts imports this `t` as `say`, because it uses the one of ../texts beside it.
 */
export const t = defineTexts(
  {
    ALL_LOGIN_SUCCESS: 'Logged in',
    APPLE_CONNECT1: 'Already have an account?',
    APPLE_CONNECT2: 'Connect',
    APPLE_CONNECT3: 'Connect your account',
    APP_APPLE_LOGIN_FAILED: 'Apple login failed',
    APP_FACEBOOK_LOGIN_FAILED: 'Facebook login failed',
    APP_GOOGLE_LOGIN_FAILED: 'Google login failed',
    CONNECT_HINT: 'Log in once with your password. From then on {0} is enough.',
    CONNECT_HINT_EMAIL: 'Log in once with your password. From then on {0} ({1}) is enough.',
    CONNECT_PASSWORD: 'Password',
    CONNECT_USERNAME: 'Username',
    PROVIDER_LOGIN_FAILED: 'Login failed',
    PROVIDER_LOGIN_UNANSWERED: 'Network error, please try again',
    SIGNUP_OR: 'or',
    SIGNUP_WITH_APPLE: 'Sign up with Apple',
    SIGNUP_WITH_FACEBOOK: 'Sign up with Facebook',
    SIGNUP_WITH_GOOGLE: 'Sign up with Google',
    TRIPARTITE_TEXT_OR: 'or',
  },
  () => import('./texts.zh'),
)
