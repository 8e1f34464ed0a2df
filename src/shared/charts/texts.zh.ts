export default {
  CHART_EMPTY: '这些天没有数据',
  CHART_MISSING: '图表未能加载',
  CHART_NO_SHARES: '暂无数据',
  CHART_SUMMARY: '{title}，{first} 至 {last}：最低 {low}，最高 {high}',
  COMPONENT_PIECHART_KEY1: '访问量',
  COMPONENT_PIECHART_KEY2: '每月',
}
