export default {
  ACCOUNT_PERMISSION_KEY3: '全部权限',
  ACCOUNT_PERMISSION_KEY4: '部分权限',
  ALL_COPY: '复制',
  ALL_COPY_FAILED: '浏览器不允许复制，请选中文字后自行复制。',
  ALL_COPY_SUCCESS: '已复制',
  AVATAR_PREVIEW: '查看大图',
  PANEL_FAILED: '加载失败',
  PANEL_OFFLINE: '您已离线',
  PANEL_OFFLINE_HINT: '联网后请重试。',
}
