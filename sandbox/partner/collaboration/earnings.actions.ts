/*
 * Reports what a partner earned from campaigns, as totals and as a page of entries, both drawn
 * from campaignEarnings.
 */
import type { EarningsOverview, EarningsPage } from '@/partner/collaboration/earnings/earnings'
import { actions, partner } from '~sandbox/core'
import { campaignEarnings, earningsPage, totalsOf } from '~sandbox/world/collaboration/earnings'

export default actions({
  'campaign/earnings_overview': partner<EarningsOverview>((call) => {
    const { earnings, estimated } = campaignEarnings(call)
    return { earnings: totalsOf(earnings), estimated: totalsOf(estimated) }
  }),

  'campaign/my_earnings': partner<EarningsPage>((call) => {
    const { earnings } = campaignEarnings(call)
    // The campaign names come from the full earnings, not just the page shown; repeated ids
    // collapse into one entry.
    return {
      ...earningsPage(call, earnings),
      campaigns: Object.fromEntries(
        earnings.map(({ campaign_id, campaign_name }) => [campaign_id, campaign_name]),
      ),
    }
  }),
})
