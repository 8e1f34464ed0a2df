/*
 * Walks through the site at phone size, mostly in a plain browser without the native bridge. Tests
 * sign in through `world`, move about by tabs, menu and the Back button, and compare addresses,
 * scroll positions and counts of list requests before and after. The helpers below return
 * locators, which are looked up anew at each use and so survive a change of page. Where a clock is
 * installed, time for the page moves on as the test says.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { overhang } from '../support/blemishes'
import { expect, test } from '../support/world'
import { content, keyboard, place, pull, tabs } from './support'

// Here pages slide in and out, as they do for most people.
test.use({ reducedMotion: 'no-preference' })

const back = (page: Page) => page.getByRole('button', { name: 'Back', exact: true })
const menu = (page: Page) => page.getByRole('dialog', { name: 'Main menu' })
const LIST = 'brand/list'
/**
 * Means the last brand at the moment of use: if the list comes back shorter or longer, this points
 * at another link.
 */
const lastBrand = (page: Page) => content(page).locator('a[href*="/brands/detail"]').last()

// Each start is only the root of an area; the application itself has to lead on to the dashboard.
for (const [user, start] of [
  ['nora', '/brand/'],
  ['ida', '/partner/'],
  ['ben', '/partner/'],
] as const) {
  test(`@phone ${user} reaches every page from the tabs and the menu`, async ({ page, world }) => {
    await world.signIn(user)
    await page.goto(start)
    await expect(page).toHaveURL(/dashboard$/)
    const more = tabs(page).getByRole('button', { name: 'More' })
    await more.tap()
    await expectAccessible(page, '.more-drawer')
    // Addresses are gathered as text up front, since the menu closes after each choice and has to
    // be opened again for the next.
    const addresses = await menu(page)
      .locator('a[href]:visible')
      .evaluateAll((links) => links.map((link) => link.getAttribute('href')!))
    // With no addresses the loop below would pass without having checked a page.
    expect(addresses.length).toBeGreaterThan(0)
    await more.tap()
    await expect(menu(page)).toBeHidden()

    for (const address of addresses) {
      await more.tap()
      await menu(page).locator(`a[href="${address}"]`).tap()
      await expect(menu(page)).toBeHidden()
      // Compares path and query without the host, as the links' `href` gives them: "/a/b?id=1" for
      // example.
      await expect(page).toHaveURL((url) => url.pathname + url.search === address)
      await expect(page.getByRole('banner').getByRole('heading')).not.toBeEmpty()
      // Settings and newsletters lie over the tabs.
      if (await back(page).isVisible()) await back(page).tap()
    }
    for (const tab of await tabs(page).getByRole('link').all()) {
      await tab.tap()
      await expect(tab).toHaveAttribute('aria-current', 'page')
    }
  })
}

test('@phone a sub-account finds only what it may open', async ({ page, world }) => {
  await world.signIn('theo')
  await page.goto('/brand/')
  // `all()` further down takes the tabs that exist at that moment and does not wait, so they have
  // to be there first.
  await expect(tabs(page)).toBeVisible()
  // Also passes when the link does not exist at all.
  await expect(tabs(page).getByRole('link', { name: 'Dashboard' })).toBeHidden()
  for (const tab of await tabs(page).getByRole('link').all()) {
    await tab.tap()
    await expect(page.getByText('This page does not exist')).toBeHidden()
  }
})

test('@phone the way back leads to the same place of the list', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await tabs(page).getByRole('button', { name: 'More' }).tap()
  await menu(page).getByRole('link', { name: 'All brands' }).tap()
  await expect(page).toHaveURL(/brands\/all$/)
  const brand = lastBrand(page)
  await brand.scrollIntoViewIfNeeded()
  const before = await place(page)
  // Makes sure the list really is scrolled; from the top, a lost position would look the same as a
  // kept one.
  expect(before).toBeGreaterThan(200)
  const asked = (await world.log(LIST)).length

  await brand.tap()
  await expect(back(page)).toBeVisible()
  await expect(tabs(page)).toBeHidden()
  await expect.poll(() => place(page)).toBe(0)
  await back(page).tap()
  await expect(brand).toBeInViewport()
  expect(await place(page)).toBe(before)
  // No further request for the list: it was brought back as it stood, not loaded again.
  expect(await world.log(LIST)).toHaveLength(asked)

  // Another tab and back by the phone's own key: still there.
  await tabs(page).getByRole('link', { name: 'Dashboard' }).tap()
  await expect.poll(() => place(page)).toBe(0)
  await page.goBack()
  await expect.poll(() => place(page)).toBe(before)
})

test('@phone a page opened from outside leads back into the application', async ({ page, world }) => {
  await world.signIn('ida')
  // Leaves the application without a page of its own to go back to, so Back must choose its target
  // from `from=my_brands`.
  await page.goto('about:blank')
  await page.goto('/partner/brands/detail?id=9821&from=my_brands')
  await back(page).tap()
  await expect(page).toHaveURL(/\/partner\/brands\/mine/)
  // This address only passes on: `name` picks the page and the JSON in `query` becomes its
  // parameters, here `id=9821`. An unknown name ends at the page for missing addresses.
  await page.goto('/partner/link_transfer?name=detail&query={"id":"9821"}')
  await expect(page).toHaveURL(/\/partner\/brands\/detail\?id=9821$/)
  await page.goto('/partner/link_transfer?name=nowhere')
  await expect(page.getByText('This page does not exist')).toBeVisible()
})

test('@phone pulled down, a list asks for news; offline, it stays and renews itself afterwards', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  const first = content(page).getByRole('link', { name: 'Fennick Audio' }).first()
  await expect(first).toBeVisible()
  const asked = async () => (await world.log(LIST)).length
  // The first load has to be over before counting, or a late request would be taken for the work
  // of a pull.
  await world.settled()
  const before = await asked()
  // A pull of 100 is too short and asks for nothing, while 130 is enough; the limit lies between
  // the two.
  await pull(page, 100)
  await world.settled()
  expect(await asked()).toBe(before)
  await pull(page, 130)
  await expect.poll(asked).toBe(before + 1)
  await expect(page.locator('.app-pull')).toBeHidden()

  await context.setOffline(true)
  await expect(page.getByText('You are offline.')).toBeVisible()
  await pull(page, 130)
  await expect(first).toBeVisible()
  await context.setOffline(false)
  await expect(page.getByText('You are offline.')).toBeHidden()
  // One request came from the long pull and one from the return of the connection. If `before` is
  // 1, the count goes to 2 and then 3; the pull made offline adds none.
  await expect.poll(asked).toBe(before + 2)
})

test('@phone turned, the phone shows what was read; a sheet over the list moves nothing', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  // Has to precede the page's load, so that the pause after scrolling runs on the test's clock.
  await page.clock.install()
  await page.goto('/partner/brands/all')
  await lastBrand(page).scrollIntoViewIfNeeded()
  const before = await place(page)

  await page.getByRole('button', { name: 'All brands' }).tap()
  await expect(page.getByRole('dialog', { name: 'Brands' })).toBeVisible()
  expect(await place(page)).toBe(before)
  await page.getByRole('dialog', { name: 'Brands' }).getByRole('button', { name: 'Close' }).tap()
  await expect(page.getByRole('dialog', { name: 'Brands' })).toBeHidden()
  expect(await place(page)).toBe(before)

  // The place is noted once scrolling has come to rest.
  await page.clock.runFor(200)
  const names = page.locator('a[href*="/brands/detail"][title]')
  // Takes the first brand whose top lies more than 100 pixels down the window as the one being
  // read. Its text, not its position, is followed, since turning the phone changes the layout.
  const read = await names.evaluateAll(
    (links) => links.find((link) => link.getBoundingClientRect().top > 100)!.textContent,
  )
  // On its side first and then upright again, so that the place must survive both turns.
  for (const size of [
    { width: 844, height: 390 },
    { width: 390, height: 844 },
  ]) {
    await page.setViewportSize(size)
    await expect(names.filter({ hasText: read })).toBeInViewport()
    await expect.poll(() => overhang(page)).toBe(0)
    await page.clock.runFor(200)
  }
})

test('@phone the keyboard covers neither the field nor the buttons', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=9821')
  await page.getByRole('button', { name: 'Message' }).tap()
  const dialog = page.getByRole('dialog')
  const field = dialog.getByRole('textbox').last()
  await field.tap()
  await expect(field).toHaveAttribute('enterkeyhint', 'enter')
  // The page hears of a visible height of 844 - 336 = 508, so field and dialog have to end above
  // that line.
  await keyboard(page, 336)
  const bottomOf = async (button: ReturnType<Page['locator']>) => {
    const box = (await button.boundingBox())!
    return box.y + box.height
  }
  await expect.poll(() => bottomOf(field)).toBeLessThan(844 - 336)
  await expect.poll(() => bottomOf(dialog)).toBeLessThanOrEqual(844 - 336)
  // A height of 0 closes the keyboard; the dialog must then reach below 508 again instead of
  // staying lifted.
  await keyboard(page, 0)
  await expect.poll(() => bottomOf(dialog)).toBeGreaterThan(844 - 336)
})

test('@phone a wider window and back keep the page and what was typed', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  const search = page.getByPlaceholder('Search by name or ID')
  await search.fill('oak')
  // 1200 lies above the limit of 768, where the More button goes, and 390 below it, where it
  // returns.
  for (const width of [1200, 390]) {
    await page.setViewportSize({ width, height: 844 })
    await expect(page.getByRole('navigation', { name: 'Main menu' })).toBeVisible()
    await expect(tabs(page).getByRole('button', { name: 'More', exact: true })).toBeVisible({
      visible: width < 768,
    })
    await expect(search).toHaveValue('oak')
    // Text and focus together show that the field outlived the change of layout; one built anew
    // would have lost the focus.
    await expect(search).toBeFocused()
  }
})

test("@phone another site's page opens over this one", async ({ page, world }) => {
  await world.signIn('ida')
  // Answers for the other site from within the test, so nothing depends on the network.
  await page.route('https://www.birchhouse.example/**', (route) => route.fulfill({ body: 'Slow soap' }))
  await page.goto('/partner/brands/detail?id=14042')
  await page.getByRole('link', { name: 'birchhouse.example' }).first().tap()
  const drawer = page.getByRole('dialog', { name: 'www.birchhouse.example' })
  await expect(drawer.locator('iframe').contentFrame().getByText('Slow soap')).toBeVisible()
  await expectAccessible(page, '.in-app-link-drawer')
  await drawer.getByRole('button', { name: 'Close' }).tap()
  await expect(drawer).toBeHidden()
  // The address has stayed that of the brand, because the drawer lies over the page and does not
  // replace it.
  await expect(page).toHaveURL(/detail\?id=14042$/)
})

test.describe('in the phone app', () => {
  // Only the user agent says "app" here; the `phone` fixture is not used, so no plugin answers.
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 15) Quillanderix/1.0' })

  test('@phone pages that the app lacks give way to the first page', async ({ page, world }) => {
    await world.signIn('nora')
    await page.goto('/brand/middle')
    await expect(page).toHaveURL(/\/brand\/dashboard$/)
    // Unlike the user before, this one may not open the dashboard, so the first page has to be
    // another one.
    await world.signIn('theo')
    await page.goto('/brand/dashboard')
    await expect(page.getByText("You don't have permission to access this page")).toBeVisible()
    await expect(page).not.toHaveURL(/dashboard/)
  })
})
