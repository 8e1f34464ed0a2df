/*
 * Samples the proposal list by user and tab, two proposal details and one contract page, mostly as
 * marta.
 */
import type { Samples } from '../../../support/samples'

const user = 'marta'

export const partner: Samples = {
  rate_card: [
    { user },
    { user: 'ben' },
    { user, query: { tab: 'tasks' } },
    { user, query: { tab: 'earnings' } },
  ],
  collab_proposal_detail: ['600004', '600007'].map((proposal_id) => ({ user, query: { proposal_id } })),
  collab_contract_sign: { user, query: { id: '600004' } },
}
