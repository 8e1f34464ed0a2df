import { expect, it } from 'vitest'
import { zoneOfGmt } from './timezone'

const offsetIn = (timeZone: string, month: number) =>
  new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName: 'longOffset' })
    .formatToParts(new Date(2026, month))
    .find(({ type }) => type === 'timeZoneName')!.value

it.each([
  ['GMT -05:00', 'GMT-05:00'],
  ['GMT +08:00', 'GMT+08:00'],
  ['GMT +00:00', 'GMT'],
  ['GMT -09:30', 'GMT-09:30'],
  ['GMT +03:30', 'GMT+03:30'],
  ['GMT +05:45', 'GMT+05:45'],
  ['', 'GMT-05:00'],
])('finds a zone that is at "%s" in winter and summer', (label, offset) => {
  expect([0, 6].map((month) => offsetIn(zoneOfGmt(label), month))).toEqual([offset, offset])
})
