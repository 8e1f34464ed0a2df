import { clockAt } from '../dates'
import { $i18n } from '../i18n/texts'

/** Seconds since 1970, as the back end sends them; 0 and nothing mean "no date". */
export type UnixTime = number | string | null | undefined

/** Chinese has an order of its own for a date's parts, and no AM and PM. */
const inChinese = (pattern: string) =>
  pattern
    .replace('MMM D, YYYY', 'll')
    .replace('MM/DD/YYYY', 'L')
    .replace(/hh?:mm(:ss)? A/, 'HH:mm$1')

/** For reading: what is sent or stands in a date field has a pattern that all languages share, such as `DAY`. */
export function formatTime(time: UnixTime, pattern: string, empty = '-') {
  if (!Number(time)) return empty
  return clockAt(Number(time) * 1000).format($i18n.locale === 'zh' ? inChinese(pattern) : pattern)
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
