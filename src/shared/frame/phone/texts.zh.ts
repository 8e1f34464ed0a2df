/**
 * Chinese words under the keys of texts.ts, with the same placeholders in braces.
 */
export default {
  APP_MENU: '主菜单',
  APP_OPEN_OUTSIDE: '在浏览器中打开',
  APP_REFRESHING: '正在加载最新内容',
  APP_RELOAD: '重新加载页面',
  APP_SAVE_PICTURE: '保存到相册',
  APP_SAVING_PICTURE: '保存中...',
  APP_TAB_MORE: '更多',
  APP_UNREAD: '{title}，{count} 条未读',
  ID: 'ID',
}
