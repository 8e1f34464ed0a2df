/*
 * Takes inquiries about lost or wrong orders through both sides: a partner sends them, the brand
 * answers, and the partner finds the outcome. The first two tests change user midway, and the
 * order number or reason used on one side is how the row is found on the other. The local helpers
 * work on the form or dialog that is open at the time, so they must follow the step that opens it.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { button, rows } from './support'

const PAGE = '/brand/reports/transaction_inquiry'
const OWN = '/partner/payments/transaction_inquiries'
/**
 * The matched row must hold a single button, as Playwright refuses a click that fits several.
 */
const check = (page: Page, text: string) =>
  rows(page).filter({ hasText: text }).first().getByRole('button').click()
const press = (page: Page, name: string) =>
  page.getByRole('dialog').last().getByRole('button', { name, exact: true }).click()

/**
 * Only visible fields count, so a form kept hidden in the page cannot take the choice.
 */
async function select(page: Page, label: string, option: string | RegExp) {
  await page.locator('.form-field:visible', { hasText: label }).locator('.el-select').click()
  await page.getByRole('option', { name: option }).first().click()
}

async function report(page: Page, number: string, reason: string, channel: string) {
  await select(page, 'Channel', channel)
  await select(page, 'What is wrong', reason)
  // Fits the name alone or followed by " /", but not "Hollin & Rye Europe".
  await select(page, 'Brand', /^Hollin & Rye( \/|$)/)
  await page.getByLabel('Order number').fill(number)
  await page.getByLabel('Order amount').fill('80')
  await page.getByRole('button', { name: 'Next', exact: true }).click()
  // Whether other orders were tracked yesterday depends on the day.
  const [further, send] = [
    button(page, 'Mine is not listed'),
    page.getByRole('button', { name: 'Send', exact: true }),
  ]
  await expect(further.or(send)).toBeVisible()
  // isVisible looks once and does not wait, so the line above must first have seen one of the two
  // buttons.
  if (await further.isVisible()) await further.click()
  await send.click()
}

test('a partner asks, the brand adds one order and declines another, and the partner sees both', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto(OWN)
  await button(page, 'Previous inquiries').click()
  // The second cell of an earlier inquiry gives a channel that the form can offer to this partner.
  const channel = (await rows(page).first().locator('td').nth(1).textContent())!.trim()
  await button(page, 'Send an inquiry').click()
  await report(page, 'LOST-1', 'Missing order', channel)
  await press(page, 'Send another')
  // What was sent may be left at once; what is changed in it since, only after a question.
  await button(page, 'Previous inquiries').click()
  await expect(rows(page).first()).toContainText('LOST-1')
  await button(page, 'Send an inquiry').click()
  await page.getByLabel('Order number').fill('LOST-2')
  await button(page, 'Previous inquiries').click()
  // Cancel stays on the form; the next report then writes WRONG-1 over LOST-2.
  await press(page, 'Cancel')
  await report(page, 'WRONG-1', 'Wrong amount', channel)
  await press(page, 'See my inquiries')
  await expect(rows(page).first()).toContainText('WRONG-1')

  await world.signIn('nora')
  await page.goto(PAGE)
  await check(page, 'LOST-1')
  await press(page, 'Add order')
  await select(page, 'Commission rule', /^Default/)
  await press(page, 'Submit')
  await expect(page.getByText('LOST-1')).toHaveCount(0)
  await check(page, 'WRONG-1')
  await press(page, 'Decline')
  await select(page, 'Reason for declining', 'In your own words')
  await page.getByRole('textbox', { name: 'In your own words' }).fill('<script>alert(1)</script>')
  await press(page, 'Decline')
  await expect(page.getByText('WRONG-1')).toHaveCount(0)

  await world.signIn('ida')
  await page.goto(OWN)
  await button(page, 'Previous inquiries').click()
  await check(page, 'WRONG-1')
  // Had the reason been taken as HTML, its tags would be missing from the text.
  await expect(page.getByRole('dialog')).toContainText('<script>alert(1)</script>')
  await press(page, 'OK')
  // An inquiry that ended in an added order leads to the report instead of a dialog.
  await check(page, 'LOST-1')
  await expect(page).toHaveURL(/reports\/transactions/)
  await expect(rows(page)).toContainText(['LOST-1'])
})

test('a late check answers no other inquiry, and a tracked order is corrected', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(PAGE)
  // The hold is set before the click, so that the check of HO-90001 is caught and can be answered
  // after another inquiry is open.
  const late = await world.hold('transaction/lost_check')
  await check(page, 'HO-90001')
  await late.arrived()
  await page.locator('.el-dialog__headerbtn').click()
  await check(page, 'Wrong amount')
  await expect(button(page, 'Update order')).toBeVisible()
  await late.release()
  await press(page, 'Update order')
  await page.getByRole('textbox', { name: 'Order amount' }).first().fill('99')
  // Exact names heed case: "Update order" opens the form, "Update Order" sends it.
  await press(page, 'Update Order')
  await expect(page.getByText('Wrong amount')).toHaveCount(0)

  await world.signIn('ida')
  await page.goto(OWN)
  await button(page, 'Previous inquiries').click()
  const number = await rows(page).filter({ hasText: 'Wrong amount' }).locator('td').nth(5).innerText()
  await check(page, 'Wrong amount')
  await expect(rows(page)).toContainText([number])
})

test('the wizard is finished @phone', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto(OWN)
  await report(page, 'LOST-2', 'Missing order', 'QX')
  await press(page, 'See my inquiries')
  await expect(rows(page).first()).toContainText('LOST-2')
})
