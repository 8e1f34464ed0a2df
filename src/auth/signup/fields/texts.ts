import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BASICINFO_TEXT5: 'Where your readers are',
    BRAND_SIGNUP_STEP1_ERRORTEXT1: 'Fill this in',
    SIGNUP_REQUIRED: 'This field is required.',
  },
  () => import('./texts.zh'),
)
