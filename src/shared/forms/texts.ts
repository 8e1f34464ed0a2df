import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    SIGNUP_REQUIRED: 'This field is required.',
  },
  () => import('./texts.zh'),
)
