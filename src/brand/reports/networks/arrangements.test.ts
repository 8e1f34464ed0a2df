/*
 * Checks what `rowFilter` takes from a row: a country of 0 stays, an empty publisher id goes, and
 * `toStrictEqual` would fail even on a key left undefined.
 */
import { expect, it } from 'vitest'
import { rowFilter } from './arrangements'

const row = {
  group: 'May',
  start_date: 1,
  end_date: 2,
  network_id: 3,
  publisher_id: 4,
  publisher_location: 0,
}

it.each([
  ['dateTime', row, { trans_date: 'May', trans_time_start: 1, trans_time_end: 2 }],
  ['network', row, { network_ids: 3 }],
  ['publisherCountry', row, { publisher_location: 0 }],
  ['publisher', { ...row, publisher_id: '' }, {}],
] as const)('by %s, the row %o narrows to %o', (arrangement, some, filter) => {
  expect(rowFilter(arrangement, some)).toStrictEqual(filter)
})
