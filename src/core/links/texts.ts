/*
 * Wording of `downloadFile`'s toasts; the Chinese is imported only when asked for.
 */
import { defineTexts } from '../i18n/texts'

export const t = defineTexts(
  {
    FILE_DOWNLOADED: 'Download completed. File saved to {path}',
    FILE_DOWNLOADING: 'Downloading...',
    FILE_DOWNLOAD_FAILED: 'Download failed',
  },
  () => import('./texts.zh'),
)
