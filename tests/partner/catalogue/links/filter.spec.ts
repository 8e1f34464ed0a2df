/*
 * Filters and sorts the brand lists, on a wide page and in the phone's sheet, and compares the
 * rows with the requests behind them. Rows load after a click, so most checks retry or poll until
 * they fit. One test holds back an older answer to prove that it cannot overwrite a newer one.
 */
import type { Page, Response } from '@playwright/test'
import { type TestWorld, expect, test } from '../../../support/world'

const kind = (page: Page, name: string) =>
  page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText(name, { exact: true })

/** Requests arrive as their proof of work is done, not always in order. */
const expectAsked = (world: TestWorld, input: Record<string, unknown>) =>
  expect
    .poll(() => world.log('brand/list'))
    .toContainEqual(expect.objectContaining({ input: expect.objectContaining(input) }))

test('filters, chips and the order change what the list shows', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  await kind(page, 'Walmart').click()

  const filters = page.getByRole('complementary', { name: 'Filters' })
  const rows = page.locator('article.qx-brand')
  const count = page.getByText(/^\d+ brands?$/)
  // The count is read only once nothing is loading, since it serves as the measure for all later
  // comparisons.
  await expect(page.locator('[aria-busy=true]')).toHaveCount(0)
  const all = await count.textContent()
  await filters.getByText('Food & drink').click()
  await filters.getByRole('button', { name: 'Approval' }).click()
  await filters.getByText('Manual').click()
  await expect(count).not.toHaveText(all!)
  await expect(rows.first()).toContainText('Food & drink')
  // Both counts agree only if each row shown contains the chosen category.
  expect(await rows.count()).toBe(await rows.filter({ hasText: 'Food & drink' }).count())
  await expect(page.getByText('Approval: Manual')).toBeVisible()
  await expectAsked(world, {
    brand_type: 'wmt',
    category: '200,201,202,203',
    approval_type: 'manual',
    page_num: '1',
  })

  const narrow = await rows.count()
  await page.getByRole('button', { name: 'Remove Category : Food & drink > All' }).click()
  await expect.poll(() => rows.count()).toBeGreaterThan(narrow)

  const epcs = async () => {
    // Cuts off one leading character before converting, so "$1.20" becomes 1.2.
    const texts = await rows.locator('dl > div:nth-child(2) dd').allTextContents()
    return texts.map((text) => Number(text.trim().slice(1)))
  }
  // Returns a function so that `expect.poll` can read the rows afresh on each try. Neighbours are
  // compared: for -1, the values 3, 2, 2 give 1 and 0, which pass, while 2, 3 gives -1 and fails.
  // The first row has no neighbour before it and passes.
  const sorted = (direction: number) => async () => {
    const shown = await epcs()
    return shown.every((epc, index) => !index || (epc - shown[index - 1]!) * direction >= 0)
  }
  await page.getByRole('button', { name: 'Sort by' }).click()
  const byEpc = page.getByRole('group', { name: 'Sort by' }).getByRole('button', { name: '30-day EPC' })
  await byEpc.click()
  // The first click sorts from high to low, the second turns the order round.
  await expect.poll(sorted(-1)).toBe(true)
  await byEpc.click()
  await expect.poll(sorted(1)).toBe(true)
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Clear all' }).click()
  await expect(count).toHaveText(all!)
  await expect(page.getByRole('button', { name: 'Sort by', exact: true })).toHaveText('Sort by')
  // Clearing must take the order away as well, so the last request carries no `sort` at all.
  expect((await world.log('brand/list')).at(-1)!.input).not.toHaveProperty('sort')
})

async function namesIn(response: Response) {
  const { data } = (await response.json()) as { data: { data: { sitename: string }[] } }
  return data.data.map(({ sitename }) => sitename)
}

test('an answer that comes late never replaces what was asked for since', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  await kind(page, 'DTC').click()
  const names = page.getByRole('article').getByRole('heading')
  await expect(names.first()).toBeVisible()
  const filters = page.getByRole('complementary', { name: 'Filters' })
  await filters.getByRole('button', { name: 'Approval' }).click()

  await world.settled()
  const former = await world.hold('brand/list')
  await filters.getByText('Food & drink').click()
  await former.arrived()
  // The wait starts before the click, so a quick answer is not missed. The held request has no
  // `approval_type` in its address and cannot match.
  const newer = page.waitForResponse(/brand\/list\?.*approval_type/)
  await filters.getByText('Manual').click()

  const fitting = await namesIn(await newer)
  await expect(names).toHaveText(fitting)
  // Again set up before the step that causes it: the older answer only comes once it is released.
  const older = page.waitForResponse(/brand\/list\?/)
  await former.release()
  // If both answers held the same names, the last check would pass whichever one the page showed,
  // so they must differ.
  expect(await namesIn(await older)).not.toEqual(fitting)
  await expect(names).toHaveText(fitting)
})

test('filters that leave nothing say so and offer the way back', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/suspended')
  await kind(page, 'Walmart').click()
  const filters = page.getByRole('complementary', { name: 'Filters' })
  await filters.getByText('Africa').click()
  await expect(page.getByText('No brand fits these filters')).toBeVisible()
  await page.getByRole('button', { name: 'Clear filters' }).click()
  await expect(page.getByText('No brand fits these filters')).toBeHidden()
})

test("Amazon's categories lead down the tree, for the marketplace in sight @phone", async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  await page.getByRole('button', { name: 'Filters' }).tap()
  const sheet = page.getByRole('dialog', { name: 'Filters' })
  await sheet.getByRole('button', { name: 'Electronics' }).tap()
  await sheet.getByRole('button', { name: 'Audio', exact: true }).tap()
  // Going down into Electronics hides the other top categories, so Beauty must be gone.
  await expect(sheet.getByRole('button', { name: 'Beauty' })).toBeHidden()
  await sheet.getByRole('button', { name: /^Show \d+ brand/ }).tap()
  await expect(page.locator('article.qx-brand').first()).toContainText('Electronics')
  // The category goes out together with the marketplace, here US, although the test never picked
  // one.
  await expectAsked(world, { category: '10401', amazon_country_code: 'US' })
})
