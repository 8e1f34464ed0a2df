/*
 * Checks how a flag is written into a public address, and what readPreview accepts or refuses.
 */
import { expect, test } from 'vitest'
import { publicAddress, readPreview } from './address'

// The slash still separates while each segment is encoded; a ".." segment voids the whole flag.
test.each([
  ['spring/a b', '/recruitment/spring/a%20b'],
  ['what?#', '/recruitment/what%3F%23'],
  ['../../login', '/recruitment/'],
])('the flag %s ends an address with %s', (flag, end) => {
  expect(publicAddress(7, flag).split('/brand/7')[1]).toBe(end)
})

test.each([undefined, '{', '[]', 'null', '"text"'])('%s is no preview', (createData) => {
  expect(readPreview(createData)).toBeUndefined()
})

test('a preview brings the fields of a page only, each in its own form', () => {
  // Each field but `href` is of a wrong or loose form: "5" becomes a number, and the object and
  // the empty text drop out of offers.
  const given = { brief: { a: 1 }, aff_ba: '5', pics: 'x', offers: ['a', {}, ''], currency: null, href: 'x' }
  const page = readPreview(JSON.stringify(given))
  expect(page).toMatchObject({ brief: '', aff_ba: 5, pics: [], offers: ['a'], currency: { sign: '' } })
  expect(page).not.toHaveProperty('href')
})
