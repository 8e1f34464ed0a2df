import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  DOWNLOADS_NONE_HINT: 'What you export from reports and lists is kept here.',
  DOWNLOADS_TO_REPORTS: 'See your reports',
})
