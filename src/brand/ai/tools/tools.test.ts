/*
 * Checks the parsing of written texts and the listing and masking of keys, with tables of inputs
 * and expected results.
 */
import { expect, it } from 'vitest'
import { type StatusFilter, masked, shownKeys } from './skills/keys'
import type { KeyRow } from './skills/records'
import { parseArticle, parseKeywords, parseSchedule } from './writing/parse'

// The parts stand in the order of parseKeywords' fields: long tail, blockbuster, description,
// blog. The second row breaks a label across lines and changes its case; the last gives undefined,
// hence no parts.
it.each([
  ['Text\nLong Tail Keywords: a\nBlockbuster Keywords: b\nMeta Description: c', ['a', 'b', 'c', 'Text']],
  ['Long tail\nkeywords: a Blockbuster Keywords: b META DESCRIPTION: c', ['a', 'b', 'c', '']],
  ['Long Tail Keywords: a Blockbuster Keywords: b', ['a', 'b', '', '']],
  ['No labels', []],
])('reads the keywords of %j', (text, parts) =>
  expect(Object.values(parseKeywords(text) ?? {})).toEqual(parts),
)

it.each([
  ['Body FAQs: Why? Conclusion End', 'Body\n\nConclusion End', 'Why?'],
  ['Body FAQs: Why? Conclusion End Meta Description: x', 'Body\n\nConclusion End', 'Why?'],
  ['Body Frequently Asked Questions Why? Meta Description: x', 'Body', 'Why?'],
  ['Body Frequently Asked Questions: Why?', 'Body', 'Why?'],
  ['Body alone', 'Body alone', ''],
])('splits the article %j', (text, blog, faqs) => expect(parseArticle(text)).toEqual({ blog, faqs }))

// A number is cut as a list mark only with a dot that no digit follows, so 3.5 stars stays whole.
// Eight lines make two weeks.
it.each([
  ['Content Schedule: \n1. a\r\n\r\n- 2. b\n- c', [['a', 'b', 'c']]],
  ['10 ways\n3.5 stars\n4. 10 ways', [['10 ways', '3.5 stars', '10 ways']]],
  [[...'abcdefgh'].join('\n'), [[...'abcdefg'], ['h']]],
])('reads the schedule %j', (text, weeks) => expect(parseSchedule(text)).toEqual(weeks))

/**
 * Mixes numbers and text: brand '7' must match 7, while status '1' must not count as active.
 */
const keys = [
  { id: 1, brand_id: 7, status: 1 },
  { id: 2, brand_id: '7', status: 0 },
  { id: 10, brand_id: 8, status: 1 },
  { id: 11, brand_id: 7, status: '1' },
] as KeyRow[]

it.each<[StatusFilter, string, number[]]>([
  ['all', 'all', [10, 1, 11, 2]],
  ['active', 'all', [10, 1]],
  ['archived', '7', [11, 2]],
  ['all', '8', [10]],
])('lists %s keys of brand %s', (status, brand, ids) =>
  expect(shownKeys(keys, status, brand).map(({ id }) => id)).toEqual(ids),
)

// The bullets are not word characters, so any letter or digit let through would fail this.
it('shows nothing of a short key', () => expect(masked('abcd1234')).not.toMatch(/\w/))
