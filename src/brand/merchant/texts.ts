/*
 * Pairs the English text with a loader for the Chinese.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  { SETTINGS_SERVER_BUSY: 'Sorry, server is busy. please try later.' },
  () => import('./texts.zh'),
)
