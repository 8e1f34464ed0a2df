/*
 * Follows a sub-account in the Android app whose rights leave it a first page that is normally
 * opened over the tabs. Nora first sets Theo's rights for two brands, then the session is cleared
 * and Theo signs in. From there the test walks through the More tab, a brand switch and the
 * phone's back button, reading the page heading after each move.
 */
import { test, userAgents } from '../../app/shell'
import { button, signInToApp, tabs } from '../../app/support'
import { expect } from '../../support/world'

test.use({ userAgent: userAgents.android })

test('@phone whoever begins on a page that others open over the tabs has all pages, another brand and the way out', async ({
  page,
  phone,
  world,
}) => {
  await world.signIn('nora')
  // Rights are listed per brand id. The first set yields Commission rules and E-mail settings, the
  // second Newsletters, so the heading tells which set is in force.
  const mid2scopes = {
    61093: ['view_commission_rules', 'view_email_settings'],
    61842: ['view_news_letters_menu'],
  }
  // Sent with the page's own cookies, so it must come before they are cleared.
  await page.request.post('/a/business_group/update_user', {
    data: { uid: 7002, nickname: 'Theo', mid2scopes },
  })
  await page.context().clearCookies()
  await phone.restart()
  await signInToApp(page, 'theo')
  const title = page.getByRole('banner').getByRole('heading', { level: 1 })
  const more = tabs(page).getByRole('button', { name: 'More' })
  const minimised = () => phone.calls('App.minimizeApp').length

  await expect(title).toHaveText('Commission rules')
  await more.tap()
  await page.getByRole('link', { name: 'Settings' }).tap()
  await expect(title).toHaveText('E-mail settings')
  await button(page, 'Back').tap()
  await expect(title).toHaveText('Commission rules')
  await tabs(page).getByRole('link', { name: 'Messages' }).tap()
  await expect(title).toHaveText('Inbox')
  await more.tap()
  await page.getByRole('link', { name: 'Commission rules' }).tap()
  await expect(title).toHaveText('Commission rules')

  await button(page, /^Your account/).tap()
  await page.getByRole('combobox', { name: 'Brand' }).tap()
  await page.getByRole('option', { name: 'Hollin & Rye', exact: true }).tap()
  await expect(title).toHaveText('Newsletters')
  // Back leads from Newsletters to Inbox and from there to Newsletters again, the first page of
  // this brand. The third press has nowhere left to go and minimises the app, hence the count of 0
  // before it and 1 after.
  await phone.back()
  await expect(title).toHaveText('Inbox')
  await phone.back()
  await expect(title).toHaveText('Newsletters')
  expect(minimised()).toBe(0)
  await phone.back()
  await expect.poll(minimised).toBe(1)

  await button(page, /^Your account/).tap()
  await button(page, 'Log out').tap()
  await expect(page).toHaveURL('/brand/login')
})
