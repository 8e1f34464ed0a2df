/*
 * Holds the wording for setting, changing and resetting the payment password, looked up through t
 * by key.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * The keys LOGIN_PASSWORD2_1, 4, 5 and 8 are also the keys of passwordRules, so rename them in
 * both places. The 6 in LOGIN_PASSWORD2_1 is written out and must follow PASSWORD_LENGTH.
 */
export const t = defineTexts({
  FORGOT_CODE: 'Code from the mail',
  FORGOT_MODAL_KEY1: 'Reset your payment password',
  FORGOT_MODAL_KEY2: 'We send a code of six digits to',
  FORGOT_PASSWORD: 'Forgot your password?',
  FORGOT_SEND: 'Send',
  LOGIN_PASSWORD2: 'New password',
  LOGIN_PASSWORD2_1: 'Exactly 6 characters',
  LOGIN_PASSWORD4: 'At least one digit',
  LOGIN_PASSWORD5: 'At least one letter',
  LOGIN_PASSWORD7: 'Confirm the new password',
  LOGIN_PASSWORD8: 'Both passwords are the same',
  LOGIN_PASSWORD9: 'Change the password',
  LOGIN_PASSWORD11: 'Password saved',
  LOGIN_PASSWORD12: 'Set the password',
  LOGIN_PASSWORD13: 'Enter your current password.',
  NEW_ACCOUNT_MODAL_KEY5: 'Confirm',
  PASSWORD_FIRST: 'Set a payment password before you add or change a payout account.',
  PASSWORD_RULE_MET: 'met',
  PASSWORD_RULE_UNMET: 'not met',
  PAYMENT_CURRENT_PASSWORD: 'Current password',
  PAYMENT_PASSWORD_EMAIL_SEND_FAILED:
    'We can’t send you more codes for now. Try again later, or write to support.',
  SUCCESS: 'Done',
  TRANSACTION_CARD_BTN: 'Continue',
})
