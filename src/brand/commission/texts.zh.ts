/**
 * Gives the Chinese wording for the keys of `texts.ts`, with the placeholder `{name}` left
 * untranslated.
 */
export default {
  BREAD_COMMISSION_RULES: '佣金规则',
  BREAD_TOOLS: '工具',
  COMMISSION_BULK_KEY1: '上传记录',
  COMMISSION_BULK_KEY2: '批量设置佣金',
  COMMISSION_EXPIRE: '设为过期',
  COMMISSION_EXPIRE_HINT: '将立即结束，且无法重新启用。',
  COMMISSION_EXPIRE_TITLE: '将“{name}”设为过期？',
  MODAL_TOOLS_RULES_KEY6: '请选择单位',
}
