/**
 * The Chinese texts for `./texts`, which imports them by function; keys and the `{version}`
 * placeholder must match the English ones.
 */
export default {
  APP_BIOMETRIC_REASON: '解锁 Quillanderix',
  APP_IMAGE_PREPARING: '准备中...',
  APP_IMAGE_SAVED: '已保存到相册',
  APP_IMAGE_SAVE_FAILED: '保存失败',
  APP_IMAGE_SAVING: '保存中...',
  APP_IMAGE_SHARE_TITLE: '保存图片',
  APP_NOTIFICATION: '通知',
  APP_SHARE_TITLE: '分享',
  APP_WEBVIEW_OUTDATED: '本机的 Android System WebView 版本为 {version}。请更新，否则部分页面可能无法使用。',
  APP_WEBVIEW_OUTDATED_OK: '知道了',
  APP_WEBVIEW_OUTDATED_TITLE: '请更新 Android System WebView',
}
