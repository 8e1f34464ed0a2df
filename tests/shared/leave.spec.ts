/*
 * Leaves half-filled forms in different ways and checks when the discard question comes up and
 * what each answer does. The first test goes from an untouched text, over several cancelled
 * departures, to one that is confirmed, so its steps build on each other. The other two cover
 * cases where no question may appear: a session that has ended, and a later form after an earlier
 * one was given up.
 */
import { expect, test } from '../support/world'
import { press } from '../brand/creatives/support'

test('a long form asks before its input is lost, whichever way it is left', async ({ page, world }) => {
  const question = page.getByRole('dialog', { name: 'Discard what you entered?' })
  const subject = page.getByLabel('Subject')
  const account = page.getByRole('button', { name: /^Your account/ })
  const toDashboard = () => page.getByRole('link', { name: 'Dashboard' }).click()
  async function switchBrand() {
    await account.click()
    await page.getByRole('combobox', { name: 'Brand' }).press('ArrowDown')
    await page.getByRole('option', { name: 'Tarn & Tide' }).click()
  }
  async function signOut() {
    await account.click()
    await press(page, 'Log out')
  }
  await world.signIn('nora')
  await page.goto('/brand/newsLetters/templates?group_id=62')
  await press(page, 'New this month')

  // The editor ends every text with a line of its own.
  const text = page.getByRole('textbox', { name: 'Text', exact: true })
  // Typing a letter and deleting it leaves the text as it was, so the link to the dashboard must
  // work without a question.
  await text.press('x')
  await text.press('Backspace')
  await toDashboard()
  await expect(page).toHaveURL(/dashboard$/)
  await page.goBack()

  await subject.fill('Typed')
  // Each way out is cancelled, so the next one starts from the same form with "Typed" still in it.
  // The ways are functions, because each may begin only when its turn comes.
  for (const leave of [toDashboard, () => page.goBack(), switchBrand, signOut]) {
    await leave()
    await press(question, 'Cancel')
    await expect(question).toBeHidden()
    await expect(subject).toHaveValue('Typed')
  }
  // An empty log shows that no cancelled departure got as far as this request.
  expect(await world.log('user/myPermission')).toEqual([])
  // This is the browser's own question before unloading, not the dialog in the page. The wait must
  // begin before the reload sets it off.
  const asked = page.waitForEvent('dialog')
  // The timer lets evaluate return first; the reload then meets the browser's question without
  // holding up this call.
  await page.evaluate(() => void setTimeout(() => location.reload()))
  await (await asked).dismiss()
  await expect(subject).toHaveValue('Typed')

  await switchBrand()
  await press(question, 'Discard')
  await expect(account).toContainText('Tarn & Tide')
  await expect(page).toHaveURL(/dashboard$/)
  await expect(question).toBeHidden()
})

test('an ended session leads to sign-in without a question', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/newsLetters/sentBox/create')
  await page.getByLabel('Subject').fill('Typed')
  await page.getByRole('textbox', { name: 'Text', exact: true }).fill('Typed')
  // The session ends after both fields are filled, so there is input to lose when the next request
  // is turned away.
  await world.expire()
  await press(page, 'Send a test')
  await expect(page).toHaveURL(/\/brand\/login/)
})

test('what was given up on a kept page is not asked about on later ones @phone', async ({ page, world }) => {
  const question = page.getByRole('dialog', { name: 'Discard what you entered?' })
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page.getByRole('link', { name: 'Fennick Audio', exact: true }).click()
  await press(page.locator('section', { hasText: 'channels approved' }), 'Apply')
  await page.getByRole('textbox', { name: 'Why you?' }).fill('We cook outside.')
  await page.goBack()
  // The answer must also clear the record of unsaved input for this form, or it would still count
  // on the pages that follow.
  await press(question, 'Discard')

  await page.getByRole('button', { name: 'More' }).click()
  await page.getByRole('link', { name: 'Settings', exact: true }).click()
  await page.getByRole('textbox', { name: 'Bio' }).fill('I cook slowly.')
  await press(page, 'Save')
  await expect(page.getByText('Update Profile Success!')).toBeVisible()
  // The bio has just been saved, so nothing is left to ask about. A question here could only stem
  // from the application given up above, and would keep the dashboard from showing.
  await press(page, 'Back')
  await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible()
})
