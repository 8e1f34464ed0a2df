/*
 * Turns the growth dashboard's largely optional data into what a page can show: statuses,
 * warnings, KPI definitions and short texts. The subReports table carries the rest, since its keys
 * are the report kinds and their order is the order of the warnings. A status comes from the
 * health score where there is one, or else from a report's own advice, which diagnosisOf reduces
 * to three groups for dots and warnings alike. Nothing here keeps state, though ages depend on the
 * clock.
 */
import { ChartColumn, Heart, ShoppingBag, Users } from '@lucide/vue'
import type { PageRequest } from '@/shared/global/brandPages'
import { statusGroup } from '../report/advice'
import { pickLocalizedText, textOf } from '../report/aiText'
import { type Kpi, formatNumber, getKpiValue, pointsOf } from '../report/figures'
import { healthKpi } from '../report/health/health'
import { type Advice, type HealthReport, type ReportKind, filled } from '../report/records'
import { healthScoreStatus, scoreOf, scoredStatus } from '../report/score'
import { t } from '../texts'
import type { AiGrowthDashboard as Dashboard } from './records'

export const subReports = {
  affiliate_health: {
    page: 'ai_affiliate_health',
    name: 'AI_GROWTH_HEALTH',
    line: 'AI_GROWTH_LINE_HEALTH',
    icon: Heart,
  },
  order_analysis: {
    page: 'ai_transaction_analysis',
    name: 'AI_GROWTH_ORDERS',
    line: 'AI_GROWTH_LINE_ORDERS',
    icon: ChartColumn,
  },
  partner_analysis: {
    page: 'ai_partner_analysis',
    name: 'AI_GROWTH_PARTNERS',
    line: 'AI_GROWTH_LINE_PARTNERS',
    icon: Users,
  },
  product_analysis: {
    page: 'ai_product_analysis',
    name: 'AI_GROWTH_PRODUCTS',
    line: 'AI_GROWTH_LINE_PRODUCTS',
    icon: ShoppingBag,
  },
} as const
export const kinds = Object.keys(subReports) as ReportKind[]

/**
 * An own-property test keeps inherited names such as "toString" from passing as a kind.
 */
const known = (key = '') => (Object.hasOwn(subReports, key) ? subReports[key as ReportKind] : undefined)
export function subReportName(key = '') {
  const name = known(key)?.name
  return name ? t(name) : key
}
/**
 * An unknown or omitted key leads to the growth page itself.
 */
export const subReportPage = (key?: string): PageRequest => ({
  name: known(key)?.page ?? 'ai_growth',
  scope: 'view_ai_center',
})

/**
 * An absent health report goes through `filled` as well, and callers then read its `ai_report`
 * without a check.
 */
export const healthOf = ({ sub_reports }: Dashboard) => filled<HealthReport>(sub_reports?.affiliate_health)

/**
 * The sources stand in order of precedence, and `||` makes an empty status fall through like an
 * absent one.
 */
export function executiveStatus(dashboard: Dashboard) {
  const health = healthOf(dashboard)
  return (
    scoredStatus(health) ||
    dashboard.growth_report?.ai_report?.executive_summary?.status ||
    health.ai_report.health_score?.status ||
    'warning'
  )
}

/**
 * The first insight stands in only for a summary without words; with no summary at all the
 * insights aren't looked at.
 */
export function executiveText({ growth_report }: Dashboard) {
  const { executive_summary, cross_dimensional_insights } = growth_report?.ai_report ?? {}
  if (!executive_summary) return ''
  return (
    pickLocalizedText(executive_summary, 'summary', 'text') ||
    textOf(cross_dimensional_insights?.[0], 'insight', 'text')
  )
}

/** A report that complains of nothing is good. */
function diagnosisOf(advice?: Advice) {
  const status = advice?.diagnosis_status || advice?.analysis_summary?.status
  // These two are caught by name because statusGroup also answers 'attention' for an absent or
  // unknown status, which counts as good here.
  if (status === 'attention' || status === 'needs_attention') return 'attention'
  return statusGroup(status) === 'warning' ? 'warning' : 'good'
}

/**
 * Absence is settled first, so 'missing' never mixes with a judgement. The score decides only for
 * the health report, and only if it has one.
 */
export function dotStatus(dashboard: Dashboard, kind: ReportKind) {
  const report = dashboard.sub_reports?.[kind]
  if (!report) return 'missing'
  const health = healthOf(dashboard)
  return kind === 'affiliate_health' && health.ai_report.health_score
    ? healthScoreStatus(scoreOf(health))
    : diagnosisOf(report.ai_report)
}

/**
 * Only the end is stripped, so semicolons inside a text stay. A text of nothing but such marks
 * becomes empty.
 */
const tidy = (text: string) => text.replace(/[。；;\s]+$/, '').trim()

/** A report that warns as a whole is listed with its summary, any other with its findings that do. */
export function subReportWarnings({ sub_reports }: Dashboard) {
  const all = kinds.flatMap((kind) => {
    const advice: Advice = sub_reports?.[kind]?.ai_report ?? {}
    if (diagnosisOf(advice) === 'warning') {
      const summary =
        pickLocalizedText(advice.analysis_summary, 'summary') || pickLocalizedText(advice, 'summary')
      // The general wording comes after tidying, so a summary of bare punctuation gets it too.
      return [{ kind, text: tidy(summary) || t('AI_GROWTH_WARNING') }]
    }
    // Reports that are 'attention' or 'good' as a whole still have their warning findings listed.
    return (advice.key_findings ?? [])
      .filter(({ status }) => statusGroup(status) === 'warning')
      .map((finding) => ({ kind, text: tidy(pickLocalizedText(finding, 'finding', 'text', 'title')) }))
  })
  const worded = all.filter(({ text }) => text)
  // Warnings may exist without any words, as with a lone finding { status: 'critical' }. They then
  // become one general entry under the first kind, so that they don't vanish; with no warnings the
  // list stays empty.
  return worded.length || !all.length ? worded : [{ kind: kinds[0]!, text: t('AI_GROWTH_SOME_WARNING') }]
}

/**
 * The first two replace the tooltip that healthKpi gives, the last two keep it.
 */
export const growthKpis = ({ stats }: HealthReport): Kpi[] => [
  { ...healthKpi(stats, 'revenue'), tooltip: 'AI_GROWTH_TIP_REVENUE' },
  { ...healthKpi(stats, 'orders'), tooltip: 'AI_GROWTH_TIP_ORDERS' },
  {
    key: 'partners',
    label: 'AI_PARTNERS_ACTIVE',
    tooltip: 'AI_GROWTH_TIP_PARTNERS',
    kind: 'count',
    entry: { value: stats.partners?.active, change: stats.partners?.active_change },
    points: pointsOf(stats.daily_trend, (day) => day.active_partners),
  },
  healthKpi(stats, 'conversion'),
  healthKpi(stats, 'commissions'),
]

/**
 * Takes seconds since the epoch; 0 or nothing gives an empty text. Units are cut, not rounded:
 * 86,399 seconds are 1439 minutes and so 23 hours, while 86,400 make 24 hours and so 1 day. A time
 * slightly ahead of the clock gives negative minutes and reads as just now.
 */
export function formatRelativeTime(time?: number) {
  if (!time) return ''
  const minutes = Math.floor((Date.now() / 1000 - time) / 60)
  if (minutes < 1) return t('AI_GROWTH_JUST_NOW')
  const hours = Math.floor(minutes / 60)
  const age =
    hours < 1
      ? t('AI_GROWTH_MINUTES', minutes)
      : hours < 24
        ? t('AI_GROWTH_HOURS', hours)
        : t('AI_GROWTH_DAYS', Math.floor(hours / 24))
  return t('AI_GROWTH_UPDATED', { age })
}

export function subReportStatusText(dashboard: Dashboard, kind: ReportKind) {
  const reports = dashboard.sub_reports ?? {}
  const report = reports[kind]
  if (!report) return t('AI_GROWTH_NOT_GENERATED')
  const [orders, partners] = [reports.order_analysis?.stats, reports.partner_analysis?.stats]
  // All four figures are worked out before one is picked by kind, so each must bear the absence of
  // its report.
  const entry = {
    affiliate_health: scoreOf(healthOf(dashboard)),
    order_analysis: orders?.total_orders ?? orders?.orders,
    partner_analysis: (partners?.partner_overview ?? partners?.partners)?.active,
    product_analysis: reports.product_analysis?.stats?.total_products,
  }[kind]
  const figure = formatNumber(getKpiValue(entry))
  // Without an update time the age is empty, and filtering it out avoids a dangling separator.
  return [t(subReports[kind].line, { figure }), formatRelativeTime(report.updated_at)]
    .filter(Boolean)
    .join(' · ')
}
