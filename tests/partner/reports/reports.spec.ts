/*
 * Compares the partner's figures across the dashboard, the performance report and the
 * transactions, and checks that filters, sorting and columns last while moving between them.
 * Figures are kept as the text on the page, so equal sums also mean equal formatting.
 * `expectAsked` ties each step to the request it should cause, and `world` holds or refuses
 * answers to test late and failed ones.
 */
import { readSheet } from 'read-excel-file/node'
import { content, pull } from '../../app/support'
import { expect, test } from '../../support/world'
import { button, day, downloaded, expectAsked, figure, lastMonthPage, rows, select } from './support'

const REPORT = 'reports/report_information'
const TRANSACTIONS = 'reports/transaction'

test('dashboard, performance and transactions add up', async ({ page, world }) => {
  // Reads both figures at once and without retrying. Where the page may still be loading, it is
  // therefore wrapped in `expect.poll`.
  const sums = () =>
    Promise.all(['Orders', 'Estimated commission'].map((label) => figure(page, label).innerText()))
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page.locator('.el-segmented').getByText('Last 30 days').click()
  // 29 days back, with today counted, makes the 30 days of the label.
  await expectAsked(page, world, 'dashboard/performance', { startdate: day(29) })
  const dashboard = await sums()

  await page.goto(lastMonthPage)
  await expect.poll(sums).toEqual(dashboard)
  // Grouping only cuts the same orders differently, so the sums must equal the dashboard's each
  // time.
  for (const [name, groupby] of Object.entries({ Channel: 'mediumid', Brand: 'mid' })) {
    await select(page, 'Group by', name)
    await button(page, 'Search').click()
    await expectAsked(page, world, REPORT, { groupby, order_field: 'aff_cmsn' })
    expect(await sums()).toEqual(dashboard)
  }

  const cells = await rows(page).first().locator('td').allInnerTexts()
  await rows(page).first().getByRole('button').click()
  await expect(page).toHaveURL(/reports\/transactions$/)
  // The third and sixth cells of the row, its orders and its commission, must be the sums of the
  // transactions behind it.
  await expect.poll(sums).toEqual([cells[2], cells[5]])
  // The clear button of the select shows only while the pointer is over the field.
  await page.locator('.form-field', { hasText: 'Brand' }).hover()
  await page.locator('.el-select__clear').click()
  await button(page, 'Search').click()
  await expect.poll(sums).toEqual(dashboard)
  await select(page, 'Currency', 'EUR')
  await button(page, 'Search').click()
  await expect(figure(page, 'Estimated commission')).toContainText('€')
  // `slice(1)` drops the currency sign: "$12.50" leaves "12.50". The number itself must change,
  // not just the sign before it.
  await expect(figure(page, 'Estimated commission')).not.toContainText(dashboard[1]!.slice(1))
})

test('sort and columns hold over pages, the export has every row, and the latest answer wins', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto(lastMonthPage)
  await page.locator('thead').getByRole('button', { name: 'Clicks' }).click()
  await expectAsked(page, world, REPORT, { order_field: 'total_click' })
  await button(page, 'Columns').click()
  for (const name of ['All', 'EPC', 'Approval Rate'])
    await page.locator('.column-list').getByText(name, { exact: true }).click()
  await page.keyboard.press('Escape')
  // Typed but never searched: the page turn below must send an empty `tag`.
  await page.getByLabel('UID', { exact: true }).fill('typed')
  await page.getByRole('listitem', { name: 'page 2' }).click()
  const turned = { order_field: 'total_click', order_seq: 'desc', page: '2', tag: '' }
  await expectAsked(page, world, REPORT, turned)
  // Emptied again so that the later searches do not pick it up.
  await page.getByLabel('UID', { exact: true }).clear()
  // The choice of columns must still hold on page 2.
  await expect(page.locator('thead th')).toHaveCount(8)
  // The total is the last word of the pager's text: "1-20 of 30" gives 30. The exported sheet has
  // one row more, its heading.
  const total = Number((await page.locator('.pager > span').innerText()).split(' ').at(-1))
  expect(await readSheet(await downloaded(page, 'Export'))).toHaveLength(total + 1)

  const all = await figure(page, 'Orders').innerText()
  // The answer for "Declined" is kept back until "All" has been pressed, so it arrives after its
  // filter was given up. The figure must still be the one for "All".
  const former = await world.hold(REPORT)
  await button(page, 'Declined').click()
  await former.arrived()
  await button(page, 'All').click()
  await former.release()
  await expectAsked(page, world, REPORT, { status: '' })
  await expect(figure(page, 'Orders')).toHaveText(all)

  await world.fault(REPORT, { mode: 'refuse', message: 'Not now', times: 1 })
  await button(page, 'Pending').click()
  await expect(page.getByText('Not now')).toBeVisible()
  // A refused request leaves no figure at all, as the old one would belong to another status.
  await expect(figure(page, 'Orders')).toHaveCount(0)
  await button(page, 'Try again').click()
  await expectAsked(page, world, REPORT, { status: 'pending', startdate: day(29) })
  // The button in the total row must carry the status and the dates over to the transactions.
  await page.locator('.is-total').getByRole('button').click()
  await expectAsked(page, world, TRANSACTIONS, { status: 'pending', startdate: day(29) })
})

test('a sub-user reads the Amazon transactions, which end in the general ones, and no Amazon report', async ({
  page,
  world,
}) => {
  await world.signIn('lena')
  await page.goto('/partner/reports/amazon-transactions')
  await page.locator('form .qx-filter').click()
  await page.getByText('Last 30 days').click()
  await button(page, 'Search').click()
  await expectAsked(page, world, TRANSACTIONS, {
    startdate: day(29),
    order_type: ['amz_attribution', 'amz_affiliate_vantor'],
  })
  // An array asks for exactly ten cells, each matching its own pattern.
  await expect(rows(page).locator('td:last-child')).toHaveText(Array<RegExp>(10).fill(/Amazon/))
  await page.locator('.form-field', { hasText: 'Order Type' }).hover()
  await page.locator('.el-select__clear').click()
  await expect(page).toHaveURL(/reports\/transactions$/)
  // Clearing the order type leads to the general transactions, which start from today and not from
  // the 30 days chosen before.
  await expectAsked(page, world, TRANSACTIONS, { startdate: day(0) })
  expect((await world.log(TRANSACTIONS)).at(-1)!.input).not.toHaveProperty('order_type')
  await page.goto('/partner/amazon-reports')
  await expect(page).not.toHaveURL(/amazon-reports/)
})

test('the kept transactions are those of the row opened last, and filters outlast the window @phone', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto(lastMonthPage)
  await button(page, 'Filters').click()
  await select(page, 'Currency', 'EUR')
  await button(page, 'Search').click()
  await expectAsked(page, world, REPORT, { payment_currency: 'EUR' })
  // `nth` counts from 0, so these are the second and third rows. Each row stands for one day, sent
  // as both start and end. Opening two in turn shows that the second does not bring up the kept
  // page of the first.
  for (const nth of [1, 2]) {
    const startdate = (await rows(page).nth(nth).locator('td').first().innerText()).trim()
    await rows(page).nth(nth).getByRole('button').click()
    await expectAsked(page, world, TRANSACTIONS, { startdate, enddate: startdate, payment_currency: 'EUR' })
    await page.goBack()
    await expect(page.getByRole('table', { name: 'Performance' })).toBeVisible()
  }
  // Empties the log, so that the checks below see only the requests made by pulling.
  await world.clearLog()
  // The pull has to start from the top of the content.
  await content(page).evaluate((box) => box.scrollTo(0, 0))
  await pull(page, 250)
  await expectAsked(page, world, REPORT, { payment_currency: 'EUR' })
  // Only the page in view may be refreshed; the kept transactions must not ask again.
  expect(await world.log(TRANSACTIONS)).toEqual([])
  // The wider window shows the form without the "Filters" button, and the currency chosen on the
  // phone must still be set in it.
  await page.setViewportSize({ width: 1280, height: 800 })
  await expect(page.locator('form .form-field', { hasText: 'Currency' })).toContainText('EUR')
})
