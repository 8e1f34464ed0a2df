/*
 * Covers the payout settings of a partner: adding a first account, mending a rejected one,
 * confirming with a code, resetting the payment password, and the form for a German company. The
 * helpers at the top fill and send the forms by their labels. Checks look at the page and at the
 * logged `user/add_payment_account` requests. What a user already has, such as a password, an
 * account or a right, differs by sign-in, so each test picks its own user.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { PICTURE, button, dialog, field, toast } from '../account/support'
import { select } from '../reports/support'

const PAGE = '/partner/accounts/payment_settings'
const ADD = 'user/add_payment_account'
const card = (page: Page, text: string) => page.locator('.account-card', { hasText: text })
/**
 * `page.request` shares the cookies of the page, so the call is made as the signed-in user. The
 * action goes into the address unescaped, which lets a caller add parameters, as in
 * `user/save_company_detail&country=6`.
 */
const askDirectly = (page: Page, action: string) =>
  page.request.get(`/api_admin.php?a=${action}&HTTP_RUNNING_MODE=partner`)

/**
 * The keys are the labels of the fields, filled one after another in the order given.
 */
async function fill(page: Page, values: Record<string, string>) {
  for (const [name, value] of Object.entries(values)) await field(page, name).fill(value)
}
/**
 * Saving a bank account takes a second, confirming step. The helper returns once that dialog is
 * gone, which says nothing about success: tests also use it where a refusal is expected, and check
 * the outcome themselves.
 */
async function saveBank(page: Page) {
  await button(page, 'Save').click()
  await button(page, 'Confirm').click()
  await expect(dialog(page, 'Confirm')).toBeHidden()
}
const acknowledge = (page: Page) => dialog(page, 'Done').getByRole('button', { name: 'OK' }).click()

/**
 * Setting and changing the password share the same two fields; only the name of the button,
 * `action`, differs.
 */
async function setPassword(page: Page, action: string) {
  await page.getByLabel('New password', { exact: true }).fill('new456')
  await page.getByLabel('Confirm the new password').fill('new456')
  await button(page, action).click()
}

test('the first account needs a password and a tax form, and waits for its review', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.goto(PAGE)
  await button(page, 'PayPal').click()
  await setPassword(page, 'Set the password')
  // The first press led to the password instead of the account form, so the same button is pressed
  // again once the password is set.
  await button(page, 'PayPal').click()
  await fill(page, { 'PayPal e-mail address': ' marta@mail.example ', 'Name on the PayPal account': 'Marta' })
  await select(page, 'Country of the PayPal account', 'Spain')
  await select(page, 'Payout threshold', '$50')
  // Everything but the tax form is filled in. This save must stop in the page, as the log below
  // holds a single request.
  await button(page, 'Save').click()
  await expect(page.getByText('Add a tax form.')).toBeVisible()

  await button(page, 'Add a tax form').click()
  const form = dialog(page, 'New tax form')
  const file = form.getByLabel('Signed form')
  // The buffer is 8 × 1,048,576 = 8,388,608 bytes, exactly 8 MB. It is refused, so the limit
  // itself is already too large.
  await file.setInputFiles({
    name: 'large.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.alloc(8 * 2 ** 20),
  })
  await expect(toast(page, 'smaller than 8 MB')).toBeVisible()
  await file.setInputFiles(PICTURE)
  await expect(form.getByRole('link', { name: 'banner-audio.png' })).toBeVisible()
  await form.getByRole('radiogroup').getByText('W-8BEN', { exact: true }).click()
  await form.getByPlaceholder('TIN').fill('X1234567')
  // The blank form is fetched through its link instead of being opened, and a PDF is known by its
  // first four characters, `%PDF`.
  const blank = await page.request.get((await form.getByRole('link', { name: 'W-9' }).getAttribute('href'))!)
  expect(await blank.text()).toMatch(/^%PDF/)
  await button(page, 'Save the tax form').click()
  await expect(form).toBeHidden()
  await button(page, 'Save').click()
  await acknowledge(page)
  // One request in all, with an empty `id` for a new account, the e-mail address without its outer
  // blanks, and the threshold "$50" turned into the number 50.
  expect(await world.log(ADD)).toMatchObject([
    { input: { id: '', atype: 10, accountcard: 'marta@mail.example', threshold: 50 } },
  ])

  await expect(card(page, 'marta@')).toContainText('Pending')
  await button(page, 'Set as default').click()
  await expect(page.getByText('once we have approved it')).toBeVisible()
  // While the account is pending, the dialog only explains; it offers no button that would make
  // the account the default.
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Set as default' })).toHaveCount(0)
})

test('a rejected account is mended, and adding after an edit overwrites nothing', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto(`${PAGE}?abnormal_payment_id=302`)
  await expect(page.getByText('it does not match the routing number.')).toBeVisible()
  await button(page, 'Update the account').click()
  // The parameter naming the rejected account must leave the address once its form is open.
  await expect(page).toHaveURL(PAGE)
  await expect(page.getByText('Add the number of the flat.')).toBeVisible()
  // The dot marks the menu while an account needs mending. It is checked before and after the
  // save, so that its going is tied to the mended account.
  const dot = page.locator('.settings-menu .qx-dot')
  await expect(dot).toBeVisible()
  await expectAccessible(page, '.account-frame')
  await button(page, 'Use “Cascade Savings Bank”').click()
  await expect(page.getByText('belongs to another bank')).toBeHidden()
  await saveBank(page)
  await acknowledge(page)
  await expect(dot).toBeHidden()
  // `and` keeps only a button that is both named "OK" and inside a popover, so an "OK" elsewhere
  // is not pressed.
  await button(page, 'OK').and(page.locator('.el-popover *')).click()

  await card(page, '000987654321').getByRole('button', { name: 'Edit' }).click()
  // Waits until the edit form holds the old account's data. Leaving it earlier would not show
  // whether that data carries over into the new form.
  await expect(field(page, 'Account holder')).toHaveValue('Slow Kitchen LLC')
  await button(page, 'Payout accounts').click()
  await button(page, 'Bank account').click()
  await select(page, 'Bank country', 'China')
  await select(page, 'Payout threshold', '$10')
  await saveBank(page)
  // The bank name is still missing, so this save is answered with a toast that names the field,
  // and the form stays open to be completed.
  await expect(toast(page, 'Please check the required again. Bank name')).toBeVisible()
  await select(page, 'Bank name', '浙商银行(CZB)')
  await fill(page, {
    'Branch name': 'Hangzhou',
    'Account holder': 'Ida',
    'Account number': '6222000',
    'Identity card number': '110101',
  })
  await page.getByPlaceholder('YYYY-MM-DD').fill('2040-05-01')
  // Clicking another field takes the focus off the date before the files are chosen.
  await field(page, 'Account holder').click()
  for (const side of ['front', 'back']) await page.getByLabel(`Identity card, ${side}`).setInputFiles(PICTURE)
  // Both pictures have to be in place before the form is saved.
  await expect(page.locator('.file-box img')).toHaveCount(2)
  await saveBank(page)
  await acknowledge(page)
  await expect(card(page, '6222000')).toBeVisible()
  // The account edited first must still be there and approved. Had the new one taken over its id,
  // it would have been overwritten.
  await expect(card(page, '000987654321')).toContainText('Approved')

  await world.fault('user/payment_settings', { mode: 'refuse', message: 'No euros now' })
  await page.getByText('EUR', { exact: true }).click()
  await expect(page.getByText('No euros now')).toBeVisible()
  // After the refusal, the accounts of the former currency must not stay on show under EUR.
  await expect(page.locator('.account-card')).toHaveCount(0)
})

test('each try wants a code, a forgotten password is reset, and a sub-user needs the right', async ({
  page,
  world,
}) => {
  // The dialog closes on a wrong code as well as on a right one, so the callers check what came of
  // it.
  async function enter(code: string) {
    const asking = dialog(page, 'FreeOTP Verification')
    await asking.getByRole('textbox').fill(code)
    await page.keyboard.press('Enter')
    await expect(asking).toBeHidden()
  }
  await world.signIn('omar')
  await page.goto(PAGE)
  await world.settled()
  await card(page, 'omar@').getByRole('button', { name: 'Remove' }).click()
  await enter('111111')
  // The code is asked for before this confirmation, but a wrong one is reported only after it. The
  // dialog then stays, and pressing the same button again asks for a fresh code.
  const remove = dialog(page, 'Remove this payout account?').getByRole('button', { name: 'Remove' })
  await remove.click()
  await expect(toast(page, 'This code is wrong')).toBeVisible()
  await expect(card(page, 'omar@')).toHaveCount(1)
  await remove.click()
  await enter('246810')
  await expect(card(page, 'omar@')).toHaveCount(0)

  await button(page, 'Payment password').click()
  await button(page, 'Forgot your password?').click()
  await button(page, 'Send').click()
  // After sending, the button counts down, with a name such as "59s", and cannot be pressed again
  // meanwhile.
  await expect(page.getByRole('button', { name: /^\d+s$/ })).toBeDisabled()
  // The whole code goes into the first box, as a paste would; the page has to spread it over the
  // others.
  await page.getByLabel('Digit 1').fill((await world.letters())[0]!.code!)
  await button(page, 'Confirm').click()
  await setPassword(page, 'Change the password')
  await enter('246810')
  await expect(toast(page, 'Password saved')).toBeVisible()

  await world.signIn('lena')
  await page.goto(PAGE)
  await expect(page).toHaveURL(/dashboard$/)
  // Being sent to the dashboard only hides the page. The direct call checks that the server
  // refuses this user too.
  const answer = await askDirectly(page, 'user/payment_settings')
  expect(await answer.json()).toMatchObject({ code: 1003 })
})

test('the guide stays in view, and a German company starts on Wire @phone', async ({ page, world }) => {
  await world.signIn('ida')
  // The country has to be stored before the page opens, since the form takes its first payout
  // channel from it.
  await askDirectly(page, 'user/save_company_detail&country=6')
  await page.goto(PAGE)
  // A ratio of 1 asks for the whole popover to be within the phone's screen, not just a part of
  // it.
  await expect(page.locator('.el-popover', { hasText: 'lacks tax information' })).toBeInViewport({ ratio: 1 })
  await button(page, 'OK').click()
  await button(page, 'Bank account').click()
  await expect(page.locator('.form-field', { hasText: 'Payout channel' })).toContainText('Wire')
  await select(page, 'Payout threshold', '$1000')
  await fill(page, {
    'Bank name': 'Elbe Bank',
    'Account holder': 'Ida Brandt',
    'Account number': '532013000',
    'SWIFT code': 'ELBEDEHH',
    IBAN: 'DE89370400440532013000',
    'Bank address': 'Kai 1',
    'Billing name': 'Ida Brandt',
  })
  await button(page, 'Add a tax form').click()
  await page.getByRole('button', { name: /^Form: W-9/ }).click()
  // Refuses the first save only. The second follows without touching the form again.
  await world.fault(ADD, { mode: 'refuse', message: 'Not now', times: 1 })
  await saveBank(page)
  await expect(toast(page, 'Not now')).toBeVisible()
  await saveBank(page)
  await acknowledge(page)
  const [refused, saved] = await world.log(ADD)
  // Equal inputs show that the refusal cost the form none of its values. The next check then makes
  // sure that they were the right ones.
  expect(saved!.input).toEqual(refused!.input)
  expect(saved!.input).toMatchObject({ payment_channel: 'Wire', bank_country_id: '6', tax_new_id: '401' })
})
