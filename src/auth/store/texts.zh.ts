/*
 * Gives the Chinese texts under the keys of texts.ts, as the default export that its dynamic
 * import delivers. KEY8 keeps the {0} of the English text, and KEY9 is the same setting in both
 * languages.
 */
import { SUPPORT_EMAIL } from '@/core/settings'

export default {
  ROUTE_SHOPIFY_KEY1: '关联您的店铺',
  ROUTE_SHOPIFY_KEY4: '返回',
  ROUTE_SHOPIFY_KEY5: '登录',
  ROUTE_SHOPIFY_KEY6: '用户名或邮箱',
  ROUTE_SHOPIFY_KEY7: '密码',
  ROUTE_SHOPIFY_KEY15: '选择品牌',
  ROUTE_SHOPIFY_KEY16: '关联',
  ROUTE_SHOPIFY_KEY17: '请使用您的 Quillanderix 品牌账户，而不是店铺账户。',
  ROUTE_SHOPIFY_KEY9: SUPPORT_EMAIL,
  ROUTE_SHOPIFY_KEY2: '关联已有账户',
  ROUTE_SHOPIFY_KEY3: '创建新账户',
  ROUTE_SHOPIFY_KEY8: '该{0}已注册账户。请返回并关联该账户，或联系我们。',
  ROUTE_SHOPIFY_KEY10: '邮箱',
  ROUTE_SHOPIFY_KEY11: '店铺',
  ROUTE_SHOPIFY_KEY12: '用户名和密码已发送至',
  ROUTE_SHOPIFY_KEY13: '您的店铺邮箱',
  ROUTE_SHOPIFY_KEY14: '如未收到，请联系',
  STORE_ACCOUNT_READY: '账户已创建',
  STORE_NOT_CHECKED: '无法验证您的店铺',
  STORE_RANDOM_EMAIL: '使用随机邮箱',
}
