/*
 * Walks through a forgotten password by mailed code, by phone and by mailed link, and tries to
 * skip the confirmation. The shared steps run in a fixed order: `copyCaptcha` passes the first
 * form, `choosePassword` sets the password once the code or link was accepted, and
 * `onlyNewPasswordWorks` proves the change at the login form.
 */
import type { Page } from '@playwright/test'
import { signInByForm } from '../support/signIn'
import { expect, test, type TestWorld } from '../support/world'

/**
 * This has to differ from what `signInByForm` types by default, as `onlyNewPasswordWorks` expects
 * that one to be refused.
 */
const newPassword = 'Walnut42'

/** The captcha is a drawing; its characters stand in it as text. */
async function copyCaptcha(page: Page) {
  const button = page.getByRole('button', { name: 'Show other characters' })
  // The address is read at the moment of the call, so after a refused attempt this copies the
  // picture showing then. `page.request` shares cookies with the page, which keeps the fetch in
  // the same session.
  const address = (await button.locator('img').getAttribute('src'))!
  const drawing = await (await page.request.get(address)).text()
  // Takes the one character in front of each closing tag: `>a</text>` followed by `>7</text>`
  // gives `a7`.
  const characters = [...drawing.matchAll(/>(\w)<\/text>/g)].map(([, letter]) => letter)
  await page.getByLabel('Characters in the picture').fill(characters.join(''))
}

async function choosePassword(page: Page) {
  // The first pair differs by one letter, `walnut` and `walnuts`, and must be stopped before the
  // real pair is sent.
  await page.getByLabel('New password', { exact: true }).fill('walnut')
  await page.getByLabel('Repeat the new password').fill('walnuts')
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('The two passwords differ')).toBeVisible()
  await page.getByLabel('New password', { exact: true }).fill(newPassword)
  await page.getByLabel('Repeat the new password').fill(newPassword)
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('The login page opens in 10 s')).toBeVisible()
}

async function onlyNewPasswordWorks(page: Page, user: string) {
  // The old password goes first because the form is gone once a login succeeds.
  await signInByForm(page, user)
  await expect(page.getByText('Username or password is wrong')).toBeVisible()
  await signInByForm(page, user, newPassword)
  await expect(page).not.toHaveURL(/login/)
}

/**
 * The newest letter comes first. With no letter yet this throws, so call it after the page shows
 * that a code was sent.
 */
const lastCode = async (world: TestWorld) => (await world.letters())[0]!.code!

test('a brand that forgot its password gets back in by mail', async ({ page, world }) => {
  // The clock is replaced before the page loads, so that the ten-second countdown after the new
  // password runs on it and `runFor` can skip the wait.
  await page.clock.install()
  await page.goto('/brand/login')
  await page.getByRole('link', { name: 'Forgot password?' }).click()
  // The spaces around the address are on purpose: a pasted address must still find the account.
  await page.getByLabel('E-mail address or phone number').fill(' nora@hollinrye.example ')
  await page.getByLabel('Characters in the picture').fill('wrong')
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('These are not the characters in the picture')).toBeVisible()
  await copyCaptcha(page)
  await page.getByRole('button', { name: 'Continue' }).click()

  await expect(page.getByLabel('Digit 1')).toBeFocused()
  await page.keyboard.type(await lastCode(world))
  await page.keyboard.press('Enter')
  await choosePassword(page)
  await page.clock.runFor(10_000)
  await expect(page).toHaveURL('/brand/login')
  await onlyNewPasswordWorks(page, 'nora')
})

for (const track of [undefined, 'given'])
  test(`a brand gets back in by phone, ${track ? 'with' : 'without'} a track @phone`, async ({
    page,
    world,
  }) => {
    // Passes the request on to the server but swaps `data` in its answer, so the page sees a track
    // of `given` in one round and `null` in the other.
    await page.route(/verify_phone/, async (route) => {
      const json = await (await route.fetch()).json()
      await route.fulfill({ json: { ...json, data: track ? { track } : null } })
    })
    await page.goto('/brand/reset')
    await page.getByLabel('E-mail address or phone number').fill('138 0000 7001')
    await copyCaptcha(page)
    await page.getByRole('button', { name: 'Continue' }).click()
    await expect(page.getByLabel('Digit 1')).toBeFocused()
    await page.keyboard.type('0000')
    await page.getByRole('button', { name: 'Next' }).click()
    // After a wrong code the focus is back on the first digit, and the right code can be typed
    // without clearing anything.
    await expect(page.getByLabel('Digit 1')).toBeFocused()
    await page.keyboard.type(await lastCode(world))
    await page.getByRole('button', { name: 'Next' }).click()
    await choosePassword(page)
    const { input } = (await world.log('user/reset_password'))[0]!
    // The number is sent with its spaces as typed, and the track is repeated when there was one.
    // Without one it must be missing, not an empty value.
    expect([input.phone, input.track]).toEqual(['138 0000 7001', track])
    await page.getByRole('main').getByRole('button', { name: 'Log in' }).click()
    await onlyNewPasswordWorks(page, 'nora')
  })

test('a partner that forgot its password gets back in by the mailed link', async ({ page, world }) => {
  await page.goto('/partner/login')
  await page.getByRole('link', { name: 'Forgot password?' }).click()
  await page.getByLabel('E-mail address').fill('hello@theslowkitchen.example')
  await copyCaptcha(page)
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('We sent you a mail')).toBeVisible()
  await page.goto((await world.letters())[0]!.link!)
  await choosePassword(page)
  await page.getByRole('main').getByRole('button', { name: 'Log in' }).click()
  await onlyNewPasswordWorks(page, 'ida')
})

test("somebody else's phone number is not enough for a new password", async ({ page }) => {
  await page.goto('/brand/reset/update')
  await expect(page).toHaveURL('/brand/reset/resetindex')
  // A number in the address is enough to open the form, but not to set a password with it.
  await page.goto('/brand/reset/update?phone=13800007001')
  await page.getByLabel('New password', { exact: true }).fill(newPassword)
  await page.getByLabel('Repeat the new password').fill(newPassword)
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('Confirm your phone number first')).toBeVisible()
})
