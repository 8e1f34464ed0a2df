import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)
dayjs.extend(timezone)

const zones: Record<string, string> = { UK: 'Europe/London', DE: 'Europe/Berlin' }
export const zoneOf = (marketplace: string) => zones[marketplace] ?? 'America/Los_Angeles'

/** What the clocks of a marketplace show. */
export const clockIn = (marketplace: string, seconds: number, form = 'YYYY-MM-DD HH:mm') =>
  dayjs.unix(seconds).tz(zoneOf(marketplace)).format(form)

/** Unix seconds of "YYYY-MM-DD HH:mm" there; 0 for anything else. */
export const momentIn = (marketplace: string, text: string) =>
  /^\d{4}-\d\d-\d\d \d\d:\d\d$/.test(text) ? dayjs.tz(text, zoneOf(marketplace)).unix() : 0
