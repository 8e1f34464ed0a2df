/*
 * Checks that a partner's profile keeps what was entered through failures, reloads and slow
 * answers, and walks the other account pages on a phone. The first test fills the form once and
 * compares it with the same expected state after each disturbance. The second goes from page to
 * page through the settings menu and ends with a referral, from the copied link to the new
 * partner's row.
 */
import { fillChannel, next, signUp } from '../../auth/signup/support'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { PICTURE, button, choose, dialog, field, row, settingsMenu, toast, turn } from './support'

test('nothing typed or added is lost to a new picture or a refusal', async ({ page, world }) => {
  // The file's content is its name. Waiting for its link before returning keeps the files in the
  // order they were added.
  const addFile = async (name: string) => {
    await page
      .getByLabel('Add a file')
      .setInputFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(name) })
    await expect(page.getByRole('link', { name })).toBeVisible()
  }
  const avatar = page.locator('main .avatar img')
  // The state that must survive each failure. The list of links is exact, so the removed draft.txt
  // would make it fail if it came back.
  async function expectAllThere() {
    await expect(field(page, 'Bio')).toHaveValue('I cook slowly.')
    await expect(page.getByRole('link', { name: /\.txt$/ })).toHaveText(['rates.txt', 'readers.txt'])
    await expect(avatar).toHaveAttribute('src', /banner-audio/)
  }
  await world.signIn('ida')
  await page.goto('/partner/accounts/basic_info')
  await field(page, 'Bio').fill('I cook slowly.')
  await addFile('draft.txt')
  await button(page, 'Remove draft.txt').click()
  await button(page, 'Confirm').click()
  await addFile('rates.txt')
  await addFile('readers.txt')
  await page.getByLabel('Change the picture').setInputFiles(PICTURE)
  await expect(toast(page, 'Your picture is changed')).toBeVisible()
  // Changing the picture goes through this action. After its refusal the earlier picture must be
  // shown, not the one just chosen.
  await world.fault('user/save_company_detail', { mode: 'refuse', message: 'Not this one', times: 1 })
  await page.getByLabel('Change the picture').setInputFiles('sandbox/files/banner-home.png')
  await expect(toast(page, 'Not this one')).toBeVisible()
  await expectAllThere()

  const reply = page.locator('#auto-reply textarea')
  // An empty reply is stopped in the page. The empty log also shows that neither picture change
  // saved the unfinished form.
  await reply.fill('')
  await button(page, 'Save').click()
  await expect(toast(page, 'Write the automatic reply')).toBeVisible()
  expect(await world.log('user/save_account_detail')).toEqual([])
  await reply.fill('I answer within a day.')

  await world.fault('user/save_account_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await button(page, 'Save').click()
  await expect(toast(page, 'Not now')).toBeVisible()
  await expectAllThere()
  await button(page, 'Save').click()
  await expect(toast(page, 'Update Profile Success!')).toBeVisible()
  // Before this, the fields could merely hold what was typed. After a reload they show what was
  // stored.
  await page.reload()
  await expectAllThere()

  // It is saved by itself: nobody is asked on the way out.
  await page.getByLabel('Change the picture').setInputFiles(PICTURE)
  await expect(toast(page, 'Your picture is changed')).toBeVisible()
  await settingsMenu(page).getByRole('link', { name: 'Company' }).click()
  await expect(field(page, 'Company name')).toHaveValue('Slow Kitchen LLC')
  // Save is blocked while nothing has changed, and must be blocked again once the new city is
  // stored.
  await expect(button(page, 'Save')).toBeDisabled()
  await field(page, 'City').fill('Salem')
  await button(page, 'Save').click()
  await expect(toast(page, 'Update Profile Success!')).toBeVisible()
  await world.settled()
  await expect(button(page, 'Save')).toBeDisabled()
  await expect(field(page, 'City')).toHaveValue('Salem')

  await field(page, 'City').fill('Ely')
  // The answer that follows the save is held back while typing goes on. It then brings "Ely" to a
  // field that already reads "Elyria", and the newer text must win.
  const record = await world.hold('user/company_info')
  await button(page, 'Save').click()
  // Typing waits for the held request, or it could happen before the save and prove nothing.
  await record.arrived()
  await field(page, 'City').fill('Elyria')
  await record.release()
  await world.settled()
  await expect(field(page, 'City')).toHaveValue('Elyria')
})

test('addresses, mails and referrals on a phone @phone', async ({ page, context, world }) => {
  // On a phone the settings menu is opened by a button named after the current page, so the name
  // of the page being left is needed as well.
  async function goTo(from: string, to: string) {
    await button(page, from).click()
    await settingsMenu(page).getByRole('link', { name: to }).click()
  }
  const card = (name: string) => page.getByRole('listitem').filter({ hasText: name })
  await world.signIn('ida')
  await page.goto('/partner/accounts/basic_info#auto-reply')
  await expect(page.locator('#auto-reply')).toBeInViewport()

  await goTo('Basic information', 'Shipping address')
  await button(page, 'Add an address').click()
  // The page and its dialog both have a button of this name; the search is kept to the dialog.
  const add = dialog(page, 'New address').getByRole('button', { name: 'Add an address' })
  // The form is sent empty first, to bring up its messages.
  await add.click()
  await expect(page.getByText('Enter a postal code')).toBeVisible()
  await choose(page, 'Country', 'Canada')
  // The keys are the fields' labels, so the loop below can find each field by name.
  const typed = {
    'Full name': 'Ash Reed',
    'Phone number': '555',
    Address: '1 Elm St',
    City: 'Ely',
    State: 'BC',
    'Postal code': 'V5K',
  }
  for (const [name, text] of Object.entries(typed)) await field(page, name).fill(text)
  await expectAccessible(page, '.el-dialog')
  await add.click()
  // The card joins the parts in a fixed order: street, city, state, postal code, country.
  await expect(card('Ash Reed')).toContainText('1 Elm St,Ely,BC,V5K,Canada')
  await card('Ash Reed').getByRole('button', { name: 'Set as default' }).click()
  await expect(page.getByRole('listitem').filter({ hasText: /Default/ })).toContainText(['Ash Reed'])
  await card('Greta').getByRole('button', { name: 'Remove' }).click()
  await dialog(page, 'Remove this address?').getByRole('button', { name: 'Remove' }).click()
  await expect(card('Greta')).toBeHidden()

  await goTo('Shipping address', 'E-mail settings')
  // This refusal has no limit, so the switch must spring back to on. The log still shows that '0'
  // was sent to turn it off.
  await world.fault('user/update_notification_settings', { mode: 'refuse', message: 'Not now' })
  await turn(page, 'Invitations')
  await expect(toast(page, 'Not now')).toBeVisible()
  await expect(page.getByRole('switch', { name: 'Invitations' })).toBeChecked()
  expect((await world.log('user/update_notification_settings'))[0]!.input).toEqual({
    receive_merchant_invitation: '0',
  })

  // Without these rights the browser may refuse to let the script read the copied link.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('/partner/refer-friend')
  await button(page, 'Copy').last().click()
  await expect(toast(page, 'Copied')).toBeVisible()
  const link = await page.evaluate(() => navigator.clipboard.readText())
  expect(link).toMatch(/&type=influencer$/)
  // The link must be opened as a stranger, so ida's session is dropped first.
  await context.clearCookies()
  await page.goto(link)
  // signUp gives back an address, and the rest of the registration goes on from there.
  await page.goto(await signUp(page, world))
  await button(page, 'Social network').click()
  await next(page).click()
  await page.getByRole('textbox', { name: /^Address/ }).fill('https://www.facebook.com/ash.tide')
  await fillChannel(page, 'Picture')
  await next(page).click()
  await choose(page, 'Your country', 'Canada')
  await button(page, 'Create my account').click()
  await expect(page).toHaveURL('/partner/dashboard')
  await world.signIn('ida')
  await page.goto('/partner/refer-friend')
  // The new partner must be counted as ida's referral, which shows that the link kept its meaning
  // through the whole registration.
  await expect(row(page, 'ash')).toBeVisible()
})
