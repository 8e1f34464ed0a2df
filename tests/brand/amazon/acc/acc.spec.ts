/*
 * Checks the creator campaign pages by comparing the same money in different places: dashboard,
 * campaign page, paged lists, uploads and bills. Most figures are read through `sales`, which
 * waits for the page to come to rest, or through `wholeColumn`, which adds up a list across its
 * pages. `sent` looks at the last request the server logged for an action, so filters are checked
 * by what they ask as well as by what appears. Uploads are measured against figures taken
 * beforehand, and faults and held requests cover refused and late answers.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../../support/axe'
import { type TestWorld, expect, test } from '../../../support/world'
import { find } from '../../billing/support'
import { amount, column, csv, dialog, downloaded, press, rowWith, total } from '../support'

const CENTRE = '/brand/campaign/acc'
const salesCard = (page: Page) => page.locator('.metrics__cell').filter({ hasText: 'Sales' })
/**
 * The pattern is tied only to the start of the label, so text after the name doesn't stop the
 * match.
 */
const filter = (page: Page, name: string) =>
  page
    .locator('.qx-filters, .tools')
    .getByRole('button', { name: new RegExp(`^${name}`) })
    .first()
    .click()
const showView = (page: Page, name: string) => page.locator('.el-segmented').getByText(name).click()
/**
 * Polls the input of the newest logged request. With nothing logged yet it is undefined, and the
 * matcher tries again.
 */
const sent = (world: TestWorld, action: string) =>
  expect.poll(async () => (await world.log(action)).at(-1)?.input)

/**
 * The order matters: the card must exist, the requests must have ended and the metrics must no
 * longer be busy. Reading earlier could return the figure from before a filter was applied.
 */
async function sales(page: Page, world: TestWorld) {
  await salesCard(page).waitFor()
  await world.settled()
  await expect(page.locator('.metrics')).toHaveAttribute('aria-busy', 'false')
  return amount(await salesCard(page).locator('.qx-metric__value').innerText())
}

/** A column over all pages of the list in sight. */
async function wholeColumn(page: Page, table: string, head: string) {
  const texts: string[] = []
  const next = page.locator('.pager .btn-next')
  for (;;) {
    // Without this wait after a click, the rows of the previous page could be read a second time.
    await expect(page.locator('.panel-state').last()).toHaveAttribute('aria-busy', 'false')
    texts.push(...(await column(page.getByRole('table', { name: table }), head)))
    if (await next.isDisabled()) return texts
    await next.click()
  }
}

test("the dashboard, a campaign's page and its lists agree", async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto(CENTRE)
  await filter(page, 'Date')
  await press(page, 'Last 6 months')
  await filter(page, 'Compare')
  await page.getByRole('option', { name: /POP/ }).click()
  await filter(page, 'Campaign')
  await page.getByRole('option', { name: '(acc-7001)' }).click()
  // The option is picked by its visible code, acc-7001, but the request has to carry the
  // campaign's own id, 301.
  await sent(world, 'amazon_acc_v3/dashboard_summary').toMatchObject({
    acc_ids: '301',
    compare_period: 'pop',
  })
  const onDashboard = await sales(page, world)
  expect(onDashboard).toBeGreaterThan(0)
  await expect(salesCard(page)).toContainText('vs $')

  await page.goto(`${CENTRE}/detail?id=301`)
  // No date is chosen here, so this is the sum the ASIN and creator lists must reach, to within
  // half a cent.
  const ever = await sales(page, world)
  // The transactions are moved to page 2 before the tab changes. If the ASIN list opened on page 2
  // as well, its total would miss the first page. Back on Transactions, page 2 must still be
  // current.
  await page.locator('.pager .btn-next').click()
  await press(page.locator('.qx-tabs'), 'ASIN')
  expect(total(await wholeColumn(page, 'ASIN list', 'Sales'))).toBeCloseTo(ever)
  await press(page.locator('.qx-tabs'), 'Creator')
  expect(total(await wholeColumn(page, 'Creator list', 'Sales'))).toBeCloseTo(ever)
  await press(page, 'Transactions')
  await expect(page.locator('.pager .is-active')).toHaveText('2')
  await filter(page, 'Date')
  await press(page, 'Last 6 months')
  // With the same campaign and the same six months, the campaign page must come to the dashboard's
  // figure. Polling covers the moment before the new filter takes hold.
  await expect.poll(() => sales(page, world)).toBe(onDashboard)

  // Only the list is refused, so its error must appear while the campaign's name stays in sight.
  await world.fault('amazon_acc_v2/detail', { mode: 'refuse', message: 'No lines today' })
  await filter(page, 'Status')
  await page.getByRole('option', { name: 'Paid' }).click()
  await expect(page.getByText('No lines today')).toBeVisible()
  await expect(page.getByText('Headphones, wave 1')).toBeVisible()
})

test('creators unfold, show their trend and lead to their partner page', async ({ page, world, context }) => {
  await world.signIn('priya')
  await page.goto(`${CENTRE}/creator`)
  await showView(page, 'Creator list')
  await page.getByRole('textbox', { name: 'Search creators' }).fill('Gadget')
  await expect(page.getByText('Showing 1 - 1 of 1', { exact: true })).toBeVisible()
  // The creator's row has a button showing 25, which unfolds the ASINs: ten on the first page,
  // with the inner pager giving the full count.
  await press(rowWith(page, 'Gadget Grove'), '25')
  await expect(page.getByRole('table', { name: 'ASIN list' }).locator('tbody tr')).toHaveCount(10)
  await expect(page.locator('.inner .pager')).toContainText('of 25')

  await press(page, 'Trend: Gadget Grove')
  await expect(dialog(page, 'Creator')).toContainText('Gadget Grove')
  // The accessibility check looks at the dialog as it stands, so its content must have finished
  // loading.
  await world.settled()
  await expectAccessible(page, '.el-dialog')
  await filter(page, 'Campaign')
  await page.getByRole('option', { name: '(acc-' }).first().click()
  // The pattern allows a single three-digit id. Two ids joined by a comma, such as 301,302, would
  // fail it.
  await sent(world, 'amazon_acc_v3/creator_detail_chart').toMatchObject({
    acc_ids: expect.stringMatching(/^3\d\d$/),
    asins: '',
  })
  // Escape puts away the open option list; the dialog itself must remain, as its clear button is
  // pressed next.
  await page.keyboard.press('Escape')
  await dialog(page, 'Creator')
    .getByRole('button', { name: /^Clear filters/ })
    .click()
  await sent(world, 'amazon_acc_v3/creator_detail_summary').toMatchObject({ acc_ids: '', start_date: '' })
  await press(dialog(page, 'Creator'), 'Close this dialog')

  await page.getByRole('textbox', { name: 'Search creators' }).clear()
  // The partner page opens in a new tab, so the wait must begin before the click.
  const opened = context.waitForEvent('page')
  await rowWith(page, 'Yes').locator('.qx-who button').click()
  await expect(await opened).toHaveURL(/publisher|influencer/)
})

test('uploaded lines reach the reports, and bad ones the error file', async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto(CENTRE)
  const before = await sales(page, world)
  const template = await page.request.get(
    '/static/template/Amazon_Creator_Connections_Upload_Transactions_V1.0.0.csv',
  )
  // Takes the header and the first data line from the served template, so the uploaded files
  // follow its columns. The empty defaults only satisfy the types if a line is absent.
  const [head = '', line = ''] = (await template.text()).split('\r\n')
  async function upload(title: string, files: ReturnType<typeof csv>[]) {
    await press(page, 'Upload')
    await dialog(page, title).locator('[type=file]').setInputFiles(files)
    // Each chosen file has its own remove button, so this count shows that the dialog has taken
    // them all before Confirm is pressed.
    await expect(page.getByRole('button', { name: /^Remove .*csv/ })).toHaveCount(files.length)
    await press(dialog(page, title), 'Confirm')
  }

  await page.goto('/brand/reports/upload-acc-transaction')
  // Three files in one go: the same line twice, the line once, and the line with a changed ASIN.
  // The bad file must fail alone without holding back the other two.
  await upload('Upload campaign files', [
    csv('two.csv', head, line, line),
    csv('one.csv', head, line),
    csv('bad.csv', head, line.replace('B0FEN', 'B0XXX')),
  ])
  await expect(page.getByRole('dialog')).toContainText(
    /2 uploaded.*1 failed.*bad\.csv: This ASIN is not in your feed/,
  )
  await page.keyboard.press('Escape')
  const errors = await downloaded(page, page.getByRole('button', { name: 'Download error file' }))
  expect(readFileSync(await errors.path(), 'utf8')).toContain('B0XXX')

  await page.getByRole('button', { name: 'Combined report' }).click()
  // One line names a known campaign and the other an unknown one, so the file is taken in part and
  // the unknown name is listed as unmatched.
  await upload('Upload a combined report', [
    csv('all.csv', head, line, line.replace('Headphones', 'Kettles')),
  ])
  await expect(rowWith(page, 'all.csv')).toContainText('Partly uploaded')
  await press(page, 'View campaigns')
  const match = dialog(page, 'Campaigns - all.csv')
  await expect(match).toContainText('acc-7001')
  await match.getByRole('button', { name: 'Unmatched' }).click()
  await expect(match).toContainText('Kettles, wave 1')
  await page.keyboard.press('Escape')

  await press(page, 'By campaign')
  await rowWith(page, 'two.csv').getByRole('link', { name: 'View transactions' }).click()
  await expect(page).toHaveURL(/acc_upload_id/)
  await expect(page.getByText('Showing 1 - 2 of 2', { exact: true })).toBeVisible()
  await page.goBack()
  await page.getByRole('link', { name: 'Amazon Creator Connections' }).click()
  // Four lines count: two from two.csv, one from one.csv and one from all.csv. At 180 each that
  // adds 720. The repeated line counts twice, while the changed ASIN and the unmatched campaign
  // add nothing.
  expect(await sales(page, world)).toBeCloseTo(before + 4 * 180)
})

// Runs the same check for two users whose bills carry different names.
for (const [user, name] of [
  ['priya', 'Creator Connections'],
  ['nora', 'Campaign support'],
] as const)
  test(`the lines of "${name}" add up to the bill, and can be narrowed`, async ({ page, world, context }) => {
    await world.signIn(user)
    await page.goto('/brand/billing')
    const bill = await find(page, name)
    // Takes the first dollar amount in the bill's text; a bill without one makes the test fail
    // here.
    const billed = amount(/\$[\d,.]+/.exec(await bill.innerText())![0])
    const opened = context.waitForEvent('page')
    await bill.locator('button.link').click()
    const detail = await opened
    expect(total(await wholeColumn(detail, 'Transactions', 'Support fee'))).toBeCloseTo(billed)

    await detail.getByRole('textbox', { name: 'Campaign, ASIN or creator' }).fill('nobody')
    await filter(detail, 'Date')
    await press(detail, 'Last 6 months')
    // Adding up the list left the pager on its last page, so page 1 in this request shows that a
    // new filter starts the list over. The start date has to be the first of a month.
    await sent(world, 'amazon_acc_v2/payment_detail').toMatchObject({
      keyword: 'nobody',
      start_date: expect.stringMatching(/-01$/),
      page_num: '1',
    })
    await expect(detail.getByRole('table')).toBeHidden()
    await detail.getByRole('button', { name: /^Clear filters/ }).click()
    await expect(detail.getByRole('table')).toBeVisible()
  })

test("a sub-account without the right reaches neither a bill's page nor its lines", async ({
  page,
  world,
}) => {
  await world.signIn('theo')
  await page.goto('/brand/billing/support-report?payment_id=1184203')
  await expect(page).not.toHaveURL(/support-report/)
  // Being sent away isn't enough: the page must not have asked for the lines on the way. The
  // direct call then goes out with the browser's cookies and must be refused as well.
  expect(await world.log('amazon_acc_v2/payment_detail')).toEqual([])
  const answer = await page.request.get('/a/amazon_acc_v2/payment_detail?payment_id=1184203')
  expect(await answer.json()).toMatchObject({ code: 1003 })
})

test("a campaign is found in the list and takes its orders, or none of a bad file's", async ({
  page,
  world,
}) => {
  await world.signIn('priya')
  await page.goto(`${CENTRE}/campaign`)
  await showView(page, 'Campaigns')
  await page.getByRole('textbox', { name: 'Campaign name or ID' }).fill('wave 23')
  await filter(page, 'Status')
  await page.getByRole('option', { name: 'Active' }).click()
  await page.getByRole('option', { name: 'Pending' }).click()
  await page.keyboard.press('Escape')
  // Both ticked states travel in one value, joined by a comma.
  await sent(world, 'amazon_acc_v2/list').toMatchObject({ keywords: 'wave 23', status: 'Active,Pending' })
  await expect(page.getByText('Showing 1 - 1 of 1', { exact: true })).toBeVisible()

  const orders = dialog(page, 'Upload Orders')
  // Both files go to the same campaign and differ only in the day, where "yesterday" is no date.
  // Both are accepted by the dialog, so the bad one shows its failure only in the upload history.
  for (const [name, day] of [
    ['bad.csv', 'yesterday'],
    ['good.csv', '2026-04-01'],
  ] as const) {
    await press(page, 'Upload Orders: Earbuds, wave 23')
    await orders
      .locator('[type=file]')
      .setInputFiles(
        csv(name, 'Date,ASIN,Creator,Clicks,Orders,Sales,Spend', `${day},B0FENUS001,Lena,40,2,180,10`),
      )
    await expect(orders).toContainText(name)
    await press(orders, 'Confirm')
    // The dialog must be gone before the next round opens it again for the second file.
    await expect(orders).toBeHidden()
  }
  // The filters leave one campaign in the list. Its $180.00 comes from the good file alone; had
  // the bad one counted too, it would read $360.00.
  await expect
    .poll(() => column(page.getByRole('table', { name: 'Campaigns' }), 'Sales'))
    .toEqual(['$180.00'])

  await page.getByRole('link', { name: 'Upload history' }).click()
  await expect(rowWith(page, 'good.csv')).toContainText('Done')
  const errors = await downloaded(page, page.getByRole('button', { name: 'bad.csv', exact: true }))
  expect(errors.suggestedFilename()).toBe('bad_error.csv')
})

test('late and refused answers show no wrong figures', async ({ page, world }) => {
  await world.signIn('priya')
  await page.goto(CENTRE)
  // A chart must be there first, so that its absence after the refused request means it was taken
  // away.
  await expect(page.locator('.chart svg').first()).toBeVisible()
  await world.fault('amazon_acc_v3/dashboard_chart', { mode: 'refuse', message: 'No chart today' })
  await press(page, 'Orders')
  await expect(page.getByText('No chart today')).toBeVisible()
  await expect(page.locator('.chart')).toHaveCount(0)

  // Holds the first ranking until Conversion has been chosen and answered. The best value then
  // starts with a digit, and releasing the late answer must not replace it with a figure from the
  // earlier choice.
  const first = await world.hold('amazon_acc_v3/campaign_ranking')
  await page.locator('main').getByRole('link', { name: 'Campaigns' }).click()
  await first.arrived()
  await press(page, 'Conversion')
  const best = page.locator('.ranking .value').first()
  await expect(best).toHaveText(/^\d/)
  await first.release()
  await expect(best).toHaveText(/^\d/)

  await showView(page, 'Campaigns')
  await world.fault('amazon_acc_v2/upload_report', { mode: 'refuse', message: 'Not now' })
  const orders = dialog(page, 'Upload Orders')
  await press(page, 'Upload Orders: Headphones, wave 1')
  await orders.locator('[type=file]').setInputFiles(csv('orders.csv', 'Date'))
  await expect(orders).toContainText('orders.csv')
  await press(orders, 'Confirm')
  await expect(page.getByText('Not now')).toBeVisible()
  // A refused upload keeps the dialog and its file, so the user can try again without choosing it
  // anew.
  await expect(orders).toContainText('orders.csv')
  await press(orders, 'Cancel')
  // After Cancel, the dialog opened for another campaign must start empty; a file carried over
  // would be sent to the wrong campaign.
  await press(page, 'Upload Orders: Earbuds, wave 2')
  await press(orders, 'Confirm')
  await expect(page.getByText('Please upload file')).toBeVisible()
})
