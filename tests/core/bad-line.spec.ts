import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { signInByForm } from '../support/signIn'
import { expect, test } from '../support/world'

/** Keeps files from arriving, also ahead of time, until the returned function is called. */
async function lose(page: Page, files: RegExp) {
  await page.route(files, (route) => route.abort())
  return () => page.unroute(files)
}

const brands = (page: Page) => page.locator('a[href*="/brands/detail"]')
const bell = (page: Page) => page.getByRole('button', { name: /^Notices/ })
const notices = (page: Page) => page.getByRole('dialog', { name: 'Notices', exact: true })

test('@phone a browser without the newer functions signs in and lists brands', async ({ page }) => {
  await page.goto('/partner/brands/all')
  await expect(page).toHaveURL(/login/)
  await signInByForm(page, 'ida')
  await expect(brands(page).first()).toBeVisible()
  expect(await page.evaluate(() => String(AbortSignal.any))).not.toContain('native code')
})

for (const trouble of ['full', 'forbidden'] as const) {
  test(`a stamped list loads when storage is ${trouble}`, async ({ page, world }) => {
    await page.addInitScript((how) => {
      const refuse = () => {
        throw new DOMException(how)
      }
      if (how === 'full') Storage.prototype.setItem = refuse
      else
        for (const name of ['localStorage', 'sessionStorage'])
          Object.defineProperty(window, name, { get: refuse })
    }, trouble)
    await world.signIn('ida')
    await page.goto('/partner/brands/all')
    await expect(brands(page).first()).toBeVisible()
  })
}

test('offline, a page that was never fetched says so, and opens once the line is back', async ({
  page,
  context,
}) => {
  const mend = await lose(page, /assets\/BrandResetSubmit-/)
  await page.goto('/brand/login')
  await page.getByRole('textbox').first().fill('nora')
  await context.setOffline(true)
  const link = page.getByRole('link', { name: 'Forgot password?' })
  await link.click()
  await expect(page.getByText('You are offline. This page needs a connection.')).toBeVisible()
  await expect(page.getByRole('textbox').first()).toHaveValue('nora')

  await mend()
  await context.setOffline(false)
  await link.click()
  await expect(page.getByLabel('E-mail address or phone number')).toBeVisible()
})

test('a drawer whose code does not arrive says so and offers a way on', async ({ page, context, world }) => {
  const mend = await lose(page, /assets\/NoticePanel-/)
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await expect(bell(page)).toBeVisible()
  await context.setOffline(true)
  await bell(page).click()
  await expect(page.getByText('This part of the page needs a connection')).toBeVisible()

  await context.setOffline(false)
  await expect(page.getByText('A part of this page did not load')).toBeVisible()
  await expectAccessible(page, '.missing-code')
  await mend()
  const loaded = page.waitForEvent('load')
  await page.getByRole('button', { name: 'Reload the page' }).click()
  await loaded
  await bell(page).click()
  await expect(notices(page)).toBeVisible()
})

test('a lost entry script leaves no blank page', async ({ page }) => {
  const mend = await lose(page, /assets\/.*\.js$/)
  await page.goto('/brand/login')
  await expect(page.getByRole('heading', { name: 'This page did not load' })).toBeVisible()
  await mend()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('textbox').first()).toBeVisible()
})
