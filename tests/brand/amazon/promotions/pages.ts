import type { Samples } from '../../../support/samples'

const seller = { user: 'priya' }

export const brand: Samples = {
  amazon_promotions_v2: [seller, { user: 'lou' }],
  amazon_promotions_v2_history: seller,
  promo_code: seller,
  promo_code_history: seller,
  promotions: seller,
  promotions_edit: { ...seller, params: { id: '2' } },
}
