/*
 * Checks that money adds up from page to page: the balance, the payments by month, one payment and
 * the orders of a settlement. Each amount is read before its link is pressed and then compared
 * with the total on the page behind it. The second test watches the requests instead, as sorting,
 * paging, currency and search change them.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { button, downloaded, expectAsked, figure, rows, select } from '../reports/support'

const HISTORY = 'payments/withdraw'
const DETAILS = 'payments/payments_details'
const total = (page: Page) => page.locator('tr.is-total td').last()
/**
 * Reads the text once, trimmed, so it can be kept across a change of page and compared there.
 */
const textOf = async (found: ReturnType<Page['locator']>) => (await found.innerText()).trim()

test.beforeEach(({ world }) => world.signIn('ida'))

test('from the balance to the orders of a settlement, each total is the figure pressed', async ({
  page,
  world,
}) => {
  await page.goto('/partner/dashboard')
  // Taken before leaving the dashboard, since two later pages are measured against it.
  const balance = await textOf(page.locator('.balance-card .qx-money'))
  await page.locator('.balance-card').getByRole('link').click()
  await expect(figure(page, 'Available')).toHaveText(balance)
  await page.getByRole('link', { name: 'View details' }).click()
  await expectAsked(page, world, DETAILS, { is_available: '1' })
  await expect(total(page)).toHaveText(balance)
  await page.goBack()

  // Asking for a digit from 1 to 9 passes over months without a payment: "$0.00" does not match,
  // "$120.00" does.
  const month = page
    .getByRole('table', { name: 'Payments by month' })
    .getByRole('link', { name: /[1-9]/ })
    .first()
  const paid = await textOf(month)
  await month.click()
  await expectAsked(page, world, HISTORY, { type: 'paid', month: expect.any(String) })
  await expect(total(page)).toHaveText(paid)
  // A click needs exactly one match, so the chosen month must show a single link made up of digits
  // only.
  await rows(page).getByRole('link', { name: /^\d+$/ }).click()
  // The start date must go out empty: the payment alone decides which rows belong, whatever their
  // dates.
  await expectAsked(page, world, DETAILS, { payment_id: expect.stringMatching(/\d/), s_time: '' })
  await expect(total(page)).toHaveText(paid)

  await page.getByText('CSV', { exact: true }).click()
  const lines = readFileSync(await downloaded(page, 'Export'), 'utf8').split('\r\n')
  // One line is the heading, so a file of 13 lines must meet a pager that says "of 12". A line
  // break at the end of the file would add an empty line and fail.
  await expect(page.locator('.pager > span')).toContainText(`of ${lines.length - 1}`)

  // Only some rows carry a button; the first of those is the one that can be opened.
  const settlement = rows(page)
    .filter({ has: page.getByRole('button') })
    .first()
  const amount = await textOf(settlement.locator('td').last())
  await settlement.getByRole('button').click()
  await expect(figure(page, 'Estimated commission')).toHaveText(amount)
})

test('marks, pager and request agree, and a refused currency shows no amounts', async ({ page, world }) => {
  await page.goto('/partner/payments/history')
  // The same heading is pressed three times in this test: first descending, then ascending, then
  // no sorting at all.
  const head = page.locator('thead').getByRole('button', { name: 'Amount' })
  await head.click()
  await expectAsked(page, world, HISTORY, { order_field: 'amount', order_seq: 'desc' })
  await page.locator('.pager .el-select').click()
  await page.getByRole('option', { name: /25/ }).click()
  // Changing the page size must keep the sorting chosen before.
  await expectAsked(page, world, HISTORY, { order_field: 'amount', per_page: '25' })
  await head.click()
  await expectAsked(page, world, HISTORY, { order_seq: 'asc' })
  await head.click()
  // Compares the whole input, so a leftover `order_field` or `order_seq` would fail. It polls
  // because the request follows the click with some delay.
  await expect
    .poll(async () => (await world.log(HISTORY)).at(-1)!.input)
    .toEqual({ payment_currency: 'USD', page: '1', per_page: '25' })
  await expect(page.locator('th[aria-sort]')).toHaveCount(0)

  // Only the next request is refused, so "Try again" can succeed. Until then no rows may stay, or
  // dollar amounts would stand under a page set to euros.
  await world.fault(HISTORY, { mode: 'refuse', message: 'No euros now', times: 1 })
  await page.locator('.currency-select .el-select').click()
  await page.getByRole('option', { name: 'EUR' }).click()
  await expect(page.getByText('No euros now')).toBeVisible()
  await expect(rows(page)).toHaveCount(0)
  await button(page, 'Try again').click()
  await expect(total(page)).toContainText('€')

  // A page turn sends what was searched, not what was typed since.
  await page.goto('/partner/payments/details?time=2020-01-01')
  await select(page, 'Type', 'Bonus')
  await page.getByRole('listitem', { name: 'page 2', exact: true }).click()
  await expectAsked(page, world, DETAILS, { type: '', page: '2' })
  await button(page, 'Search').click()
  // A new search takes up the type chosen earlier and goes back from page 2 to page 1.
  await expectAsked(page, world, DETAILS, { type: 'bonus', page: '1' })
  await expect(rows(page).first()).toContainText('Bonus')
  await expect(rows(page).getByRole('button')).toHaveCount(0)
})
