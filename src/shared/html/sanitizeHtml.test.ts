/*
 * Checks that blanks beside layout tags go while breaks within text and round inline tags stay,
 * and that 150,000 blanks in a row come back unchanged without long backtracking.
 */
import { expect, it } from 'vitest'
import { withoutLayout } from './sanitizeHtml'

it.each([
  ['<p>One</p>\n<ul>\n  <li>Two\n  lines</li>\n</ul>\n', '<p>One</p><ul><li>Two\n  lines</li></ul>'],
  ['One<br>\ntwo', 'One<br>two'],
  ['Plain\ntext <b>with</b> \nbreaks', 'Plain\ntext <b>with</b> \nbreaks'],
])('keeps the breaks of the text, not of the markup: %j', (html, kept) => {
  expect(withoutLayout(html)).toBe(kept)
})

it('is soon done with a long row of blanks', () => {
  const text = `a${' '.repeat(150_000)}b`
  expect(withoutLayout(text) === text).toBe(true)
})
