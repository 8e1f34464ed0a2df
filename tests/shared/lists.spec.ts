/*
 * Tests a pager and a virtual list of ten thousand rows. For the list, watchForBlanks opens the
 * page, starts a check that runs in every frame and jumps far down; it hands back a function that
 * reads the tally, which the tests call once they have scrolled by mouse or by touch. The tally
 * lives on window, so it lasts as long as the page is not loaded again.
 */
import type { Page } from '@playwright/test'
import { chromiumPath } from '../../scripts/chromium.js'
import { expectAccessible } from '../support/axe'
import { drawn } from '../support/traffic'
import { expect, test } from '../support/world'

// Playwright hides scroll bars.
test.use({ launchOptions: { executablePath: chromiumPath, ignoreDefaultArgs: ['--hide-scrollbars'] } })
test.beforeEach(({ world }) => world.signIn('nora'))

test('a pager turns pages and changes their size, by pointer and by keyboard', async ({ page }) => {
  await page.goto('/brand/widgets?only=Pagination')
  const list = page.getByRole('region', { name: 'List', exact: true })
  await list.getByRole('button', { name: 'next page' }).click()
  // With 20 rows a page, the fourth page starts at 3 × 20 + 1 = 61.
  await expect(list).toContainText('61 - 80 of 1,245')
  // 1,245 rows fill 62 pages of 20 and leave 5 over, so page 63 is the last and starts at 1,241.
  await list.getByRole('listitem', { name: 'page 63' }).press('Enter')
  await expect(list).toContainText('1,241 - 1,245 of 1,245')

  await list.getByRole('combobox', { name: 'Rows a page' }).press('Enter')
  await expect(page.getByRole('option', { name: '50 a page' })).toBeVisible()
  await expectAccessible(page)
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  // A new page size leads back to page 1, as the old page number would stand for other rows.
  await expect(page.getByRole('status')).toHaveText('showSizeChange 1, 50')
  await expect(page.getByRole('region', { name: 'Empty list' })).toContainText('0 - 0 of 0')
})

const scroller = (page: Page) => page.getByRole('region', { name: 'Partners' }).locator('.scroller')

interface Watch {
  seen: { blanks: number }
}

/** Looks in every frame whether a row stands at the top, in the middle and at the bottom. */
async function watchForBlanks(page: Page) {
  await page.goto('/brand/widgets?only=VirtualScrollList')
  await scroller(page).evaluate((list) => {
    const { x, y, height } = list.getBoundingClientRect()
    // look counts on the same object that window holds, so a later evaluate reads the current
    // number.
    const seen = { blanks: 0 }
    Object.assign(window, { seen })
    const look = () => {
      // Looks 2 pixels inside the top and bottom edges and in the middle. A point that hits
      // nothing, or something outside a row, counts as a blank.
      for (const at of [2, height / 2, height - 2]) {
        if (!document.elementFromPoint(x + 30, y + at)?.closest('li')) seen.blanks++
      }
    }
    const lookAgain = () => {
      look()
      requestAnimationFrame(lookAgain)
    }
    lookAgain()
    // The browser shows a new position before any script hears of it.
    list.scrollTop = 300_000
    // Runs in the same task as the jump, before the scroll event is sent, so rows must stand at
    // the new position without help from a scroll handler.
    look()
  })
  return () => page.evaluate(() => (window as unknown as Watch).seen.blanks)
}

test('ten thousand rows are dragged through without a blank, and few are drawn at a time', async ({
  page,
}) => {
  const blanks = await watchForBlanks(page)
  // Back to the top, as the drag has to take hold of the thumb where it rests there.
  await scroller(page).evaluate((list) => list.scrollTo(0, 0))
  const box = (await scroller(page).boundingBox())!
  // Six pixels in from the right edge lies on the scroll bar, which is there to be gripped because
  // the launch options above keep it visible.
  const thumb = { x: box.x + box.width - 6, y: box.y + 26 }
  await page.mouse.move(thumb.x, thumb.y)
  await page.mouse.down()
  for (let y = thumb.y; y < thumb.y + 400; y += 5) {
    await page.mouse.move(thumb.x, y)
    // Waits a frame after each 5-pixel move, so that the watcher looks at many positions on the
    // way and not just at the last.
    await page.evaluate(() => new Promise(requestAnimationFrame))
    expect(await scroller(page).locator('li').count()).toBeLessThan(40)
  }
  await page.mouse.up()

  await expect(scroller(page).getByText('Partner 10000')).toBeVisible()
  expect(await blanks()).toBe(0)
  expect(await scroller(page).getByRole('listitem').count()).toBeLessThan(30)
})

test('by touch no blank shows either @phone', async ({ page }) => {
  const blanks = await watchForBlanks(page)
  const box = (await scroller(page).boundingBox())!
  const devtools = await page.context().newCDPSession(page)
  // The heights count from the top of the list. touchEnd is sent without any, since no finger is
  // left on the screen.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...ys: number[]) => {
    const touchPoints = ys.map((y) => ({ x: box.x + 100, y: box.y + y }))
    return devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  }
  // Each swipe goes from 380 up to 40, so four of them ask for about 1,360 pixels. From 300,000,
  // where watchForBlanks left the list, that is enough to pass 301,000.
  for (let swipe = 0; swipe < 4; swipe++) {
    await touch('touchStart', 380)
    for (let y = 340; y > 0; y -= 60) await touch('touchMove', y)
    await touch('touchEnd')
  }
  await expect.poll(() => scroller(page).evaluate((list) => list.scrollTop)).toBeGreaterThan(301_000)
  expect(await blanks()).toBe(0)
})

test('rows that are tabbed to come into sight', async ({ page }) => {
  await page.goto('/brand/widgets?only=VirtualScrollList')
  await scroller(page).focus()
  // Twenty presses must end on the button of row 20, so no row may be skipped or take two stops.
  for (let row = 1; row <= 20; row++) {
    await page.keyboard.press('Tab')
    // As quick as a key held down.
    await drawn(page)
  }
  const remove = page.getByRole('button', { name: 'Remove Partner 20' })
  await expect(remove).toBeFocused()
  await expect(remove).toBeInViewport()
  await expectAccessible(page)
})
