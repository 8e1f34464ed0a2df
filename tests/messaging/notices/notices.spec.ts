import { expect, test } from '../../support/world'

test('the bell opens the notices, and reading one lowers its count @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/message')
  const bell = page.getByRole('button', { name: /^Notices/ })
  const count = Number(await bell.locator('.qx-count').textContent())
  await bell.click()
  await expect(page).toHaveURL(/\/brand\/notifications$/)
  await page.locator('.is-unread .notice__title').first().click()
  await expect(page.getByRole('button', { name: /Mark all/ })).toContainText(`(${count - 1})`)
})

test('an application is accepted from the message list', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/message')
  const entry = page.getByRole('listitem').filter({ hasText: 'slow breakfasts' })
  await world.fault('medium/edit', { mode: 'refuse', message: 'Not now', times: 1 })
  await entry.getByRole('button', { name: 'Accept' }).click()
  await expect(page.getByText('Not now')).toBeVisible()
  await entry.getByRole('button', { name: 'Accept' }).click()
  await expect(entry.getByRole('button')).toHaveCount(0)
  const { site_ids, mail_id } = (await world.log('medium/edit'))[1]!.input
  expect(mail_id).toBeTruthy()
  await expect(entry.getByRole('link')).toHaveAttribute('href', new RegExp(`/${site_ids}$`))
  await page.reload()
  await expect(page.getByRole('listitem').filter({ hasText: 'slow breakfasts' })).toContainText('My reply')
})

test('a partner searches the announcements and reads one', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/announcements_detail?id=9100')
  await page.getByRole('textbox', { name: 'Search' }).fill('tax')
  await page.getByRole('button', { name: 'Search' }).click()
  await expect(page.getByRole('table').getByRole('link')).toHaveCount(1)
  await page.getByRole('link', { name: /Tax forms/ }).click()
  await expect(page.getByRole('article')).toContainText('Dear partners')
})
