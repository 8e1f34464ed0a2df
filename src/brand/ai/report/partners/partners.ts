/*
 * Prepares the partner report for display: KPI cards, the ecosystem score with its dimensions,
 * slices by partner type, the best partners of each type, and the rows by promotion method.
 * Dimensions written by the AI take precedence over computed ones. typeCounts feeds both the
 * diversity score and the type slices, so the two rest on the same numbers.
 */
import { orderBy, partition } from 'es-toolkit'
import { t } from '../../texts'
import { pickLocalizedText } from '../aiText'
import { type Kpi, getKpiValue, numberOf, per, pointsOf, shareOf } from '../figures'
import { methodName } from '../methods'
import type { Dimension, PartnerReport } from '../records'
import { clampScore } from '../score'

type Stats = PartnerReport['stats']

/** Only the active and the new are counted by month; the others borrow one of these lines, under its name. */
export function partnerKpis({ partner_overview: overview, partner_monthly_trend: months }: Stats): Kpi[] {
  // `series` travels with the points into the card, so that a borrowed line carries the name of
  // what it really counts.
  const active = {
    series: 'AI_PARTNERS_ACTIVE',
    points: pointsOf(months, (month) => month.active_count),
  } as const
  const fresh = { series: 'AI_PARTNERS_NEW', points: pointsOf(months, (month) => month.new_count) } as const
  const definitions = [
    ['total', 'AI_PARTNERS_TOTAL', 'AI_PARTNERS_TIP_TOTAL', active],
    ['active', 'AI_PARTNERS_ACTIVE', 'AI_PARTNERS_TIP_ACTIVE', active],
    ['new', 'AI_PARTNERS_NEW', 'AI_PARTNERS_TIP_NEW', fresh],
    ['dormant', 'AI_PARTNERS_DORMANT', 'AI_PARTNERS_TIP_DORMANT', active],
    ['pending', 'AI_PARTNERS_PENDING', 'AI_PARTNERS_TIP_PENDING', fresh],
  ] as const
  return definitions.map(([key, label, tooltip, trend]) => ({
    key,
    label,
    tooltip,
    kind: 'count',
    entry: overview?.[key],
    ...trend,
  }))
}

/**
 * Missing counts are turned into numbers here, so that callers can add and compare them directly.
 */
const typeCounts = ({ partner_overview }: Stats) =>
  [numberOf(partner_overview?.by_type?.publisher), numberOf(partner_overview?.by_type?.influencer)] as const

/** Where the AI names no dimensions, they follow from the counts. */
export function ecosystem({ stats, ai_report: { partner_health } }: PartnerReport): {
  score: number
  dimensions: Dimension[]
} {
  const score = clampScore(partner_health?.ecosystem_score)
  // An empty list counts as none and leads on to the computed dimensions.
  if (partner_health?.dimensions?.length) return { score, dimensions: partner_health.dimensions }

  // The counts may be bare or wrapped with a change, so they are unwrapped before dividing.
  const total = getKpiValue(stats.partner_overview?.total)
  const part = (key: 'active' | 'dormant' | 'new') => per(getKpiValue(stats.partner_overview?.[key]), total)
  const [publishers, influencers] = typeCounts(stats)
  // With 100 partners, 40 active, 30 dormant, 5 new and a split of 80 to 20, diversity is 20,
  // activity 69, retention 90 and growth 60 * 0.25 ** 0.5 + 40 = 70. Quality takes the AI's score,
  // or 80 * 0.4 ** 0.4 = 55 without one. Diversity peaks at 50, for an even split. Retention and
  // growth need the check on the total, since zero parts would otherwise earn 100 and 40.
  const scores = {
    diversity: 100 * per(Math.min(publishers, influencers), publishers + influencers),
    activity: 100 * part('active') ** 0.4,
    retention: total > 0 ? 100 * (1 - part('dormant')) ** 0.3 : 0,
    growth: total > 0 ? 60 * (5 * part('new')) ** 0.5 + 40 : 0,
    quality: score || 80 * part('active') ** 0.4,
  }
  return {
    score,
    dimensions: Object.entries(scores).map(([key, value]) => ({ key, score: clampScore(value) })),
  }
}

export function typeSlices(stats: Stats) {
  const [publishers, influencers] = typeCounts(stats)
  return [
    { name: t('AI_REPORT_PUBLISHER'), value: publishers, colour: 'chart-1' },
    { name: t('AI_REPORT_INFLUENCER'), value: influencers, colour: 'chart-3' },
  ]
    .filter(({ value }) => value)
    .map((slice) => ({ ...slice, share: shareOf(slice.value, publishers + influencers) }))
}

export function topGroups({ top_partners }: Stats) {
  // Sorting before the split keeps both groups in order of revenue, so the first three of each are
  // its best. A partner of any type but `influencer` lands among the publishers.
  const best = orderBy(top_partners ?? [], [({ revenue }) => numberOf(revenue)], ['desc'])
  const [influencers, publishers] = partition(best, ({ type }) => type === 'influencer')
  return [
    { label: t('AI_REPORT_PUBLISHER'), rows: publishers.slice(0, 3) },
    { label: t('AI_REPORT_INFLUENCER'), rows: influencers.slice(0, 3) },
  ].filter(({ rows }) => rows.length)
}

export const distributionRows = ({ stats, ai_report }: PartnerReport) =>
  (stats.promotion_method_breakdown ?? []).map((row) => {
    // Matched by the untranslated method name, as the AI's channel carries no translation from
    // here.
    const insight = ai_report.channel_distribution?.find(({ channel }) => channel && channel === row.method)
    return {
      ...row,
      name: methodName(row.method),
      partner_count: numberOf(row.partner_count),
      assessment: pickLocalizedText(insight, 'assessment'),
      opportunity: pickLocalizedText(insight, 'opportunity'),
    }
  })
