import type { Samples } from '../../support/samples'

const withEveryField = { params: { id: '3103' } }
const withProposals = { params: { id: '3102' } }

export const brand: Samples = {
  campaign: [{}, { user: 'lou' }],
  campaign_overview: withEveryField,
  campaign_creatives: withEveryField,
  campaign_product: withEveryField,
  campaign_task: withEveryField,
  campaign_coupon: withEveryField,
  campaign_terms: withEveryField,
  campaign_proposals: [withProposals, withEveryField],
  campaign_influencers: withProposals,
  campaign_influencers_letter: [withProposals, withEveryField],
  campaign_send_letter: withProposals,
  campaign_influencers_ledetail: { params: { id: '3102-590001' } },
  deal_site: [{}, { query: { status: 'current' } }],
}
