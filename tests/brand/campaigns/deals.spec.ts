import { expect, test } from '../../support/world'
import { confirm } from '../billing/support'
import { bookPlacement, press, tick } from './support'

test('a place is booked from the balance, and the brand reads why it was rejected', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/campaign/deal-site')
  const row = (text: string) => page.getByRole('row').filter({ hasText: text })
  await tick(row('$412.61'))
  await press(page, 'Continue')
  await expect(page.getByText('Your balance is too low')).toBeVisible()
  await bookPlacement(page)
  await expect(confirm(page)).toHaveText('Pay $120.00')
  await confirm(page).click()
  await expect(row('Bowl week')).toContainText(/BOWL \(15%\).*Paid/)
  await press(row('Gifts under $50'), 'Details')
  await expect(page.getByRole('dialog')).toContainText('theslowkitchen.example/deals/gifts')
  await expect(page.getByRole('img', { name: 'Screenshot' })).toBeVisible()

  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11842')
  const offers = page.getByRole('article', { name: /^Offer/ })
  await expect(offers).toHaveCount(3)
  await press(offers.first(), 'Decline')
  await offers.first().getByRole('textbox').fill('We are full.')
  await press(offers.first(), 'Decline')
  await expect(offers).toHaveCount(2)

  await world.signIn('nora')
  await page.goto('/brand/campaign/deal-site?status=expired')
  await press(row('Bowl week'), 'Details')
  await expect(page.getByRole('dialog')).toContainText('We are full.')
})
