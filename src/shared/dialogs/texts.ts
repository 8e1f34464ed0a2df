import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    DIALOG_UNNAMED: 'Message',
  },
  () => import('./texts.zh'),
)
