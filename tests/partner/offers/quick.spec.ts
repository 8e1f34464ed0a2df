/*
 * Pastes addresses into the dashboard's "Make a link" card and follows each outcome: a refusal, a
 * product link, suggestions for an unknown product, a shop link, and an application to a brand.
 * All steps share one page, so each one closes its drawer or dialog before the next address is
 * pasted.
 */
import { choose } from '../../auth/signup/support'
import { expect, test } from '../../support/world'
import { button, drawer, said } from './support'

test('a pasted address leads to a link, an application, or similar products', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  const card = page.getByRole('region', { name: 'Make a link' })
  async function paste(address: string) {
    await card.getByRole('textbox').fill(address)
    await button(card, 'Make link').click()
  }

  await paste('abc')
  await expect(said(page, 'Enter a whole address')).toBeVisible()
  // An address that is not whole is turned down in the page itself; no request may leave for it.
  expect(await world.log('datafeed/product_quick')).toEqual([])

  // The blanks around the address are deliberate: a pasted address must work with them.
  await paste(' https://www.amazon.example/dp/B0FENUS001?ref=x ')
  await button(card, 'Get link').click()
  await expect(button(drawer(page), 'Product links')).toBeEnabled()
  await page.goBack()

  await paste('https://www.amazon.example/dp/UNKNOWN')
  await expect(card.getByRole('status')).toContainText('These are similar')
  await expect(card.getByText('Suggested')).toHaveCount(3)

  await paste('https://www.hollinrye.example')
  await button(card, 'Get shop link').click()
  await expect(page.getByRole('dialog')).toContainText('theslowkitchen.example')
  await choose(page, 'Campaign', 'CPS')
  await choose(page, 'Set-up', 'Sale')
  await expect(page.getByRole('dialog').locator('code')).toContainText('/track?')
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Close/ })
    .click()

  await paste('https://www.hollinryeeurope.example')
  await button(card, 'Apply').click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' }).locator('label').click()
  // The click lands near the top left corner of the text instead of at its centre, where
  // Playwright would click by default.
  await dialog.getByText('I accept').click({ position: { x: 4, y: 4 } })
  await button(dialog, 'Apply with 1 channel').click()
  await expect(dialog).toBeHidden()
  await world.settled()
  // Matching against an array also fixes its length, so exactly one application was sent, and for
  // this merchant alone.
  expect(await world.log('brand/apply')).toMatchObject([{ input: { m_ids: '61843' } }])
  // Opening the dashboard accounts for one request; the second shows that its data was fetched
  // once more, and no oftener.
  expect(await world.log('dashboard/basic')).toHaveLength(2)
})
