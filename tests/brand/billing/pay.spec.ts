import { readSheet } from 'read-excel-file/node'
import { expect, test } from '../../support/world'
import { europe, tabOf } from '../partners/support'
import {
  approve,
  balance,
  bill,
  button,
  card,
  confirm,
  find,
  openBill,
  payDialog,
  topUp,
  typeCard,
} from './support'

test('bills, a prepayment and a bonus are paid, each once', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await page.getByRole('link', { name: /bills are not paid/ }).click()
  await openBill(page, 'Campaign support')
  await expect(confirm(page)).toHaveText('Pay $150.00')
  await confirm(page).dblclick()
  await expect(bill(page, 'Campaign support')).toContainText('Paid')
  await expect(balance(page)).toContainText('$262.60')
  expect(await world.log('account/payForPayment')).toMatchObject([
    { input: { payment_method: 'balance', payment_type: 'support_fee' } },
  ])

  await world.fault('payment/remote_pay_method_list', { mode: 'refuse', message: 'Not now', times: 1 })
  await openBill(page, 'Deal Lantern')
  await button(payDialog(page), 'Try again').click()
  await expect(card(page, '1881').getByRole('radio')).toBeChecked()
  await expect(payDialog(page).getByRole('radio', { name: /Available/ })).toBeDisabled()
  await expect(confirm(page)).toHaveText(/Pay \$1,312\.3\d/)
  await page.keyboard.press('Escape')

  await page.getByRole('link', { name: 'Dashboard' }).click()
  await expect(page.getByText('Balance is low: $262.60')).toBeVisible()
  await page.getByRole('link', { name: /prepayment is not paid/ }).click()
  await expect(balance(page)).toContainText('$262.60')
  await button(page, 'Pay').click()
  await confirm(page).click()
  await expect(balance(page)).toContainText('$550.00')

  await page.goto('/brand/partners/publisher-detail/70384')
  await button(page, 'Bonus').click()
  await page.getByLabel('Amount').fill('20')
  await page.getByLabel('Remark').fill('Thanks')
  await button(page, 'Go to payment').click()
  await expect(confirm(page)).toBeVisible()
  await world.settled()
  // Whoever read "try again" now would pay twice.
  await world.fault('user/userInfo', { mode: 'error', times: 1 })
  await confirm(page).click()
  await expect(payDialog(page)).toBeHidden()
  await world.settled()
  expect(await page.locator('.el-message', { hasText: /again/ }).count()).toBe(0)
  await page.getByRole('link', { name: 'Payments' }).click()
  await expect(await find(page, 'Thanks')).toContainText('-$24.00')
})

test('a new card tops up after others were refused, and becomes the default', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/billing')
  await topUp(page, '1000')
  await button(page, 'Use a new card').click()
  const refusal = payDialog(page).getByRole('alert')
  await typeCard(page, '4000000000000002')
  await confirm(page).click()
  await expect(refusal).toContainText('was refused')

  // Once stored it is paid with as it is, not stored again.
  await typeCard(page, '4000000000000341')
  await confirm(page).click()
  await expect(refusal).toContainText('was declined')
  await expect(card(page, '0341').getByRole('radio')).toBeChecked()
  await confirm(page).click()
  await expect.poll(async () => (await world.log('account/createDeposit')).length).toBe(2)
  expect(await world.log('payment/add_pay_method')).toHaveLength(1)

  await button(page, 'Use a new card').click()
  await expect(refusal).toBeHidden()
  await typeCard(page, '4000002500003155')
  await confirm(page).click()
  await button(page, 'Later').click()
  await expect(card(page, '3155').getByRole('radio')).toBeChecked()
  expect(await world.log('account/createDeposit')).toHaveLength(2)
  await confirm(page).click()
  await page.getByPlaceholder('verification code').fill((await world.letters())[0]!.code!)
  await button(page, 'Verify').click()
  await expect(balance(page)).toContainText('$1,412.60')
  expect(JSON.stringify(await world.log())).not.toContain('40000025')

  await button(page, 'Payment methods').click()
  await button(card(page, '1881'), 'Delete').click()
  await expect(page.getByText('The default card cannot be deleted')).toBeVisible()
  await button(card(page, '3155'), 'Edit').click()
  await page.getByText('Make it the default').click()
  await button(page, 'Save').click()
  await expect(card(page, '3155')).toContainText('Default')

  await world.fault('payment/update_pay_auto', { mode: 'refuse', message: 'Not now', times: 1 })
  await card(page, '3155').locator('.el-switch').click()
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(card(page, '3155').getByRole('switch')).toBeChecked()
  await card(page, '3155').locator('.el-switch').click()
  await expect(card(page, '3155').getByRole('switch')).not.toBeChecked()

  await button(card(page, '1881'), 'Delete').click()
  await button(page.getByRole('dialog', { name: 'Delete this card?' }), 'Delete').click()
  await expect(card(page, '1881')).toBeHidden()
})

test('PayPal moves money only on approval, and once', async ({ page, context, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/billing')
  await openBill(page, 'Campaign support')
  await button(page, /PayPal/).click()
  await button(page, 'Cancel').click()
  await expect(page.getByRole('heading')).toHaveText('The payment was cancelled')
  await button(page, 'Go to payments').click()
  await expect(await find(page, 'Campaign support')).toContainText('Unpaid')
  await page.close()

  const euro = await tabOf(context, europe)
  await euro.goto('/brand/billing')
  await topUp(euro, '100')
  await expect(button(payDialog(euro), /Pay|Total/)).toHaveText([/PayPal.*€104\.99/])
  await button(euro, /PayPal/).click()
  await approve(euro)
  await expect(euro.getByRole('heading')).toHaveText('The payment is made')
  await euro.reload()
  await button(euro, 'Go to payments').click()
  await expect(balance(euro)).toContainText('€2,480.00')
})

test('a Shopify store grants its token anew and pays through Shopify', async ({ page, world }) => {
  await world.signIn('felix')
  await page.goto('/a/shopify_store/revoke?brand=12960')
  await button(page, 'Go to Shopify').click()
  await page.getByRole('link', { name: 'Allow' }).click()
  await page.getByRole('link', { name: 'Payments' }).click()
  await openBill(page, 'Platform fee')
  await expect(button(payDialog(page), /Total/)).toHaveText([/Shopify/])
  await button(page, /Shopify/).click()
  await approve(page)
  await expect(page.getByText('Your payment is being confirmed')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page).toHaveURL('/brand/billing')
  await expect(await find(page, 'Platform fee')).toContainText('Paid')
})

test('nothing is paid without its own quote, nor twice for want of an answer', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/billing')
  const late = await world.hold('account/getPaymentPayAmount')
  await openBill(page, 'Deal Lantern')
  await late.arrived()
  await button(payDialog(page), /Close/).click()
  await world.fault('account/getPaymentPayAmount', { mode: 'refuse', message: 'No price today', times: 1 })
  await openBill(page, 'Campaign support')
  await expect(payDialog(page)).toContainText('No price today')
  await expect(button(payDialog(page), /Pay|Total/)).toHaveCount(0)
  await button(page, 'Try again').click()
  await expect(confirm(page)).toHaveText('Pay $150.00')
  await late.release()
  await expect(confirm(page)).toHaveText('Pay $150.00')

  await page.route(
    '**/payForPayment',
    (route) =>
      route.fulfill({ json: { code: 0, data: { mode: 'redirect', payment_url: 'javascript:alert(1)' } } }),
    { times: 1 },
  )
  await button(page, /PayPal/).click()
  await expect(payDialog(page).getByRole('alert')).toContainText('cannot be opened')

  // Nor does anything say "try again" beside it: neither the payment's own failure nor the reloaded account's.
  const told = page.locator('.el-message:not(.el-message-fade-leave-active)')
  await world.fault('*', { mode: 'error' })
  await confirm(page).click()
  await expect(payDialog(page)).toContainText('may have gone through')
  await expect(confirm(page)).toBeHidden()
  await world.settled()
  expect(await told.allTextContents()).toEqual([])
  await button(payDialog(page), 'Close').click()
  await button(page, 'Try again').click()
  await expect(told).toHaveText(/Network error/)
})

test('exports and invoices hold what was ticked, and a refusal saves nothing', async ({ page, world }) => {
  const saved: string[] = []
  page.on('download', (file) => saved.push(file.suggestedFilename()))
  async function download(what: string) {
    await button(page, 'Export').click()
    await page.getByRole('menuitem', { name: what }).click()
  }
  await world.signIn('nora')
  await page.goto('/brand/billing')
  const ticked = ['Deal Lantern', 'Kettle Notes', 'Campaign support']
  for (const text of ticked) await bill(page, text).getByRole('checkbox').click()

  await world.fault('account/billing_list', { mode: 'refuse', message: 'No export today', times: 1 })
  await download('List of bills')
  await expect(page.getByText('No export today')).toBeVisible()
  const sheet = page.waitForEvent('download')
  await download('List of bills')
  const [, ...rows] = await readSheet(await (await sheet).path())
  expect(rows.map((row) => row[1])).toEqual(ticked.map((text) => expect.stringContaining(text)))

  await button(bill(page, 'Deal Lantern'), 'Proforma invoice').click()
  await button(page, 'With the fee').click()
  await expect
    .poll(() => saved)
    .toEqual([
      expect.stringMatching(/^payment_history_\d{8}\.xlsx$/),
      expect.stringMatching(/^Payment Proforma Invoice_\d{8}_\d{6}\.pdf$/),
    ])
  await button(page.getByRole('dialog'), /Close/).click()

  await bill(page, 'Deal Lantern').getByRole('checkbox').click()
  await download('Invoices')
  await expect(page.getByText(/Invoices.*being prepared/s).first()).toBeVisible()
})
