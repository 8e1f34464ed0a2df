/*
 * Checks how an earlier choice is matched to a row of a list, and how a search filters the rows.
 * The sample rows overlap: the United States and Canada share code 1, and China's 86 is also part
 * of Taiwan's 886.
 */
import { expect, it, vi } from 'vitest'
import { matchesArea, nearestArea } from './areaCodes'

// Neither tested function shows a toast, so an empty object is enough for the import.
vi.mock('@/core/toast', () => ({ toast: {} }))

const area = (id: string, area_code: string, name_en: string) => ({
  id,
  area_code,
  name_en,
  code: '',
  logo: '',
})
const us = area('1', '1', 'United States')
const china = area('2', '86', 'China')
const canada = area('4', '1', 'Canada')
const taiwan = area('9', '886', 'Taiwan')

it.each([
  ['its row', [us, china], '2', '86', china],
  ['its row, of two with one code', [us, canada], '4', '1', canada],
  ['a row with its code', [us, { ...china, id: '7' }], '2', '86', { ...china, id: '7' }],
  ['the row with code 1 where it is missing', [taiwan, us], '2', '86', us],
  ['the first row where that is missing too', [taiwan], '2', '86', taiwan],
  ['nothing in an empty list', [], '2', '86', undefined],
])('takes %s', (_, areas, id, code, expected) => {
  // Compares by content, because the row with id 7 is built separately for the list and for the
  // expected result.
  expect(nearestArea(areas, id, code)).toEqual(expected)
})

it.each([
  ['cHi', [china]],
  ['86', [china, taiwan]],
  ['', [us, china, canada, taiwan]],
])('finds by "%s"', (search, expected) => {
  expect([us, china, canada, taiwan].filter((one) => matchesArea(one, search))).toEqual(expected)
})
