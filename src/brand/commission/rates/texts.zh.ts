export default {
  RATES_ADD: '添加专属发布商',
  RATES_ALTER: '设置专属发布商',
  RATES_COMMISSION: '佣金',
  RATES_ID: '发布商 ID',
  RATES_IMPORT: '从 Excel 导入',
  RATES_NAME: '发布商名称',
  RATES_RATE: '佣金比例',
  RATES_REMOVE: '删除',
  RATES_SELECT: '选择发布商',
  RATES_SURE: '确定要删除此专属媒体吗？',
  RATES_UPDATED: '更新时间',
}
