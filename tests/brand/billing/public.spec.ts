import { expect, test } from '../../support/world'
import { button } from './support'

test('somebody without an account pays a balance, at the second attempt', async ({ page, world }) => {
  await page.goto('/brand/partner_result?status=success&token=made-up')
  await expect(page.getByText('No payment was made')).toBeVisible()
  await expect(page.getByText('Completed')).toBeHidden()
  await page.getByRole('link', { name: 'Back to the form' }).click()

  await page.getByLabel('Payment Type').press('ArrowDown')
  await page.getByRole('option', { name: 'Accommodations' }).click()
  await page.getByRole('option', { name: 'Sponsorship' }).click()
  await page.getByRole('combobox', { name: 'Country/Region' }).fill('swe')
  await page.getByRole('option', { name: 'Sweden' }).click()
  const entries = {
    Amount: '250',
    'Contact Name': 'Sam',
    'Contact Email': 'sam@mail.example',
    'Legal Name': 'Sam AB',
    'Address 1': 'Kajen 4',
    City: 'Lund',
    State: 'Skåne',
    ZIP: '22100',
  }
  for (const [name, text] of Object.entries(entries)) await page.getByRole('textbox', { name }).fill(text)
  await button(page, 'Confirm and Pay').click()
  await button(page, 'Cancel').click()
  await expect(page.getByText('The payment was cancelled')).toBeVisible()
  await expect(page.getByLabel('City')).toHaveValue('Lund')
  await expect(page.getByText('$262.47')).toBeVisible()

  await button(page, 'Confirm and Pay').click()
  await button(page, 'Pay').click()
  await expect(page.getByText(/Transaction ID: QX\d+/)).toBeVisible()
  const sent = { input: { payment_type: '1,2', country: 'SE', payment_method: 'stripe' } }
  expect(await world.log('api/partner_payment/create')).toMatchObject([sent, sent])
  expect(await page.evaluate(() => localStorage.getItem('partner-payment-data'))).toBeNull()
})
