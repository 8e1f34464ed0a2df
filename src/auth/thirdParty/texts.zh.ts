/**
 * Gives Chinese texts under keys of texts.ts, with {0} and {1} in the same roles as in English.
 */
export default {
  ALL_LOGIN_SUCCESS: '登录成功',
  APPLE_CONNECT1: '已有账户？',
  APPLE_CONNECT2: '关联账户',
  APPLE_CONNECT3: '关联您的账户',
  CONNECT_HINT: '请用密码登录一次，之后使用 {0} 即可登录。',
  CONNECT_HINT_EMAIL: '请用密码登录一次，之后使用 {0}（{1}）即可登录。',
  SIGNUP_OR: '或',
  SIGNUP_WITH_APPLE: '使用 Apple 注册',
  SIGNUP_WITH_FACEBOOK: '使用 Facebook 注册',
  SIGNUP_WITH_GOOGLE: '使用 Google 注册',
  TRIPARTITE_TEXT_OR: '或',
}
