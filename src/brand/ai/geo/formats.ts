/*
 * Writes the figures of the GEO report as text and finds the label of a source type. A figure may
 * be a number, a text or missing, so it is checked before it is converted.
 */
import type { Figure, GeoChange } from './records'
import { t } from './texts'

const NONE = '—'
const isMissing = (value?: Figure) => value == null || value === ''
/**
 * `Number` makes 0 of null and of an empty text, so without the first check a missing figure would
 * show as 0.0.
 */
const isNumber = (value?: Figure) => !isMissing(value) && !Number.isNaN(Number(value))

export const formatNumber = (value?: Figure, decimals = 1) =>
  isNumber(value) ? Number(value).toFixed(decimals) : NONE
export const formatPercent = (value?: Figure, decimals = 1) =>
  isNumber(value) ? `${formatNumber(value, decimals)}%` : NONE
export const formatRank = (value?: Figure) => (isMissing(value) ? NONE : `#${value}`)

/** Without a sign: the trend says whether it is for the better. */
export function changeDisplayValue(change?: GeoChange | null) {
  const { relative_change_percentage: relative, absolute_change: absolute } = change ?? {}
  // The relative change goes first, and 0 counts as one. The absolute change is used only when the
  // relative one is no number.
  if (isNumber(relative)) return formatPercent(Math.abs(Number(relative)))
  return isNumber(absolute) ? formatNumber(Math.abs(Number(absolute))) : ''
}

export function sourceTypeLabel(code?: string) {
  const key = `AI_GEO_SOURCE_${code?.toUpperCase()}`
  if (!code) return t('AI_GEO_OTHER_SOURCE')
  return t.has(key) ? t(key) : code
}
