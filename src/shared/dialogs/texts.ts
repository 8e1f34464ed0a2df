import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    COMMON_CANCEL: 'Cancel',
    COMMON_CONFIRM: 'Confirm',
    COMMON_HELP: 'Help',
    COMMON_SAVE: 'Save',
    DIALOG_UNNAMED: 'Message',
  },
  () => import('./texts.zh'),
)
