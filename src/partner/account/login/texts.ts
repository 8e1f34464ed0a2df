import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  CHANGE_EMAIL_MODAL1: 'We send a link to the new address.',
  CHANGE_EMAIL_MODAL2: 'Your address changes once you have opened it.',
  CHANGE_EMAIL_MODAL3: 'New address',
  CHANGE_EMAIL_MODAL4: 'New address once more',
  CHANGE_EMAIL_MODAL5: 'Change the address',
  CHANGE_EMAIL_MODAL6: 'Enter a whole e-mail address',
  CHANGE_EMAIL_MODAL7: 'The two addresses differ',
  CHANGE_EMAIL_MODAL8: 'The link is on its way to the new address',
  LOGIN_INFORMATION_FREEOTP_DESC:
    'Ask for a code from your authenticator app at login and before important changes.',
  LOGIN_INFORMATION_TAP1: 'Username',
  LOGIN_INFORMATION_TAP2: 'Email Address',
  LOGIN_INFORMATION_TAP3: 'Password',
  LOGIN_PASSWORD1: 'Forgot your password?',
  LOGIN_PASSWORD2: 'New password',
  LOGIN_PASSWORD3: 'At least 8 characters',
  LOGIN_PASSWORD4: 'At least one digit',
  LOGIN_PASSWORD5: 'At least one letter',
  LOGIN_PASSWORD6: 'At least one special character',
  LOGIN_PASSWORD7: 'Confirm the new password',
  LOGIN_PASSWORD8: 'Both passwords are the same',
  LOGIN_PASSWORD9: 'Change the password',
  LOGIN_PASSWORD11: 'Password saved',
  LOGIN_TFA_UNKNOWN: 'Whether this is on did not load.',
  PAYMENT_CURRENT_PASSWORD: 'Current password',
  SAME_EMAIL: 'This is your address already',
  TRANSACTION_CARD_BTN: 'Continue',
})
