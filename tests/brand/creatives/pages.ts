import type { Samples } from '../../support/samples'

export const brand: Samples = {
  product_feed: [{}, { user: 'priya' }, { user: 'lou' }],
  upload_history: [{}, { user: 'ansel' }],
}
