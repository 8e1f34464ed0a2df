/*
 * Pins down the portals' pure rules: which publisher links are accepted, how addresses are built,
 * how tags and link names are treated, and where the quick date ranges begin and end. The current
 * time and day are passed in, so the results don't depend on the clock.
 */
import dayjs from 'dayjs'
import { expect, test } from 'vitest'
import { isTag, linkName } from './drawer/linkFields'
import { asSegment, matches } from './networks/portal'
import { judgeQuery, wayBack } from './ulmora/access'
import { presetsOn } from './ulmora/presets'

test.each([
  ['issued twelve hours ago', '410001', '410001_56800', true, undefined],
  ['with further pieces', '410001', '410001_99999_x', true, undefined],
  ['a second older', '410001', '410001_56799', true, 'invalid'],
  ["another site's", '410001', '410002_99999', true, 'invalid'],
  ['of an unknown site', '7', '7_99999', false, 'invalid'],
  ['without a time', '410001', '410001', true, 'invalid'],
  ['with words for a time', '410001', '410001_now', true, 'invalid'],
  ['without aid', '', '410001_99999', false, 'incomplete'],
  ['without awc', '410001', '', true, 'incomplete'],
])("a publisher's link %s", (_, aid, awc, isKnown, verdict) => {
  // Now is 100,000,999 ms, or 100,000 whole seconds. Less twelve hours (43,200 s) that leaves
  // 56,800, the oldest time accepted; the 999 ms must not count against it.
  expect(judgeQuery(aid, awc, isKnown, 100_000_999)).toBe(verdict)
})

test('no address is made of what is missing or would lead elsewhere', () => {
  expect(wayBack('https://ui.example', 'a/b?')).toBe(
    'https://ui.example/ulmora/affiliate/a%2Fb%3F/my-creative',
  )
  expect([wayBack('', '7'), wayBack('https://ui.example', ''), wayBack('https://ui.example', '..')]).toEqual([
    '',
    '',
    '',
  ])
  // Only a text of nothing but up to two dots is refused; "1.5" passes.
  expect(['../export', '.', '1.5'].map(asSegment)).toEqual(['..%2Fexport', '', '1.5'])
})

test('an empty setting matches nothing', () => {
  expect([matches(undefined, ''), matches('', ''), matches('7', '7')]).toEqual([false, false, true])
})

test('tags', () => {
  // "0" alone is refused, "00" is not, and 64 signs are the longest tag.
  expect(['', 'abc_123', '00', 'x'.repeat(64)].filter((tag) => !isTag(tag))).toEqual([])
  expect(['0', 'x'.repeat(65), ...[..."/<>?\\*:',.@ \t"].map((sign) => `a${sign}b`)].filter(isTag)).toEqual(
    [],
  )
})

test("links' names", () => {
  // "_" splits into two empty words, which trim to nothing, so the kind itself is returned.
  expect(['short_link', 'url', '_'].map(linkName)).toEqual(['Short Link', 'Url', '_'])
})

test("the quick ranges on a month's last day", () => {
  // The preset's first element is dropped, leaving its two ends.
  const ranges = presetsOn(dayjs('2024-03-31')).map(([, ...ends]) =>
    ends.map((end) => end.format('YYYY-MM-DD')).join(' '),
  )
  expect(ranges).toEqual([
    '2024-02-01 2024-03-01',
    '2023-12-01 2024-03-01',
    '2023-09-01 2024-03-01',
    '2023-01-01 2024-01-01',
    '2024-03-01 2024-03-31',
    '2024-03-31 2024-03-31',
    '2024-01-01 2024-03-31',
  ])
})
