import type { Samples } from '../../support/samples'

const withEveryField = { params: { id: '3103' } }
const withProposals = { params: { id: '3102' } }

export const brand: Samples = {
  campaign: [{}, { user: 'lou' }],
  campaign_overview: withEveryField,
  campaign_creatives: withEveryField,
  campaign_product: withEveryField,
  campaign_task: withEveryField,
  campaign_coupon: [withEveryField, { params: { id: '3104' } }],
  campaign_fulfillment: [withProposals, withEveryField],
  campaign_contents: [withProposals, { ...withProposals, query: { type: 'posted' } }],
  campaign_reporting: withProposals,
  campaign_payments: withProposals,
  campaign_report_records: withProposals,
  campaign_terms: withEveryField,
  campaign_proposals: [withProposals, withEveryField],
  campaign_influencers: withProposals,
  campaign_influencers_letter: [withProposals, withEveryField],
  campaign_send_letter: withProposals,
  campaign_influencers_ledetail: { params: { id: '3102-590001' } },
  deal_site: [{}, { query: { status: 'current' } }],
}
