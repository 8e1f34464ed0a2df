/*
 * Sums up a series of points in one localized sentence: how many values there are, their low, high
 * and mean. Values that do not convert to a finite number are dropped first, and if none are left
 * a no-data text for days or months is chosen instead.
 */
import { mean, round } from 'es-toolkit'
import type { Amount } from '@/core/format'
import { t } from '../texts'

export const formatTrendTitle = (label = '') => t('AI_REPORT_TREND', { label: label.trim() }).trim()

interface TrendOptions {
  metricLabel?: string
  isPercent?: boolean
  /** The currency's, where the values are amounts. */
  sign?: string
  isMonthly?: boolean
}

/**
 * The minus goes before the currency sign, so the size is formatted apart: -1234.5 with the sign $
 * gives -$1,234.5, and without a sign -1,235.
 */
function figureText(value: number, { isPercent, sign }: TrendOptions) {
  if (isPercent) return `${round(value, 2)}%`
  const size = Math.abs(value)
  const digits =
    size < 1000 ? round(size, 2) : size.toLocaleString('en-US', { maximumFractionDigits: sign ? 2 : 0 })
  return `${value < 0 ? '-' : ''}${sign ?? ''}${digits}`
}

export function summarizeTrend(points: ({ value?: Amount } | null)[], options: TrendOptions = {}) {
  const subject = options.metricLabel?.trim() || t('AI_REPORT_TREND_SUBJECT')
  const values = points.map((point) => Number(point && point.value)).filter(Number.isFinite)
  if (!values.length)
    return t(options.isMonthly ? 'AI_REPORT_TREND_NO_MONTHS' : 'AI_REPORT_TREND_NO_DAYS', { subject })
  return t(options.isMonthly ? 'AI_REPORT_TREND_MONTHS' : 'AI_REPORT_TREND_DAYS', {
    subject,
    count: values.length,
    low: figureText(Math.min(...values), options),
    high: figureText(Math.max(...values), options),
    mean: figureText(mean(values), options),
  })
}
