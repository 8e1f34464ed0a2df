import type { Brand } from './brands.records'

export const DAY_SECONDS = 86_400

/** The number of a day, counted from 1970 at the brand's place, and back to its text. */
export const dayNumber = (unix: number, brand: Brand) => Math.floor((unix + offsetOf(brand)) / DAY_SECONDS)
export const dayText = (day: number) => new Date(day * DAY_SECONDS * 1000).toISOString().slice(0, 10)

/** Seconds by which the brand's clocks are ahead of GMT. */
export function offsetOf({ timezone }: Brand) {
  const [hours = 0, minutes = 0] = timezone.replace('GMT ', '').split(':').map(Number)
  return hours * 3600 + Math.sign(hours) * minutes * 60
}

/** When the day of a moment ends there: what brands set to end on a day counts until then. */
export const lastSecondOf = (brand: Brand, unix: number) =>
  (dayNumber(unix, brand) + 1) * DAY_SECONDS - offsetOf(brand) - 1

/** The day of a moment where the brand is. */
export const dayOf = (brand: Brand, unix: number) => dayText(dayNumber(unix, brand))
export const todayOf = (brand: Brand) => dayOf(brand, Date.now() / 1000)
