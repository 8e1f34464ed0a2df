/*
 * Drives the login pages under a phone's user agent with an app tag added, using taps instead of
 * clicks. Each test starts at the brand login and takes another way on: through the question about
 * the terms, over to the partner login with a second factor, or out to Google and back. `world`
 * scripts one server refusal and shows which login requests were sent.
 */
import { devices, type Page } from '@playwright/test'
import { PASSWORD } from '../../support/signIn'
import { expect, test } from '../../support/world'

test.use({ userAgent: `${devices['Pixel 7'].userAgent} Quillanderix/1.0` })

/** Beside the links in the same line. */
const agree = (page: Page) => page.getByText('I agree to').tap({ position: { x: 8, y: 8 } })
const logIn = (page: Page) => page.getByRole('button', { name: 'Log in', exact: true })

async function fill(page: Page, user: string) {
  await page.getByLabel('Username or e-mail').fill(user)
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD)
}

test('the phone app signs in only who agreed to the terms @phone', async ({ page, world }) => {
  await page.goto('/brand/login')
  await fill(page, 'nora')
  await logIn(page).tap()
  const question = page.getByRole('dialog', { name: 'Agree to the terms' })
  // Agreeing ticks the box and closes the question but sends nothing, as the empty log below
  // shows. A further tap on Log in is needed.
  await question.getByRole('button', { name: 'Agree' }).tap()
  await expect(page.getByRole('checkbox')).toBeChecked()
  await expect(question).toBeHidden()
  expect(await world.log('user/login')).toEqual([])

  // Only partners have a second factor: a brand is told what the server says.
  await world.fault('user/login', { mode: 'refuse', code: 2001, message: 'Ask your main user', times: 1 })
  // The refusal is set for one request, so this tap uses it up and the last tap gets the ordinary
  // answer.
  await logIn(page).tap()
  const problem = page.getByRole('alert')
  await expect(problem).toHaveText('Ask your main user')
  await problem.getByRole('button').tap()
  // The alert element stays on the page and loses its text, hence empty rather than hidden.
  await expect(problem).toBeEmpty()

  await logIn(page).tap()
  await expect(page).toHaveURL('/brand/dashboard')
})

test('an influencer gets from the brands to the own sign-in, and in with a code @phone', async ({ page }) => {
  await page.goto('/brand/login')
  await page.getByRole('button', { name: 'Influencer' }).tap()
  await expect(page).toHaveURL('/partner/login')
  await expect(page.getByRole('button', { name: 'Influencer' })).toHaveAttribute('aria-pressed', 'true')

  // With the terms ticked beforehand, the dialog that follows is the one for the code, so it can
  // be found without a name.
  await agree(page)
  await fill(page, 'omar')
  await logIn(page).tap()
  await page.getByRole('dialog').getByRole('textbox').fill('246810')
  await page.getByRole('button', { name: 'Verify' }).tap()
  await expect(page).toHaveURL('/partner/dashboard')
})

test("who leaves Google's page finds sign-in as it was @phone", async ({ page }) => {
  await page.goto('/brand/login')
  await agree(page)
  const google = page.getByRole('button', { name: 'Google' })
  await google.tap()
  await expect(page.getByText('This page stands in for google')).toBeVisible()
  await page.goBack()
  // Going back can restore a page just as it was left, so a button that was disabled on leaving
  // might stay that way.
  await expect(google).toBeEnabled()
  await expect(page.getByRole('alert')).toBeEmpty()
})
