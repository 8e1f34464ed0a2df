import type { CommissionHistoryPoint as Point } from './commission.api'

export type Tone = 'base' | 'special' | 'rose' | 'fell'

/** The line from point to point by its colours: round a special rate, and into the last point by the latest change. */
export function stretchesOf(points: Point[], change: number) {
  const last = points.length - 1
  const isSpecial = (place: number) => place > 0 && points[place]!.rule_type !== 'normal'
  const stretches: { from: number; to: number; tone: Tone }[] = []
  for (let to = 1; to <= last; to++) {
    const ending = change > 0 ? 'rose' : 'fell'
    const tone = to === last ? ending : isSpecial(to) || isSpecial(to - 1) ? 'special' : 'base'
    const before = stretches.at(-1)
    if (before?.tone === tone) before.to = to
    else stretches.push({ from: to - 1, to, tone })
  }
  return stretches
}

/** The axis shows the lowest and the highest rate and nothing between. */
export function scaleOf(rates: number[]) {
  const max = Math.max(...rates) || 5
  const lowest = Math.min(...rates) || 0
  const min = lowest < max ? lowest : 0
  return { min, max, interval: max - min }
}
