/**
 * Chinese texts under the keys of `texts.ts`; `{name}` must stay as written.
 */
export default {
  GROUP: '分组',
  PERFORMANCE_FILTER_KEY5: '渠道',
  REPORT_FELL: '下降',
  REPORT_ROSE: '上升',
  REPORT_VS: '对比',
  ROUTE_BRB_REPORT_KEY3: '名称或 ID',
  TABLE_DETAILS: '{name} 的明细',
  TABLE_SELECT: '选择 {name}',
  TOTAL: '合计',
  TRANS_KEY24: '日期',
  TRANS_KEY27: '发布商',
}
