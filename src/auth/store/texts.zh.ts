export default {
  ROUTE_SHOPIFY_KEY1: '关联您的店铺',
  ROUTE_SHOPIFY_KEY4: '返回',
  ROUTE_SHOPIFY_KEY5: '登录',
  ROUTE_SHOPIFY_KEY6: '用户名或邮箱',
  ROUTE_SHOPIFY_KEY7: '密码',
  ROUTE_SHOPIFY_KEY15: '选择品牌',
  ROUTE_SHOPIFY_KEY16: '关联',
  ROUTE_SHOPIFY_KEY17: '请使用您的 Quillanderix 品牌账户，而不是店铺账户。',
}
