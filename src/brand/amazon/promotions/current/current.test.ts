/*
 * Checks the pure logic of promotions: the problems that the editor finds, the body it sends, how
 * the state and time of an upload are read, and the name of an error sheet. Editor and body cases
 * start from one sound set of values and change a few fields, so that a message can be traced to
 * the change.
 */
import { expect, test } from 'vitest'
import { errorSheetName } from '../../files'
import { type EditorValues, editorProblems, editorValues, promotionBody } from './editor'
import { uploadState, uploadTime } from './uploads'

/**
 * The end is one minute after the start, the smallest gap that can be written to the minute.
 */
const sound: EditorValues = {
  ...editorValues(),
  ...{ amazon_shop_id: 7, datafeed_id: 12, type: 1, full_price: 50, discount_value: 10 },
  ...{ start_time: '2031-03-09 02:30', end_time: '2031-03-09 02:31' },
}

// Messages are listed in the order of the fields that editorProblems returns. Cases sit on both
// sides of a limit: 100 passes and 100.01 doesn't, and four characters 1250 times make exactly
// 5000. The overlong note is also not English, but its length is judged first.
test.each<[Partial<EditorValues>, ...string[]]>([
  [{}],
  [{ type: 3 }, 'Please enter promo code value', 'Please select at least one partner'],
  [{ type: 3, promo_code_value: 'TEN', channel_ids: 'all' }],
  [{ discount_value: 100 }],
  [{ discount_value: 100.01 }, 'Discount percent must be between 0 and 100'],
  [{ discount_value: 0 }, 'Please enter discount value'],
  [{ discount_type: 2, discount_value: 50 }],
  [{ discount_type: 2, discount_value: 50.01 }, 'Discount amount cannot exceed full price'],
  [{ discount_type: 2, full_price: 0 }, 'Full price must be greater than 0'],
  [{ end_time: sound.start_time }, 'End date must be later than start date'],
  [{ start_time: '' }, 'Please select start date'],
  [{ note: 'a\t\r\n'.repeat(1250) }],
  [{ note: 'é' }, 'Please write in English only.'],
  [{ note: 'é'.repeat(5001) }, 'Note cannot exceed 5000 characters.'],
])('editor case %#', (some, ...messages) =>
  expect(Object.values(editorProblems({ ...sound, ...some })).filter(Boolean)).toEqual(messages),
)

test.each([
  [1, undefined, { amazon_shop_id: 7, datafeed_id: 12, type: 1, comm_adj_enabled: 1 }],
  [2, undefined, { amazon_shop_id: 7, datafeed_id: 12, type: 2, comm_adj_enabled: 0 }],
  [3, 40, { promotion_id: 40, comm_adj_enabled: 1, promo_code_value: 'TEN', channel_ids: [5] }],
])('the body of type %s, editing %s', (type, id, own) => {
  const values = {
    ...sound,
    type,
    promo_code_value: 'TEN',
    channel_ids: [5],
    comm_adj_enabled: true,
    note: ' Hi\n',
  }
  // Strict equality also rejects keys that hold undefined, so a field that doesn't belong must be
  // left out altogether.
  expect(promotionBody(values, id)).toStrictEqual({
    ...{ full_price: 50, discount_type: 1, discount_value: 10, note: 'Hi' },
    ...{ start_time: '2031-03-09 02:30', end_time: '2031-03-09 02:31' },
    ...own,
  })
})

// In the first case the number 4 outweighs a text that claims success; with 3 and 0 the text
// decides.
test.each([
  [4, 'success', 'failed'],
  [3, 'FAIL', 'failed'],
  [3, 'pending', 'pending'],
  ['2', 'Uploaded', 'pending'],
  [5, undefined, 'success'],
  [0, 'Success', 'success'],
  [0, undefined, 'pending'],
])('an upload with %s and %s is %s', (status, status_desc, state) =>
  expect(uploadState({ status, status_desc })).toBe(state),
)

test('an upload time comes in seconds or milliseconds', () => {
  // Both stand for the same moment, once as text in milliseconds and once as a number of seconds.
  expect(uploadTime({ upload_time: '1750000000000' })).toBe(uploadTime({ upload_time: 1_750_000_000 }))
  expect(uploadTime({ upload_time: 0 })).toBe('-')
})

// Only an ending with its dot is replaced, so the "csv" within "mycsv" stays.
test.each([
  ['promos.CSV', 'promos_error.xlsx'],
  ['mycsv.xlsx', 'mycsv_error.xlsx'],
  ['codes', 'codes.xlsx'],
])('the errors of %s are saved as %s', (name, saved) => expect(errorSheetName(name)).toBe(saved))
