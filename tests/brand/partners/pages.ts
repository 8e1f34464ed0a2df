/*
 * Gives each page name the params, query or user for opening it, as one sample or several.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  publisher_detail: [{ params: { id: '70384' } }, { params: { id: '70009' }, query: { tab: 'campaign' } }],
  influencer_detail: [{ params: { id: '52008' } }, { params: { id: '57001' } }],
  partners_list: { params: { id: 'invited' } },
  media_campaign_iframe: { user: 'nora' },
}
