/*
 * Keeps one ads budget plan for each Amazon brand and works out what its channels spent and
 * earned. planOf() checks access and fills a new plan with made-up history. channelsAsked() picks
 * channels and days, using a channel's own days or else the brand's orders and clicks, and
 * resultsOf() sums them. propose() splits the total budget on the strength of those sums.
 */
import type { Analysis } from '@/brand/amazon/ads/budget/budget.api'
import {
  type BrandCall,
  checkScope,
  clicksOf,
  day,
  ordersOf,
  records,
  refuse,
  sum,
  toCents,
} from '~sandbox/core'
import { linesOf } from '~sandbox/world/amazon/acc/lines'

export interface DayFigures {
  day: string
  spent: number
  revenue: number
  clicks: number
}

export interface Channel {
  channel_key: string
  channel_name: string
  description: string
  /** 1 for the brand's own. */
  type: number
  target_budget: number
  is_ai_suggested?: boolean
  /** Channels that follow the platform's reports keep none. */
  days?: DayFigures[]
}

/**
 * A total of 0 means that no budget has been set, and then no analysis is offered.
 */
interface Plan {
  total: number
  channels: Channel[]
  analysis?: Analysis
}

/**
 * The two numbers are the usual spend of a day and the ROAS around which past() scatters its
 * figures.
 */
const ads = [
  ['sp', 'Sponsored Products (SP)', 60, 4.6],
  ['sb', 'Sponsored Brands (SB)', 28, 3.1],
  ['sd', 'Sponsored Display (SD)', 18, 1.7],
] as const

/**
 * Both checks run on each call, so handlers that start here need none of their own. They change
 * the returned plan directly. The brand's id in the record's name keeps the plans of different
 * brands apart.
 */
export function planOf(call: BrandCall) {
  checkScope(call, 'view_ads_budget')
  if (call.brand.special_type !== 'AMAZON') refuse(1, 'Only Amazon sellers have an ads budget')
  const { id, isNew } = call.brand
  return call.world.get(
    records(`ads budget of ${id}`, (_, random): Plan => {
      const channel = (channel_key: string, channel_name: string, days?: DayFigures[]) => ({
        channel_key,
        channel_name,
        description: '',
        type: 0,
        target_budget: 0,
        days,
      })
      // Covers the 180 days up to yesterday. A new brand gets an empty list, not a missing one, so
      // its channels still take imports. With a usual spend of 60 a day costs 36 to 84; at a spend
      // of 60, a ROAS of 4.6 and a factor of 1, revenue is 276 and clicks are 78.
      const past = (usual: number, roas: number) =>
        Array.from({ length: isNew ? 0 : 180 }, (_, back) => {
          const spent = random.amount(usual * 0.6, usual * 1.4)
          return {
            day: day(back + 1),
            spent,
            revenue: toCents(spent * roas * random.amount(0.7, 1.3)),
            clicks: Math.round(spent * 1.3),
          }
        })
      return {
        total: isNew ? 0 : 100_000,
        channels: [
          ...ads.map(([key, name, usual, roas]) => channel(key, name, past(usual, roas))),
          channel('affiliate', 'Affiliate partners'),
          channel('acc', 'Creator Connections'),
        ],
      }
    }),
  )
}

/**
 * Gives one entry per click record or order, so a day may occur many times. That is fine as the
 * entries are only filtered and summed.
 */
function reportedDays({ world, brand }: BrandCall, key: string): DayFigures[] {
  if (key === 'acc')
    return linesOf(world, brand).map(({ day, spend, fee, sales, clicks }) => ({
      day,
      spent: spend + fee,
      revenue: sales,
      clicks,
    }))
  // Clicks and orders come from separate records, so each sort fills the other's figures with 0.
  // Orders of the type left out here are the ones that uploads book for Creator Connections; they
  // would otherwise count under the affiliate channel.
  return [
    ...clicksOf(world, { brand: brand.id }).map(({ day, clicks }) => ({ day, spent: 0, revenue: 0, clicks })),
    ...ordersOf(world, { brand: brand.id })
      .filter(({ type }) => type !== 'amz_affiliate_vantor')
      .map(({ day, commission, fee, amount }) => ({
        day,
        spent: commission + fee,
        revenue: amount,
        clicks: 0,
      })),
  ]
}

/**
 * Takes days or whole channel summaries, so ratios over several channels come from the summed
 * money and aren't averages of ratios. Spending 50 to earn 200 gives a ROAS of 4 and an ACoS of
 * 25. With nothing spent or earned the ratio is 0 instead of a division by zero.
 */
export function resultsOf(days: Omit<DayFigures, 'day'>[]) {
  const [spent, revenue, clicks] = [sum(days, 'spent'), sum(days, 'revenue'), sum(days, 'clicks')]
  return {
    spent,
    revenue,
    clicks,
    impressions: clicks * 40,
    roas: spent && toCents(revenue / spent),
    acos: revenue && toCents((100 * spent) / revenue),
  }
}

/** The channels asked for, with their figures of the days asked for. */
export function channelsAsked(call: BrandCall) {
  const [from, to] = [call.input.text('start_date'), call.input.text('end_date')]
  return planOf(call)
    .channels.filter(({ channel_key }) => call.input.allows('channel_keys', channel_key))
    .map(({ days, ...channel }) => {
      // Days are compared as text, which matches date order for year-first dates. Without an end
      // date the range stays open.
      const summary = resultsOf(
        (days ?? reportedDays(call, channel.channel_key)).filter(
          ({ day }) => day >= from && (!to || day <= to),
        ),
      )
      return { ...channel, summary, roas: summary.roas, acos: summary.acos }
    })
}

/** A channel's share lies halfway between its share of the spend and of the revenue, so money moves to the better ROAS. */
export function propose(call: BrandCall) {
  const { total } = planOf(call)
  // Leaving out channels without spend keeps the divisions by all.spent below from dividing by
  // zero.
  const channels = channelsAsked(call).filter(({ summary }) => summary.spent)
  const all = resultsOf(channels.map(({ summary }) => summary))
  let rest = total
  const suggestions = channels.map(({ channel_key, channel_name, summary, roas }, place) => {
    // With spends of 60 and 40 and revenues of 300 and 100, the shares are (0.6 + 0.75) / 2 =
    // 0.675 and 0.325. If nothing was earned, the share of the spend counts alone.
    const share =
      (summary.spent / all.spent +
        (all.revenue ? summary.revenue / all.revenue : summary.spent / all.spent)) /
      2
    // The last channel takes what is left, so rounding can't make the parts miss the total: 100
    // over three equal channels becomes 33.33, 33.33 and 33.34.
    const target_allocation = toCents(place === channels.length - 1 ? rest : total * share)
    rest -= target_allocation
    // Within a tenth of the overall ROAS a channel is left as it is. Against an overall 4, a ROAS
    // of 5 is above 4.4 and means an increase, and 2.5 is below 3.6 and means a decrease.
    const action = roas > all.roas * 1.1 ? 'INCREASE' : roas < all.roas * 0.9 ? 'DECREASE' : 'MAINTAIN'
    return {
      channel_key,
      channel_name,
      action,
      target_allocation,
      reason: `Each dollar brings $${roas.toFixed(2)}, against $${all.roas.toFixed(2)} over all channels.`,
    }
  })
  const raised = suggestions
    .filter(({ action }) => action === 'INCREASE')
    .map(({ channel_name }) => channel_name)
  return {
    suggestions,
    diagnosis: raised.length
      ? `More of the budget should go to ${raised.join(' and ')}, where it brings most.`
      : 'Your channels do about equally well.',
  }
}
