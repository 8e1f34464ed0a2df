/*
 * Reads single sections out of a GEO report and puts defaults where something is missing, so that
 * callers get a list, a number or a text in any case. The functions keep no state and leave the
 * report as it is.
 */
import { sumBy } from 'es-toolkit'
import { numberOf } from '../report/figures'
import type { GeoAiReport, GeoBrand, GeoPlatformEntry, GeoSentiment } from './records'

export const platformsOf = (report: GeoAiReport) => report.platforms?.platforms ?? []

/**
 * The first count that is there wins, even a 0. The days are added up only when all three are
 * missing.
 */
export const sampleCount = ({ sentiment, meta, visibility }: GeoAiReport) =>
  numberOf(
    sentiment?.sample_count ??
      meta?.sample_count ??
      visibility?.sample_count ??
      sumBy(visibility?.daily ?? [], (day) => numberOf(day.sample_count)),
  )

/**
 * A period with only one known end gives an empty text, not half a range.
 */
export function periodText({ meta }: GeoAiReport) {
  const { start_date, start, end_date, end } = meta?.period ?? {}
  const ends = [start_date || start, end_date || end]
  return ends.every(Boolean) ? ends.join(' — ') : ''
}

export interface MatrixRow extends GeoBrand {
  key: string
  /** By the platform's id. */
  on: Record<string, GeoBrand>
}

/** A row for each brand that any platform names, the brand itself first. */
export function matrixRows(platforms: GeoPlatformEntry[]) {
  const rows = new Map<string, MatrixRow>()
  for (const { ai_platform_id, brand_visibility } of platforms) {
    for (const entry of brand_visibility ?? []) {
      const key = String(entry.competitor_id || entry.brand_name)
      // Name and `is_self` come from the first platform that names the brand; later ones only add
      // their entry under `on`.
      if (!rows.has(key)) rows.set(key, { key, brand_name: entry.brand_name, is_self: entry.is_self, on: {} })
      rows.get(key)!.on[ai_platform_id] = entry
    }
  }
  // The own brand sorts as 0 and the others as 1. The sort is stable, so the others keep the order
  // in which they first appeared.
  return [...rows.values()].sort((one, other) => Number(!one.is_self) - Number(!other.is_self))
}

/**
 * The two sources aren't merged: the first list with anything in it is used, up to ten themes.
 */
export function themesOf(sentiment: GeoSentiment, side: 'positive' | 'negative') {
  const sources = [sentiment[`feedbacks_${side}`], sentiment.feedback_samples?.[side]]
  return sources.find((list) => Array.isArray(list) && list.length)?.slice(0, 10) ?? []
}

/**
 * The bounds belong to the better tone: 80 is 'good' and 60 is 'warn'.
 */
export const favorabilityTone = (value: number) => (value >= 80 ? 'good' : value >= 60 ? 'warn' : 'bad')
