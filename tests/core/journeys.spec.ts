import type { Page } from '@playwright/test'
import { expect, test } from '../support/world'
import { signInByForm } from '../support/signIn'

const toasts = (page: Page) => page.locator('.el-message')

for (const address of ['/partner/reports/performance?month=3', '/zh/partner/reports/performance?month=3']) {
  test(`a partner who opens ${address} signs in and is there`, async ({ page }) => {
    await page.goto(address)
    await expect(page).toHaveURL(/\/partner\/login/)
    await signInByForm(page, 'ida')
    await expect(page).toHaveURL(/\/partner\/reports\/performance\?month=3$/)
    await expect(page.locator('html')).toHaveAttribute('lang', 'en')
  })
}

test('a brand user comes back to the page asked for, also after a reload', async ({ page }) => {
  await page.goto('/brand/dashboard?from=mail')
  await signInByForm(page, 'nora')
  // In full: the sign-in page's own address ends with the one asked for.
  await expect(page).toHaveURL('/brand/dashboard?from=mail')
  await page.reload()
  await expect(page).toHaveURL('/brand/dashboard?from=mail')
})

test('a sub-account gets the not-found page for what it may not open', async ({ page, world }) => {
  await world.signIn('theo')
  await page.goto('/brand/dashboard')
  const notFound = page.getByRole('heading', { name: 'This page does not exist' })
  await expect(notFound).toBeVisible()
  await page.getByRole('link', { name: 'Go to the start page' }).click()
  await expect(page).toHaveURL(/my-partners$/)
  await page.goBack()
  await expect(notFound).toBeVisible()
})

test('a Chinese address speaks Chinese, also after a reload', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/zh/brand/dashboard')
  await expect(page.locator('html')).toHaveAttribute('lang', 'zh')
  await page.goto('/brand/dashboard')
  await expect(page.locator('html')).toHaveAttribute('lang', 'zh')
})

test('a page whose code is gone loads the new version, once', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page.route(/assets\/PaymentSummary-.*\.js/, (route) => route.abort())
  let reloads = 0
  page.on('load', () => reloads++)
  await page.getByRole('link', { name: 'Payments', exact: true }).click()
  await expect(toasts(page)).toContainText('The system was updated')
  await expect(page).toHaveURL(/\/payments\/summary$/)
  await expect(page.getByRole('alert').filter({ hasText: 'This page did not load' })).toBeVisible()
  expect(reloads).toBe(1)
})

test('an expired session ends on sign-in with one message, each time', async ({ page, world }) => {
  await world.signIn('ida')
  for (let time = 1; time <= 2; time++) {
    await page.goto('/partner/dashboard')
    await expect(page).toHaveURL(/\/partner\/dashboard$/)
    // Else the open page may ask something meanwhile, and be the one that is told.
    await world.settled()
    await world.expire()
    // The message may be over before a busy machine has loaded all of the page.
    await page.reload({ waitUntil: 'commit' })
    await expect(toasts(page)).toHaveCount(1)
    await expect(page).toHaveURL(/\/partner\/login/)
    await signInByForm(page, 'ida')
    await expect(page).toHaveURL(/\/partner\/dashboard$/)
  }
})

test('a start without an answer says so and can be tried again', async ({ page, world }) => {
  await world.signIn('ida')
  await world.fault('user/userInfo', { mode: 'error', times: 1 })
  await page.goto('/partner/dashboard')
  await expect(page.getByRole('alert').filter({ hasText: 'could not start' })).toBeVisible()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('alert').filter({ hasText: 'could not start' })).toBeHidden()
})

test('an account that the server refuses at the start gives way to another', async ({ page, world }) => {
  await world.signIn('nora')
  await world.fault('user/userInfo', { mode: 'refuse', message: 'Closed' })
  await page.goto('/brand/dashboard')
  await expect(page.getByRole('alert')).toContainText('Closed')
  await page.getByRole('button', { name: 'Log in' }).click()
  await expect(page).toHaveURL(/\/brand\/login$/)
  await expect(page.locator('input[type=password]')).toBeVisible()
})

test('a language switch in one brand tab changes the other and loses nothing typed', async ({
  context,
  world,
}) => {
  await world.signIn('nora')
  const [one, other] = [await context.newPage(), await context.newPage()]
  for (const tab of [one, other]) {
    await tab.goto('/brand/partners/my-partners#here')
    await tab.getByRole('textbox').first().fill('Nest')
  }
  await one.getByRole('button', { name: 'Language' }).click()
  await one.getByRole('menuitem', { name: '中文' }).click()
  for (const tab of [one, other]) {
    await expect(tab).toHaveURL(/\/zh\/brand\/partners\/my-partners.*#here$/)
    await expect(tab.getByRole('heading', { name: '我的合作伙伴' })).toBeVisible()
    await expect(tab.getByRole('textbox').first()).toHaveValue('Nest')
  }
})

test('a link from the public site signs a partner in, and a bad one leaves the session alone', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('ida')
  const token = (await context.cookies()).find(({ name }) => name === 'quillanderix_2132_auth')!.value
  await context.clearCookies()
  await page.goto(`/partner/nowhere?token=${token}`)
  await expect(page).toHaveURL(/\/partner\/dashboard$/)

  await page.goto('/partner/nowhere?token=stolen')
  await expect(page).toHaveURL(/\/partner\/dashboard$/)
  const kept = (await context.cookies()).find(({ name }) => name === 'quillanderix_2132_auth')
  expect(kept?.value).toBe(token)
})
