/**
 * Chinese wording for the charts, under the same keys and with the same names in braces as the
 * English.
 */
export default {
  ACC_V3_KEY24: '已加入',
  CAMP_CREATE_PREVIOUS: '上一步',
  CHART_EMPTY: '这些天没有数据',
  CHART_MISSING: '图表未能加载',
  CHART_NO_SHARES: '暂无数据',
  CHART_SUMMARY: '{title}，{first} 至 {last}：最低 {low}，最高 {high}',
  COMPONENT_PIECHART_KEY1: '访问量',
  COMPONENT_PIECHART_KEY2: '每月',
  REPORT_CHART_COLLAPSE: '收起图表',
  REPORT_CHART_CURRENT_PERIOD: '本期',
  REPORT_CHART_EXPAND: '展开图表',
  REPORT_CHART_HIDDEN_HINT: '图表已收起',
}
