/*
 * Turns the quick time choices into day ranges and back. A choice is known by its position in
 * `choices`, so reordering the rows changes what a number means. Ranges are worked out at each
 * call and so move on with the date.
 */
import { DAY, inZone } from '@/core/dates'
import type { DayRange, QuickRanges } from '@/shared/dates/days'

/** First and last day, counted back from today. */
const choices = [
  { label: 'Today', first: 0, last: 0 },
  { label: 'Yesterday', first: 1, last: 1 },
  { label: 'Last 7 days', first: 6, last: 0 },
  { label: 'Last 30 days', first: 29, last: 0 },
]

const back = (days: number) => inZone().subtract(days, 'day')
/**
 * Both ends are included: 6 days back up to today makes 7 days.
 */
const asDays = ({ first, last }: (typeof choices)[number]): DayRange => [
  back(first).format(DAY),
  back(last).format(DAY),
]

export const timeChoices = choices.map(({ label }, value) => ({ label, value }))
/**
 * The number must have a row in `choices`; -1, the answer for other ranges, would throw here.
 */
export const rangeOfChoice = (choice: number) => asDays(choices[choice]!)

/** Which choice a range is; -1 for any other. */
export const choiceOfRange = (range: DayRange) =>
  choices.findIndex((choice) => String(asDays(choice)) === String(range))

/**
 * A range that ends today stops at the present moment, while yesterday's runs to the end of that
 * day.
 */
export const quickRanges = (): QuickRanges =>
  Object.fromEntries(
    choices.map(({ label, first, last }) => [
      label,
      [back(first).startOf('day'), last ? back(last).endOf('day') : inZone()] as const,
    ]),
  )
