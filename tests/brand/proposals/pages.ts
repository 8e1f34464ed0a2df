import type { Samples } from '../../support/samples'

export const brand: Samples = {
  rate_card_discovery_detail: { params: { id: '4101' }, query: { uid: '51176' } },
  brand_proposal_management: [{}, { user: 'lou' }],
}
