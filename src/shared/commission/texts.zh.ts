/**
 * Chinese wording of the bonus texts under the same keys; placeholders go by number, so their
 * order may differ.
 */
export default {
  BONUS_FORM_TEXT1: '业绩奖金',
  BONUS_ORDERS: '单',
  BONUS_SHARE: '销售额的 {0}%',
  BONUS_TABLE_INFORMATION: '按{1}{0}{2}发放额外佣金',
  BONUS_TABLE_TITLE1: '达到',
  BONUS_TABLE_TITLE2: '奖金',
  BONUS_TIER_UNIT2_1: '每月',
  BONUS_TIER_UNIT2_2: '累计',
  BONUS_TIER_UNIT3_1: '为每笔订单',
  BONUS_TIER_UNIT3_2: '为超出该档的每笔订单',
  BONUS_TIER_UNIT4_1: '销售额',
  BONUS_TIER_UNIT4_2: '订单数',
}
