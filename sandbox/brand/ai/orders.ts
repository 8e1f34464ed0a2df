/*
 * Builds the order report for a period: order figures, void rate, best products and channels,
 * followed by advice in English and Chinese. The central choice is which facts to use. Order
 * counts and the void rate take in all of them, while revenue, products and channels are worked
 * out from the valid ones. sumsOf holds that rule in one place, so the headline figures, the daily
 * trend and the texts agree.
 */
import { countBy, take, uniq } from 'es-toolkit'
import type { OrderReport } from '@/brand/ai/report/records'
import type { Fact } from '~sandbox/world/reports/facts'
import { countText, tally } from '~sandbox/world/reports/tally'
import { type Period, average, byMethod, byProduct, rankedBy, rate, salesOf } from './period'
import { moved, nothingSold, opportunity, recommendation, say } from './words'

/**
 * The line's status goes before the order's, so a void line in a partly valid order is caught. A
 * fact with neither, such as a bare click, is not void and stays among the valid ones.
 */
const isVoid = ({ line, order }: Fact) => (line ?? order)?.status === 'void'
const valid = (facts: Fact[]) => facts.filter((fact) => !isVoid(fact))

/** Only valid rows bring revenue; an order is void once all its rows are. */
function sumsOf(facts: Fact[]) {
  const { orders, commission } = tally(facts)
  const voids = tally(facts.filter(({ order }) => order?.status === 'void')).orders
  // Ten orders of which two are void, with 400 of valid revenue, average 50 over the remaining
  // eight, at a void rate of 20%. The commission is taken from all the facts.
  const revenue = salesOf(valid(facts))
  return {
    orders,
    voids,
    revenue,
    avg_order_value: average(revenue, orders - voids),
    void_rate: rate(voids, orders),
    commission_total: commission,
  }
}

export function orderReport(of: Period): OrderReport {
  // Several facts can point to the same order, so uniq keeps it from being counted more than once.
  // Facts without an order add nothing.
  const orders = uniq(of.facts.flatMap(({ order }) => order ?? []))
  // Voids are filtered out before grouping, so a channel's orders and revenue leave them out,
  // while its clicks remain for the conversion.
  const methods = byMethod(valid(of.facts))
  const products = take(byProduct(valid(of.facts)), 10)
  // Each figure calls sumsOf again because the period has to apply it to other facts for the
  // change. Mixed orders are counted as effective in the distribution, and a channel without
  // clicks has a conversion of null rather than a misleading number.
  const stats = {
    period: of.period,
    total_orders: of.kpi((facts) => sumsOf(facts).orders),
    revenue: of.kpi((facts) => sumsOf(facts).revenue),
    avg_order_value: of.kpi((facts) => sumsOf(facts).avg_order_value),
    void_rate: of.points((facts) => sumsOf(facts).void_rate),
    commission_total: of.kpi((facts) => sumsOf(facts).commission_total),
    daily_trend: of.days().map(({ date, facts }) => ({ date, ...sumsOf(facts) })),
    status_distribution: countBy(orders, ({ status }) => (status === 'mixed' ? 'effective' : status)),
    top_products: products.map(({ line, orders, sales, quantity }) => ({
      name: line.name,
      sku: line.sku,
      orders,
      revenue: sales,
      avg_price: average(sales, quantity),
    })),
    channel_orders: methods.map(({ name, orders, sales, clicks, conversion }) => ({
      channel: name,
      orders,
      revenue: sales,
      conversion: clicks ? conversion : null,
    })),
  }
  // Tests the valid products, so a period in which everything was voided ends here too. The
  // lookups of the first product below depend on it.
  if (!products.length) return { stats, ai_report: nothingSold }

  const { voids, void_rate, revenue, avg_order_value } = sumsOf(of.facts)
  // The lower limits are included: 10 is high, 3 is medium, 2.9 is low. The result also sets the
  // summary's status and the impact of the void advice.
  const risk_level = void_rate >= 10 ? 'high' : void_rate >= 3 ? 'medium' : 'low'
  // Groups the void facts by SKU and takes the name from the group that rankedBy puts first. It is
  // undefined without voids, or if that group has no line.
  const returned = rankedBy(of.facts.filter(isVoid), ({ line }) => line?.sku ?? '')[0]?.first.line?.name
  // The conversion of the whole programme, used below as the bar for each channel. A channel that
  // equals it counts as good.
  const usual = rate(orders.length, tally(of.facts).clicks)
  const best = products[0]!.line.name
  const [movedEn, movedZh] = moved(stats.revenue.change)
  // countBy has no key for a status that doesn't occur, hence the 0.
  const waiting = stats.status_distribution.new ?? 0

  // If no product was found in the void facts, common_patterns is left out altogether instead of
  // being sent empty. The threshold for free shipping lies a fifth above the average order,
  // rounded up: an average of 41 gives 49.2, and so 50.
  return {
    stats,
    ai_report: {
      analysis_summary: {
        status: { high: 'warning', medium: 'attention', low: 'good' }[risk_level],
        ...say('summary', [
          `Valid orders brought ${of.money(revenue)}, ${movedEn}. ${void_rate}% of the orders were voided. There are ${countText(waiting)} orders pending review.`,
          `有效订单收入 ${of.money(revenue)}，${movedZh}，作废率 ${void_rate}%。当前 ${countText(waiting)} 单待审，请尽快审核。`,
        ]),
      },
      void_diagnosis: {
        risk_level,
        ...say('analysis', [
          `${countText(voids)} of ${countText(orders.length)} orders were voided, ${void_rate}%.`,
          `${countText(orders.length)} 单中有 ${countText(voids)} 单作废，作废率 ${void_rate}%。`,
        ]),
        ...(returned &&
          say('common_patterns', [
            `The largest loss was with ${returned}.`,
            `损失最大的商品是 ${returned}。`,
          ])),
        prevention_suggestions: [
          {
            impact: risk_level,
            ...say('title', ['Describe exactly', '完善商品描述']),
            ...say('detail', ['Give partners sizes and true pictures.', '向合作伙伴提供尺寸和实拍图。']),
          },
          {
            impact: 'low',
            ...say('title', ['Name the reason', '记录原因']),
            ...say('detail', [
              'A reason with each void shows what repeats.',
              '记录每笔无效订单的原因，便于发现规律。',
            ]),
          },
        ],
      },
      channel_attribution: methods.map(({ name, conversion }) => ({
        channel: name,
        ...say(
          'quality',
          conversion >= usual
            ? [`Converts at least as well as the programme's ${usual}%.`, `转化率不低于整体的 ${usual}%。`]
            : [`Stays below the programme's ${usual}%.`, `转化率低于整体的 ${usual}%。`],
        ),
      })),
      recommendations: [
        recommendation(
          risk_level,
          ['Bring voids down', '降低作废率'],
          [
            `They took ${of.money(tally(of.facts).voided)} off the revenue.`,
            `作废订单造成 ${of.money(tally(of.facts).voided)} 的收入损失。`,
          ],
        ),
        recommendation(
          'medium',
          [`Keep ${best} in stock`, `保障 ${best} 的库存`],
          [
            `It alone brings ${products[0]!.share}% of the revenue.`,
            `该商品贡献了 ${products[0]!.share}% 的收入。`,
          ],
        ),
      ],
      opportunities: [
        opportunity(
          'medium',
          ['Bigger baskets', '提高客单价'],
          [
            `The average order is ${of.money(avg_order_value)}.`,
            `当前客单价为 ${of.money(avg_order_value)}。`,
          ],
          [
            `Offer free shipping from ${of.money(Math.ceil(avg_order_value * 1.2))}.`,
            `设置满 ${of.money(Math.ceil(avg_order_value * 1.2))} 包邮。`,
          ],
        ),
      ],
    },
  }
}
