import type { Locator, Page } from '@playwright/test'
import { expect } from '../../support/world'
import { box, press } from '../creatives/support'

export { box, choose, dialog, press } from '../creatives/support'

export const number = (within: Page | Locator, name: string) =>
  within.getByRole('spinbutton', { name, exact: true })

/** The kit's box is hidden behind its label. */
export const tick = (within: Locator) => within.locator('.el-checkbox').first().click()

/** From the first day that can be chosen: that day alone, or into a later month. */
export async function chooseDays(page: Page, field: string, isLong = false) {
  await page.getByRole('group', { name: field }).getByRole('button').click()
  const calendar = page.locator('.date-range')
  const days = calendar.locator('td.available:not(.disabled)')
  await days.first().click()
  if (isLong) await calendar.locator('.arrow-right').last().click()
  await days[isLong ? 'last' : 'first']().click()
  await expect(calendar).toHaveCount(0)
}

/** Chooses a place and describes a deal for it, up to the payment. */
export async function bookPlacement(page: Page) {
  await tick(page.getByRole('row').filter({ hasText: '$120.00' }))
  await press(page, 'Continue')
  const typed = {
    'Campaign name': 'Bowl week',
    'Brand name': 'Hollin',
    'Product name': 'Ash bowl',
    'Landing URL': 'https://hollinrye.example/bowls',
    'Coupon code': 'BOWL',
    Discount: '15',
    SKU: 'B-1',
    'Regular price': '40',
    'Deal price': '34',
  }
  for (const [field, text] of Object.entries(typed)) await box(page, field).fill(text)
  await chooseDays(page, 'Discount period', true)
  await press(page, 'Next')
  await press(page, 'Pay')
}

export async function addTask(page: Page, platform: string) {
  await press(page, 'Add a task')
  const drawer = page.getByRole('dialog', { name: 'Add a task' })
  await drawer.getByText('Video', { exact: true }).click()
  await drawer.locator('.el-checkbox', { hasText: platform }).click()
  await number(drawer, 'Quantity').fill('2')
  await chooseDays(page, 'Draft review')
  await chooseDays(page, 'Posting')
  await press(drawer, 'Add')
}

export async function upload(
  within: Page | Locator,
  page: Page,
  button: string,
  file: Parameters<Locator['setInputFiles']>[0],
) {
  const chooser = page.waitForEvent('filechooser')
  await press(within, button)
  await (await chooser).setFiles(file)
}
