/*
 * Follows a Walmart brand from its page into the product list, through a reload and the removal of
 * the brand filter, to an exported file. The totals 30 and 60 tell the brand's products from the
 * whole feed.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../../support/world'
import { button, cards, drawer, filterBy } from './support'

test("a Walmart brand's products outlast a reload under the drawer, and the export holds the whole feed", async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  // Installed before the page loads, so that the page's timers run on the clock that is moved
  // forward later.
  await page.clock.install()
  await page.goto('/partner/brands/detail?id=12118')
  await page.getByRole('link', { name: 'See the products' }).click()
  await page
    .getByRole('button', { name: /^Details of/ })
    .first()
    .click()
  await expect(page).toHaveURL(/walmart-offers.*step=/)
  await page.reload()
  await drawer(page)
    .getByRole('button', { name: /^Close/ })
    .click()
  await expect(page.getByText('Total Results: 30')).toBeVisible()
  await page.locator('.qx-chip button').click()
  await expect(page.getByText('Total Results: 60')).toBeVisible()
  // Removing the brand must also last: a reload may not bring the filter back.
  await page.reload()
  await expect(page.getByText('Total Results: 60')).toBeVisible()

  await filterBy(page, 'Rating', '4 stars and above')
  await filterBy(page, 'Affiliate type', 'Affiliate Vantor')
  await world.settled()
  await expect(cards(page).first()).toContainText('AV Comm:')
  await expect(cards(page).getByRole('img', { name: /^[0-3] star/ })).toHaveCount(0)
  await button(page, 'Export').click()
  await expect(page.getByText('Walmart products is being prepared')).toBeVisible()
  // Moves the page ten seconds on at once, so timers due in that span fire without a real wait.
  await page.clock.fastForward(10_000)
  // The wait for the download starts before the click, since an event fired earlier would be
  // missed.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Walmart products is ready.').click(),
  ])
  // Two filters are still set, yet the file holds sixty addresses: the export covers the whole
  // feed, not the filtered list.
  expect((await readFile(await file.path(), 'utf8')).match(/walmart\.example/g)).toHaveLength(60)
})
