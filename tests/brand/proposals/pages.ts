/*
 * Gives sample params, queries and users for the rate card, proposal and contract pages; an empty
 * object adds nothing.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  rate_card_discovery_detail: { params: { id: '4101' }, query: { uid: '51176' } },
  brand_proposal_management: [{}, { user: 'lou' }],
  brand_proposal_detail: ['600018', '600009'].map((id) => ({ query: { id, type: 'RateCard' } })),
  brand_contract_sign: { query: { id: '600004' } },
}
