/*
 * Checks the covered height in a window 844 px high.
 */
import { expect, it } from 'vitest'
import { keyboardHeight } from './keyboard'

// Pushed up: 844 - 508 - 100 = 236. The bar's 60 is under the threshold; zoomed, 422 * 2 leaves 0.
it.each([
  ['a keyboard', { height: 508, scale: 1, offsetTop: 0 }, 336],
  ['a keyboard under a page that was pushed up', { height: 508, scale: 1, offsetTop: 100 }, 236],
  ["the browser's own bar", { height: 784, scale: 1, offsetTop: 0 }, 0],
  ['a page looked at closely', { height: 422, scale: 2, offsetTop: 0 }, 0],
])('tells %s', (_, viewport, height) => {
  expect(keyboardHeight(viewport as VisualViewport, 844)).toBe(height)
})
