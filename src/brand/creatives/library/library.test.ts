/*
 * Checks the plain functions behind the library without a server or a form: the status by time,
 * the link marks in texts, and the sorting of picked files.
 */
import { expect, it } from 'vitest'
import { markSpan, previewOf, textRuns } from './marks'
import { sortPick } from './pictures'
import { getCreativeStatus } from './status'

// Both bounds belong to the span: a start of 1000 and an end of 1000 are still Active at second
// 1000.
it.each([
  [1001, 2000, 'Scheduled'],
  [1000, 2000, 'Active'],
  ['500', '1000', 'Active'],
  [500, 999, 'Expired'],
])('at second 1000, a creative from %s to %s is %s', (start_time, end_time, status) => {
  expect(getCreativeStatus({ start_time, end_time }, 1_000_000)).toBe(status)
})

it.each([
  ['Buy now', 4, 7, 'Buy <url>now</url>', 'Buy <url>now</url>'],
  ['Buy now', 2, 2, 'Buy now', '<url>Buy now</url>'],
  ['Buy <url>now</url>', 0, 3, '<url>Buy</url> <url>now</url>', '<url>Buy</url> <url>now</url>'],
  ['', 0, 0, '', ''],
])('marks "%s" from %i to %i', (text, start, end, marked, preview) => {
  expect(markSpan(text, start, end)).toBe(marked)
  expect(previewOf(marked)).toBe(preview)
})

// In the last row the opening mark has no closing one, so everything counts as link, though the
// text is still cut at the mark.
it.each([
  ['', ''],
  ['All of <b>it</b>', '[All of <b>it</b>]'],
  ['<url>a</url> b <url>c</url>', '[a] b [c]'],
  ['<url>a</url> b <url>the rest', '[a] b [the rest]'],
  ['half <url>marked', '[half ][marked]'],
])('shows "%s" as "%s"', (text, shown) => {
  expect(
    textRuns(text)
      .map((run) => (run.isLink ? `[${run.text}]` : run.text))
      .join(''),
  ).toBe(shown)
})

it('passes over big pictures, and ends a pick at a file of another kind', () => {
  // Photo.JPG is one byte below the limit, big.png just on it and so too big; c.webp ends the
  // pick, so d.png is not taken.
  const sizes = { 'Photo.JPG': 1_048_575, 'big.png': 1_048_576, 'b.gif': 1, 'c.webp': 1, 'd.png': 1 }
  expect(sortPick(Object.entries(sizes).map(([name, size]) => ({ name, size })))).toMatchObject({
    taken: [{ name: 'Photo.JPG' }, { name: 'b.gif' }],
    tooBig: 1,
    hasWrongKind: true,
  })
})
