import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  ALL_SENDED: 'Sent',
  MESSAGE_BTN1: 'Cancel',
  MESSAGE_BTN2: 'Send',
  MESSAGE_KEY1: 'Title',
  MESSAGE_KEY2: 'Message',
  MESSAGE_MISSING: 'please input',
  MESSAGE_PLACEHOLDER: 'Please input',
  MESSAGE_TITLE: 'Write to the brand',
})
