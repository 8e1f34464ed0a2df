import { expect, test } from '../../support/world'
import { connectAmazon } from '../integration/support'
import { attach, card, choose, dialog, edit, fill, open, press, said, save } from './support'

const DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

test('a partner finds what the brand has set, and is approved at once with its mail', async ({
  context,
  page,
  world,
}) => {
  await world.signIn('nora')
  await context.addCookies([{ name: 'Bg-Target-Brand-Id', value: '11843', domain: 'localhost', path: '/' }])
  await open(page, 'edit')
  await edit(page, 'Brand name')
  await fill(page, { 'Brand name': ' Rye Abroad ' })
  await save(page)

  await edit(page, 'Logo')
  await attach(page, 'logo.gif', 'image/gif', DOT)
  await expect(said(page, 'JPEG or PNG')).toBeVisible()
  await expect(dialog(page).getByRole('button', { name: 'Save' })).toBeDisabled()
  await attach(page, 'logo.png', 'image/png', DOT)
  await save(page)

  await edit(page, 'Programme description')
  await fill(page, { Text: 'Linen for long tables.' })
  await attach(page, 'range.txt', 'text/plain', Buffer.from('Range'))
  await expect(dialog(page)).toContainText('range.txt')
  await save(page)

  await edit(page, 'Programme agreement')
  await press(page, 'Template')
  await save(page)

  await edit(page, 'Supported regions')
  await card(page, 'Supported regions').getByRole('combobox').fill('japan')
  await page.locator('.el-popper').getByText('Japan', { exact: true }).click()
  await card(page, 'Supported regions').getByRole('heading').click()
  await press(page, 'Save')
  await expect(card(page, 'Supported regions').getByRole('button', { name: 'Edit' })).toBeVisible()

  await page.getByRole('link', { name: 'Programme settings' }).click()
  await edit(page, 'Default commission')
  await page.getByRole('textbox', { name: 'Default commission' }).fill('100.1')
  await press(page, 'Save')
  await expect(said(page, 'Enter a number')).toBeVisible()
  await page.getByRole('textbox', { name: 'Default commission' }).fill('19.5')
  await press(page, 'Save')
  await expect(card(page, 'Default commission')).toContainText('19.5%')

  await edit(page, 'Automatic approval')
  await dialog(page).getByText('Content', { exact: true }).click()
  await save(page)

  await open(page, 'email-setting')
  await card(page, 'Automatic replies').getByText('Approval', { exact: true }).click()
  await page.getByRole('textbox', { name: 'Approval' }).fill('Glad to have you.')
  await press(page, 'Save')
  await expect(said(page, 'Done')).toBeVisible()

  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11843')
  for (const text of ['Rye Abroad', 'Linen for long tables.', 'range.txt', 'Japan', '19.5%'])
    await expect(page.getByRole('main')).toContainText(text)
  await expect(page.locator('main img[src*="/logo.png"]').first()).toBeVisible()
  await page
    .getByRole('main')
    .getByText(/^(Programme )?agreement$/i)
    .first()
    .click()
  await expect(page.getByText('The Rye Abroad Team').first()).toBeVisible()

  await page.getByRole('button', { name: /^Apply/ }).click()
  await page.getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' }).locator('label').click()
  await page.getByText('I accept the').click({ position: { x: 4, y: 8 } })
  await page.getByRole('button', { name: /^Apply with 1/ }).click()
  await expect.poll(async () => (await world.letters())[0]?.body).toBe('Glad to have you.')
  await expect(page.getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' })).toContainText(
    /Approved|Joined/,
  )
})

test('a refused address keeps its fields, and a refused PayPal return says so', async ({ page, world }) => {
  await world.signIn('nora')
  await open(page, 'edit')
  await world.fault('user/updateBillingAddress', { mode: 'refuse', message: 'No such city', times: 1 })
  await edit(page, 'Billing address')
  await fill(page, { City: '' })
  await press(dialog(page), 'Save')
  await expect(said(page, 'Enter the city')).toBeVisible()
  await fill(page, { City: 'Salem' })
  await press(dialog(page), 'Save')
  await expect(said(page, 'No such city')).toBeVisible()
  await save(page)
  await expect(card(page, 'Billing address')).toContainText('Salem')

  await world.fault('payment/callback', { mode: 'refuse', message: 'Not approved' })
  await open(page, 'program-settings?type=success&token=T1&PayerID=P1')
  await expect(page.getByText('The payment was not confirmed: Not approved')).toBeVisible()
  await expect(page).toHaveURL(/program-settings$/)
  await open(page, 'program-settings?type=cancel&token=T2&PayerID=P2')
  await expect(said(page, 'payment cancel!!')).toBeVisible()
  await expect(page).toHaveURL(/program-settings$/)
  expect((await world.log('payment/callback')).map(({ input }) => input)).toEqual([
    { token: 'T1', PayerID: 'P1', state: 'success' },
    { token: 'T2', state: 'cancel' },
  ])
})

test('a new seller follows the onboarding, and the dots go @phone', async ({ page, world }) => {
  const dots = page.getByRole('img', { name: 'Still to do' })
  await world.signIn('lou')
  await connectAmazon(page)
  await page.goto('/brand/dashboard')
  await page.getByRole('button', { name: /^Programme/ }).click()
  await expect(dots).toHaveCount(2)
  await world.settled()
  await edit(page, 'Default commission')
  await press(page, 'Save')
  await expect(dots).toHaveCount(1)
  await edit(page, 'Automatic approval')
  await dialog(page).getByText('Select all').click()
  await save(page)
  await expect(dots).toHaveCount(0)

  const approval = card(page, 'Automatic approval').locator('.qx-caption')
  const before = await approval.textContent()
  await edit(page, 'Time zone')
  await choose(page, 'Time zone', 'GMT +05:30')
  await save(page)
  await expect(approval).not.toHaveText(before!)
  await edit(page, 'Lock date')
  await dialog(page).getByRole('textbox').fill('45')
  await save(page, 'Confirm')
  await expect(card(page, 'Lock date')).toContainText('Change pending')

  await press(page, 'Back')
  await page.getByRole('button', { name: /^Brand profile/ }).click()
  await edit(page, 'Contact e-mail')
  await fill(page, { 'Contact e-mail': 'hello@lowen.example' })
  await save(page)
  for (const name of ['Programme description', 'Programme agreement']) {
    await edit(page, name)
    await fill(page, { Text: 'Glasses, fitted at home.' })
    await save(page)
  }
  await edit(page, 'Keywords and categories')
  await page.getByRole('textbox', { name: 'New keyword' }).fill('glasses')
  await press(page, 'Choose categories')
  await dialog(page).locator('.el-checkbox').first().click()
  await save(page, 'Confirm')
  await press(page, 'Save')
  for (const name of ['Contact address', 'Billing address']) {
    await edit(page, name)
    await choose(page, 'Country', 'Germany')
    for (const field of ['Company', 'Contact name', 'Street', 'City', 'State', 'ZIP code', 'Telephone'])
      await fill(page, { [field]: '1' })
    await save(page)
  }
  await page.reload()
  await expect(dots).toHaveCount(1)
  await edit(page, 'Supported regions')
  await expect(said(page, 'wide screen')).toBeVisible()
})

test('a Shopify store finds the chosen order id kept @phone', async ({ page, world }) => {
  async function turnTo(name: string) {
    await page.locator('.account-details__trigger').click()
    await dialog(page).getByRole('link', { name }).click()
  }
  await world.signIn('felix')
  await open(page, 'order-settings')
  await page.locator('.el-select').click()
  await page.getByRole('option', { name: 'Order name' }).click()
  await press(page, 'Save')
  await expect(said(page, 'Done')).toBeVisible()

  // Only what the save has put into the account may count.
  await world.hold('user/userInfo', 2)
  await turnTo('Login')
  await press(card(page, 'WeChat'), 'Unbind')
  await save(page, 'Confirm')
  await expect(card(page, 'WeChat')).toBeHidden()
  await turnTo('Shopify settings')
  await expect(card(page, 'Order settings')).toContainText('Order name')
})
