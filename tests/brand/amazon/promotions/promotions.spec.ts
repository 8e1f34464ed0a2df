import type { Page } from '@playwright/test'
import { expectAccessible } from '../../../support/axe'
import { expect, test } from '../../../support/world'
import { agree, box, choose, dialog, downloaded, press, rowsOf, typeDay, uploadTemplate } from './support'

const LIST = '/brand/campaign/amazon-promotions-v2'
const row = (page: Page, text: string) => page.locator('tbody tr').filter({ hasText: text })
const copy = (page: Page, text: string) => press(row(page, text).first().locator('.qx-actions'), 'Copy')

test('a promo code reaches its partners alone, until it is cancelled @phone', async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto(LIST)
  await press(page, 'Add Promotion')
  const editor = dialog(page, 'Add Product Promotion')
  await editor.getByLabel('Product', { exact: true }).click()
  await page.keyboard.type('US050')
  await page.getByText('ASIN: B0FENUS050').click()
  await choose(editor, 'Promotion Type', 'Promo Code')
  await box(editor, 'Promo Code Value').fill('TWOONLY')
  await editor.getByRole('spinbutton', { name: 'Discount Percent' }).fill('15')
  await typeDay(editor, /^Start Date/, '2020/01/01')
  await typeDay(editor, /^End Date/, '2090/01/01')
  for (const name of ['The Slow Kitchen', 'Small Space Society']) {
    await box(editor, 'Search Partners...').fill(name)
    await expect(editor.locator('.line')).toHaveCount(1)
    await editor.locator('.line', { hasText: name }).click()
  }
  await box(editor, 'Note').fill('For your newsletter')
  await press(editor, 'Save Promotion')
  await expect(row(page, 'TWOONLY')).toContainText('Active')

  async function seenBy(user: string) {
    await world.signIn(user)
    await page.goto('/partner/amazon-offers?sku=B0FENUS050')
    await page
      .locator('article')
      .getByRole('button', { name: /Get link|Join/ })
      .click()
    await expect(page.locator('.product-drawer')).toContainText('B0FENUS050')
    await world.settled()
    return page.locator('.product-drawer').textContent()
  }
  expect(await seenBy('ida')).toContain('TWOONLY')
  await press(row(page, 'TWOONLY').locator('td').first(), 'Help')
  await expect(page.getByText('For your newsletter')).toBeVisible()
  expect(await seenBy('marta')).not.toContain('TWOONLY')

  await world.signIn('priya')
  await page.goto(LIST)
  await press(row(page, 'TWOONLY'), 'Cancel')
  await agree(page)
  await expect(row(page, 'TWOONLY')).toContainText('Canceled')
  expect(await seenBy('ida')).not.toContain('TWOONLY')
})

test("the feed's mark leads to an adjustment, whose details belong to it alone", async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto('/brand/program/product-feed')
  await press(row(page, 'B0FENDE030'), '4.5%')
  const details = dialog(page, 'Commission Adjustment Details')
  await expect(details).toContainText('4.5% -25%')
  await expect(details).toContainText('Example Partner')
  await expectAccessible(page, '.el-dialog')
  await press(details, 'Close')

  await world.fault('amazon_promotion_v2/comm_adj_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(row(page, 'B0FENUS047'), 'Enabled')
  await expect(details).toContainText('Not now')
  await expect(details).not.toContainText(/B0FENDE030|Cancel Adjustment/)
  await press(details, 'Close')

  await press(row(page, 'B0FENDE030'), 'Enabled')
  await press(details, 'Cancel Adjustment')
  await agree(page)
  await expect(details).toContainText('Adjustment Ratio')
  await page.goto('/brand/program/product-feed')
  await expect(row(page, 'B0FENDE030')).toContainText('6%')
  await expect(row(page, 'B0FENDE030')).not.toContainText('4.5%')
})

test.describe(() => {
  test.use({ timezoneId: 'America/New_York' })

  test('a promotion is edited and copied; a code waits for its partners', async ({ page, world }) => {
    const sent = async (action: string) =>
      (await world.log(`amazon_promotion_v2/${action}`)).map(({ input }) => input)
    await world.signIn('priya')
    await page.goto(LIST)
    await expect(row(page, 'B0FENDE029').first()).toContainText('€49.90')
    await press(row(page, 'B0FENDE029').first(), 'Edit')
    const edited = dialog(page, 'Edit Product Promotion')
    await expect(edited).toContainText('€')
    // New York's clocks skip this time.
    await typeDay(edited, /^Start Date/, '2060/03/14', '02:30')
    await typeDay(edited, /^End Date/, '2060/03/20', '18:00')
    await world.fault('amazon_promotion_v2/update', { mode: 'refuse', message: 'Not now', times: 1 })
    await press(edited, 'Save Promotion')
    await expect(page.getByText('Not now')).toBeVisible()
    await press(edited, 'Save Promotion')
    await expect(row(page, 'B0FENDE029').first()).toContainText('03/14 - 03/20')
    const times = { start_time: '2060-03-14 02:30', end_time: '2060-03-20 18:00' }
    expect(await sent('update')).toMatchObject([times, { ...times, comm_adj_enabled: 1 }])

    const editor = dialog(page, 'Add Product Promotion')
    await copy(page, 'B0FENDE029')
    await choose(editor, 'Promotion Type', 'Deal')
    await press(editor, 'Save Promotion')
    await expect(editor).toBeHidden()
    expect(await sent('create')).toMatchObject([
      { ...times, type: 2, comm_adj_enabled: 0, amazon_shop_id: 133043 },
    ])

    await world.fault('amazon_promotion_v2/promotion_partners', { mode: 'refuse', times: 1 })
    await copy(page, 'B0FENUS047')
    await expect(editor.getByRole('button', { name: 'Try again' })).toBeVisible()
    await expect(editor.getByRole('button', { name: 'Save Promotion' })).toBeDisabled()
    await press(editor, 'Try again')
    await expect(editor).toContainText('Selected (12)')
    await editor.getByText('Selected (12)').click()
    await editor.locator('.line > svg').first().click()
    await expect(editor).toContainText('Selected (11)')
    await editor.getByText('Individual Partners').click()
    await expect(editor.locator('.line')).toHaveCount(6)
    await expectAccessible(page, '.el-dialog')
    const eligible = Number(/of (\d+) partners/.exec(await editor.innerText())![1])
    await editor.getByText('Select All Eligible Partner').click()
    await editor.locator('.line').first().click()
    await press(editor, 'Save Promotion')
    await press(row(page, 'B0FENUS047').first(), String(eligible - 1))
    await expect(dialog(page, 'Partner List')).toContainText(`Total: ${eligible - 1} Partners`)
  })
})

test('the filters narrow the list and its export', async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto(LIST)
  for (const [filter, name] of [
    ['Promotion Type', 'Promo Code'],
    ['Status', 'Active'],
    ['Commission Adj.', 'Enabled'],
  ]) {
    await page.locator('.filters').getByRole('button', { name: filter }).click()
    await page.getByRole('option', { name }).click()
  }
  await expect(page.locator('tbody tr')).toHaveText([/B0FENUS047/])
  await press(page, 'Export Data')
  await expect
    .poll(() => world.log('amazon_promotion_v2/export'))
    .toMatchObject([{ input: { type: 3, status: 'Active', commission_adj: 'enabled' } }])
  await box(page, 'Search Title, ASIN...').fill('nothing like it')
  await press(page.locator('.qx-state'), 'Reset')
  await expect(page.locator('tbody tr')).toHaveCount(20)
})

test('a file of promotions is taken whole or not at all', async ({ page, world }) => {
  async function upload(last: string) {
    await page.goto(LIST)
    await press(page, 'Bulk Add Promotion')
    const bulk = dialog(page, 'Bulk Add Promotion')
    await uploadTemplate(bulk, 'Download Promotion Template', ['B0FENUS002', 'B0FENUS003', last])
    await press(bulk, 'Confirm')
    await expect(bulk).toBeHidden()
    await world.settled()
  }
  await world.signIn('priya')
  await upload('B0NOTMINE1')
  await expect(row(page, 'B0FENUS002')).toHaveCount(0)
  await press(page, 'Upload history')
  await expect(row(page, 'spring.xlsx')).toContainText('Failed')
  await world.fault('amazon_promotion_v2/batch_err_export', { mode: 'refuse', times: 1 })
  await press(page, 'Download Error File')
  await expect(page.getByText('Download failed')).toBeVisible()
  const errors = await downloaded(page, page.getByRole('button', { name: 'Download Error File' }))
  expect(errors.suggestedFilename()).toBe('spring_error.xlsx')
  expect((await rowsOf(errors)).slice(1).map((line) => line.slice(0, 2))).toEqual([[4, 'B0NOTMINE1']])

  await upload('B0FENUS005')
  await expect(row(page, '03/01 - 03/15').filter({ hasText: /B0FENUS00[235]/ })).toHaveCount(3)
})
