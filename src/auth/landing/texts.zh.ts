export default {
  EMAIL_CHANGE_FAILED: '服务器没有响应，您的新邮箱地址可能尚未确认。请重新打开链接。',
  EMAIL_CHANGE_REFUSED: '您的新邮箱地址未能确认。',
  EMAIL_CHANGE_TO_LOGIN: '前往登录',
}
