/*
 * Follows notices, applications and announcements through the pages of a brand and its partner.
 * Each test signs in through the sandbox world and drives the page by role and text. The
 * application test spans two pages in one browser context: the partner's stays open while the
 * brand answers in a second one, then reloads to show the outcome.
 */
import { europe, tabOf } from '../../brand/partners/support'
import { expect, test } from '../../support/world'

test('the bell opens the notices, and reading one lowers its count @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/message')
  const bell = page.getByRole('button', { name: /^Notices/ })
  // The number is read before the bell is clicked, as the base for the last check: a bell at 5
  // must leave "Mark all" at (4), though two notices are clicked.
  const count = Number(await bell.locator('.qx-count').textContent())
  await bell.click()
  await expect(page).toHaveURL(/\/brand\/notifications$/)
  // A locator looks its elements up anew at each use, so a notice that loses the class is-unread
  // drops out of the next filter.
  const unread = page.locator('.notice.is-unread')
  await unread.filter({ hasText: 'Financial' }).first().locator('.qx-html').click()
  await unread.filter({ hasText: 'Affiliate' }).first().locator('.notice__title').click()
  await expect(page.getByRole('button', { name: /Mark all/ })).toContainText(`(${count - 1})`)
})

test('an application is accepted from the message list, and both sides see a member', async ({
  context,
  page: partner,
  world,
}) => {
  await world.signIn('ida')
  await partner.goto(`/partner/brands/detail?id=${europe}`)
  const channel = partner.getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' })
  await partner.getByRole('button', { name: /^Apply/ }).click()
  await channel.locator('label').click()
  await partner.getByRole('textbox').last().fill('Our timer suits your eggs, and our readers ask for them.')
  // By default Playwright clicks the middle of an element. The position moves the click to the
  // left edge of the sentence.
  await partner.getByText('I accept the').click({ position: { x: 4, y: 8 } })
  await partner.getByRole('button', { name: /^Apply with 1/ }).click()
  await expect(channel).toContainText('Pending')

  await world.signIn('nora')
  const brand = await tabOf(context, europe)
  await brand.goto('/brand/message')
  const entry = brand.getByRole('listitem').filter({ hasText: 'Our timer' })
  // The one refusal is used up by the first Accept, so the same button must still be there for the
  // second, which goes through.
  await world.fault('medium/edit', { mode: 'refuse', message: 'Not now', times: 1 })
  await entry.getByRole('button', { name: 'Accept' }).click()
  await expect(brand.getByText('Not now')).toBeVisible()
  await entry.getByRole('button', { name: 'Accept' }).click()
  await expect(entry.getByRole('button')).toHaveCount(0)
  // Refused calls are logged too, so index 1 is the second Accept. It must still carry its mail_id
  // after the failure.
  expect((await world.log('medium/edit'))[1]!.input.mail_id).toBeTruthy()
  await brand.reload()
  await expect(entry).toContainText('My reply')
  await entry.getByRole('link').click()
  await expect(brand.locator('.partner-head')).toContainText('Joined')
  await partner.reload()
  await expect(channel).toContainText('Approved')
})

test('a partner searches the announcements and reads one', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/announcements_detail?id=9100')
  await page.getByRole('listitem', { name: 'page 3' }).click()
  await expect(page.getByRole('table').getByRole('link')).toHaveCount(6)
  await page.getByRole('combobox', { name: 'Rows a page' }).press('Enter')
  await page.getByRole('option', { name: '25 a page' }).click()
  // The third page held 6 links, so 25 shows that the new size has taken effect.
  await expect(page.getByRole('table').getByRole('link')).toHaveCount(25)
  await page.getByRole('textbox', { name: 'Search' }).fill('tax')
  await page.getByRole('button', { name: 'Search' }).click()
  await expect(page.getByRole('table').getByRole('link')).toHaveCount(1)
  await page.getByRole('link', { name: /Tax forms/ }).click()
  await expect(page.getByRole('article')).toContainText('Dear partners')
})
