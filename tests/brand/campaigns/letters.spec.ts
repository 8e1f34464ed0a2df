import { expect, test } from '../../support/world'
import { box, dialog, press } from './support'

test('a scheduled letter that was refused is kept, and then goes out at once', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/campaign/index/letters/3101')
  await press(page, 'Write a letter')
  await box(page, 'Subject').fill('Daylight')
  await box(page, 'Message').fill('Film before noon.')
  await press(page, 'Select all')

  await press(page, 'Schedule')
  const schedule = dialog(page, 'Schedule the letter')
  await press(schedule, 'Send')
  await expect(page.getByText('Choose a day and time')).toBeVisible()
  await schedule.getByRole('combobox').fill('03/01/2099 15:05')
  await schedule.getByRole('combobox').press('Enter')
  await schedule.getByRole('heading').click()
  await world.fault('campaign/send_newsletters', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(schedule, 'Send')
  await expect(page.getByText('Not now')).toBeVisible()
  await schedule.getByRole('button', { name: 'Close' }).click()
  await expect(schedule).toBeHidden()

  await press(page, 'Send')
  await page.getByRole('link', { name: 'Daylight' }).click()
  await expect(page.getByRole('article')).toContainText(/Marta Oyelaran.*Film before noon/)
  await page.getByRole('link', { name: 'Winter tables' }).click()
  await expect(page).toHaveURL(/overview\/3101/)
  expect(await world.log('campaign/send_newsletters')).toMatchObject([
    { input: { send_time: Date.UTC(2099, 2, 1, 20, 5) / 1000 } },
    { input: { send_time: 0, uids: '51176', send_via_brand_email: 0 } },
  ])
  expect(await world.letters()).toMatchObject([{ subject: 'Daylight' }])
})
