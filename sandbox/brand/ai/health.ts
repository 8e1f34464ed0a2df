/*
 * Turns the facts of a period into the affiliate health report: figures first, then a written
 * judgement in English and Chinese drawn from them. statsOf gathers the numbers, and healthReport
 * scores five dimensions, averages them into an overall score and picks the sentences that fit.
 * The top five channels' share of revenue steers much of the text, from the risk level to the
 * first recommendation. A period without orders gets the figures and a fixed text instead.
 */
import { minBy, orderBy, take } from 'es-toolkit'
import type { HealthReport } from '@/brand/ai/report/records'
import { sum } from '~sandbox/core'
import type { Fact } from '~sandbox/world/reports/facts'
import { countText, tally } from '~sandbox/world/reports/tally'
import {
  PROVEN,
  type Period,
  byChannel,
  byMethod,
  byProduct,
  channelsIn,
  rate,
  salesOf,
  score,
  statusFor,
} from './period'
import { tiersOf } from './tiers'
import { type Both, moved, nothingSold, opportunity, recommendation, say } from './words'

/**
 * Works on raw facts so that it can be handed to of.points, which applies it to the facts it
 * chooses.
 */
const conversionOf = (facts: Fact[]) => rate(tally(facts).orders, tally(facts).clicks)

/**
 * Each figure is passed as a function of facts rather than as a number, so the period can work out
 * the value and its change by the same rule. The active count is taken beforehand because the
 * partners entry wants its value and change under flat names.
 */
function statsOf(of: Period) {
  const active = of.kpi((facts) => channelsIn(facts).size)
  return {
    period: of.period,
    revenue: of.kpi(salesOf),
    orders: of.kpi((facts) => tally(facts).orders),
    clicks: of.kpi((facts) => tally(facts).clicks),
    conversion: of.points(conversionOf),
    commissions: of.kpi((facts) => tally(facts).commission),
    partners: { active: active.value, active_change: active.change },
    daily_trend: of.days().map(({ date, facts }) => {
      // One tally serves all the day's columns, so the conversion agrees with the orders and
      // clicks beside it.
      const { sales, orders, clicks, commission } = tally(facts)
      return {
        date,
        revenue: sales,
        orders,
        clicks,
        conversion: rate(orders, clicks),
        commissions: commission,
        active_partners: channelsIn(facts).size,
      }
    }),
    channel_breakdown: byMethod(of.facts).map(({ name, sales, orders, clicks, conversion }) => ({
      name,
      revenue: sales,
      orders,
      clicks,
      conversion,
    })),
    tier_distribution: tiersOf(of),
    concentration: take(byChannel(of.facts), 5).map(({ first: { source }, sales, share }) => ({
      partner_name: source.partner.name,
      type: source.partner.kind,
      website: source.channel.host,
      platforms: [source.channel.c_name],
      revenue: sales,
      share,
    })),
  }
}

/** Orders of every status count. */
export function healthReport(of: Period): HealthReport {
  const stats = statsOf(of)
  const { revenue, commissions, orders, concentration } = stats
  // The non-null lookups of first elements further down rely on this exit, as without orders there
  // may be no method or channel to find.
  if (!orders.value) return { stats, ai_report: nothingSold }

  const methods = byMethod(of.facts)
  const isProven = ({ orders }: (typeof methods)[number]) => orders >= PROVEN
  const leading = methods[0]!
  // Proven methods come first and conversion decides among them. A method under PROVEN orders that
  // converts at 20% thus loses to a proven one at 3%, and wins only if no method is proven.
  const converting = orderBy(methods, [isProven, 'conversion'], ['desc', 'desc'])[0]!
  // Channels that brought clicks but no sales are left out of the partner count in the summary.
  const sellers = byChannel(of.facts).filter(({ sales }) => sales).length
  const leader = concentration[0]!.partner_name
  // Adds up the shares of at most five channels, so with five or fewer it covers all of the
  // revenue, give or take rounding.
  const topShare = Math.round(sum(concentration, 'share'))
  // The limits belong to the higher level: 70 is high, 40 is medium, 39 is low. The level also
  // serves as the impact of the first recommendation.
  const level = topShare >= 70 ? 'high' : topShare >= 40 ? 'medium' : 'low'
  const cost = rate(commissions.value, revenue.value)
  // Raw points can leave the range of 0 to 100 before score handles them. A top share of 60 gives
  // 58, a conversion of 3 gives 80, and a commission cost of 14% gives 88, as each point away from
  // 10% costs three. Without a product the share counts as 100 and gives 0, and an unknown revenue
  // change counts as 0 and gives 60.
  const dimensions = Object.entries({
    product_strategy: 100 - (byProduct(of.facts)[0]?.share ?? 100),
    partner_quality: 100 - 0.7 * topShare,
    transaction_performance: 50 + 10 * stats.conversion.value,
    commission_strategy: 100 - 3 * Math.abs(cost - 10),
    growth_potential: 60 + (revenue.change ?? 0),
  }).map(([key, points]) => ({ key, score: score(points) }))
  // The five dimensions weigh the same, and their scores are averaged after score has been applied
  // to each.
  const overall = score(sum(dimensions, 'score') / dimensions.length)
  const status = statusFor(overall)
  // The keys must match those of the dimensions, because the lookup below assumes that an entry
  // exists. A new dimension needs a sentence here too.
  const weak: Record<string, Both> = {
    product_strategy: ['One product carries too much of it.', '收入过于依赖单一商品。'],
    partner_quality: [`Five partners bring ${topShare}% of it.`, `前五名合作伙伴占比 ${topShare}%。`],
    transaction_performance: [
      `Only ${stats.conversion.value}% of the clicks became orders.`,
      `转化率仅 ${stats.conversion.value}%。`,
    ],
    commission_strategy: [`Commission is ${cost}% of it.`, `佣金占收入的 ${cost}%。`],
    growth_potential: ['It has to grow again.', '收入亟待恢复增长。'],
  }
  // A good status needs no reason, so both texts stay empty. Otherwise the sentence belongs to the
  // dimension with the lowest score.
  const [whyEn, whyZh] = status === 'good' ? ['', ''] : weak[minBy(dimensions, ({ score }) => score)!.key]!
  const [movedEn, movedZh] = moved(revenue.change)

  // The English reason brings its own leading space, so an empty one leaves no double space. Only
  // a high level turns the finding into a warning, while medium still reads as good. The
  // opportunity drops to low when the best converter has fewer than PROVEN orders.
  return {
    stats,
    ai_report: {
      health_score: { dimensions, overall },
      analysis_summary: {
        status,
        ...say('summary', [
          `${countText(sellers)} partners brought ${of.money(revenue.value)}, ${movedEn}.${whyEn && ` ${whyEn}`} ${leader} sold the most.`,
          `${countText(sellers)} 个合作伙伴带来收入 ${of.money(revenue.value)}，${movedZh}。${whyZh}${leader} 贡献最多。`,
        ]),
      },
      key_findings: [
        {
          status: level === 'high' ? 'warning' : 'good',
          ...say('finding', [
            `Five partners bring ${topShare}% of the revenue`,
            `前五名合作伙伴贡献 ${topShare}% 的收入。`,
          ]),
        },
      ],
      commission_analysis: {
        ...say('efficiency', [
          `You paid ${of.money(commissions.value)} in commission, ${cost}% of the revenue.`,
          `佣金支出 ${of.money(commissions.value)}，实际费率 ${cost}%。`,
        ]),
        suggestions: [
          say(
            'detail',
            cost < 10
              ? ['There is room for a higher rate on new customers.', '可针对新客提高佣金比例。']
              : ['Tie the highest rates to a monthly goal.', '建议将最高佣金与月度目标挂钩。'],
          ),
          say('detail', [
            `Offer ${leader} a bonus for beating this period.`,
            `可为 ${leader} 设置超额奖励。`,
          ]),
        ],
      },
      channel_insights: [
        say('performance', [
          `${leading.name} brings ${leading.share}% of the revenue.`,
          `${leading.nameZh}贡献了 ${leading.share}% 的收入。`,
        ]),
        say('insight', [
          `${converting.name} converts best, at ${converting.conversion}%.`,
          `${converting.nameZh}转化率最高，达 ${converting.conversion}%。`,
        ]),
      ],
      partner_tier_analysis: {
        tiers: stats.tier_distribution,
        concentration_risk: {
          level,
          ...say(
            'detail',
            level === 'low'
              ? [
                  'The revenue is well spread: no single partner could sink it.',
                  '收入分布均衡，不依赖单一发布者。',
                ]
              : [
                  `Much depends on a few partners, above all on ${leader}.`,
                  `收入依赖少数发布者，尤其是 ${leader}。`,
                ],
          ),
        },
      },
      recommendations: [
        recommendation(
          level,
          ['Widen the base', '扩大合作伙伴基础'],
          [
            `The five biggest bring ${topShare}%. Give the middle tier a reason to sell more.`,
            `前五名占比 ${topShare}%，建议激励腰部合作伙伴。`,
          ],
        ),
        recommendation(
          'medium',
          [`Keep ${leader} close`, `维护与 ${leader} 的合作`],
          [
            'Share launches early, and agree on placements for next month.',
            '提前同步新品，并约定下月的推广位。',
          ],
        ),
      ],
      opportunities: [
        opportunity(
          isProven(converting) ? 'significant' : 'low',
          [`More of ${converting.name}`, `拓展${converting.nameZh}渠道`],
          [
            `It turns ${converting.conversion}% of its clicks into orders, and has ${converting.share}% of the revenue.`,
            `转化率 ${converting.conversion}%，收入占比 ${converting.share}%。`,
          ],
          ['Invite five more partners who work this way.', '再邀请五个同类合作伙伴。'],
        ),
      ],
    },
  }
}
