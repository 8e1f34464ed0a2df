import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../../support/world'

const open = (page: Page, name: string) => page.goto(`/brand/account/details/${name}`)
const card = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
const dialog = (page: Page) => page.getByRole('dialog').last()
const press = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).click()
async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields))
    await dialog(page).getByLabel(name, { exact: true }).fill(text)
}
async function choose(page: Page, field: string, name: string) {
  await dialog(page).getByRole('combobox', { name: field }).press('ArrowDown')
  await page.getByRole('option', { name, exact: true }).click()
}

test('agreement and commission are saved, and a refused address keeps its fields', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await open(page, 'edit')
  await press(card(page, 'Programme agreement'), 'Edit')
  await press(page, 'Use the template')
  await dialog(page)
    .locator('[type=file]')
    .setInputFiles({ name: 'terms.txt', mimeType: 'text/plain', buffer: Buffer.from('Terms') })
  await expect(dialog(page)).toContainText('terms.txt')
  await press(dialog(page), 'Save')
  await expect(card(page, 'Programme agreement')).toContainText(/The Hollin & Rye Team.*terms\.txt/s)

  await world.fault('user/updateBillingAddress', { mode: 'refuse', message: 'No such city', times: 1 })
  await press(card(page, 'Billing address'), 'Edit')
  await fill(page, { City: 'Salem' })
  await press(dialog(page), 'Save')
  await expect(page.getByText('No such city')).toBeVisible()
  await press(dialog(page), 'Save')
  await expect(card(page, 'Billing address')).toContainText('Salem')

  await page.getByRole('link', { name: 'Programme settings' }).click()
  await press(card(page, 'Default commission'), 'Edit')
  await page.getByRole('textbox', { name: 'Default commission' }).fill('9.5')
  await press(page, 'Save')
  await expect(card(page, 'Default commission')).toContainText('9.5%')
})

test('an account gets rights by brand, and a paid brand opens', async ({ page, world }) => {
  await world.signIn('nora')
  await open(page, 'account-permission')
  await press(page, 'Create an account')
  await fill(page, { Name: 'Kim', 'User name': 'kim', Password: 'Secret123' })
  await dialog(page).getByText('Reports', { exact: true }).click()
  await choose(page, 'Brands', 'Tarn & Tide')
  await dialog(page).getByLabel('Name', { exact: true }).press('Enter')
  await expect(page.getByRole('row', { name: /Kim/ })).toContainText('Tarn & Tide')
  expect(await world.log('business_group/add_user')).toMatchObject([
    { input: { mid2scopes: { 61093: ['view_reports_menu'] } } },
  ])

  await open(page, 'brand-integration')
  await press(page, 'Add a brand')
  await choose(page, 'Kind of shop', 'Own shop')
  await fill(page, { 'Brand name': ' Rye Kids ', 'Site address': 'httpshop.example' })
  await press(page, 'Go to payment')
  await press(page, 'Pay $199.00')
  await expect(card(page, 'Brand name')).toContainText('Rye Kids')
  await expect(card(page, 'Site address')).toContainText('https://httpshop.example')
})

test('the phone changes by two codes, and the password ends the sign-in', async ({ page, world }) => {
  async function typeCode() {
    await expect(dialog(page).getByRole('heading', { name: /^Confirm/ })).toBeVisible()
    await dialog(page).locator('input').first().focus()
    await page.keyboard.type((await world.letters())[0]!.code!)
  }
  await world.signIn('nora')
  await open(page, 'login-info')
  await press(card(page, 'Phone'), 'Change')
  await press(page, 'Send a code')
  await typeCode()
  await press(page, 'Next')
  await fill(page, { 'New number': '13900001111' })
  await press(page, 'Send a code')
  await typeCode()
  await press(page, 'Confirm')
  await expect(card(page, 'Phone')).toContainText('13900001111')

  await press(card(page, 'Password'), 'Change')
  await fill(page, { 'Present password': 'Sample123' })
  await press(page, 'Next')
  await fill(page, { 'New password': 'Other1234', 'Repeat it': 'Other1234' })
  await press(page, 'Save')
  await expect(page).toHaveURL(/brand\/login/)
})

test('a mailbox fails with the wrong password and works with the right one', async ({ page, world }) => {
  async function saveUntil(state: string) {
    await press(dialog(page), 'Save')
    await expect(async () => {
      await page.clock.fastForward(5000)
      expect(await card(page, 'Sending mailbox').textContent()).toContain(state)
    }).toPass()
  }
  await page.clock.install()
  await world.signIn('nora')
  await open(page, 'email-setting?edit=1')
  await fill(page, {
    'E-mail address': 'hi@rye.example',
    "Sender's name": 'Rye',
    'User name': 'hi',
    Password: 'wrong',
  })
  await saveUntil('refused the password')
  await press(card(page, 'Sending mailbox'), 'Edit')
  await fill(page, { Password: '*****right' })
  await saveUntil('Active')
  expect((await world.log('user/save_email_config')).at(-1)).toMatchObject({ input: { password: 'right' } })
})

test('the lock date and the order id are changed @phone', async ({ page, world }) => {
  await world.signIn('felix')
  await open(page, 'program-settings')
  await press(card(page, 'Lock date'), 'Edit')
  await dialog(page).getByRole('textbox').fill('45')
  await press(page, 'Confirm')
  await expect(card(page, 'Lock date')).toContainText('Change pending')

  await open(page, 'order-settings')
  await page.locator('.el-select').click()
  await page.getByRole('option', { name: 'Order name' }).click()
  await press(page, 'Save')
  await expect(page.getByText('Done')).toBeVisible()
  await page.reload()
  await expect(card(page, 'Order settings')).toContainText('Order name')
})
