/*
 * Holds the phone app's own texts in English and hands out `t` to look them up. The Chinese ones
 * sit behind an import function, in a module of their own with the same keys.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * `{version}` is filled in by `checkWebViewVersion`; a translation must keep the name as it is.
 */
export const t = defineTexts(
  {
    APP_BIOMETRIC_REASON: 'Unlock Quillanderix',
    APP_IMAGE_PREPARING: 'Preparing...',
    APP_IMAGE_SAVED: 'Saved to Photos',
    APP_IMAGE_SAVE_FAILED: 'Save failed',
    APP_IMAGE_SAVING: 'Saving...',
    APP_IMAGE_SHARE_TITLE: 'Save image',
    APP_NOTIFICATION: 'Notification',
    APP_SHARE_TITLE: 'Share',
    APP_WEBVIEW_OUTDATED:
      'This phone shows the app with Android System WebView {version}. Update it, or some pages may not work.',
    APP_WEBVIEW_OUTDATED_OK: 'OK',
    APP_WEBVIEW_OUTDATED_TITLE: 'Update Android System WebView',
  },
  () => import('./texts.zh'),
)
