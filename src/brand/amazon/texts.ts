/*
 * Defines the English texts in place and loads the Chinese ones by a dynamic import; both need the
 * same keys.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    FILE_DOWNLOAD_FAILED: 'Download failed',
    PROMOTIONS_FILE_SENT: 'File sent. The upload history shows what became of it.',
    PROMOTIONS_TIME_OF: '{name}: time of day',
    UPLOADS_NONE: 'No uploads yet',
  },
  () => import('./texts.zh'),
)
