import { expect, test } from '../support/world'

const kind = (page: import('@playwright/test').Page, name: string) =>
  page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText(name, { exact: true })

test('filters, chips and the order change what the list shows', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  await kind(page, 'Walmart').click()

  const filters = page.getByRole('complementary', { name: 'Filters' })
  const rows = page.locator('article.qx-brand')
  const count = page.getByText(/^\d+ brands?$/)
  const all = await count.textContent()
  await filters.getByText('Food & drink').click()
  await filters.getByRole('button', { name: 'Approval' }).click()
  await filters.getByText('Manual').click()
  await expect(count).not.toHaveText(all!)
  await expect(rows.first()).toContainText('Food & drink')
  expect(await rows.count()).toBe(await rows.filter({ hasText: 'Food & drink' }).count())
  await expect(page.getByText('Approval: Manual')).toBeVisible()
  await expect
    .poll(async () => (await world.log('brand/list')).at(-1)?.input)
    .toMatchObject({
      brand_type: 'wmt',
      category: '200,201,202,203',
      approval_type: 'manual',
      page_num: '1',
    })

  const narrow = await rows.count()
  await page.getByRole('button', { name: 'Remove Category : Food & drink > All' }).click()
  await expect.poll(() => rows.count()).toBeGreaterThan(narrow)

  const epcs = async () => {
    const texts = await rows.locator('dl > div:nth-child(2) dd').allTextContents()
    return texts.map((text) => Number(text.trim().slice(1)))
  }
  const sorted = (direction: number) => async () => {
    const shown = await epcs()
    return shown.every((epc, index) => !index || (epc - shown[index - 1]!) * direction >= 0)
  }
  await page.getByRole('button', { name: 'Sort by' }).click()
  const byEpc = page.getByRole('group', { name: 'Sort by' }).getByRole('button', { name: '30-day EPC' })
  await byEpc.click()
  await expect.poll(sorted(-1)).toBe(true)
  await byEpc.click()
  await expect.poll(sorted(1)).toBe(true)
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Clear all' }).click()
  await expect(count).toHaveText(all!)
  await expect(page.getByRole('button', { name: 'Sort by', exact: true })).toHaveText('Sort by')
  expect((await world.log('brand/list')).at(-1)!.input).not.toHaveProperty('sort')
})

test('an answer that comes late never replaces what was asked for since', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  await kind(page, 'DTC').click()
  await expect(page.locator('article.qx-brand').first()).toBeVisible()
  const filters = page.getByRole('complementary', { name: 'Filters' })
  await filters.getByRole('button', { name: 'Approval' }).click()

  await world.fault('brand/list', { mode: 'late', ms: 1500, times: 1 })
  const late = page.waitForEvent('requestfinished', { timeout: 5000 }).catch(() => undefined)
  await filters.getByText('Food & drink').click()
  await expect
    .poll(async () => (await world.log('brand/list')).at(-1)?.input.category)
    .toBe('200,201,202,203')
  await filters.getByText('Manual').click()
  const rows = page.locator('article.qx-brand')
  await expect(rows.first()).toContainText('Food & drink')
  const shown = await rows.allTextContents()
  await late
  await page.waitForTimeout(1700)
  expect(await rows.allTextContents()).toEqual(shown)
  expect((await world.log('brand/list')).at(-1)?.input).toMatchObject({
    category: '200,201,202,203',
    approval_type: 'manual',
  })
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
  await expect(sheet.getByRole('button', { name: 'Beauty' })).toBeHidden()
  await sheet.getByRole('button', { name: /^Show \d+ brand/ }).tap()
  await expect(page.locator('article.qx-brand').first()).toContainText('Electronics')
  expect((await world.log('brand/list')).at(-1)?.input).toMatchObject({
    category: '10401',
    amazon_country_code: 'US',
  })
})
