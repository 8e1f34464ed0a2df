/*
 * Walks through the brand lists as a visitor would: paging, ticking, searching, filtering, and
 * going to a brand and back. The tests check that a list keeps its page, ticks and scroll
 * position, and that a search follows the visitor from list to list. Where timing matters,
 * `world.hold` keeps one answer back while a newer request overtakes it. All tests start signed in
 * as the same account.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { brandsOf, names, openList, row, rows, tick, toPage, total } from './support'

// The promise is returned, so Playwright waits for the sign-in before a test begins.
test.beforeEach(({ world }) => world.signIn('ida'))

test('a list is found as it was left when one comes back from a brand', async ({ page }) => {
  await page.goto('/partner/brands/all')
  await toPage(page, 3)
  // Ten brands fill a page, so page 3 starts after 2 x 10 = 20 and shows 21 to 30.
  await expect(page.getByText('21 - 30 of')).toBeVisible()
  const [first, , third] = await brandsOf(page)
  await tick(page, first)
  await tick(page, third)
  await expect(page.getByText('2 selected')).toBeVisible()

  // Index 9 is the tenth and last name on the page. Finding it in the viewport after going back
  // shows that the scroll position came back too, not just the page number.
  const last = names(page).nth(9)
  // The name is read now, while the list is still open; on the brand's page this locator could no
  // longer supply it.
  const title = page.getByRole('heading', { level: 1, name: (await last.textContent())! })
  await last.getByRole('link').click()
  await expect(title).toBeInViewport()
  await page.goBack()
  await expect(last).toBeInViewport()
  await expect(page.getByText('21 - 30 of')).toBeVisible()
  await expect(page.getByText('2 selected')).toBeVisible()
  await expect(row(page, third).getByRole('checkbox')).toBeChecked()

  // What was done with a brand shows in the list.
  await row(page, third).getByRole('heading').getByRole('link').click()
  await page.getByRole('button', { name: 'Follow', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Unfollow' })).toBeVisible()
  await page.goBack()
  await expect(row(page, third).getByRole('button', { name: 'Unfollow' })).toBeVisible()
})

test('a suggested brand is found wherever it sells, also after a reload, and let go', async ({
  page,
  context,
}) => {
  // A list that is left by closing its tab keeps where it was.
  const closed = await context.newPage()
  await closed.goto('/partner/brands/applied')
  await expect(rows(closed).first()).toBeVisible()
  await closed.close()

  await page.goto('/partner/brands/all')
  // Kept for the end of the test, where the full list must show the same total once the search is
  // cleared.
  const all = await total(page)
  const box = page.getByRole('combobox', { name: 'Search' })
  await box.fill('marrowby')
  await page.getByRole('option', { name: 'Marrowby Pets (12118)' }).click()
  await expect(names(page)).toHaveText(['Marrowby Pets'])
  await expectAccessible(page, 'main')

  await page.reload()
  await expect(names(page)).toHaveText(['Marrowby Pets'])
  await expect(box).toHaveValue('Marrowby Pets')
  await openList(page, 'Applied')
  await expect(names(page)).toHaveText(['Marrowby Pets'])
  await openList(page, 'Suspended')
  await expect(page.getByText('No brand fits "Marrowby Pets"')).toBeVisible()
  await box.clear()
  // The suspended list may be empty or not, and either is fine here. The check only waits until
  // the list has something to show without the search.
  await expect(page.getByText('No brands here yet').or(rows(page).first())).toBeVisible()

  await openList(page, 'All Brands')
  expect(await total(page)).toBe(all)
})

test('from the featured brands a search leads to the list that has the brand', async ({ page }) => {
  await page.goto('/partner/brands')
  await expect(page).toHaveURL(/featured$/)
  const box = page.getByRole('combobox', { name: 'Search' })
  await box.fill('dapple')
  await box.press('Enter')
  // Enter alone does not search: the page asks for one of the suggestions to be chosen.
  await expect(page.getByText('Choose one of the brands found')).toBeVisible()
  await page.getByRole('option', { name: 'Dapple Goods' }).click()
  await expect(page).toHaveURL(/news\?val=\d+$/)
  await expect(box).toHaveValue('Dapple Goods')
  await expect(names(page)).toHaveText(['Dapple Goods'])
})

test('only the newest filter fills the list, and a failure offers another try', async ({ page, world }) => {
  await page.goto('/partner/brands/all')
  await expect(rows(page).first()).toBeVisible()
  await world.settled()
  const former = await world.hold('brand/list')
  await page.getByText('Walmart', { exact: true }).last().click()
  // The Walmart request must have arrived before DTC is clicked, or it would not be the older of
  // the two.
  await former.arrived()
  await page.getByText('DTC', { exact: true }).click()
  await expect(row(page, 'Hollin & Rye')).toBeVisible()
  const newest = await names(page).allTextContents()
  await former.release()
  // The older answer has now been let go, and the names must still be those of the newer filter.
  expect(await names(page).allTextContents()).toEqual(newest)

  await world.fault('brand/list', { mode: 'refuse', message: 'The lists are being tidied', times: 1 })
  await page.getByText('Amazon', { exact: true }).last().click()
  await expect(page.getByText('The lists are being tidied')).toBeVisible()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(row(page, 'Fennick Audio')).toBeVisible()
})

test('on a phone a brand is applied to from the list, and the list stays where it was @phone', async ({
  page,
}) => {
  await page.goto('/partner/brands/news')
  // A locator is looked up again at each use, so after going back this means whichever brand is
  // eighth then. The name is read before leaving for the same page's banner check.
  const brand = rows(page).nth(7)
  await brand.getByRole('button', { name: 'Apply' }).tap()
  const sheet = page.getByRole('dialog', { name: 'Apply to' })
  await expect(sheet.getByText('Apply with')).toBeVisible()
  await expectAccessible(page, '[role=dialog]')
  await sheet.getByRole('button', { name: 'Close' }).tap()
  await expect(sheet).toBeHidden()

  const name = (await brand.getByRole('heading').textContent())!
  await brand.getByRole('link', { name, exact: true }).tap()
  await expect(page.getByRole('banner')).toContainText(name)
  await page.getByRole('button', { name: 'Back' }).tap()
  await expect(brand).toBeInViewport()
})
