/*
 * Gives the upload history its texts through t, which finds them by key. The English ones are
 * built in; those of texts.zh come by a dynamic import that runs only when its function is called.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    BREAD_UP_HISTORY: 'Upload history',
    FEED_AFTER: 'After',
    FEED_BEFORE: 'Before',
    FEED_ERROR: 'Error',
    FEED_FIELD: 'Field',
    FEED_SKU: 'SKU',
    UPLOAD_HISTORY_KEY1: 'File',
    UPLOAD_HISTORY_KEY2: 'Type',
    UPLOAD_HISTORY_KEY3: 'Added',
    UPLOAD_HISTORY_KEY4: 'Updated',
    UPLOAD_HISTORY_KEY5: 'Failed',
    UPLOAD_HISTORY_KEY6: 'Time',
    UPLOAD_HISTORY_KEY7: 'Status',
    UPLOAD_HISTORY_KEY8: 'Updated products',
    UPLOAD_HISTORY_KEY9: 'Failed products',
    UPLOAD_HISTORY_KEY10: 'What has changed',
    UPLOAD_HISTORY_KEY11: 'What was wrong',
  },
  () => import('./texts.zh'),
)
