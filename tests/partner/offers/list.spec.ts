/*
 * Drives the partner product list in a browser: arriving from a brand's page, changing tabs during
 * a load, clearing filters, and reloading with the drawer open. The tests find cards, buttons and
 * hearts through the locators of `./support`. `world` signs users in, holds answers back and logs
 * requests, so what the page shows can be compared with what it asked for.
 */
import { overhang } from '../../support/blemishes'
import { expect, test } from '../../support/world'
import { HOLLIN, LIST, button, cards, drawer, filterBy, heart, pricesOf } from './support'

test("a brand's page leads to its products; a sub-user sees no commissions there", async ({
  page,
  world,
}) => {
  await world.signIn('fynn')
  await page.goto('/partner/brands/detail?id=11842')
  await page.getByRole('link', { name: 'See the products' }).click()
  // A locator is looked up anew at every use, so this one constant can stand for no cards while
  // the brand filter holds and for some cards once it is removed.
  const others = cards(page).filter({ hasNotText: 'Hollin & Rye' })
  await expect(page.getByText('Total Results: 49')).toBeVisible()
  // The same total before and after the reload shows that the brand filter is kept through it.
  await page.reload()
  await expect(page.getByText('Total Results: 49')).toBeVisible()
  await expect(others).toHaveCount(0)
  // The cards show only what was rendered; this checks that each logged search carried the brand
  // as its one merchant.
  for (const { input } of await world.log('datafeed/search_all')) expect(input.m_id).toEqual([HOLLIN])

  await expect(cards(page).first()).not.toContainText(/Comm|Payout/)
  await button(cards(page).first(), 'Get link').click()
  await expect(drawer(page)).toContainText('HOL-1001')
  await expect(drawer(page)).not.toContainText(/Comm|Payout/)
  await page.keyboard.press('Escape')

  await button(page, 'Remove Hollin & Rye').click()
  await expect(others.first()).toBeVisible()
  await expect(page).toHaveURL(LIST)
})

test('a tab chosen during a load counts, and favourites move up when one is taken off', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  // The hold has to be in place before the page opens, or the first search would be answered
  // before the tab can be changed.
  const all = await world.hold('datafeed/search_all')
  await page.goto(LIST)
  // Waiting for the request to arrive makes sure that the click on Favourites falls into the
  // running load. The answer for all products is released only after it and must not take the
  // place of the chosen tab.
  await all.arrived()
  await button(page, 'Favourites').click()
  await all.release()
  await expect(page.getByText('Total Results: 14')).toBeVisible()
  await heart(cards(page).first()).click()
  await expect(page.getByText('Total Results: 13')).toBeVisible()
  // Thirteen favourites remain and ten pressed hearts are still on show, so the place of the
  // removed card was filled by a later favourite.
  await expect(cards(page).getByRole('button', { pressed: true })).toHaveCount(10)

  await button(page, 'All products').click()
  await button(page, 'Category').click()
  await page.locator('.qx-facet__row label').first().click()
  await expect(page.locator('.qx-chip')).toHaveText(/> All/)
  await page.keyboard.press('Escape')
  await page.getByRole('textbox', { name: 'Search', exact: true }).fill('OAK')
  await page.keyboard.press('Enter')
  await expect(page.getByText('No product fits')).toBeVisible()
  await button(page, 'Clear filters').first().click()
  await expect(cards(page)).toHaveCount(10)
  // The key itself must be gone from the latest search: an input with `sku: ''` would fail here.
  expect((await world.log('datafeed/search_all')).at(-1)!.input).not.toHaveProperty('sku')

  await button(page, 'Featured').click()
  await button(page.getByRole('region', { name: 'Trending' }), 'View all').click()
  await expect(cards(page)).toHaveCount(40)
})

test('the feed outlasts a reload under the drawer, and a heart two quick taps @phone', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto(`${LIST}?type=tiktok`)
  await button(page, 'Filters').click()
  await filterBy(page, 'Price', '$0-$75')
  // `pricesOf` reads the page once and does not retry, so the filtered answer has to be in before
  // the prices are taken.
  await world.settled()
  await page.getByRole('button', { name: /^Show \d+ products/ }).click()
  expect(Math.max(...(await pricesOf(page)))).toBeLessThanOrEqual(75)

  await page
    .getByRole('button', { name: /^Details of/ })
    .first()
    .click()
  // The open drawer is part of the address. Waiting for `step=` makes sure that the reload happens
  // with it there.
  await expect(page).toHaveURL(/step=/)
  await page.reload()
  await drawer(page)
    .getByRole('button', { name: /^Close/ })
    .click()
  // The page was opened with `type=tiktok` but ends on `tabType=tiktok`. A string is compared with
  // the whole address, so a leftover `step` would fail.
  await expect(page).toHaveURL(`${LIST}?tabType=tiktok`)
  await expect(cards(page)).toHaveCount(10)
  // The ten cards came without this request, so neither the reload nor closing the drawer fell
  // back to the general search.
  expect(await world.log('datafeed/search_all')).toEqual([])
  expect(await overhang(page)).toBe(0)

  const first = heart(cards(page).first())
  await expect(first).toHaveAttribute('aria-pressed', 'false')
  // Holding the first toggle keeps it pending while the second tap lands. The heart must stay
  // pressed, so the second tap may not undo the first.
  const held = await world.hold('datafeed/toggle_favorite')
  await first.tap()
  await expect(first).toHaveAttribute('aria-pressed', 'true')
  await first.tap()
  await held.release()
  await expect(first).toHaveAttribute('aria-pressed', 'true')
  // The number is read before the reload and compared after it, so the count shown at once must be
  // the one that was stored.
  const count = (await first.textContent())!
  await page.reload()
  await expect(first).toHaveAttribute('aria-pressed', 'true')
  await expect(first).toHaveText(count)
})
