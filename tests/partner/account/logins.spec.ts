/*
 * Covers what guards a login: two-factor codes, sub-accounts, the e-mail address and the password.
 * Besides reading the page, the tests post to the login route to see whether a name and password
 * still work, where 0 is a success and 1001 a refusal. State builds up within a test: the secret
 * shown during setup makes the later codes, and the sub-account made with one code is deleted with
 * another.
 */
import type { Page } from '@playwright/test'
import { currentCode } from '~sandbox/core/twoFactor'
import { expectAccessible } from '../../support/axe'
import { PASSWORD, signInByForm } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { button, dialog, field, row, settingsMenu, toast, turn } from './support'

const NEW_PASSWORD = 'walnut4!'
/** No app ever shows it. */
const WRONG_CODE = 'abcdef'

/**
 * Enter sends the code, so no button is needed. The title picks the dialog, as setup and later
 * checks use different ones.
 */
async function enterCode(page: Page, title: string, code: string) {
  await dialog(page, title).getByRole('textbox').fill(code)
  await page.keyboard.press('Enter')
}

/**
 * Tries a login without the form and returns the answer's code. These requests share cookies with
 * the page, so a success may change who is signed in; the tests sign in anew before they go on.
 */
const signInCode = async (page: Page, uname: string, password: string) =>
  (await (await page.request.post('/a/user/login', { data: { uname, password } })).json()).code

test('with two-factor on, a sub-account is made and deleted by code, and keeps to its rights', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/accounts/login_information')
  await turn(page, 'FreeOTP')
  // The secret has to be read now: once two-factor is on, the page no longer shows it.
  const secret = (await page.locator('.secret').textContent())!
  // The default is worked out at each call, so every verify() uses a code for the current moment.
  // One stored code would go stale.
  const verify = (code = currentCode({ secret })) => enterCode(page, 'FreeOTP Verification', code)
  await enterCode(page, 'Setup Guide', WRONG_CODE)
  await expect(toast(page, 'This code is wrong')).toBeVisible()
  await expectAccessible(page, '.el-dialog')
  await enterCode(page, 'Setup Guide', currentCode({ secret }))
  await expect(page.getByRole('switch', { name: 'FreeOTP' })).toBeChecked()
  await expect(page.locator('.secret')).toHaveCount(0)

  await settingsMenu(page).getByRole('link', { name: 'Sub-accounts' }).click()
  await button(page, 'Add a sub-account').click()
  await field(page, 'Username').fill('lena')
  // The e-mail address is filled in before the message about the username is expected, so focus
  // has left that field by then.
  await field(page, 'E-mail address').fill('sam@mail.example')
  await expect(page.getByText('This username is taken')).toBeVisible()
  await field(page, 'Username').fill('sam')
  await field(page, 'Password').fill(NEW_PASSWORD)
  await field(page, 'Password once more').fill(NEW_PASSWORD)
  await dialog(page, 'New sub-account').getByText('Reports', { exact: true }).click()
  await button(page, 'Confirm').click()
  await verify()
  await expect(dialog(page, 'Please check the email')).toContainText('sam@mail.example')
  await expect(row(page, 'sam@')).toContainText('Not confirmed')
  // Exactly one logged call may carry tfa_code, and it must ask for the single right that was
  // ticked.
  expect((await world.log()).filter(({ input }) => input.tfa_code)).toMatchObject([
    { action: 'sub_account/create', input: { permissions: ['reports'] } },
  ])
  // The address is still "Not confirmed", yet the login works.
  expect(await signInCode(page, 'sam', NEW_PASSWORD)).toBe(0)

  await world.signIn('sam')
  await page.goto('/partner/accounts/login_information')
  // Waiting for a link that sam may see proves that the menu is drawn. Without it, the check for a
  // hidden link would also pass on an empty page.
  await expect(settingsMenu(page).getByRole('link', { name: 'Login information' })).toBeVisible()
  await expect(settingsMenu(page).getByRole('link', { name: 'Sub-accounts' })).toBeHidden()
  await page.goto('/partner/accounts/account_management')
  await expect(page).toHaveURL('/partner/dashboard')
  // The rights must hold on the server too, not just in the menu: the list itself answers 1003.
  expect((await (await page.request.get('/a/sub_account/list')).json()).code).toBe(1003)

  await world.signIn('ida')
  await page.goto('/partner/accounts/account_management')
  const confirm = dialog(page, 'Delete this sub-account?').getByRole('button', { name: 'Delete' })
  // The code is asked for before the confirmation. Once a wrong one is refused, confirming again
  // asks for a new code, which is why the order turns round below.
  await row(page, 'sam@').getByRole('button', { name: 'Delete' }).click()
  await verify(WRONG_CODE)
  await confirm.click()
  await expect(toast(page, 'This code is wrong')).toBeVisible()
  await confirm.click()
  await verify()
  await expect(row(page, 'sam@')).toBeHidden()
  expect(await signInCode(page, 'sam', NEW_PASSWORD)).toBe(1001)
})

// Each pair is run both ways, so a change made by one login is checked against the other,
// whichever of the two makes it.
for (const [user, other] of [
  ['ida', 'lena'],
  ['lena', 'ida'],
] as const) {
  test(`${user} changes her address and password, and nobody else's`, async ({ page, world }) => {
    await world.signIn(user)
    await page.goto('/partner/accounts/login_information')
    // The present address is read from the page, so the test needn't know it for either user.
    const current = (await page.getByText('@theslowkitchen.example').textContent())!
    await button(page, 'Change Email').click()
    await field(page, 'New address').fill(current)
    await field(page, 'New address once more').fill(current)
    await button(page, 'Change the address').click()
    await expect(toast(page, 'This is your address already')).toBeVisible()
    // The page turns the same address down by itself, without sending a request.
    expect(await world.log('user/update_email')).toEqual([])
    await field(page, 'New address').fill('new@mail.example')
    // The two fields differ just in their capital N, and that must count as different.
    await field(page, 'New address once more').fill('New@mail.example')
    await button(page, 'Change the address').click()
    await expect(page.getByText('The two addresses differ')).toBeVisible()
    await field(page, 'New address once more').fill('new@mail.example')
    await button(page, 'Change the address').click()
    await expect(toast(page, 'The link is on its way')).toBeVisible()
    // Asking for the change doesn't make it: after a reload the old address still stands, until
    // the link in the letter is opened.
    await page.reload()
    await expect(page.getByText('@theslowkitchen.example')).toBeVisible()
    await page.goto((await world.letters())[0]!.link!)
    await expect(page.getByText('is now new@mail.example')).toBeVisible()
    await page.goto('/partner/accounts/login_information')
    await expect(page.getByText('new@mail.example')).toBeVisible()

    await button(page, 'Reset').click()
    await field(page, 'Current password').fill(PASSWORD)
    await button(page, 'Continue').click()
    await field(page, 'New password').fill(NEW_PASSWORD)
    // A new password alone isn't enough; the button stays blocked until the confirmation is filled
    // in.
    await expect(button(page, 'Change the password')).toBeDisabled()
    await field(page, 'Confirm the new password').fill(NEW_PASSWORD)
    await button(page, 'Change the password').click()
    await expect(page).toHaveURL(/\/partner\/login/)
    // The old password must fail for this user with 1001 and still work for the other with 0.
    expect([await signInCode(page, user, PASSWORD), await signInCode(page, other, PASSWORD)]).toEqual([
      1001, 0,
    ])
    await signInByForm(page, user, NEW_PASSWORD)
    await expect(page).toHaveURL('/partner/dashboard')
  })
}

// If the status can't be read, an unchecked switch would claim that two-factor is off. So no
// switch may be shown until a retry has brought the real answer.
test('a two-factor setting that did not load does not read as off', async ({ page, world }) => {
  await world.signIn('ida')
  await world.fault('user/tfa_status', { mode: 'refuse', times: 1 })
  await page.goto('/partner/accounts/login_information')
  const setting = page.getByRole('switch', { name: 'FreeOTP' })
  await expect(page.getByText('Whether this is on did not load.')).toBeVisible()
  await expect(setting).toHaveCount(0)
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(setting).not.toBeChecked()
})
