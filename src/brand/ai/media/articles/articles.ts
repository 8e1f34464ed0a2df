/*
 * Keeps the shape of the article filters, translates them into request fields and writes scores,
 * counts and summaries for display. activeFilterCount counts what filterFields returns, so the
 * number shown and the request agree on what is set.
 */
import type { DayRange } from '@/shared/dates/days'
import type { ContentDetail } from '../records'

/**
 * A function, so that each caller gets arrays of its own.
 */
export const noFilters = () => ({
  types: [] as string[],
  media: '',
  keyword: '',
  dateRange: [] as DayRange,
  sovMin: null as number | null,
  sovMax: null as number | null,
})
export type Filters = ReturnType<typeof noFilters>

/** What isn't set is left out; a bound of 0 is set. */
export const filterFields = ({ types, media, keyword, dateRange, sovMin, sovMax }: Filters) => ({
  type: types.join(',') || undefined,
  media: media || undefined,
  keyword: keyword || undefined,
  sov_min: sovMin ?? undefined,
  sov_max: sovMax ?? undefined,
  date_from: dateRange[0],
  date_to: dateRange[1],
})

/**
 * A date range fills two fields but is one filter, hence `date_to` is skipped. A range with a
 * sovMin of 0 counts as two.
 */
export const activeFilterCount = (filters: Filters) =>
  Object.entries(filterFields(filters)).filter(([field, value]) => value !== undefined && field !== 'date_to')
    .length

/**
 * Lower bounds belong to their band: 80 is excellent, 79 good.
 */
export function qualityBand(score: number) {
  if (score >= 80) return { label: 'MI_INSIGHTS_QUALITY_EXCELLENT', tone: 'good' } as const
  if (score >= 60) return { label: 'MI_INSIGHTS_QUALITY_GOOD', tone: 'info' } as const
  if (score >= 40) return { label: 'MI_INSIGHTS_QUALITY_AVERAGE', tone: 'warn' } as const
  return { label: 'MI_INSIGHTS_QUALITY_POOR', tone: 'bad' } as const
}

/**
 * 1500 becomes "1.5K", 999 stays "999".
 */
export function shortCount(count: number) {
  if (count >= 1e6) return `${(count / 1e6).toFixed(1)}M`
  return count >= 1000 ? `${(count / 1000).toFixed(1)}K` : String(count)
}

export function summaryText({ content, structure }: NonNullable<ContentDetail['ai_summary']>) {
  // An absent list gives no bullets, but its heading stays.
  const bullets = (lines?: string[]) => (lines ?? []).map((line) => `• ${line}`).join('\n')
  return `Content:\n${bullets(content)}\n\nStructure:\n${bullets(structure)}`
}
