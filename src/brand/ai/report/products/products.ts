/*
 * Prepares the product report for display: KPI cards, an alert about concentrated revenue,
 * category slices, and cards for strong and weak products. The shop that the report names decides
 * both the title of the id column and whether a conversion can be shown. conversionText is the
 * gate for the latter, and the cards of both kinds go through it. Where the AI wrote nothing about
 * products, the cards are built from the figures.
 */
import { sumBy } from 'es-toolkit'
import type { Amount } from '@/core/format'
import { t } from '../../texts'
import { riskLevel, riskText } from '../advice'
import { pickLocalizedText } from '../aiText'
import { type Kpi, MISSING, numberOf, per, percent, pointsOf, shareOf } from '../figures'
import type { ProductReport } from '../records'

type Stats = ProductReport['stats']

/**
 * `onSale` comes from outside the report. Null leaves its card out, while 0 is a valid count and
 * is shown.
 */
export function productKpis(
  { product_monthly_trend: months, ...stats }: Stats,
  onSale: number | null,
): Kpi[] {
  const live: Kpi = {
    key: 'catalog_on_sale',
    label: 'AI_PRODUCTS_ON_SALE',
    tooltip: 'AI_PRODUCTS_TIP_ON_SALE',
    kind: 'count',
    entry: onSale,
  }
  return [
    {
      key: 'total_products',
      label: 'AI_PRODUCTS_ACTIVE',
      tooltip: 'AI_PRODUCTS_TIP_ACTIVE',
      kind: 'count',
      entry: stats.total_products,
      points: pointsOf(months, (month) => month.unique_products),
    },
    ...(onSale === null ? [] : [live]),
    {
      key: 'avg_product_revenue',
      label: 'AI_PRODUCTS_AVG_REVENUE',
      tooltip: 'AI_PRODUCTS_TIP_AVG_REVENUE',
      kind: 'money',
      entry: stats.avg_product_revenue,
      points: pointsOf(months, (month) => per(month.total_revenue, month.unique_products)),
    },
  ]
}

/** A risk that the AI names decides; without one, a category with half the revenue does. */
export function concentrationAlert({ stats, ai_report }: ProductReport) {
  const risk = ai_report.portfolio_health?.concentration_risk
  // The leading 0 matters for an empty breakdown, where Math.max would otherwise return -Infinity.
  const share = Math.max(0, ...(stats.category_breakdown ?? []).map((row) => numberOf(row.revenue_share)))
  // Without a stated risk, 49 stays silent and 50 alerts. A stated `medium` stays silent even at
  // 80, and a stated `high` alerts even at 0.
  if (risk ? (riskLevel(risk) ?? risk) !== 'high' : share < 50) return
  // Advice that quotes the share makes sense only from 50 up; a risk stated at a lower share gets
  // the general text.
  const usual = share >= 50 ? t('AI_PRODUCTS_DIVERSIFY', { share }) : t('AI_PRODUCTS_RISK_HIGH')
  return {
    metric: share ? `Top: ${share}%` : t('AI_REPORT_HIGH'),
    detail: risk && typeof risk === 'object' ? riskText(risk) : usual,
  }
}

export function categorySlices({ category_breakdown }: Stats) {
  // The colour is set before the filter, so each category keeps the colour of its place in the
  // breakdown even when one before it drops out.
  const slices = (category_breakdown ?? [])
    .map((row, place) => ({
      name: row.category || '-',
      value: numberOf(row.revenue),
      colour: `chart-${(place % 7) + 1}`,
    }))
    .filter(({ value }) => value > 0)
  const total = sumBy(slices, ({ value }) => value)
  return slices.map((slice) => ({ ...slice, share: shareOf(slice.value, total) }))
}

/**
 * `merchant_type` goes before `platform`, and lower case lets the checks for shop names ignore
 * capitals.
 */
const shopOf = ({ merchant_type, platform }: Stats) => (merchant_type || platform || '').toLowerCase()

/**
 * The ASIN test runs first, so it wins where the id field and the shop name disagree.
 */
export function productIdColumnTitle(stats: Stats) {
  if (stats.product_id_field === 'asin' || shopOf(stats).includes('amazon')) return 'ASIN'
  return stats.product_id_field === 'item_id' || shopOf(stats).includes('walmart') ? 'Item ID' : 'SKU'
}

/** Only the marketplaces count clicks by product. */
const productClickSupported = (stats: Stats) =>
  stats.product_click_supported !== false && /^$|amazon|walmart/.test(shopOf(stats))

/**
 * A report that names no shop is treated as supporting clicks; another shop's name or an explicit
 * false gives MISSING in place of the rate.
 */
export const conversionText = (stats: Stats, conversion: Amount) =>
  productClickSupported(stats) ? percent(conversion) : MISSING

/**
 * The AI's insights are cut to six, whereas the fallback list is shown in full.
 */
export const performerCards = ({ stats, ai_report: { product_insights } }: ProductReport) =>
  (product_insights?.length ? product_insights.slice(0, 6) : (stats.high_conversion_products ?? [])).map(
    (row) => ({
      name: row.product_name || row.product || '-',
      metric: conversionText(stats, row.conversion),
      performance: pickLocalizedText(row, 'performance'),
      recommendation: pickLocalizedText(row, 'recommendation'),
    }),
  )

/** Where the AI has no diagnosis, the figures speak for themselves. */
export function underperformerCards({
  stats,
  ai_report: { underperformer_diagnosis: diagnosed },
}: ProductReport) {
  // The rows are needed even when the AI has a diagnosis, because its items hold no conversion.
  const rows = stats.underperforming_products ?? []
  const cards = diagnosed?.length
    ? diagnosed.map((item) => ({
        name: item.product,
        issue: pickLocalizedText(item, 'issue'),
        fix: pickLocalizedText(item, 'fix'),
      }))
    : rows.map(({ product_name, clicks, conversion }) => ({
        name: product_name,
        issue: t(
          conversionText(stats, conversion) === MISSING ? 'AI_PRODUCTS_ISSUE_UNKNOWN' : 'AI_PRODUCTS_ISSUE',
          { clicks: numberOf(clicks), conversion: numberOf(conversion) },
        ),
        fix: '',
      }))
  // The conversion is looked up by the exact product name. A diagnosed product that is spelt
  // differently in the rows finds none.
  return cards.map((card) => ({
    ...card,
    metric: conversionText(stats, rows.find(({ product_name }) => product_name === card.name)?.conversion),
  }))
}
