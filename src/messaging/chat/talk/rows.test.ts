/*
 * Checks which messages get a line with their time, and how an address is sorted into picture,
 * file or other.
 */
import { expect, test } from 'vitest'
import { linkKind, toRows } from './rows'

const at = (created_time: number | string) => ({ id: 1, from_uid: 1, message: '', created_time })

// The limit is 960 seconds: 1959 comes 959 after 1000, but 2919 comes 960 after 1959.
test.each([
  [[1000, 1959, 2919], undefined, [false, false, true]],
  [['1000', '1960'], undefined, [false, true]],
  [[1960], 1000, [true]],
])('messages at %j after one at %j have their time before them: %j', (times, before, pauses) => {
  const rows = toRows(times.map(at), before ? at(before) : undefined)
  expect(rows.map(({ afterPause }) => afterPause)).toEqual(pauses)
})

test.each([
  ['https://a.example/b.JPEG', 'picture'],
  ['https://a.example/b.svg#c', 'picture'],
  ['https://a.example/terms.pdf?v=2', 'file'],
  ['https://a.example/b.png/about', 'other'],
  ['https://files.zip.example/', 'other'],
])('%s is a %s', (address, kind) => expect(linkKind(address)).toBe(kind))
