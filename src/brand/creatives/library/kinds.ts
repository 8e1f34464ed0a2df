/** Where the three kinds of creatives differ, apart from their own fields. */
export const kinds = {
  IMAGE: {
    page: 'creative_banner',
    name: 'BREAD_BANNER_IMG',
    pageSize: 28,
    hasBrandType: true,
    add: 'CREATIVE_ALL_KEY10',
    noun: 'MODAL_CREATIVE_ALL_KEY59',
    edit: { expired: 'CREATIVE_BANNER_EXPIRED', other: 'CREATIVE_BANNER_EDIT' },
    batch: { expired: 'MODAL_CREATIVE_ALL_KEY9', other: 'COMMON_EDIT' },
  },
  TEXT: {
    page: 'creative_text',
    name: 'BREAD_TEXT_EMAIL',
    pageSize: 20,
    hasBrandType: true,
    add: 'CREATIVE_ALL_KEY1',
    noun: 'MODAL_CREATIVE_ALL_KEY60',
    edit: { expired: 'MODAL_CREATIVE_ALL_KEY1', other: 'MODAL_CREATIVE_ALL_KEY2' },
    batch: { expired: 'MODAL_CREATIVE_ALL_KEY1', other: 'MODAL_CREATIVE_ALL_KEY2' },
  },
  COUPON: {
    page: 'creative_coupon',
    name: 'BREAD_COUPONS',
    pageSize: 20,
    hasBrandType: false,
    add: 'CREATIVE_ALL_KEY11',
    noun: 'MODAL_CREATIVE_ALL_KEY61',
    edit: { expired: 'CREATIVE_COUPON_EXPIRED', other: 'CREATIVE_COUPON_EDIT' },
    batch: { expired: 'MODAL_CREATIVE_ALL_KEY9', other: 'COMMON_EDIT' },
  },
} as const

/**
 * Follows the keys of the table. useCreativeForm sends a Kind as the type of a new creative, so
 * each key must also be a CreativeType; VIDEO is one of those but has no entry here. In draft.ts
 * fieldsOf treats whatever is neither COUPON nor TEXT as a banner, so a further kind would be sent
 * as one until it has its own branch.
 */
export type Kind = keyof typeof kinds
