import { expectAccessible } from '../../../support/axe'
import { expect, test } from '../../../support/world'
import { agree, box, choose, dialog, downloaded, press, rowsOf, typeDay, uploadTemplate } from './support'

test('promo codes of both kinds are added, prolonged and taken offline', async ({ page, world }) => {
  const drawer = dialog(page, 'Promo code')
  const row = (text: string) => page.locator('tbody tr').filter({ hasText: text }).first()
  async function fill(code: string, asins: string) {
    await press(page, 'Add promo code')
    await box(drawer, 'ASINs').fill(asins)
    await box(drawer, "Buyer's discount").fill('12')
    await typeDay(drawer, 'Start date', '03/01/2090')
    await choose(drawer, 'Start time', '12:01 AM')
    await typeDay(drawer, 'End date', '03/09/2090')
    await choose(drawer, 'End time', '11:59 PM')
    await box(drawer, 'Claim code').fill(code)
    await press(drawer, 'Save')
  }
  await world.signIn('priya')
  await page.goto('/brand/campaign/promo-code')
  await fill('PLAIN12', 'B0FENUS002, B0NOTMINE1')
  await expect(dialog(page, 'Please note')).toContainText('B0NOTMINE1')
  await press(page, 'Ignore')
  await expect(row('PLAIN12')).toContainText('Pending')

  await press(row('Active'), 'Edit')
  await expect(box(drawer, 'Claim code')).toBeDisabled()
  const claim_code = await box(drawer, 'Claim code').inputValue()
  await typeDay(drawer, 'End date', '01/31/2091')
  await press(drawer, 'Update')
  await expect(row(claim_code)).toContainText('01/31/2091')
  expect((await world.log('amazon_promo_code/save_promo_code'))[1]!.input).toMatchObject({
    op_type: 'edit',
    claim_code,
    buyer_gets: '10',
    combine_coupon: '1',
    redemptions_per_customer: 'yes',
  })
  await press(row(claim_code), 'Take offline')
  await agree(page)
  await expect(row(claim_code)).toContainText('Offline')

  await press(page, 'SP-API store')
  await fill('API12', 'B0FENUS003')
  await expect(drawer.getByRole('alert')).toHaveCount(3)
  await expectAccessible(page, '.el-drawer')
  await box(drawer, 'Tracking ID').fill('api-1')
  await box(drawer, 'Base commission rate').fill('9')
  await drawer.getByRole('combobox', { name: "Partner's channel" }).click()
  await page.keyboard.type('The Slow Kitchen')
  await page.getByRole('option', { name: 'The Slow Kitchen' }).last().click()
  await press(drawer, 'Save')
  await expect(row('API12')).toContainText('The Slow Kitchen')

  await press(page, 'Attribution')
  await press(page, 'Add from a file')
  const bulk = dialog(page, 'Add promo codes from a file')
  await uploadTemplate(bulk, 'Download the template', ['B0FENUS002', 'B0NOTMINE1', 'B0FENUS003'])
  await press(bulk, 'Save')
  await expect(page.getByRole('row', { name: 'SPRING15' })).toHaveCount(2)
  await press(page, 'Upload history')
  const failed = await downloaded(page, row('spring.xlsx').getByRole('button', { name: '1' }))
  expect((await rowsOf(failed)).slice(1).map((line) => line[1])).toEqual(['B0NOTMINE1'])
})

test('first-generation promotions are picked, set up and removed', async ({ page, world }) => {
  const main = page.locator('main')
  const row = (asin: string) => main.getByRole('row', { name: asin })
  await world.signIn('priya')
  await page.goto('/brand/campaign/promotions')
  await press(main, 'Select products')
  const picker = dialog(page, 'Select products')
  const tick = (asin: string) =>
    picker.getByRole('article').filter({ hasText: asin }).locator('.el-checkbox').click()
  await tick('B0FENDE030')
  await picker.locator('.btn-next').click()
  await tick('B0FENDE022')
  await press(picker, 'Save')
  await row('B0FENDE030').getByRole('link', { name: 'Edit' }).click()

  async function period(name: string) {
    await typeDay(main.getByRole('group', { name }), 'Start date', '2090/03/01', '08:00:30')
    await typeDay(main.getByRole('group', { name }), 'End date', '2090/03/09', '20:00')
  }
  await period('Promotion period')
  await press(main, 'Next')
  await expect(page.getByText('Choose the variations')).toBeVisible()
  await choose(main, 'Variations', 'All variations')
  await press(main, 'Next')
  await main.getByRole('spinbutton', { name: 'List price' }).fill('10')
  for (const [name, value] of Object.entries({
    'Amazon deal': '15',
    'Amazon coupon': '1',
    'Quillanderix coupon': '5',
  })) {
    await main.getByText(name, { exact: true }).click()
    await main.getByRole('spinbutton', { name }).fill(value)
  }
  await press(main.getByRole('group', { name: 'Amazon coupon' }), 'Amount off')
  await period('Valid')
  await box(main, 'Coupon code').fill('FIVE')
  await expect(main).toContainText('-28%')
  await expectAccessible(page, 'main')
  await press(main, 'Save')
  await expect(row('B0FENDE030')).toContainText(/\$7\.13.*03\/01\/2090 08:00.*Scheduled/s)

  for (const asin of ['B0FENDE030', 'B0FENDE022']) await row(asin).getByRole('checkbox').check()
  await press(main.locator('.qx-bar'), 'Delete')
  await expect(page.getByText('Remove the selected promotions?')).toBeVisible()
  await agree(page, 'Remove')
  await expect(row('B0FENDE')).toHaveCount(0)
})
