/**
 * Gives the Chinese login labels under the keys of texts.ts.
 */
export default {
  LOGIN_LOGIN: '登录',
  LOGIN_PASSWORD: '密码',
  LOGIN_USERNAME: '用户名或邮箱',
}
