import type { Samples } from '../../support/samples'

export const brand: Samples = {
  ai_growth: [{}, { user: 'lou' }],
  ai_transaction_analysis: [{}, { user: 'priya' }],
  ai_product_analysis: [{}, { user: 'priya' }],
}
