/*
 * Selects brands across all pages, then follows or exports them, and checks that a new filter ends
 * such a selection. Expected counts come from the total read at the start, so the tests do not
 * depend on how many brands there are.
 */
import { expect, test } from '../../support/world'
import { brandsOf, names, openList, rows, tick, toPage, total } from './support'

test('all pages but three brands are followed at once, and exported', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/brands/all')
  const all = await total(page)
  const [first, second, third] = await brandsOf(page)
  await page.getByText(`${all} brands`).click()
  await page.getByText('On every page').click()
  // With every page selected, a click on a ticked brand takes it out, hence `all - 3`. The count
  // is read on page 2 to show that it covers all pages.
  for (const brand of [first, second, third]) await tick(page, brand)
  await toPage(page, 2)
  await expect(page.getByText(`${all - 3} selected`)).toBeVisible()

  // Holding the answer keeps the request open while the second click of the double click lands;
  // only one request may be logged.
  const following = await world.hold('brand/follow')
  await page.getByRole('button', { name: 'Follow', exact: true }).first().dblclick()
  await following.release()
  // The filter drops empty alerts, and the one-item array demands a single message.
  await expect(page.getByRole('alert').filter({ hasText: /./ })).toHaveText(['ok'])
  expect(await world.log('brand/follow')).toHaveLength(1)
  await openList(page, 'Followed')
  expect(await total(page)).toBe(all - 3)
  await expect(names(page).filter({ hasText: first })).toHaveCount(0)

  await page.getByText(`${all - 3} brands`).click()
  await page.getByRole('button', { name: 'Export', exact: true }).click()
  await expect(page.getByRole('list', { name: 'Downloads' })).toContainText('Brands is being prepared.')
  const [asked] = await world.log('brand/download')
  // "On every page" was not chosen this time, so the export asks for the ten brands of this page.
  expect(String(asked!.input.ids).split(',')).toHaveLength(10)
})

test('other brands end a selection of all pages', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/brands/all')
  const all = await total(page)
  await page.getByText(`${all} brands`).click()
  await page.getByText('On every page').click()
  await page.getByRole('button', { name: 'CA', exact: true }).click()
  await expect(page.getByText('selected')).toBeHidden()
  // The filtered list takes time to load, so the total is read repeatedly until it drops.
  await expect.poll(() => total(page)).toBeLessThan(all)
  await expect(rows(page).getByRole('checkbox', { checked: true })).toHaveCount(0)
})
