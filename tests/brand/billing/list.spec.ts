import { readSheet } from 'read-excel-file/node'
import { expect, test } from '../../support/world'
import { approve, bill, button, find, openBill, payDialog } from './support'

test('filters narrow the bills, and all that match are exported', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/billing')
  await bill(page, 'Unpaid').getByRole('checkbox').click()
  await button(page, 'Status').click()
  await page.getByRole('option', { name: 'Paid', exact: true }).click()
  await page.keyboard.press('Escape')
  await expect(bill(page, 'Unpaid')).toBeHidden()
  // Ticks don't outlast the list that they were set in.
  await expect(button(page, 'Export')).toBeHidden()

  await bill(page, 'Paid').getByRole('checkbox').click()
  await page.getByText('All that match').click()
  const saved = page.waitForEvent('download')
  await button(page, 'Export').click()
  await page.getByRole('menuitem', { name: 'List of bills' }).click()
  const [, ...rows] = await readSheet(await (await saved).path())
  expect(rows.length).toBeGreaterThan(10)
  await expect(page.getByText(`(${rows.length})`)).toBeVisible()
  const { input } = (await world.log('account/billing_list')).at(-1)!
  expect(input).toEqual(expect.objectContaining({ paid_status: 'paid', is_export: '1' }))
  expect(input).not.toHaveProperty('ids')

  await button(page, /^Clear/).click()
  await openBill(page, 'Campaign support')
  await expect(button(payDialog(page), /Alipay/)).toContainText('¥')
  await button(page, /Alipay/).click()
  await button(page, 'Cancel').click()
  await expect(page).toHaveURL(/\/brand\/billing(?!.*payment_failed)/)
  await openBill(page, 'Campaign support')
  await button(page, /Alipay/).click()
  await approve(page)
  await expect(page.getByText('Your payment is being confirmed')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(await find(page, 'Campaign support')).toContainText('Alipay')
})
