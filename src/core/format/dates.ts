import { type Dayjs, clockAt, inZone } from '../dates'

/** Seconds since 1970, as the back end sends them; 0 and nothing mean "no date". */
export type UnixTime = number | string | null | undefined

export function formatTime(time: UnixTime, pattern: string, empty = '-') {
  return Number(time) ? clockAt(Number(time) * 1000).format(pattern) : empty
}

export const formatMDY = (time: UnixTime, empty = '') => formatTime(time, 'MM/DD/YYYY', empty)
export const formatMDYHI = (time: UnixTime, empty = '') => formatTime(time, 'L HH:mm', empty)
export const formatTimestamp = (time: UnixTime) => formatTime(time, 'L')
/** Such as "5 Mar 2024". */
export const timeToUsFormat = (time: UnixTime) => formatTime(time, 'll')
export const timeToHour = (time: UnixTime) => formatTime(time, 'LT')

/** The parts of a date for texts that name the month in English. */
export function transformUpdateTime(date: number | Date | Dayjs) {
  const day = inZone(date).locale('en')
  return { months: day.format('MMM'), day: day.date(), year: day.year() }
}
