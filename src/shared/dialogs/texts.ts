import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CAMP_TASK_KEY8: 'Discard what you entered?',
    DIALOG_UNNAMED: 'Message',
  },
  () => import('./texts.zh'),
)
