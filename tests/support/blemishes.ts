import { expect, type Page } from '@playwright/test'

const WAITING = '[aria-busy=true], .qx-bone, .loading, .el-loading-mask, .el-button.is-loading'

/** A value that is missing, a text's key, or a gap that wasn't filled. */
const UNMEANT =
  /\b(undefined|NaN|null|Infinity|Invalid Date)\b|\[object \w+]|\b[A-Z][A-Z\d]+(_[A-Z\d]+)+\b|\{\w+}/

export const expectNoWaiting = (page: Page) =>
  expect(page.locator(WAITING).filter({ visible: true }), 'signs of waiting').toHaveCount(0)

/** By how many pixels the page can be scrolled sideways; on phones the frame's box scrolls. */
export const overhang = (page: Page) =>
  page
    .locator('html, .app-home__content')
    .evaluateAll((boxes) => Math.max(...boxes.map((box) => box.scrollWidth - box.clientWidth)))

/** What is shown or read aloud though nobody meant to say it. Samples of code may say anything. */
export async function unmeantTexts(page: Page) {
  const texts = await page.locator('body *:not(code, pre, code *, pre *)').evaluateAll((all) =>
    all
      .filter((element) => element.checkVisibility())
      .flatMap((element) => [
        ...[...element.childNodes].map((node) => (node instanceof Text ? node.data : '')),
        ...['aria-label', 'title', 'placeholder', 'alt'].map((name) => element.getAttribute(name) ?? ''),
      ])
      .filter(Boolean),
  )
  return [await page.title(), ...texts].filter((text) => UNMEANT.test(text))
}
