import { nextTick } from 'vue'
import type { Dayjs } from '@/core/dates'

/** Two days as requests write them, both included; an empty list when none are chosen. */
export type DayRange = [start: string, end: string] | []

/** Quick choices by their wording. */
export type QuickRanges = Record<string, readonly [start: Dayjs, end: Dayjs]>

const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 }

/** The kit's calendar of ranges leaves the arrow keys to us: they go from day to day, also into other months. */
export async function goThroughDays(event: KeyboardEvent) {
  const calendar = event.currentTarget as HTMLElement
  const day = (event.target as Element).closest('td')
  const step = steps[event.key]
  if (!day) return
  if (event.key === 'Enter' || event.key === ' ') {
    event.preventDefault()
    day.click()
  }
  if (!step) return
  event.preventDefault()
  const months = () =>
    [...calendar.querySelectorAll('tbody')].map((month) => [
      ...month.querySelectorAll<HTMLElement>('td:not(.prev-month, .next-month)'),
    ])
  const before = months()
  let place = before.flat().indexOf(day) + step
  if (place < 0) {
    calendar.querySelector<HTMLElement>('.arrow-left')?.click()
    await nextTick()
    place += months()[0]!.length
  } else if (place >= before.flat().length) {
    ;[...calendar.querySelectorAll<HTMLElement>('.arrow-right')].at(-1)?.click()
    await nextTick()
    place -= before[0]!.length
  }
  // The kit puts the focus on the first of a new month.
  await nextTick()
  months().flat()[place]?.focus()
}
