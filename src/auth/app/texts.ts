/*
 * Holds the English texts for the phone app's login and for the biometric question that
 * `promptBiometricSetup` asks, and hands out `t` to look them up. The Chinese ones are imported
 * through a function.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * The agreement sentence is kept in pieces, `APP_LOGIN_AGREE_PREFIX` and `APP_LOGIN_AGREE_AND`, so
 * a change to one must still read well with the others.
 */
export const t = defineTexts(
  {
    APP_BIOMETRIC_CANCEL: 'Not now',
    APP_BIOMETRIC_CONTENT: 'Use Face ID for quick login next time?',
    APP_BIOMETRIC_OK: 'Enable',
    APP_BIOMETRIC_TITLE: 'Enable Face ID',
    APP_LOGIN_AGREE_AND: 'and the',
    APP_LOGIN_AGREE_CANCEL: 'Not now',
    APP_LOGIN_AGREE_OK: 'Agree',
    APP_LOGIN_AGREE_PREFIX: 'I agree to the',
    APP_LOGIN_AGREE_REQUIRED_CONTENT: 'You need to accept them before you can log in.',
    APP_LOGIN_AGREE_REQUIRED_TITLE: 'Agree to the terms of use and the privacy policy?',
    APP_LOGIN_EMPTY_FIELDS: 'Enter your username and password',
    APP_LOGIN_FAILED: 'You could not be logged in',
    APP_LOGIN_TERMS: 'Terms of use',
  },
  () => import('./texts.zh'),
)
