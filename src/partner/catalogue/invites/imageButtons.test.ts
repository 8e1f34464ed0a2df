/*
 * Runs a message through withImageButtons and then sanitizeHtml, and reads from the resulting
 * elements which pictures wait behind a button.
 */
import { expect, it } from 'vitest'
import { sanitizeHtml } from '@/shared/html/sanitizeHtml'
import { withImageButtons } from './imageButtons'

/** The pictures that buttons stand for, and those that are shown at once. */
function picturesIn(html: string) {
  // Parsing decodes entities, so an address written with &quot; is read back with its plain
  // quotation marks.
  const box = document.createElement('div')
  box.innerHTML = sanitizeHtml(withImageButtons(html))
  const addresses = (which: string, name: string) =>
    [...box.querySelectorAll(which)].map((element) => element.getAttribute(name))
  return { behind: addresses('.image-button', 'data-src'), shown: addresses('img', 'src') }
}

// An address counts only from src itself, not data-src, and the pattern is case-sensitive, so IMG
// stays a picture.
it.each([
  ['<p>Look: <img src="/a.png"> <img alt="b" src="/b.png" width="9"></p>', ['/a.png', '/b.png'], []],
  [`<img data-src="/small.png" src = '/say "hi".png'/>`, ['/say "hi".png'], []],
  ['<IMG SRC="/a.png">', [], ['/a.png']],
  [`<img src='x" onclick="alert(1)'>`, ['x" onclick="alert(1)'], []],
])('%s', (html, behind, shown) => {
  expect(picturesIn(html)).toEqual({ behind, shown })
})
