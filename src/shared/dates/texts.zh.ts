/**
 * The Chinese prompt to choose dates, under the English text's key.
 */
export default { DATES_CHOOSE: '选择日期' }
