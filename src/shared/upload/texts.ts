import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    CREATICE_PRO_FEED_KEY2: 'Uploading',
    UPLOAD_FAILED: 'Upload Error',
  },
  () => import('./texts.zh'),
)
