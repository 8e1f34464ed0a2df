import { type Dayjs, clockAt, inZone } from '../dates'

/** Seconds since 1970, as the back end sends them; 0 and nothing mean "no date". */
export type UnixTime = number | string | null | undefined

export function formatTime(time: UnixTime, pattern: string, empty = '-') {
  return Number(time) ? clockAt(Number(time) * 1000).format(pattern) : empty
}

export const formatMDY = (time: UnixTime, empty = '') => formatTime(time, 'MM/DD/YYYY', empty)
export const formatMDYHI = (time: UnixTime, empty = '') => formatTime(time, 'L HH:mm', empty)
/**
 * A deadline is the end of a day, but in the zone in which it was set.
 * Where the reader's day doesn't end then, the day alone would promise too much.
 */
export function formatDeadline(time: UnixTime, empty = '') {
  const isWholeDay = formatTime(time, 'HH:mm:ss') === '23:59:59'
  return formatTime(time, isWholeDay ? 'MM/DD/YYYY' : 'MM/DD/YYYY HH:mm', empty)
}
export const formatTimestamp = (time: UnixTime) => formatTime(time, 'L')
/** Such as "5 Mar 2024". */
export const timeToUsFormat = (time: UnixTime) => formatTime(time, 'll')
export const timeToHour = (time: UnixTime) => formatTime(time, 'LT')

/** The parts of a date for texts that name the month in English. */
export function transformUpdateTime(date: number | Date | Dayjs) {
  const day = inZone(date).locale('en')
  return { months: day.format('MMM'), day: day.date(), year: day.year() }
}
