import { DAY, type Dayjs } from '@/core/dates'

/** A time as clocks in the brand's zone show it. */
export interface Clock {
  day: string
  hour: number
  minute: number
}

export const clockOf = (time: Dayjs): Clock => ({
  day: time.format(DAY),
  hour: time.hour(),
  minute: time.minute(),
})

const twoDigits = (number: number) => String(number).padStart(2, '0')
export const clockText = ({ day, hour, minute }: Clock) => `${day} ${twoDigits(hour)}:${twoDigits(minute)}`

/** Whether a day, an hour or a minute is over. The minute that is running can't be chosen either. */
export function isOver({ day, hour, minute }: Pick<Clock, 'day'> & Partial<Clock>, now: Clock) {
  if (day !== now.day || hour === undefined) return day < now.day
  if (hour !== now.hour || minute === undefined) return hour < now.hour
  return minute <= now.minute
}
