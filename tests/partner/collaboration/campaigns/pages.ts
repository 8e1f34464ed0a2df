/*
 * Lists, by page name, which user opens the partner's campaign pages and with which query; `map`
 * turns each id or type into a visit of its own.
 */
import type { Samples } from '../../../support/samples'

const user = 'marta'

export const partner: Samples = {
  campaign_list: [{ user, query: { tab: 'all' } }, { user: 'ben' }, { user: 'petra' }],
  campaign_list_detail: ['3101', '3103'].map((campaign_id) => ({ user, query: { campaign_id } })),
  proposal_overview: [{ user }, { user: 'ben' }],
  proposal_list: ['1', '2'].map((type) => ({ user, query: { type } })),
  proposal_detail: ['500001', '500007'].map((proposal_id) => ({ user, query: { proposal_id } })),
  campaign_earnings: [{ user }, { user: 'ben' }],
  campaign_invitation: { params: { id: '3103' } },
}
