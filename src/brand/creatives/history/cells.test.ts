/*
 * Checks that runs with either set of field names read alike, and that a product's changes or
 * errors become rows.
 */
import { expect, it } from 'vitest'
import { detailRows, runCells } from './cells'

const files = { 7: { file_name: 'spring.v2.csv' } }

// The second run has no entry in files, and its own file_name is not used because a map was given;
// the third has no map, and its name has no extension.
it.each([
  [
    { file_id: 7, num_insert: 0, status: 'Success' },
    files,
    { name: 'spring.v2.csv', type: 'csv', added: 0, state: 'success' },
  ],
  [
    { file_id: '0', file_name: 'unused.csv', status: 'Parsing' },
    files,
    { name: '', type: 'xml', state: 'pending' },
  ],
  [
    { file_name: 'list', add_count: 3, fail_count: 2, upload_time: 9, status_desc: 'Failed' },
    undefined,
    { name: 'list', type: undefined, added: 3, failed: 2, time: 9, state: 'failed' },
  ],
])('reads the run %o', (run, known, cells) => {
  expect(runCells({ id: 1, ...run }, known)).toMatchObject(cells)
})

it('gives each change and error a row, and an unknown code as it came', () => {
  const product = {
    id: 4,
    sku: 'A',
    detail: { changes: { price: [1, 2] as [number, number] }, errors: ['URL_MISS', 'NEW'] },
  }
  expect(detailRows([product], 'UPDATED')).toEqual([
    { id: '4-0', sku: 'A', isFirst: true, field: 'price', before: 1, after: 2 },
  ])
  // URL_MISS splits into field and problem; NEW has no underscore and stays whole.
  expect(detailRows([product], 'FAIL')).toMatchObject([
    { field: 'URL', error: 'Missing' },
    { id: '4-1', isFirst: false, error: 'NEW' },
  ])
})
