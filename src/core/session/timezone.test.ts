/*
 * Checks that `zoneOfGmt` finds zones whose offset equals the label's in both January and July, so
 * one with summer time would fail.
 */
import { expect, it } from 'vitest'
import { zoneOfGmt } from './timezone'

const offsetIn = (timeZone: string, month: number) =>
  new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' })
    .formatToParts(new Date(2026, month))
    .find(({ type }) => type === 'timeZoneName')!.value

// "-05:00" becomes "Etc/GMT+5", which must still read "GMT-05:00".
it.each(['-05:00', '+08:00', '-09:30', '+03:30', '+05:45'])('finds a zone at %s all year', (offset) => {
  const zone = zoneOfGmt(`GMT ${offset}`)
  expect([0, 6].map((month) => offsetIn(zone, month))).toEqual([`GMT${offset}`, `GMT${offset}`])
})
