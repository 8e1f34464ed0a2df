export default {
  REPORT_FELL: '下降',
  REPORT_ROSE: '上升',
  REPORT_VS: '对比',
}
