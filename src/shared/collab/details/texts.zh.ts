/**
 * Gives the Chinese wording for the same keys that `texts.ts` defines in English.
 */
export default {
  CAMP_CREATE_DONTS: '禁止事项',
  CAMP_CREATE_DOS: '建议事项',
  COLLAB_APPROVED: '通过时间',
  COLLAB_BASIC_INFO: '基本信息',
  COLLAB_COUPON_DURATION: '优惠券有效期',
  COLLAB_CREATED: '创建时间',
  COLLAB_GUIDELINES: '指南',
  COLLAB_OFF: '关闭',
  COLLAB_ON: '开启',
  COLLAB_TERMS: '条款',
}
