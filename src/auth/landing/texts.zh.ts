/**
 * The Chinese wording for the same keys as in `texts.ts`; a new key there needs its counterpart
 * here.
 */
export default {
  EMAIL_CHANGE_FAILED: '服务器没有响应，您的新邮箱地址可能尚未确认。请重新打开链接。',
  EMAIL_CHANGE_REFUSED: '您的新邮箱地址未能确认。',
  EMAIL_CHANGE_TITLE: '更新邮箱',
  EMAIL_CHANGE_TO_LOGIN: '前往登录',
  INVITE_LINK_ACCEPTED: '已接受邀请',
  INVITE_LINK_REFUSED: '未能接受此邀请',
  INVITE_TO_DASHBOARD: '前往控制台',
  INVITE_TO_LOGIN: '登录',
}
