/*
 * Brings the differing forms of AI advice to one shape: status groups, summaries, recommendations,
 * opportunity and risk texts, and coloured tags. Most texts are picked through aiText, which
 * chooses the language and adapts the wording, while recommendations keep both languages for a
 * later choice. Impact, trend and potential tags all come from levelTag and differ in their tables
 * and in the colour for unknown levels.
 */
import { type AiText, t } from '../texts'
import { normalizeAiText, pickLocalizedText, textOf } from './aiText'
import type { Advice, AiRecommendation, Opportunity, Potential, Risk } from './records'

export type Status = 'good' | 'attention' | 'warning'

/**
 * An absent or unknown status counts as 'attention', not as good. Callers that take silence for a
 * good sign must test for it themselves.
 */
export function statusGroup(status?: string): Status {
  if (status === 'good' || status === 'excellent') return 'good'
  return status === 'warning' || status === 'critical' ? 'warning' : 'attention'
}

/** The summary, in its present form or else in the older one. */
export const summaryOf = ({ analysis_summary: summary, diagnosis_status, diagnosis_summary }: Advice) => ({
  status: summary?.status || diagnosis_status,
  text: summary ? pickLocalizedText(summary, 'summary') : textOf(diagnosis_summary, 'text'),
})

/**
 * A field without a language suffix serves both languages. The English title can't be empty, since
 * a numbered one stands in, counted from 1; a Chinese title may be missing.
 */
export const normalizedRecommendations = ({ recommendations }: Advice): AiRecommendation[] =>
  (recommendations ?? []).map((item, place) => ({
    title_en: item.title_en || item.title || t('AI_REPORT_RECOMMENDATION', { number: place + 1 }),
    title_zh: item.title_zh || item.title,
    description_en: item.description_en || item.reason_en || item.reason,
    description_zh: item.description_zh || item.reason_zh || item.reason,
    impact: item.impact || item.impact_level || item.priority || 'medium',
  }))

/**
 * pickLocalizedText sees only suffixed fields such as `title_en`, so the plain field is tried
 * after it and has to be normalized separately.
 */
export function opportunityTexts(item: Opportunity) {
  return {
    title: pickLocalizedText(item, 'title') || normalizeAiText(item.title),
    description:
      pickLocalizedText(item, 'potential', 'description', 'detail', 'insight') ||
      normalizeAiText(item.description),
    action: pickLocalizedText(item, 'action') || normalizeAiText(item.action),
  }
}

/**
 * The type of null is 'object' too, hence the optional chaining. A risk given as plain text has no
 * level.
 */
export const riskLevel = (risk?: Risk) =>
  typeof risk === 'object' ? risk?.level || risk?.risk_level : undefined
export const riskText = (risk?: Risk) => textOf(risk, 'detail', 'assessment', 'description')

export interface Tag {
  label?: string
  type: 'danger' | 'warning' | 'success' | 'primary' | 'info'
}
type Levels = Record<string, [label: AiText, type: Tag['type']]>

/** A level that isn't known is shown as it came. */
export function levelTag(levels: Levels, level = '', otherwise: Tag['type'] = 'warning'): Tag {
  // The own-property test keeps a level such as "constructor" from finding something inherited.
  const known = Object.hasOwn(levels, level) && levels[level]
  return known ? { label: t(known[0]), type: known[1] } : { label: level, type: otherwise }
}

/**
 * An unlisted level such as "critical" keeps its own word and takes the default 'warning' colour.
 */
export const impactTag = (impact?: string) =>
  levelTag(
    {
      high: ['AI_REPORT_HIGH', 'danger'],
      medium: ['AI_REPORT_MEDIUM', 'warning'],
      low: ['AI_REPORT_LOW', 'info'],
    },
    impact,
  )

/**
 * "flat" and "stable" are two words for one tag.
 */
export const trendTag = (trend?: string) =>
  levelTag(
    {
      up: ['AI_GROWTH_UP', 'success'],
      down: ['AI_GROWTH_DOWN', 'danger'],
      flat: ['AI_GROWTH_FLAT', 'info'],
      stable: ['AI_GROWTH_FLAT', 'info'],
    },
    trend,
    'info',
  )

const potentials: Levels = {
  high: ['AI_REPORT_POTENTIAL_HIGH', 'success'],
  medium: ['AI_REPORT_POTENTIAL_MEDIUM', 'primary'],
  low: ['AI_REPORT_POTENTIAL_LOW', 'info'],
}

/** "significant" is high, except where `isLiteral`, as in the product analysis. */
export function potentialTag({ growth_potential, potential }: Potential, isLiteral = false) {
  // "significant" normally gets the label and colour of high; taken literally it isn't in the
  // table, so it shows its own word in 'primary'.
  const level = growth_potential || potential
  return levelTag(potentials, level === 'significant' && !isLiteral ? 'high' : level, 'primary')
}
