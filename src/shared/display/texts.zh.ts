export default {
  AVATAR_PREVIEW: '查看大图',
  PANEL_FAILED: '加载失败',
  PANEL_OFFLINE: '您已离线',
  PANEL_OFFLINE_HINT: '联网后请重试。',
  PANEL_TRY_AGAIN: '重试',
}
