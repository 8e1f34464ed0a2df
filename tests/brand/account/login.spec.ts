import { signInByForm } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { card, dialog, edit, fill, open, press, said, save } from './support'

test('the phone changes by two codes, the address by its link, and the password', async ({ page, world }) => {
  const lastLetter = async () => (await world.letters())[0]!
  async function typeCode(change = (code: string) => code) {
    await expect(dialog(page).getByRole('heading', { name: /^Confirm/ })).toBeVisible()
    await dialog(page).locator('input').first().focus()
    await page.keyboard.type(change((await lastLetter()).code!))
  }
  await world.signIn('nora')
  await open(page, 'login-info')
  await press(card(page, 'Phone'), 'Change')
  await press(page, 'Send a code')
  await typeCode((code) => code.replace(/\d/, (digit) => (digit === '1' ? '2' : '1')))
  await press(page, 'Next')
  await expect(page.locator('.el-message--error')).toBeVisible()
  await typeCode()
  await press(page, 'Next')
  await fill(page, { 'New number': '13900001111' })
  await press(page, 'Send a code')
  await typeCode()
  await save(page, 'Confirm')
  await expect(card(page, 'Phone')).toContainText('+ 86 13900001111')

  await press(card(page, 'E-mail'), 'Change')
  await fill(page, { 'New address': 'nora@rye.example', 'Repeat it': 'nora@rye.example' })
  await save(page, 'Send the link')
  await expect(card(page, 'E-mail')).toContainText('nora@hollinrye.example')
  await page.goto((await lastLetter()).link!)
  await expect(page.getByRole('heading').first()).toBeVisible()
  await world.settled()
  await world.signIn('nora')
  await open(page, 'login-info')
  await expect(card(page, 'E-mail')).toContainText('nora@rye.example')

  await press(card(page, 'Password'), 'Change')
  await fill(page, { 'Present password': 'Sample123' })
  await press(page, 'Next')
  await expect(dialog(page).getByLabel('New password')).toBeFocused()
  await fill(page, { 'New password': 'Other1234', 'Repeat it': 'Other1234' })
  await press(page, 'Save')
  await expect(page).toHaveURL(/brand\/login/)
  await signInByForm(page, 'nora', 'Other1234')
  await expect(page).toHaveURL('/brand/dashboard')
})

test('a refused switch turns back, and a mailbox works only with the right password', async ({
  page,
  world,
}) => {
  const mailbox = card(page, 'Sending mailbox')
  async function saveUntil(state: string) {
    await press(dialog(page), 'Save')
    await expect(async () => {
      await page.clock.fastForward(5000)
      expect(await page.getByRole('dialog').count()).toBe(0)
    }).toPass()
    await expect(mailbox).toContainText(state)
  }
  await page.clock.install()
  await world.signIn('nora')
  await open(page, 'email-setting?edit=1')
  await fill(page, {
    'E-mail address': 'hi@rye.example',
    "Sender's name": 'Rye',
    Username: 'hi',
    Password: 'wrong',
  })
  await saveUntil('refused the password')
  await edit(page, 'Sending mailbox')
  await fill(page, { Password: '*****mended' })
  await saveUntil('Active')
  await edit(page, 'Sending mailbox')
  await saveUntil('Active')
  const saves = await world.log('user/save_email_config')
  expect(saves.map(({ input }) => input.password)).toEqual(['wrong', 'mended', '******'])

  await press(mailbox, 'Send a test mail')
  await save(page, 'Send')
  expect(await world.letters()).toMatchObject([{ subject: 'Test mail' }])

  await world.fault('user/update_email_notification', { mode: 'refuse', message: 'Not now' })
  await page.locator('.el-switch').first().click()
  await expect(said(page, 'Not now')).toBeVisible()
  await expect(page.getByRole('switch', { name: 'A partner applies' })).toBeChecked()
})
