import dayjs from 'dayjs'
import relativeTime from 'dayjs/plugin/relativeTime'
import { clockAt } from '@/core/dates'
import type { Id } from '@/core/session/records'

dayjs.extend(relativeTime)

/** Such as "3 days ago". A device whose clock is behind the server's doesn't say "in a minute". */
export function timeAgo(seconds: Id) {
  return dayjs(Math.min(Number(seconds) * 1000, Date.now()))
    .locale(clockAt(0).locale())
    .fromNow()
}

/** The same for a time that may be still to come: "in 2 days". */
export const timeFromNow = (seconds: Id) =>
  dayjs(Number(seconds) * 1000)
    .locale(clockAt(0).locale())
    .fromNow()
