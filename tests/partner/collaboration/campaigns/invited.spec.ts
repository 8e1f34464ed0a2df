/*
 * Follows an invitation to a campaign from both sides, once through a public link that leads a
 * visitor to sign up and once through the brand's dialog. Each test ends with the invitation gone
 * from the partner's list, withdrawn by the brand or declined by the partner. Brand and partner
 * are signed in side by side in one browser, so a test can change sides without signing in again.
 */
import { field, fillChannel, next, signUp } from '../../../auth/signup/support'
import { europe, select, tabOf } from '../../../brand/partners/support'
import { expect, test } from '../../../support/world'
import { box, card, dialog, press, row } from './support'

test('a visitor signs up from the link and is invited, until the brand withdraws that', async ({
  page,
  world,
}) => {
  await page.goto('/partner/campaign_invitation/3103')
  await expect(page.getByRole('heading', { name: /^Twelve tables/ })).toBeVisible()
  await press(page, 'Tasks')
  await press(page, 'Sign up and apply to use this')
  // `signUp` returns the address at which the registration goes on. The campaign chosen before has
  // to survive that detour.
  await page.goto(await signUp(page, world))
  await page.getByRole('button', { name: 'Website' }).click()
  await next(page).click()
  await field(page, 'Address, such as https://www.example.com').fill('https://www.instagram.com/ash.tide')
  await press(page, 'Change it')
  await fillChannel(page, 'Picture')
  await next(page).click()
  await page.getByRole('combobox', { name: 'Your country' }).click({ force: true })
  await page.getByRole('option', { name: 'Canada' }).click()
  await press(page, 'Create my account')
  await expect(page).toHaveURL('/partner/dashboard')

  await page.goto('/partner/campaign/list?tab=invited')
  await expect(card(page, /^Twelve tables/).getByRole('button', { name: 'Accept' })).toBeVisible()

  // This adds the brand's session and leaves that of the new partner in place, which the return to
  // the partner's list below relies on.
  await world.signIn('nora')
  await page.goto('/brand/campaign/index/proposals/3103')
  await press(row(page, 'ash.tide'), 'Withdraw the invitation')
  await expect(row(page, 'ash.tide')).toContainText('Canceled')
  await page.goto('/partner/campaign/list?tab=invited')
  await expect(page.getByText('No data')).toBeVisible()
})

test('a partner who is invited through the dialog sees the dot, and declines', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await world.signIn('ida')
  // The dot is looked for inside the menu link, so it can be checked whatever the page itself
  // shows.
  const dot = page
    .getByRole('link', { name: /^Campaigns/ })
    .getByRole('img', { name: 'Invitations are waiting' })
  const brand = await tabOf(context, europe)
  await brand.goto('/brand/partners/publisher-detail/70003')
  await press(brand, 'Invite')
  await brand.locator('.invite-types button').last().click()
  await box(brand, 'Subject').fill('Cook with us')
  await box(brand, 'Text').fill('One recipe a week')
  // Anchored at the end, as "Recipe of the week 1" would also match a campaign numbered 10 or 12.
  await select(brand, 'Choose a campaign', /^Recipe of the week 1$/)
  await press(brand, 'Send')
  await expect(brand.getByText('Invited Success!')).toBeVisible()

  await page.bringToFront()
  await page.goto('/partner/campaign/list?tab=invited')
  await expect(dot).toBeVisible()
  await press(card(page, 'Recipe of the week 1'), 'Decline')
  await press(dialog(page, 'Decline this campaign?'), 'Confirm')
  await expect(page.getByText('No data')).toBeVisible()
  // The page is not loaded again after the decline, so the menu has to notice by itself that no
  // invitation is left.
  await expect(dot).toBeHidden()
})
