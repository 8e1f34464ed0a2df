/*
 * Writes the product report of a period: the figures under stats and the sentences, in two
 * languages, under ai_report. Product rows and category groups both come from the period's facts,
 * sorted by sales, and the later choices of best, strong and weak products lean on that order. A
 * period without product sales still gets its stats, but a fixed text in place of the analysis.
 */
import { orderBy, take, takeRight, uniq } from 'es-toolkit'
import type { ProductReport } from '@/brand/ai/report/records'
import type { Fact } from '~sandbox/world/reports/facts'
import { countText, tally } from '~sandbox/world/reports/tally'
import {
  PROVEN,
  type Period,
  average,
  byProduct,
  changeOf,
  rankedBy,
  rate,
  salesOf,
  score,
  statusFor,
} from './period'
import { moved, nothingSold, opportunity, recommendation, say } from './words'

/**
 * Some facts carry no product line; they count for clicks, but have no SKU or category to group
 * by.
 */
const sold = (facts: Fact[]) => facts.filter(({ line }) => line)
const countOf = (facts: Fact[]) => new Set(sold(facts).map(({ line }) => line!.sku)).size

/**
 * Keeps the order of byProduct, biggest sales first, on which top_products and rows[0] below
 * depend.
 */
function rowsOf({ call, facts }: Period) {
  const all = byProduct(facts)
  const shop = call.brand.special_type
  const total = tally(facts).clicks
  // With 1,000 clicks, 4 products and a share of 40%, a product gets 500 * (0.25 + 0.4) = 325. As
  // the shares add up to about 100, the clicks of all rows add up to about the total again.
  return all.map(({ line, sales, orders, commission, share }) => {
    // Clicks are kept by channel only: half are spread evenly, half follow the sales.
    const clicks = Math.round((total / 2) * (1 / all.length + share / 100))
    // Clicks, conversion and the marketplace's own id appear only for a brand with a special_type;
    // other rows lack these fields altogether.
    return {
      product_name: line.name,
      sku_id: line.sku,
      revenue: sales,
      orders,
      commission,
      ...(shop && {
        clicks,
        conversion: rate(orders, clicks),
        [shop === 'AMAZON' ? 'asin' : 'item_id']: line.sku,
      }),
    }
  })
}

export function productReport(of: Period): ProductReport {
  const { brand } = of.call
  const rows = rowsOf(of)
  const categories = rankedBy(sold(of.facts), ({ line }) => line!.category_name)
  const isProven = ({ orders }: (typeof rows)[number]) => orders >= PROVEN
  // In descending order true comes before false, so products with at least 10 orders lead and one
  // lucky order cannot top the list. Where rows have no conversion, that key ties and the orders
  // decide.
  const strong = take(orderBy(rows, [isProven, 'conversion', 'orders'], ['desc', 'desc', 'desc']), 3)
  // Taking out the strong rows first keeps a product from being praised and diagnosed in one
  // report. What remains is still sorted by sales, so the last two sold least; with three products
  // or fewer there are none, with four only one.
  const weak = takeRight(
    rows.filter((row) => !strong.includes(row)),
    2,
  )
  // Worked out before the check for sales, because a period without any needs these figures too.
  // Functions go to kpi, not numbers, as each is run again on the earlier 30 days.
  const stats = {
    period: of.period,
    total_products: of.kpi(countOf),
    avg_product_revenue: of.kpi((facts) => average(salesOf(sold(facts)), countOf(facts))),
    product_monthly_trend: of.months().map(({ month, facts }) => ({
      month,
      unique_products: countOf(facts),
      total_revenue: salesOf(sold(facts)),
    })),
    category_breakdown: categories.map(({ first, facts, sales, share }) => ({
      category: first.line!.category_name,
      product_count: countOf(facts),
      revenue: sales,
      revenue_share: share,
    })),
    top_products: take(rows, 10),
    high_conversion_products: strong,
    underperforming_products: weak,
    merchant_type: brand.special_type || brand.platform,
    product_click_supported: Boolean(brand.special_type),
  }
  // Two SKUs of one name count once here, so that a set never pairs a name with itself.
  const [best, second] = uniq(rows.map(({ product_name }) => product_name))
  // Has to stay ahead of the code below, which takes the first category and the first row for
  // granted.
  if (!best) return { stats, ai_report: nothingSold }

  const top = categories[0]!
  const leading = top.first.line!.category_name
  // A top category with 62.4% leaves 37.6, rounded to 38: status warning, and a high concentration
  // risk. At exactly 30% the score is 70, which is good, though the risk is already medium.
  const diversity_score = score(100 - top.share)

  return {
    stats,
    ai_report: {
      analysis_summary: {
        status: statusFor(diversity_score),
        ...say('summary', [
          `${countText(rows.length)} products brought ${of.money(stats.avg_product_revenue.value)} each on average. ${top.share}% of the revenue came from ${leading}.`,
          `共 ${countText(rows.length)} 件商品有成交，平均收入 ${of.money(stats.avg_product_revenue.value)}，${leading} 占 ${top.share}%。`,
        ]),
      },
      portfolio_health: {
        diversity_score,
        concentration_risk: top.share >= 50 ? 'high' : top.share >= 30 ? 'medium' : 'low',
        ...say('assessment', [
          `${leading} is the biggest category, with ${top.share}% of the revenue.`,
          `${leading} 是最大的品类，收入占比 ${top.share}%。`,
        ]),
      },
      category_analysis: take(categories, 3).map(({ first, sales }) => {
        const name = first.line!.category_name
        // The earlier facts are matched by category name. A category that sold nothing then gives
        // null, which moved puts into words of its own and the trend below counts as up.
        const change = changeOf(sales, salesOf(of.earlier.filter(({ line }) => line?.category_name === name)))
        const [en, zh] = moved(change)
        return {
          trend: (change ?? 0) < 0 ? 'down' : 'up',
          ...say('insight', [
            `${name} brought ${of.money(sales)}, ${en}.`,
            `${name} 收入 ${of.money(sales)}，${zh}。`,
          ]),
        }
      }),
      product_insights: strong.map((row) => ({
        ...row,
        ...say('performance', [
          `${countText(row.orders)} orders, ${of.money(row.revenue)}.`,
          `${countText(row.orders)} 单，收入 ${of.money(row.revenue)}。`,
        ]),
        ...say('recommendation', ['Give it a banner of its own.', '建议为其制作专属素材。']),
      })),
      underperformer_diagnosis: weak.map(({ product_name, revenue }) => ({
        product: product_name,
        ...say('issue', [`It brought only ${of.money(revenue)}.`, `收入仅 ${of.money(revenue)}。`]),
        ...say('fix', ['Try a higher commission for a month.', '可尝试提高佣金一个月。']),
      })),
      cross_sell_opportunities: second
        ? [
            {
              growth_potential: isProven(rows[1]!) ? 'high' : 'low',
              products: [best, second],
              ...say('title', ['The best sellers as a set', '热销商品组合']),
              ...say('rationale', [
                'They draw the same buyers, and a set raises the order.',
                '购买人群相近，组合销售可提高客单价。',
              ]),
            },
          ]
        : [],
      recommendations: [
        recommendation(
          top.share >= 50 ? 'high' : 'low',
          [`Look beyond ${leading}`, `拓展 ${leading} 以外的品类`],
          ['Show partners what sells in your other categories.', '向合作伙伴推荐其他品类的热销商品。'],
        ),
      ],
      opportunities: [
        opportunity(
          'medium',
          [`Reviews of ${best}`, `${best} 测评`],
          [
            `It brought ${of.money(rows[0]!.revenue)} already.`,
            `该商品已带来 ${of.money(rows[0]!.revenue)} 的收入。`,
          ],
          ['Send samples to your content partners.', '向内容类发布者寄送样品。'],
        ),
      ],
    },
  }
}
