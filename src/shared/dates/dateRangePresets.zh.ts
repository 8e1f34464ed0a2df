/**
 * Chinese wording of the date presets, under the same keys as the English.
 */
export default {
  COMMON_TODAY: '今天',
  COMMON_MONTH_TO_DATE: '本月至今',
  COMMON_LAST_30_DAYS: '最近 30 天',
  COMMON_LAST_MONTH: '上个月',
  COMMON_LAST_3_MONTH: '最近 3 个月',
  COMMON_LAST_6_MONTH: '最近 6 个月',
  COMMON_THIS_YEAR: '今年',
  COMMON_LAST_YEAR: '去年',
}
