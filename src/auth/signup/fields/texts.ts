import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BASICINFO_TEXT5: 'Where your readers are',
  },
  () => import('./texts.zh'),
)
