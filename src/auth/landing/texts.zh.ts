export default {
  EMAIL_CHANGE_FAILED: '服务器没有响应，您的邮箱地址未更改。请重新打开链接。',
  EMAIL_CHANGE_TO_LOGIN: '前往登录',
}
