/*
 * Turns a health report into what its page shows: KPI cards, a warning about concentration, and
 * the rows and ring slices of the promotion methods. One table of definitions sets the KPI keys,
 * their order and their kinds. Method data takes two steps: methodRows filters the breakdown and
 * adds shares in percent, and methodSlices then relies on those shares.
 */
import { orderBy, partition, round, sumBy } from 'es-toolkit'
import { t } from '../../texts'
import type { RingSlice } from '../ShareRing.vue'
import { riskLevel, riskText } from '../advice'
import { normalizeAiText } from '../aiText'
import { type Kpi, getKpiValue, numberOf, pointsOf, shareOf } from '../figures'
import { methodName } from '../methods'
import type { HealthReport } from '../records'

type Stats = HealthReport['stats']

const definitions = {
  revenue: { label: 'AI_REPORT_REVENUE', tooltip: 'AI_HEALTH_TIP_REVENUE', kind: 'money' },
  orders: { label: 'AI_REPORT_ORDERS', tooltip: 'AI_HEALTH_TIP_ORDERS', kind: 'count' },
  clicks: { label: 'AI_REPORT_CLICKS', tooltip: 'AI_HEALTH_TIP_CLICKS', kind: 'count' },
  conversion: { label: 'AI_REPORT_CONVERSION', tooltip: 'AI_REPORT_TIP_CONVERSION', kind: 'percent' },
  commissions: { label: 'AI_REPORT_COMMISSIONS', tooltip: 'AI_REPORT_TIP_COMMISSIONS', kind: 'money' },
} as const
type Key = keyof typeof definitions

/**
 * Without clicks a conversion rate has no base, so the conversion card is marked unavailable
 * instead of showing a figure.
 */
export const healthKpi = (stats: Stats, key: Key): Kpi => ({
  key,
  ...definitions[key],
  entry: stats[key],
  isUnavailable: key === 'conversion' && getKpiValue(stats.clicks) <= 0,
  points: pointsOf(stats.daily_trend, (day) => day[key]),
})
export const healthKpis = (stats: Stats) =>
  (Object.keys(definitions) as Key[]).map((key) => healthKpi(stats, key))

export function concentrationWarning({ stats, ai_report }: HealthReport) {
  const risk = ai_report.partner_tier_analysis?.concentration_risk
  // Any level other than `low`, an unrecognised one included, ends as a warning; `high` and
  // `critical` also get the stronger title.
  const level = riskLevel(risk)
  // The shares are added first and rounded once: 30.2, 20.1 and 10 give `Top 3: 60%`. An empty
  // list leaves the metric blank.
  const top = stats.concentration ?? []
  return {
    title: t(level === 'high' || level === 'critical' ? 'AI_HEALTH_RISK_HIGH' : 'AI_HEALTH_RISK'),
    status: level === 'low' ? ('good' as const) : ('warning' as const),
    metricValue: top.length
      ? `Top ${top.length}: ${Math.round(sumBy(top, ({ share }) => numberOf(share)))}%`
      : '',
    detail: normalizeAiText(riskText(risk)) || t('AI_HEALTH_NO_RISK_TEXT'),
  }
}

export function methodRows({ channel_breakdown }: Stats) {
  const rows = (channel_breakdown ?? []).filter(({ revenue, orders, clicks }) =>
    [revenue, orders, clicks].some((figure) => numberOf(figure) > 0),
  )
  // Taken after the filter, as the base of each share: revenues of 10 and 90 give shares of 10 and
  // 90.
  const total = sumBy(rows, ({ revenue }) => numberOf(revenue))
  return rows.map((row) => ({
    name: methodName(row.name || row.channel || row.method),
    revenue: numberOf(row.revenue),
    orders: row.orders,
    conversion: numberOf(row.clicks) > 0 ? row.conversion : undefined,
    share: shareOf(row.revenue, total),
  }))
}
export type MethodShare = ReturnType<typeof methodRows>[number]

/** Methods with a tenth or less share the last slice. */
export function methodSlices(rows: MethodShare[]): RingSlice[] {
  // Sorting comes first so that the colours follow the revenue. A share of exactly 10 is not above
  // the limit and goes to the merged slice.
  const [own, parts] = partition(orderBy(rows, ['revenue'], ['desc']), ({ share }) => share > 10)
  const slices = own.map(({ name, revenue, share }, place) => ({
    name,
    value: revenue,
    share,
    colour: `chart-${(place % 7) + 1}`,
  }))
  if (!parts.length) return slices
  // Sums of fractions can carry stray digits, as 0.1 + 0.2 does, hence the rounding to one
  // decimal.
  const share = round(
    sumBy(parts, (part) => part.share),
    1,
  )
  return [
    ...slices,
    {
      name: t('AI_REPORT_OTHER'),
      value: sumBy(parts, ({ revenue }) => revenue),
      share,
      colour: 'chart-other',
      parts,
    },
  ]
}
