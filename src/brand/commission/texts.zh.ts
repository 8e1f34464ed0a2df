export default {
  BREAD_COMMISSION_RULES: '佣金规则',
  BREAD_TOOLS: '工具',
  COMMISSION_BULK_KEY1: '上传记录',
  COMMISSION_BULK_KEY2: '批量设置佣金',
  MODAL_TOOLS_RULES_KEY6: '请选择单位',
}
