/** Names of request fields that the real service has yet to confirm (docs/deploying.md). */
export const assumed = {
  pid: 'pid',
  sid: 'sid',
  commission: 'min_commission',
  buyerGets: 'min_promo_buyer_gets',
  promoStatus: 'promo_code_status',
  promoStart: 'promo_start_date',
  promoEnd: 'promo_end_date',
} as const
