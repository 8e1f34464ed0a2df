/*
 * English texts for uploading, with the Chinese ones behind an import function; `{name}` is filled
 * in by the caller.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CREATICE_PRO_FEED_KEY2: 'A file is being processed',
    PROMOCODE_KEY39: 'Choose a file, or drop it here',
    PROMOCODE_KEY40: 'A CSV file',
    PROMOCODE_KEY40_1: 'An XLSX file',
    UPLOAD_FAILED: 'Upload Error',
    UPLOAD_REMOVE: 'Remove {name}',
  },
  () => import('./texts.zh'),
)
