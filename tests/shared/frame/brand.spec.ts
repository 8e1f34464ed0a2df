/*
 * Covers the frame around the brand pages: the menu, the account button with its brand choice, the
 * notice count and the language. The brand is the state that most of it hangs on, so switchTo
 * changes it and sales reads a currency amount from the page as proof of which brand is shown.
 * Requests are held, refused or counted through world to fix the order in which answers arrive.
 * Timing tests replace the page's clock before loading.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../support/axe'
import { drawn } from '../../support/traffic'
import { expect, test } from '../../support/world'

const menu = (page: Page) => page.getByRole('navigation', { name: 'Main menu' })
const account = (page: Page) => page.getByRole('button', { name: /^Your account/ })

/** Chooses another brand with the keyboard alone. */
async function switchTo(page: Page, brand: string) {
  await account(page).press('Enter')
  const choice = page.getByRole('combobox', { name: 'Brand' })
  await choice.press('ArrowDown')
  // Waits until the options are there before filtering by name; the following ArrowDown and Enter
  // then act on the filtered list.
  await expect(page.getByRole('option', { name: brand, exact: true })).toBeVisible()
  await choice.fill(brand)
  await choice.press('ArrowDown')
  await choice.press('Enter')
}

/** Whatever depends on the brand, as the page shows it. */
const sales = (page: Page) => page.getByRole('main').getByText(/^[$€£][\d,]+\.\d\d$/)

test('every entry of the menu leads to its page', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/')
  await expect(page).toHaveURL(/\/brand\/dashboard$/)
  await expectAccessible(page, '.qx-side')
  const links = await menu(page).locator('li a[href^="/"]').all()
  // all() takes the links present at that moment and does not wait, so an empty result would let
  // the loop pass without checking anything.
  expect(links.length).toBeGreaterThan(0)
  for (const link of links) {
    // Finds the list item around this link whose own button is still collapsed. A link outside a
    // group, or in one opened earlier, gives a count of 0 and is pressed directly.
    const group = menu(page)
      .locator('li', { has: page.locator(`[href="${await link.getAttribute('href')}"]`) })
      .locator('> button[aria-expanded=false]')
    if (await group.count()) await group.press('Enter')
    await link.press('Enter')
    // A query may follow the address, but nothing else: /brand/dashboard?x=1 would match,
    // /brand/dashboard/other would not.
    await expect(page).toHaveURL(new RegExp(`${await link.getAttribute('href')}(\\?|$)`))
    await expect(page.getByRole('heading', { name: 'This page does not exist' })).toBeHidden()
  }
})

test.describe('on a small screen', () => {
  test.use({ viewport: { width: 1024, height: 768 }, hasTouch: true })

  test('the menu of pictures widens for the keyboard and for a finger', async ({ page, world }) => {
    await world.signIn('nora')
    await page.goto('/brand/partners/my-partners')
    await expect(account(page)).toBeVisible()
    // The browser's mouse begins in the corner, over the menu.
    await page.mouse.move(600, 4)
    const entry = menu(page).getByRole('link', { name: 'My partners' })
    await expect(entry).toBeHidden()
    // Tabs on until the focused element in the menu reads exactly My partners. While focus is
    // elsewhere the list of texts is empty and the round is repeated without a pause.
    await expect(async () => {
      await page.keyboard.press('Tab')
      expect(await menu(page).locator(':focus').allInnerTexts()).toEqual(['My partners'])
    }).toPass({ intervals: [0] })
    await page.getByRole('main').getByRole('textbox').first().focus()
    await expect(entry).toBeHidden()

    await menu(page).getByRole('button', { name: 'Partners' }).tap()
    await expect(entry).toBeVisible()
    await menu(page).getByRole('link', { name: 'Dashboard' }).tap()
    await expect(page).toHaveURL(/dashboard/)
    await expect(menu(page)).not.toHaveClass(/is-wide/)
  })
})

test('a sub-account finds only what it may open, and begins there', async ({ page, world }) => {
  await world.signIn('theo')
  await page.goto('/brand/')
  // Waits for the head first, because the two negative checks below would also pass on a page that
  // has not been drawn yet.
  await expect(account(page)).toBeVisible()
  await expect(page).not.toHaveURL(/dashboard/)
  await expect(menu(page).getByRole('link', { name: 'Dashboard' })).toBeHidden()
})

test('brand, rights, currency and time zone change together, or not at all', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await expect(sales(page).first()).toContainText('$')

  // Refuses one of the two requests of a switch in each round. Whichever fails, the former brand
  // and its dollar amounts must still be shown.
  for (const [action, message] of [
    ['user/myPermission', 'This brand is being moved'],
    ['user/userInfo', 'Come back later'],
  ] as const) {
    await world.fault(action, { mode: 'refuse', message, times: 1 })
    await switchTo(page, 'Tarn & Tide')
    await expect(page.getByText(message)).toBeVisible()
    // Waits for the loading masks to go, so the checks below look at the outcome and not at a
    // switch still under way.
    await expect(page.locator('.el-loading-mask:visible')).toHaveCount(0)
    await expect(account(page)).toContainText('Hollin & Rye')
    await expect(sales(page).first()).toContainText('$')
  }

  // The count for the former brand comes after the switch.
  await world.settled()
  // Set up after earlier traffic has settled and before the reload, so the request caught here is
  // the one sent for the former brand. It stays unanswered throughout the switch.
  const former = await world.hold('message/stats')
  await page.reload()
  await former.arrived()
  await switchTo(page, 'Tarn & Tide')
  await expect(account(page)).toContainText('Tarn & Tide')
  await expect(sales(page).first()).toContainText('£')
  // Reads the newest log entry each time it is called. Its header shows that the count was asked
  // for with the new brand's id.
  const lastCount = async () => (await world.log('message/stats')).at(-1)!
  await expect.poll(async () => (await lastCount()).code).toBe(0)
  expect((await lastCount()).headers['bg-target-brand-id']).toBe('11093')
  const notices = page.getByRole('button', { name: /notice/i })
  // Allows one open request, which leaves room for the held one. The count is read after the page
  // has been drawn and before the late answer is released, so an overwritten number would show as
  // a difference.
  await expect.poll(() => world.awaited().length).toBeLessThan(2)
  await drawn(page)
  const count = await notices.textContent()
  await former.release()
  await expect(notices).toHaveText(count!)
})

test('two tabs keep a brand each', async ({ context, page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  const other = await context.newPage()
  await other.goto('/brand/dashboard')
  await switchTo(other, 'Hollin & Rye Europe')
  await expect(sales(other).first()).toContainText('€')

  // Both tabs share cookies and local storage through one context. Reloading the first tab again
  // after the second would bring up the wrong brand if the choice were kept in a place common to
  // both.
  for (const tab of [page, other, page]) await tab.reload()
  // The whole text has to match, so Hollin & Rye is not confused with Hollin & Rye Europe.
  await expect(account(page)).toHaveText('NHollin & Rye')
  await expect(sales(page).first()).toContainText('$')
  await expect(account(other)).toHaveText('NHollin & Rye Europe')
  await expect(sales(other).first()).toContainText('€')
})

test('counts are asked for every 30 s while the page is seen, whatever fails', async ({ page, world }) => {
  await page.clock.install()
  await world.signIn('nora')
  await world.fault('message/stats', { mode: 'error', times: 1 })
  await page.goto('/brand/dashboard')
  const asked = async () => (await world.log('message/stats')).length
  await expect.poll(asked).toBe(1)
  // The exact name has no number in it, which is the state after the first count failed.
  await expect(page.getByRole('button', { name: 'Notices', exact: true })).toBeVisible()

  // Another page has a new head, which asks for nothing.
  await page.evaluate(() => history.pushState({}, '', '/brand/middle'))
  // pushState alone tells the page nothing; the popstate event makes its router read the new
  // address. The page ends on the dashboard again, with still one count request and one brand list
  // request.
  await page.evaluate(() => dispatchEvent(new PopStateEvent('popstate')))
  await expect(page).toHaveURL(/dashboard/)
  expect(await asked()).toBe(1)
  expect(await world.log('business_group/my_brands_list')).toHaveLength(1)

  // Passes one interval of 30 s. The second request succeeds, which shows that the earlier failure
  // did not stop the polling.
  await page.clock.runFor(30_000)
  await expect(page.getByRole('button', { name: /^Notices, \d+ unread/ })).toBeVisible()

  // Overrides the browser's own value and sends the event by hand, as both are needed to play a
  // tab going out of sight and coming back.
  const show = (state: string) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await show('hidden')
  // Ten minutes would hold 20 intervals of 30 s, yet the total stays at 2. On return the third
  // request is expected without moving the clock on.
  await page.clock.runFor(600_000)
  expect(await asked()).toBe(2)
  await show('visible')
  await expect.poll(asked).toBe(3)
})

test('the head works by keyboard and for screen readers', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  // Each button must take focus back after Escape; otherwise a keyboard user would lose their
  // place in the head.
  for (const name of ['Customer service', 'Guides', /^Your account/]) {
    const button = page.getByRole('button', { name })
    await button.press('Enter')
    await expectAccessible(page, '.qx-head')
    await page.keyboard.press('Escape')
    await expect(button).toBeFocused()
    await expect(button).toHaveAttribute('aria-expanded', 'false')
  }

  await page.getByRole('button', { name: 'Language' }).press('Enter')
  await page.getByRole('menuitem', { name: '中文' }).press('Enter')
  await expect(page).toHaveURL(/\/zh\/brand\/dashboard$/)
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('仪表盘')

  // The accessible names have changed with the language, so the account button is now looked up by
  // its Chinese label.
  await page.getByRole('button', { name: /^您的账户/ }).press('Enter')
  await page.getByRole('button', { name: '退出登录' }).press('Enter')
  await expect(page).toHaveURL(/\/brand\/login/)
})
