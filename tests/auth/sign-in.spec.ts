/*
 * Covers the plain login form and what comes after it: the page asked for, the first permitted
 * page, a second factor, a code by text message and the entry from the ads console. Most tests
 * open a protected page or the login, send the form with `signInByForm` and check where the
 * browser ends up. `world` supplies the request log, the sent letters and a scripted silence.
 */
import type { Page } from '@playwright/test'
import { PASSWORD, signInByForm } from '../support/signIn'
import { expect, test } from '../support/world'

const heading = (page: Page) => page.getByRole('heading', { name: 'Log in' })

test('a brand signs in and is still signed in after a reload', async ({ page, world }) => {
  await page.goto('/brand/dashboard')
  await expect(heading(page)).toBeVisible()

  await signInByForm(page, 'nora', 'not-hers')
  await expect(page.getByText('Username or password is wrong')).toBeVisible()
  // A refused login keeps the user name, so below only the password is filled in again.
  await expect(page.getByRole('textbox').first()).toHaveValue('nora')

  await page.getByText('Keep me logged in').click()
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD)
  // Browsers fill the form without giving it the focus.
  await heading(page).click()
  // The click on the heading took the focus out of the password box, so Enter must send the form
  // with no field focused.
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/brand/dashboard')
  // The failed attempt is in the log too, so the last entry is the one that counts.
  expect((await world.log('user/login')).at(-1)!.input).toMatchObject({ type: '1', remember: 1 })
  await page.reload({ waitUntil: 'networkidle' })
  await expect(page).toHaveURL('/brand/dashboard')
})

test('who may not open the page asked for begins on the first permitted one', async ({ page }) => {
  await page.goto('/brand/dashboard')
  await signInByForm(page, 'theo')
  // Names what the page must not be, since the first permitted page depends on the user's rights.
  await expect(page).not.toHaveURL(/login|dashboard|404/)
  await expect(heading(page)).toBeHidden()
})

test('a partner with two-factor sign-in comes back to the page asked for, by keyboard alone', async ({
  page,
  world,
}) => {
  await page.goto('/partner/reports/performance?month=3')
  await signInByForm(page, 'omar')
  const dialog = page.getByRole('dialog', { name: 'FreeOTP Verification' })
  await expect(dialog.getByRole('textbox')).toBeFocused()

  await page.keyboard.type('24681')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Please enter a valid 6-digit verification code')).toBeVisible()
  // Five digits are refused on the page itself. The one request in the log is the password login
  // before the dialog.
  expect(await world.log('user/login')).toHaveLength(1)

  // Adds a sixth digit, making `246811`: complete this time, so it gets a different message.
  await page.keyboard.type('1')
  await page.keyboard.press('Enter')
  await expect(page.getByText('This code is wrong')).toBeVisible()

  await world.settled()
  // Nothing here empties the box, so the page must have made room for the new code by itself.
  await page.keyboard.type('246810')
  await page.keyboard.press('Enter')
  await expect(page).toHaveURL('/partner/reports/performance?month=3')
})

test("a brand's recruitment page leads partners through sign-in to that brand", async ({ page }) => {
  await page.goto('/brand/11842/recruitment/spring')
  await page.getByRole('link', { name: 'Log in' }).click()
  await signInByForm(page, 'ida')
  await expect(page).toHaveURL('/partner/brands/detail?id=11842')
})

test('a partner leaves sign-in although nobody answers what the account is', async ({ page, world }) => {
  await page.goto('/partner/login')
  // Set after the login page has opened, so that its loading can't use up the single silence meant
  // for the sign-in.
  await world.fault('user/userInfo', { mode: 'silent', times: 1 })
  await signInByForm(page, 'ida')
  await expect(page).toHaveURL('/partner/dashboard')
})

test('a brand signs in with a code, and each number waits its own minute @phone', async ({ page, world }) => {
  await page.clock.install()
  await page.goto('/brand/login')
  await page.getByRole('button', { name: 'Log in with a code by text message' }).click()
  const number = page.getByLabel('Phone number')
  // The button changes its label, so the pattern covers all three: `Send code`, a countdown such
  // as `57s`, and `Send again`.
  const send = page.getByRole('button', { name: /^(Send code|Send again|\d+s)$/ })

  await number.fill('13800007001')
  await send.click()
  // The installed clock goes on ticking by itself, so a second may have passed already.
  await expect(send).toHaveText(/^(60|59)s$/)
  await page.clock.runFor(5000)
  await number.fill('13800007003')
  await expect(send).toHaveText('Send code')
  await number.fill('13800007001')
  // Five seconds were skipped, so the first number has about 55 left. The other number showed no
  // countdown in between.
  await expect(send).toHaveText(/^5\ds$/)
  await expect(send).toBeDisabled()
  // Together with the 5 seconds above this makes the full 60.
  await page.clock.runFor(55_000)
  await expect(send).toHaveText('Send again')

  const code = page.getByLabel('Code', { exact: true })
  await code.fill('0000')
  await page.getByRole('button', { name: 'Log in', exact: true }).click()
  await expect(page.getByText('This code is wrong')).toBeVisible()
  await world.settled()
  // Typed at whatever has the focus, so the code box must be focused and empty again after the
  // refusal.
  await page.keyboard.type((await world.letters())[0]!.code!)
  await page.getByRole('button', { name: 'Log in', exact: true }).click()
  await expect(page).toHaveURL(/\/brand\/dashboard/)
})

test('the ads console signs a brand in without leaving its token behind', async ({ page }) => {
  await page.goto('/sandbox')
  await page.getByRole('link', { name: 'From the ads console' }).click()
  await expect(page).toHaveURL(/\/brand\/dashboard$/)
  // One step back reaches the sandbox, so no address in between has stayed in the history.
  await page.goBack()
  await expect(page).toHaveURL('/sandbox')
  await page.goto('/brand/dashboard', { waitUntil: 'networkidle' })
  await expect(page).toHaveURL('/brand/dashboard')
})
