export default {
  GROUP: '分组',
  PERFORMANCE_FILTER_KEY5: '渠道',
  REPORT_FELL: '下降',
  REPORT_ROSE: '上升',
  REPORT_VS: '对比',
  ROUTE_BRB_REPORT_KEY3: '名称或 ID',
  TRANS_KEY24: '日期',
  TRANS_KEY27: '发布商',
}
