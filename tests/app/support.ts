import type { Page } from '@playwright/test'

/** What scrolls on phones: everything between header and tabs. */
export const content = (page: Page) => page.locator('.app-home__content')
export const tabs = (page: Page) => page.getByRole('navigation', { name: 'Main menu' })
export const place = (page: Page) => content(page).evaluate((box) => Math.round(box.scrollTop))

/** Moves a finger down from the middle of the page, and lifts it. */
export async function pull(page: Page, distance: number) {
  const cdp = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 195, y }] : [] })
  await touch('touchStart', 300)
  for (let moved = 10; moved <= distance; moved += 10) await touch('touchMove', 300 + moved)
  await touch('touchEnd')
}

/** Opens or closes a keyboard of this height, as the page learns of it. */
export const keyboard = (page: Page, height: number) =>
  page.evaluate((covered) => {
    const viewport = window.visualViewport!
    Object.defineProperty(viewport, 'height', { configurable: true, value: window.innerHeight - covered })
    viewport.dispatchEvent(new Event('resize'))
  }, height)
