/** What differs between the three lists. */
export const kinds = {
  banner: { title: 'NAV_TYPE5_1', op: 'search_image', all: 'VIEW_ALL_CURRENT_BANNERS', brandType: '1' },
  text: { title: 'NAV_TYPE5_2', op: 'search_text', all: 'VIEW_ALL_CURRENT_TEXT_EMAILS', brandType: '' },
  coupon: {
    title: 'NAV_TYPE5_3',
    op: 'search_coupon',
    all: 'VIEW_ALL_CURRENT_COUPONS',
    brandType: undefined,
  },
} as const
