/**
 * Builds options whose value is the Chinese name alone and whose label adds the short form in
 * brackets, in the table's order, with 其他 last.
 */
const abbreviations = {
  中国银行: 'BOC',
  招商银行: 'CMB',
  交通银行: 'BOCOM',
  兴业银行: 'CIB',
  民生银行: 'CMBC',
  华夏银行: 'HXB',
  中信银行: 'CITIC',
  工商银行: 'ICBC',
  建设银行: 'CCB',
  农业银行: 'ABC',
  上海银行: 'Bank of Shanghai',
  平安银行: 'PABC',
  浦发银行: 'SPDB',
  北京银行: 'BOB',
  中国光大银行: 'CEB',
  广发银行: 'GDB',
  宁波银行: 'NBB',
  恒丰银行: 'EGBANK',
  浙商银行: 'CZB',
  渤海银行: 'China Bohai Bank',
  江苏银行: 'Bank of Jiangsu',
}

export const chinaBankList = [
  ...Object.entries(abbreviations).map(([value, short]) => ({ value, label: `${value}(${short})` })),
  { value: '其他', label: 'Other' },
]
