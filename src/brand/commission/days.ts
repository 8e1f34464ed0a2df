import dayjs from 'dayjs'
import { DAY, inZone } from '@/core/dates'

/** Days are texts, and count in the brand's zone. */
export const today = () => inZone().format(DAY)
export const firstSecond = (day: string) => inZone(day).unix()
export const lastSecond = (day: string) => inZone(`${day} 23:59:59`).unix()

/** The day that a calendar's cell shows; its date is the device's. */
export const dayOfCell = (date: Date) => dayjs(date).format(DAY)
