export default {
  APP_PAYMENT_NOT_SUPPORTED: '请在网站上付款，应用内不支持付款',
  BRAND_SWITCH_FAILED: '未能切换品牌，请重试。',
  COMMON_NO_AUTH: '您没有此权限',
  MERCHANT_PROGRAM_STATUS_OFF_MSG: '您的项目已关闭，请先开启。',
  PAGE_NOT_OPENED: '无法打开页面',
  PAYMENT_NOT_MADE: '付款未完成。',
}
