/*
 * Builds the partner report for a period: how many partners there are, how many are active, new or
 * dormant, who sells most, and what to do about it. It joins two sources, the brand's adopted
 * partners and the period's facts, by channel id. Membership and join dates come from the first,
 * sales and activity from the second. Dormancy and the progress of new partners also look at the
 * facts of the earlier period, so a partner who sold only then still counts as a seller.
 */
import { take } from 'es-toolkit'
import type { PartnerReport } from '@/brand/ai/report/records'
import { dayOf } from '~sandbox/core'
import { countText } from '~sandbox/world/reports/tally'
import { everyone, listed } from '~sandbox/world/partners/partners'
import {
  DAY,
  type Period,
  average,
  byChannel,
  byMethod,
  changeOf,
  channelsIn,
  rate,
  salesOf,
  score,
  statusFor,
} from './period'
import { tiersOf } from './tiers'
import { nothingSold, opportunity, recommendation, say } from './words'

/** Partners are counted by channel, as in the list of partners. */
export function partnerReport(of: Period): PartnerReport {
  const { call, time } = of
  // Only adopted relations count as members. The total, the join dates and the dormant count all
  // rest on this list.
  const members = everyone(call).filter(({ relation }) => relation?.status === 'adopt')
  // The day a relation was last updated stands for the day of joining. It is kept as text in the
  // form dayOf gives, which the comparison and the month match below depend on.
  const joinedOn = new Map(
    members.map(({ channel, relation }) => [channel.id, dayOf(call.brand, relation!.updated)]),
  )
  // Compares days rather than moments, so a partner who joined at any hour of the first day is
  // included.
  const joinedSince = (days: number) =>
    [...joinedOn].filter(([, day]) => day >= dayOf(call.brand, time - days * DAY)).map(([id]) => id)
  // Only facts with an order are let in, so clicks alone don't save a partner from being dormant.
  const sold = channelsIn([...of.facts, ...of.earlier].filter(({ order }) => order))
  const { joined, new_partners } = listed(call)

  const [total, fresh] = [members.length, joinedSince(30)]
  const active = of.kpi((facts) => channelsIn(facts).size)
  const dormant = members.filter(({ channel }) => !sold.has(channel.id)).length
  const sellers = byChannel(of.facts)
  // The number of distinct channels is added to each method here, because both the breakdown and
  // the assessment divide sales by it.
  const methods = byMethod(of.facts).map((method) => ({ ...method, count: channelsIn(method.facts).size }))
  // Called once for each side, so strong publishers can't push influencers off the list. Up to
  // five of each are shown, in the order byChannel gives.
  const bestOf = (areInfluencers: boolean) =>
    take(
      sellers.filter(({ first }) => (first.source.partner.kind === 'influencer') === areInfluencers),
      5,
    )

  // New partners are compared with the 30 days before: 8 within 30 days and 14 within 60 compare 8
  // with 6. The earlier total is today's less the new ones, so partners who have left don't show
  // in the change. Influencers are whatever remains of the total after the joined publishers.
  const stats = {
    period: of.period,
    partner_overview: {
      total: { value: total, change: changeOf(total, total - fresh.length) },
      active,
      new: { value: fresh.length, change: changeOf(fresh.length, joinedSince(60).length - fresh.length) },
      dormant,
      pending: new_partners.length,
      by_type: { publisher: joined.length, influencer: total - joined.length },
    },
    partner_monthly_trend: of.months().map(({ month, facts }) => ({
      month,
      active_count: channelsIn(facts).size,
      new_count: [...joinedOn.values()].filter((day) => day.startsWith(month)).length,
    })),
    top_partners: [...bestOf(false), ...bestOf(true)].map(
      ({ first: { source }, sales, orders, commission, clicks, conversion }) => ({
        partner_id: source.channel.id,
        name: source.channel.title,
        type: source.partner.kind,
        revenue: sales,
        orders,
        commission,
        conversion: clicks ? conversion : null,
        joined_date: joinedOn.get(source.channel.id),
      }),
    ),
    promotion_method_breakdown: methods.map(({ name, count, sales }) => ({
      method: name,
      partner_count: count,
      revenue: sales,
      avg_revenue: average(sales, count),
    })),
  }
  const tiers = tiersOf(of)
  // The top tier is read without a check further down, so a period without tiers has to stop here.
  if (!tiers.length) return { stats, ai_report: nothingSold }

  // Of 100 partners with 40 active and 30 dormant, the active part gives 20 and the part that
  // isn't dormant 28, so 48. The weights add up to 0.9, so the sum stays at or below 90 while the
  // active don't outnumber the members.
  const ecosystem_score = score(0.5 * rate(active.value, total) + 0.4 * rate(total - dormant, total))
  // revenue_share is a fraction, unlike the percentages in the shares of methods, so it is
  // multiplied by 100.
  const topShare = Math.round(100 * tiers[0]!.revenue_share)
  const started = fresh.filter((id) => sold.has(id)).length
  // Average revenue for each active channel. A method whose partners bring more than this on
  // average is marked as an opportunity; one that only equals it isn't.
  const usual = average(salesOf(of.facts), active.value)

  // One waiting application already makes answering them a high priority, but the finding becomes
  // a warning only from ten. first_order_rate is turned back into a fraction, so 3 of 12 gives
  // 0.25. Influencers are a high opportunity below a quarter of the partners: 24 of 100 is high,
  // 25 is low.
  return {
    stats,
    ai_report: {
      analysis_summary: {
        status: statusFor(ecosystem_score),
        ...say('summary', [
          `${countText(active.value)} of ${countText(total)} partners were active. ${countText(dormant)} dormant partners have sold nothing for 60 days.`,
          `${total} 个合作伙伴中有 ${active.value} 个活跃，${dormant} 个沉睡合作伙伴近 60 天没有成交。`,
        ]),
      },
      key_findings: [
        {
          status: new_partners.length >= 10 ? 'warning' : 'good',
          ...say('finding', [
            `${new_partners.length} applications wait for an answer`,
            `${new_partners.length} 个合作申请等待处理；`,
          ]),
        },
      ],
      partner_health: { ecosystem_score },
      tier_analysis: {
        tiers,
        ...say(
          'balance_assessment',
          topShare >= 60
            ? [
                `The top tier carries ${topShare}% of the revenue; the middle is thin.`,
                `头部贡献 ${topShare}% 的收入，腰部力量薄弱。`,
              ]
            : [
                `With ${topShare}% from the top tier, the load is well shared.`,
                `头部贡献 ${topShare}% 的收入，结构较为均衡。`,
              ],
        ),
      },
      potential_partner_warning: {
        reactivation_suggestions: [
          {
            target_count: dormant,
            ...say('title', ['Write to inactive partners', '联系休眠伙伴']),
            ...say('detail', [
              'Send them your best sellers and a coupon of their own.',
              '发送热销商品清单和专属优惠码。',
            ]),
          },
        ],
      },
      new_partner_assessment: {
        first_order_rate: rate(started, fresh.length) / 100,
        ...say('onboarding_quality', [
          `${started} of ${fresh.length} new partners have sold something.`,
          `${fresh.length} 个新合作伙伴中有 ${started} 个已出单。`,
        ]),
        suggestions: [
          {
            ...say('title', ['Reward the first order', '设置首单奖励']),
            ...say('detail', [
              'A bonus in the first month gets links placed sooner.',
              '首月奖励能促使合作伙伴尽快推广。',
            ]),
          },
        ],
      },
      channel_distribution: methods.map(({ name, share, sales, count }) => ({
        channel: name,
        ...say('assessment', [`${share}% of the revenue.`, `收入占比 ${share}%。`]),
        ...(average(sales, count) > usual &&
          say('opportunity', [
            'Above average for each partner: recruit more.',
            '人均收入高于整体，建议扩大招募。',
          ])),
      })),
      recommendations: [
        recommendation(
          new_partners.length ? 'high' : 'low',
          ['Answer applications', '处理合作申请'],
          [
            `${new_partners.length} are waiting. Interest fades within a week.`,
            `当前有 ${new_partners.length} 个申请，建议一周内处理。`,
          ],
        ),
        recommendation(
          'medium',
          ['Wake dormant partners', '激活沉睡合作伙伴'],
          [`${dormant} have joined, but sell nothing.`, `${dormant} 个合作伙伴已加入但没有成交。`],
        ),
      ],
      opportunities: [
        opportunity(
          total - joined.length < total / 4 ? 'high' : 'low',
          ['Work with more influencers', '拓展影响者合作'],
          [
            `They are ${total - joined.length} of your ${total} partners.`,
            `${total} 个合作伙伴中有 ${total - joined.length} 个影响者。`,
          ],
          ['Start a campaign with free samples.', '发起一场寄样活动。'],
        ),
      ],
    },
  }
}
