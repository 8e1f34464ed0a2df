import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  PARTNER_EMAIL_SETTINGS_KEY1: 'E-mail settings',
  PARTNER_EMAIL_SETTINGS_KEY2: 'Changes at your brands',
  PARTNER_EMAIL_SETTINGS_KEY3: 'When a brand approves, declines or ends your partnership.',
  PARTNER_EMAIL_SETTINGS_KEY4: 'Invitations',
  PARTNER_EMAIL_SETTINGS_KEY5: 'When a brand invites you to its programme.',
  PARTNER_EMAIL_SETTINGS_KEY6: 'News and offers',
  PARTNER_EMAIL_SETTINGS_KEY7: 'Promotions, new brands and tips from Quillanderix.',
  SOMETHING_WENT_WRONG: 'That did not work. Try again.',
})
