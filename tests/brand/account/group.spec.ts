import type { Page } from '@playwright/test'
import { signInByForm } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { card, choose, dialog, fill, open, press, said, save } from './support'

async function enter(page: Page, brand: string) {
  const account = page.getByRole('button', { name: /^Your account/ })
  await account.press('Enter')
  await page.getByRole('combobox', { name: 'Brand', exact: true }).press('ArrowDown')
  await page.getByRole('option', { name: brand, exact: true }).click()
  await expect(account.getByText(brand, { exact: true })).toBeVisible()
}

test('accounts get rights by brand, lose them, and are deleted', async ({
  browser,
  extraHTTPHeaders,
  page,
  world,
}) => {
  await world.signIn('nora')
  await open(page, 'account-permission')
  await press(page, 'Add a sub-account')
  await fill(page, { Name: 'Kim', Username: 'kim', Password: 'Secret123' })
  await choose(page, 'Brand access', 'Tarn & Tide')
  await dialog(page).getByLabel('Name', { exact: true }).click()
  await press(dialog(page), 'Save')
  await expect(said(page, 'Choose at least one permission')).toBeVisible()
  const rights = dialog(page).getByRole('group', { name: 'Rights' })
  await rights.getByText('Reports', { exact: true }).click()
  await press(page, 'Add access')
  await choose(page, 'Brand access', 'Hollin & Rye')
  await dialog(page).getByLabel('Name', { exact: true }).click()
  for (const name of ['Partners', 'Payments']) await rights.last().getByText(name, { exact: true }).click()
  await save(page)

  const kim = await (await browser.newContext({ extraHTTPHeaders })).newPage()
  const menu = kim.locator('.qx-side')
  await kim.goto('/brand/login')
  await signInByForm(kim, 'kim', 'Secret123')
  await expect(menu).toContainText('Reports')
  await expect(menu).not.toContainText('Partners')
  await enter(kim, 'Hollin & Rye')
  await expect(menu).toContainText('Partners')
  await expect(menu).not.toContainText('Reports')

  const row = page.getByRole('row', { name: /Kim/ })
  await press(row, 'Edit')
  const partners = rights.last().getByRole('listitem').filter({ hasText: 'Partners' }).first()
  await partners.getByRole('button').click()
  for (const name of ['Publisher discovery', 'Influencer discovery', 'Bulk invites', 'Recruitment page'])
    await partners.getByText(name).click()
  await save(page)
  expect((await world.log('business_group/update_user'))[0]!.input).toEqual({
    uid: expect.anything(),
    nickname: 'Kim',
    mid2scopes: { 61093: ['view_reports_menu'], 61842: ['view_payments_menu'] },
  })
  await kim.goto('/brand/partners/my-partners')
  await expect(kim).not.toHaveURL(/my-partners/)

  await press(row, 'Delete')
  await save(page, 'Delete')
  await expect(row).toBeHidden()
  await kim.goto('/brand/billing')
  await expect(kim).toHaveURL(/login/)
  await signInByForm(kim, 'kim', 'Secret123')
  await expect(kim.getByText('Username or password is wrong')).toBeVisible()
  await kim.context().close()

  await open(page, 'sub-account')
  await page.locator('.tools').getByText('Finance').click()
  await press(page.locator('.tools'), 'Add a sub-account')
  await fill(page, { Name: 'Sam', Username: 'sam', Password: 'Secret123', 'Repeat it': 'Secret123' })
  await save(page, 'Confirm')
  await press(page.getByRole('row', { name: /Sam/ }), 'Edit')
  await fill(page, { Password: 'onlyletters', 'Repeat it': 'onlyletters' })
  await press(dialog(page), 'Confirm')
  await expect(said(page, 'Use letters and digits')).toBeVisible()
  await fill(page, { Password: 'Other1234', 'Repeat it': 'Other1234' })
  await save(page, 'Confirm')
  expect(await world.log('user/createSubAccount')).toMatchObject([{ input: { role: 2 } }])
})

test('an approval holds in the whole group, and a paid brand opens', async ({ page, world }) => {
  async function approve() {
    await page.goto('/brand/partners/my-partners?tab=new_partners')
    await page.getByRole('link', { name: 'View: Kettle Notes' }).click()
    await expect(page.getByRole('button', { name: 'Approve', exact: true })).toBeVisible()
    // The group's setting decides whether its other brands are asked about.
    await world.settled()
    await press(page, 'Approve')
  }
  await world.signIn('nora')
  await approve()
  await dialog(page).getByRole('link').click()
  await page.getByText('Approve in all brands').click()
  await press(page, 'Save')
  await expect(said(page, 'Done')).toBeVisible()
  await approve()
  await expect(page).toHaveURL(/my-partners/)
  await enter(page, 'Hollin & Rye Europe')
  await page.goto('/brand/partners/my-partners?tab=joined')
  await page.getByRole('textbox', { name: 'Search' }).fill('Kettle Notes')
  await expect(page.getByRole('link', { name: 'Kettle Notes', exact: true })).toBeVisible()

  await enter(page, 'Hollin & Rye')
  await open(page, 'brand-integration')
  await press(page, 'Add a brand')
  await choose(page, 'Kind of shop', 'Own shop')
  await fill(page, { 'Brand name': ' Rye Kids ', 'Site address': 'httpshop.example' })
  await press(page, 'Go to payment')
  await press(page, 'Pay $199.00')
  await expect(card(page, 'Brand name')).toContainText('Rye Kids')
  await expect(card(page, 'Site address')).toContainText('https://httpshop.example')
  await expect(card(page, 'Programme description')).toContainText('-')
  await enter(page, 'Hollin & Rye')
  await enter(page, 'Rye Kids')
})
