/*
 * Computes the health score of a programme and turns scores into statuses and dimension names.
 * Dimensions are weighted by words in their key or name, and revenue sets a lower limit to the
 * result. Scores pass through clampScore, so text, missing and excessive values end as whole
 * numbers from 0 to 100.
 */
import { clamp, sumBy } from 'es-toolkit'
import type { Amount } from '@/core/format'
import { t } from '../texts'
import { reportLocale } from './aiText'
import { getKpiValue, numberOf } from './figures'
import type { Dimension, HealthReport, HealthScoreRecord, KpiEntry } from './records'

export const clampScore = (score: Amount) => clamp(Math.round(numberOf(score)), 0, 100)

/** The first that a dimension's key or name fits counts. */
const dimensionWeights: [RegExp, number][] = [
  [/revenue|收入/, 0.25],
  [/partner|合作伙伴/, 0.15],
  [/order|订单|^transaction_performance$/, 0.25],
  [/commission|佣金/, 0.2],
  [/growth|增长/, 0.15],
]

/**
 * The order of the table decides: a key with both `partner` and `revenue` weighs 0.25, as revenue
 * is listed first. No match weighs 0.
 */
function weightOf({ key, name_en, name_zh }: Dimension) {
  const text = String(key || name_en || name_zh || '').toLowerCase()
  return dimensionWeights.find(([words]) => words.test(text))?.[1] ?? 0
}

export function computeHealthScore(health: HealthScoreRecord | undefined, stats?: { revenue?: KpiEntry }) {
  const scored = Array.isArray(health?.dimensions)
    ? health.dimensions.filter((one) => one?.score != null)
    : []
  const weights = sumBy(scored, weightOf)
  // Also avoids a division by zero. The stated score is returned as it is, without the floor for
  // revenue.
  if (!weights) return clampScore(health?.overall ?? health?.total)
  // Dividing by the weights present keeps a missing dimension from pulling the mean down. Each
  // score is clamped beforehand, so 120 counts as 100.
  const mean = sumBy(scored, (one) => clampScore(one.score) * weightOf(one)) / weights
  // A programme that sold something never reads as ailing.
  const floor = getKpiValue(stats?.revenue) <= 0 ? 0 : mean >= 65 ? 75 : mean >= 62 ? 72 : 70
  return clampScore(Math.max(mean, floor))
}

export const bandOf = (score: number, good: number, fair: number) =>
  score >= good ? 'good' : score >= fair ? 'attention' : 'warning'
/**
 * 70 is good, 50 to 69 needs attention, and anything lower is a warning.
 */
export const healthScoreStatus = (score: Amount) => bandOf(clampScore(score), 70, 50)

export const scoreOf = ({ ai_report, stats }: HealthReport) =>
  computeHealthScore(ai_report.health_score, stats)

/** The status that a report's score gives, if it has one. */
export function scoredStatus(report: HealthReport) {
  // A report with no score would compute to 0 and read as a warning, hence undefined.
  const { dimensions, overall, total } = report.ai_report.health_score ?? {}
  return Array.isArray(dimensions) || (overall ?? total) != null
    ? healthScoreStatus(scoreOf(report))
    : undefined
}

export const normalizeDimensions = (dimensions?: Dimension[]) =>
  (Array.isArray(dimensions) ? dimensions : []).map((one) => ({ ...one, score: clampScore(one?.score) }))

/**
 * A name in the report's language comes first, then the translated key, then the English name, and
 * last the bare key.
 */
export function dimensionName(dimension: Dimension) {
  const known = `AI_REPORT_DIMENSION_${dimension.key?.toUpperCase()}`
  return (
    dimension[`name_${reportLocale()}`] ||
    (t.has(known) ? t(known) : dimension.name_en || dimension.key || '')
  )
}
