import { DAY, fromUnix, inZone } from '@/core/dates'
import type { DayRange } from '@/shared/dates/days'

export const compareModes = ['yoy', 'mom', 'pop'] as const
export type CompareMode = (typeof compareModes)[number]

/** What reports open with, today included. */
export const last30Days = (): DayRange => [inZone().subtract(29, 'day').format(DAY), inZone().format(DAY)]

/** From the first second of the first day to the last of the last. */
export const secondsOf = ([first, last]: DayRange) =>
  first && last ? { start: inZone(first).unix(), end: inZone(`${last} 23:59:59`).unix() } : {}

/** The days of two moments out of an address, if both are moments. */
export function daysOf(start: unknown, end: unknown): DayRange | undefined {
  const [first, last] = [start, end].map((seconds) =>
    /^\d{1,11}$/.test(String(seconds)) ? Number(seconds) : 0,
  )
  return first && last ? [fromUnix(first).format(DAY), fromUnix(last).format(DAY)] : undefined
}
