import { field, fillChannel, next, signUp } from '../../../auth/signup/support'
import { expect, test } from '../../../support/world'
import { card, press, row } from './support'

test('a visitor signs up from the link and is invited, until the brand withdraws that', async ({
  page,
  world,
}) => {
  await page.goto('/partner/campaign_invitation/3103')
  await expect(page.getByRole('heading', { name: /^Twelve tables/ })).toBeVisible()
  await press(page, 'Tasks')
  await press(page, 'Sign up and apply to use this')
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

  await world.signIn('nora')
  await page.goto('/brand/campaign/index/proposals/3103')
  await press(row(page, 'ash.tide'), 'Withdraw the invitation')
  await expect(row(page, 'ash.tide')).toContainText('Canceled')
  await page.goto('/partner/campaign/list?tab=invited')
  await expect(page.getByText('No data')).toBeVisible()
})
