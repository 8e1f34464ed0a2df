import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    EMAIL_CHANGE_FAILED:
      'The server did not answer, so your e-mail address is as it was. Open the link again.',
    EMAIL_CHANGE_TO_LOGIN: 'Go to sign-in',
  },
  () => import('./texts.zh'),
)
