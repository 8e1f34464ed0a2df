/*
 * Pairs the English login labels with a loader for the Chinese ones.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    LOGIN_LOGIN: 'Log in',
    LOGIN_PASSWORD: 'Password',
    LOGIN_USERNAME: 'User name or e-mail',
  },
  () => import('./texts.zh'),
)
