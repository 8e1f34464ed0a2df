/*
 * Turns a metric into what its card shows: a headline figure, a trend, and two series with their
 * labels. Points may be bare amounts or objects, so one helper finds the field to read, and values
 * and labels are both cut to the same last entries. The table of formats writes a number
 * differently for card, tip and axis.
 */
import { sum } from 'es-toolkit'
import { formatBigNumber } from '@/core/format'
import type { Diagnosis, SpilloverMetric, SpilloverPoint } from './console.api'

const KEPT = 8
/**
 * The tiny addend makes up for binary fractions: 1.005 becomes 1.01, where plain rounding would
 * give 1.
 */
const twoDecimals = (value: number) => Math.round((value + Number.EPSILON) * 100) / 100
const grouped = (value: number) => Math.abs(value).toLocaleString('en-US')
const whole = (value: number) => grouped(Math.round(value))
const percent = (value: number) => `${twoDecimals(value * 100)}%`

export const formats = {
  int: {
    card: whole,
    tip: whole,
    axis: (value: number) => (Math.abs(value) >= 1000 ? `${(value / 1000).toFixed(1)}k` : String(value)),
  },
  percent: { card: percent, tip: percent, axis: (value: number) => `${Math.round(value * 100)}%` },
  dollar: {
    card: (value: number) => String(formatBigNumber(twoDecimals(value))),
    tip: (value: number) => grouped(twoDecimals(value)),
    axis: (value: number) => String(value),
  },
}
export type Format = keyof typeof formats

/** The first point alone says which field holds what is looked for. */
function fieldOf(points: SpilloverPoint[], names: string[]) {
  // The order of `names` decides when the first point has several of them. Bare amounts, an empty
  // list or an unknown field give undefined, and the callers then fall back to the points
  // themselves or their positions.
  const [first] = points
  const name = first && typeof first === 'object' ? names.find((one) => one in first) : undefined
  return name ? points.map((point) => (point as Record<string, unknown> | null)?.[name]) : undefined
}

const valuesOf = (points: SpilloverPoint[]) =>
  (fieldOf(points, ['value', 'num', 'y']) ?? points)
    .map((value) => (Number.isFinite(Number(value)) ? Number(value) : 0))
    .slice(-KEPT)
/**
 * Positions are counted before the cut, so nine bare points are labelled 1 to 8.
 */
const labelsOf = (points: SpilloverPoint[]) =>
  (fieldOf(points, ['week', 'date', 'group']) ?? [...points.keys()]).map(String).slice(-KEPT)

export function buildCard(metric: SpilloverMetric | undefined, format: Format) {
  const [now, before] = [metric?.current ?? [], metric?.previous ?? []]
  const current = valuesOf(now)
  // A null average counts as 0, since Number(null) is 0. A missing or unreadable one becomes NaN
  // and gives way to the mean of the kept points, or 0 if there are none.
  const average = Number(metric?.current_avg)
  const figure = twoDecimals(Number.isFinite(average) ? average : sum(current) / (current.length || 1))
  const trend = metric?.up_down_rate == null ? undefined : twoDecimals(Number(metric.up_down_rate))
  return {
    // A rate keeps its digits: 0.12345 is 12.35%, not 12%.
    displayValue: formats[format].card(format === 'percent' && Number.isFinite(average) ? average : figure),
    trend,
    trendText: trend === undefined ? '' : `${trend >= 0 ? '+' : ''}${trend}%`,
    current,
    previous: valuesOf(before),
    currentDates: labelsOf(now),
    previousDates: labelsOf(before),
  }
}

export function getDiagnosisText(diagnosis: Diagnosis | undefined, language: string) {
  if (typeof diagnosis === 'string') return diagnosis
  return (/^zh/i.test(language) && diagnosis?.zh) || diagnosis?.en || diagnosis?.zh || ''
}
