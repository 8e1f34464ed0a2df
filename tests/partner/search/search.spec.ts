/*
 * Drives the AI search page as ida, who is signed in before each test. The first test takes one
 * search through paging, a refused request and a shared link opened without a session; the second
 * goes on after a lost connection and switches platform. Questions pass through `ask`, and the
 * cards on the page show what came back.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { button, cards, drawer, said } from '../offers/support'

const field = (page: Page) => page.getByRole('textbox', { name: /^Describe/ })
async function ask(page: Page, question: string) {
  // Unlike a click, pressing Enter doesn't wait for the button to be enabled, so that is awaited
  // first.
  await expect(button(page, 'Search')).toBeEnabled()
  await field(page).fill(question)
  await field(page).press('Enter')
}

test.beforeEach(({ world }) => world.signIn('ida'))

test('a search finds products page by page, and is shared', async ({ page, world, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/partner/ai/search?keywords=mugs')
  await expect(field(page)).toHaveValue('mugs')
  await ask(page, 'Answer with HTML')
  // Markup in the answer has to appear as plain characters, and exactly one link, "This", may come
  // of it.
  await expect(page.getByRole('log')).toContainText(/<img src=x.*is a link/)
  await expect(page.getByRole('log').getByRole('link')).toHaveText(['This'])

  await ask(page, 'Gifts for a cook')
  await expect(page.getByRole('log')).toContainText('I found 60 products')
  await button(page, 'View More').click()
  const more = page.getByRole('complementary', { name: 'More Products' })
  const scroll = () => more.getByRole('status').scrollIntoViewIfNeeded()
  await expect(more.getByRole('article')).toHaveCount(21)
  // Set only once the first 21 articles are there, so the single refusal falls on the next request
  // and "Try again" succeeds.
  await world.fault('amazon_datafeed/ai_product', { mode: 'refuse', message: 'Not now', times: 1 })
  await scroll()
  await expect(more).toContainText('Not now')
  await button(more, 'Try again').click()
  // `nth` counts from zero, so this waits for a 46th article; it need only be attached, as it may
  // lie outside the view.
  await expect(more.getByRole('article').nth(45)).toBeAttached()
  await scroll()
  await expect(more.getByRole('article')).toHaveCount(56)

  const name = await cards(page).first().getByRole('heading').innerText()
  await cards(page)
    .first()
    .getByRole('button', { name: /^Details of/ })
    .click()
  await expect(drawer(page)).toBeVisible()
  await expect(page).toHaveURL(/step=/)
  await page.goBack()
  await button(page, 'Share').click()
  await expect(said(page, 'Share link copied!')).toBeVisible()
  const address = await page.evaluate(() => navigator.clipboard.readText())

  // Without cookies the shared address is opened signed out, which is why favourites are absent
  // and a new search leads to the login.
  await context.clearCookies()
  await page.goto(address)
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('[Amazon] Gifts for a cook')
  await expect(cards(page)).toHaveCount(60)
  await expect(cards(page).first()).toContainText(name)
  await expect(page.getByRole('button', { name: /^Favourite/ })).toHaveCount(0)
  await button(page, 'Try AI Search').click()
  await expect(page).toHaveURL(/login/)
})

test('the search goes on after the service hung up, and on the other platform @phone', async ({ page }) => {
  await page.goto('/partner/ai/search')
  await field(page).tap()
  await button(page, 'Please hang up').tap()
  await expect(said(page, 'The connection was lost')).toBeVisible()
  await ask(page, 'Headphones')
  await expect(cards(page)).toHaveCount(8)
  await expect(cards(page).first()).toContainText('ATT Comm:')

  await page.getByRole('search').locator('.el-select').tap()
  await page.getByRole('option', { name: 'DTC' }).tap()
  await expect(cards(page)).toHaveCount(0)
  await ask(page, 'Bowls')
  await expect(cards(page)).toHaveCount(8)
  await expect(page.getByRole('main')).not.toContainText('ATT Comm:')

  await page.evaluate(() => document.documentElement.style.setProperty('--keyboard-offset', '300px'))
  const { y, height } = (await field(page).boundingBox())!
  // The field's lower edge must stay above the keyboard: in a viewport 800 high with an offset of
  // 300, it has to end before 500.
  expect(y + height).toBeLessThan(page.viewportSize()!.height - 300)
})
