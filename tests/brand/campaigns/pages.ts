import type { Samples } from '../../support/samples'

const withEveryField = { params: { id: '3103' } }

export const brand: Samples = {
  campaign: [{}, { user: 'lou' }],
  campaign_overview: withEveryField,
  campaign_creatives: withEveryField,
  campaign_product: withEveryField,
  campaign_task: withEveryField,
  campaign_coupon: withEveryField,
  campaign_terms: withEveryField,
  deal_site: [{}, { query: { status: 'current' } }],
}
