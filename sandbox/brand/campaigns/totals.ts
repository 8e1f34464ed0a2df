/*
 * Works out one campaign's running figures from the records in the world. Likes, comments and
 * views are summed over the posts of the campaign's own proposals, while revenue is summed over
 * the brand's orders, narrowed to partners whose proposal passes approvalOf. Nothing is stored
 * here, so the figures follow the records at the time of the call.
 */
import { sumBy } from 'es-toolkit'
import { convert, ordersOf, toCents } from '~sandbox/core'
import type { BrandCall } from '~sandbox/core'
import type { Campaign } from '~sandbox/world/campaigns/campaigns.records'
import { proposalsOf } from '~sandbox/world/campaigns/moves'
import { approvalOf, currencyCode, influencersOf, spentOn } from '~sandbox/world/campaigns/proposals'
import { postsOf } from '~sandbox/world/campaigns/tasks'

/** What a campaign has brought so far: its overview and its report count alike. */
export function totalsOf(call: BrandCall, campaign: Campaign) {
  const { world, brand } = call
  const { amount_total, currency_id, start_time, end_time } = campaign.fields
  const own = proposalsOf(world, campaign)
  const posts = postsOf(call, own).map(({ post }) => post)
  const [likes = 0, comments = 0, views = 0] = (['likes', 'comments', 'views'] as const).map((count) =>
    sumBy(posts, (post) => post[count]),
  )
  const partners = new Set(own.filter(approvalOf).map(({ uid }) => uid))
  // Both ends count: an order placed exactly at start_time or end_time is included. The sum is in
  // the brand's currency until it is converted for revenue.
  const sold = sumBy(ordersOf(world, { brand: brand.id }), ({ uid, time, amount }) =>
    partners.has(uid) && time >= Number(start_time) && time <= Number(end_time) ? amount : 0,
  )
  const spend = spentOn(world, campaign)
  const working = influencersOf(call, campaign).filter(({ status }) => status === 'Relationship')
  // With 50 spent of 200, budget_used comes from 25; 0 of 0 gives NaN, which `|| 0` turns into 0.
  return {
    influencer_count: working.length,
    ...{ budget: Number(amount_total), spend, currency_id, likes, views, contents: posts.length },
    budget_used: toCents((spend / Number(amount_total)) * 100 || 0),
    revenue: convert(sold, brand.currency, currencyCode(campaign)).toFixed(2),
    impressions: Math.round(views * 1.4),
    engagements: likes + comments,
  }
}
