/**
 * Chinese wording for private rates, under the same keys as the English; `{0}` must stay.
 */
export default {
  RATES_ADD: '添加专属媒体',
  RATES_ALTER: '设置专属媒体',
  RATES_COMMISSION: '佣金',
  RATES_ID: '媒体 ID',
  RATES_IMPORT: '从 Excel 导入',
  RATES_NAME: '媒体名称',
  RATES_OF_RULE: '规则 {0} 的专属佣金',
  RATES_RATE: '佣金比例',
  RATES_REMOVE: '删除',
  RATES_SELECT: '选择媒体',
  RATES_SURE: '确定要删除此专属媒体吗？',
  RATES_UPDATED: '更新时间',
}
