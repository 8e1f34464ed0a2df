import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    APP_BIOMETRIC_CANCEL: 'Not now',
    APP_BIOMETRIC_CONTENT: 'Next time the app opens with your face or fingerprint, without a password.',
    APP_BIOMETRIC_OK: 'Turn on',
    APP_BIOMETRIC_TITLE: 'Turn on quick login?',
    APP_LOGIN_AGREE_AND: 'and the',
    APP_LOGIN_AGREE_CANCEL: 'Not now',
    APP_LOGIN_AGREE_OK: 'Agree',
    APP_LOGIN_AGREE_PREFIX: 'I agree to the',
    APP_LOGIN_AGREE_REQUIRED_CONTENT: 'You need to accept them before you can log in.',
    APP_LOGIN_AGREE_REQUIRED_TITLE: 'Agree to the terms of use and the privacy policy?',
    APP_LOGIN_EMPTY_FIELDS: 'Enter your user name and password',
    APP_LOGIN_FAILED: 'You could not be logged in',
    APP_LOGIN_TERMS: 'Terms of use',
  },
  () => import('./texts.zh'),
)
