/*
 * Checks splitting a text around a word, previewing an HTML body and writing rates.
 */
import { expect, it } from 'vitest'
import { previewOf, rateText, splitAt } from './words'

// Signs such as `(` and `.` are meant literally. Lowercasing İ makes it longer, so places found in
// a lowercased copy would cut the fourth text wrongly.
it.each([
  ['Boards and boards', 'BOARD', ['', 'Board', 's and boards']],
  ['Boards (all sizes)', '(a', ['Boards ', '(a', 'll sizes)']],
  ['Boards', '.', ['Boards', '', '']],
  ['İİ linen', 'lin', ['İİ ', 'lin', 'en']],
  ['Boards', '', ['Boards', '', '']],
])('finds in %s the word %s', (text, word, parts) => expect(splitAt(text, word)).toEqual(parts))

it.each([
  [undefined, ''],
  ['<style>p { margin: 0 }</style><p>Hello</p>', 'Hello'],
  ['<p>Hello,</p>\n<p>new&nbsp;<b>boards</b></p>', 'Hello, new boards'],
  ['<p>&LT;b&gt; &amp;lt; &quot;</p>', '<b> &lt; "'],
])('previews %s', (html, text) => expect(previewOf(html)).toBe(text))

// "0.3333" becomes 333 after rounding, then 33.3; an empty text counts as 0.
it('writes a rate with one decimal at most', () => {
  expect([0.29, '0.3333', 1, ''].map(rateText)).toEqual(['29%', '33.3%', '100%', '0%'])
})
