/*
 * Follows orders through the transaction report: how figures and links elsewhere lead to them, how
 * they are locked, voided, edited or added, and what the list then shows. Every test starts signed
 * in as nora. Several read the count in the title before a change and compare it afterwards, so
 * they need no fixed number of orders. The local helpers take rows by position, counted from zero,
 * so the list must have loaded before they are used.
 */
import type { Page } from '@playwright/test'
import type { OrderPage } from '@/brand/reports/orders/orders.api'
import { expect, test } from '../../support/world'
import { button, card, choose, expectAsked, linesOf, numberIn, rows } from './support'

const PAGE = '/brand/reports/transaction'
/** Of all partners: thousands on any day, while a single partner may not fill a page. */
const PENDING = `${PAGE}?m_id=61842&trans_status=new`
/**
 * Asked for when all pages are selected; rows ticked one by one go through a different action.
 */
const ALL = 'transaction/batch_sku_edit_status_all'
const title = (page: Page) => page.getByRole('heading', { name: /^(Details|Orders) \(/ })
/**
 * Writes a count as the title does: 1234 becomes "(1,234)".
 */
const counted = (count: number) => `(${count.toLocaleString('en-US')})`
const tick = (page: Page, nth: number) => rows(page).nth(nth).getByRole('checkbox')
/**
 * The checkbox in the table head comes first; a second click then extends the selection to all
 * pages.
 */
const tickAll = async (page: Page) => {
  await page.locator('thead').getByRole('checkbox').click()
  await page.getByText('All pages').click()
}
async function act(page: Page, nth: number, name: string) {
  await rows(page)
    .nth(nth)
    .getByRole('button', { name: /^Actions/ })
    .click()
  // The item is looked for in the whole page, as the menu need not be inside the row.
  await page.getByRole('menuitem', { name }).click()
}
/**
 * The field is sought in the dialog but the option in the whole page, so a list drawn outside the
 * dialog is found too.
 */
async function select(page: Page, label: string, option: string | RegExp) {
  await page.getByRole('dialog').locator('.form-field', { hasText: label }).locator('.el-select').click()
  await page.getByRole('option', { name: option }).first().click()
}

test.beforeEach(({ world }) => world.signIn('nora'))

test("a publisher's figure and a bill lead to their orders", async ({ page, context, world }) => {
  await page.goto('/brand/reports/performance')
  await choose(page, /^Arrange by/, 'Publisher')
  const figure = rows(page)
    .filter({ has: page.locator('.opener') })
    .first()
    .locator('.orders')
  const count = numberIn(await figure.textContent())
  // The tab is awaited from before the click, as it could otherwise open unnoticed.
  const opening = context.waitForEvent('page')
  await figure.click()
  const tab = await opening
  await expect(title(tab)).toHaveText(`Details ${counted(count)}`)
  await button(tab, 'Export').click()
  await expect(tab.getByText('Transactions is being prepared.')).toBeVisible()
  await tab.close()

  await page.goto('/brand/billing')
  const billed = context.waitForEvent('page')
  await page
    .getByRole('row')
    .filter({ hasText: /Commission, / })
    .first()
    .locator('.link')
    .first()
    .click()
  // The digit after the bracket must be 1 to 9, so an empty list, "(0)", fails.
  await expect(title(await billed)).toHaveText(/\([1-9]/)
  expect((await world.log('transaction/list4')).at(-1)!.input).toHaveProperty('payment_id')

  await page.goto(`${PAGE}?performance_bonus_type_id=11842004`)
  await expect(title(page)).toHaveText('Details (100)')
  await button(page, 'Remove 11842004').click()
  await expect(title(page)).not.toHaveText('Details (100)')
  await page.getByRole('link', { name: 'Transactions', exact: true }).click()
  // The menu link starts the report afresh: the filter from the address is gone, and the brand and
  // a start date are asked for.
  await expectAsked(world, 'transaction/list4', { m_id: ['61842'], trans_time_start: expect.any(String) })
})

test("a network's figure lists its orders; locking all pages spares the brand's own", async ({
  page,
  context,
  world,
}) => {
  await page.goto('/brand/tools/multi-network/performance')
  await choose(page, /^Arranged by/, 'Network')
  await expect(rows(page)).toHaveCount(2)
  const figure = rows(page).first().locator('.orders')
  const count = numberIn(await figure.textContent())
  await figure.click()
  await expect(title(page)).toHaveText(`Orders ${counted(count)}`)
  const download = Promise.race([
    page.waitForEvent('download'),
    context.waitForEvent('page').then((tab) => tab.waitForEvent('download')),
  ])
  await button(page, 'Export').click()
  // The file has one line of heads and one for each order: 250 orders make 251 lines.
  expect(await linesOf(download)).toHaveLength(count + 1)

  await page.goto('/brand/tools/multi-network/transaction')
  await button(page, /^Actions/).click()
  await page.getByRole('menuitem', { name: 'Edit' }).click()
  // An unusual amount, so that the changed order can be recognised by its cell.
  await page.getByRole('dialog').getByLabel('Sale amount').fill('777')
  await button(page, 'Update').click()
  await expect(page.getByRole('cell', { name: '$777.00' })).toBeVisible()
  await tickAll(page)
  await button(page, 'Lock').click()
  // The lock covers both networks at once, although no row was ticked singly.
  await expectAsked(world, ALL, { network_ids: '1,2', modify_status: 'effective' })
  await expect(page.locator('.status.new')).toHaveCount(0)
  await page.goto(`${PAGE}?trans_status=new`)
  // The brand's own new orders must still be there; had the lock reached them too, the title would
  // count none.
  await expect(title(page)).toHaveText(/\([1-9]/)
})

test('one SKU row is locked and the rest voided; a refusal keeps the text', async ({ page, world }) => {
  // Which orders have two SKU rows moves with the day, so all that are pending are searched.
  const asking = page.waitForRequest(/transaction\/list4/)
  await page.goto(PENDING)
  // Reuses the headers of the page's own request, so that the test can ask the same service
  // directly, for up to 500 orders at once.
  const pending = await page.request.get(
    '/a/transaction/list4?m_id[]=61842&trans_status[]=new&page_size=500',
    {
      headers: (await asking).headers(),
    },
  )
  const { data } = (await pending.json()) as { data: OrderPage }
  // sku_list can be absent. An order with exactly two SKU rows is needed, so that one can be
  // locked and the other left over.
  const order = data.data.find(({ sku_list }) => sku_list?.length === 2)!
  await page.goto(`${PAGE}?trans_keywords=${order.trans_id}`)
  await page.locator('.items').click()
  await act(page, 1, 'Lock')
  // The first status is that of the order and the next two those of its SKU rows. With one locked
  // and one pending, the order is mixed.
  await expect(page.locator('.status')).toHaveText(['Mixed', 'Locked', 'Pending'])
  await world.settled()
  // Read after the lock and before the void, so that any later drop comes from the void alone.
  const before = numberIn(await card(page, 'Commission').textContent())

  await world.fault('transaction/batch_sku_edit_status', { mode: 'refuse', message: 'Not now', times: 1 })
  // Row 0 is the order itself. Voiding it must touch only what is still pending and leave the
  // locked SKU row alone.
  await act(page, 0, 'Void')
  await select(page, 'Reason', 'Other')
  await page.getByPlaceholder('Describe the reason').fill('Never sent')
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Void' })
  await confirm.click()
  await expect(page.getByText('Not now')).toBeVisible()
  // Nothing is typed again after the refusal, so the request checked below shows that the reason
  // and its text were kept.
  await confirm.click()
  await expect(page.locator('.status')).toHaveText(['Mixed', 'Locked', 'Void'])
  await expectAsked(world, 'transaction/batch_sku_edit_status', { msg: 'Other', other_msg: 'Never sent' })
  // The card is read again and again until it falls, as its new figure arrives some time after the
  // statuses.
  await expect.poll(async () => numberIn(await card(page, 'Commission').textContent())).toBeLessThan(before)
  await page.getByRole('button', { name: 'View', exact: true }).click()
  await expect(page.getByText('Reason : Other')).toBeVisible()
})

test('all pages are locked but two exceptions, and a search ends the selection', async ({ page, world }) => {
  await page.goto(PENDING)
  await tickAll(page)
  // With all pages selected, this click takes a tick away and makes the first exception.
  await tick(page, 0).click()
  await page.locator('.btn-next').click()
  // This row was not on screen when everything was selected, so its tick shows that the selection
  // reaches beyond the first page.
  await expect(tick(page, 0)).toBeChecked()
  await world.settled()
  await tick(page, 0).click()
  await button(page, 'Lock').click()
  // Just the two exceptions are still pending, and the page has to show them although it stood on
  // the second page.
  await expect(title(page)).toHaveText('Details (2)')
  await tickAll(page)
  await page.getByLabel('Order ID or SKU').fill('HO')
  // Typing a search changes which orders "all pages" means, so the selection must end.
  await expect(page.locator('.qx-picked')).toHaveCount(0)
})

test('Messages leave the report as it is, and stay open when it tidies its address', async ({
  page,
  world,
}) => {
  const messages = page.getByRole('complementary', { name: 'Messages' })
  await page.goto(PENDING)
  await expect(rows(page)).toHaveCount(20)
  const count = numberIn(await title(page).textContent())
  await tick(page, 0).click()
  // Holding the lock lets the Messages panel be opened while the change is still on its way.
  const locked = await world.hold('transaction/batch_sku_edit_status')
  await button(page, 'Lock').click()
  await locked.arrived()
  await button(page, /^Messages/).click()
  await locked.release()
  // The filters have left the address, but the part that keeps the panel open has to stay. The
  // title below shows that the list is still filtered by them.
  await expect(page).toHaveURL(`${PAGE}?modal=msg`)
  await expect(title(page)).toHaveText(`Details ${counted(count - 1)}`)
  await messages.getByRole('button', { name: 'Close' }).click()
  await expect(messages).toBeHidden()
  await world.settled()
  // Checked a second time after the page has settled, as closing the panel could set off a late
  // reload without the filters.
  await expect(title(page)).toHaveText(`Details ${counted(count - 1)}`)

  await page.goto(`${PAGE}?modal=msg`)
  // An address with nothing but the panel in it counts as having no filters, so the usual brand
  // and start date are asked for.
  await expectAsked(world, 'transaction/list4', { m_id: ['61842'], trans_time_start: expect.any(String) })
})

test('orders are changed by file and added by hand', async ({ page, world }) => {
  await page.goto(PENDING)
  // Waits for a full page, so that two order names are there to be read.
  await expect(rows(page)).toHaveCount(20)
  const count = numberIn(await title(page).textContent())
  const [one, other] = (await rows(page).locator('.is-name').allTextContents()).map((text) => text.trim())
  await button(page, 'Update by file').click()
  const template = await page.getByRole('link', { name: 'Template for orders' }).getAttribute('href')
  expect((await page.request.get(template!)).headers()['content-type']).toContain('spreadsheet')
  // One order to lock, one to void and one number that does not exist give the three counts
  // expected in the dialog.
  const buffer = Buffer.from(`Order ID,Lock or void\n${one},lock\n${other},void\nNOPE-1,lock`)
  // The file is put straight into the input, without the system's file window, and the same one is
  // uploaded again after the cancel.
  const upload = () =>
    page
      .locator('input[type=file]')
      .first()
      .setInputFiles({ name: 'orders.csv', mimeType: 'text/csv', buffer })
  await upload()
  await expect(page.getByRole('dialog')).toContainText(/1 to void.*1 to lock.*1 rejected/)
  await button(page, 'See which').click()
  await expect(page.getByText('NOPE-1')).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click()
  await select(page, 'Reason', 'Test order')
  // The reason waits for the next upload.
  await button(page, 'Cancel').click()
  await expect(page.getByRole('dialog')).toBeHidden()
  await button(page, 'Update by file').click()
  await upload()
  await expect(page.getByRole('dialog')).toContainText('Test order')
  await button(page, 'Confirm').click()
  // Locked and voided orders both stop being pending, and the rejected line changes nothing: 5,000
  // become 4,998.
  await expect(title(page)).toHaveText(`Details ${counted(count - 2)}`)

  await button(page, 'Add order').click()
  const dialog = page.getByRole('dialog', { name: 'Manual order' })
  const add = dialog.getByRole('button', { name: 'Submit', exact: true })
  await select(page, 'Channel', /\(/)
  await dialog.getByLabel('Order ID').fill('BY-HAND')
  await dialog.getByRole('button', { name: 'Now' }).click()
  // The thousands comma must be refused as an amount; "1200" is accepted further down.
  await dialog.getByLabel('Sale amount').fill('1,200')
  await dialog.getByLabel('Comment').fill('By phone')
  await select(page, 'Commission rule', /^Default/)
  // The channel is changed after the rule was chosen, which must clear the rule. That is why the
  // alerts name it next to the amount, and why it is chosen again before the second try.
  await dialog.locator('.el-select').first().click()
  await page
    .getByRole('option', { name: /^QX\d+ \(/ })
    .nth(1)
    .click()
  await add.click()
  await expect(dialog.getByRole('alert')).toHaveText([/^Enter an amount/, 'Choose a commission rule'])
  await dialog.getByLabel('Sale amount').fill('1200')
  await select(page, 'Commission rule', /^Default/)
  await add.click()
  await expect(rows(page).filter({ hasText: 'BY-HAND' })).toContainText('$1,200.00')
  // "Now" goes out as a word and not as a time read from the browser's clock.
  await expectAsked(world, 'transaction/manual_order', { trans_time: 'now' })
})

test('recent orders each show their own row, and one is locked @phone', async ({ page, world }) => {
  await page.goto('/brand/dashboard')
  const recent = page.locator('section', { hasText: 'Recent orders' }).getByRole('listitem').getByRole('link')
  await recent.first().click()
  await expect(rows(page)).toHaveCount(1)
  // Kept for comparison: the second link must lead to a different order, not to the first one
  // again.
  const first = await rows(page).locator('.is-name').textContent()
  await page.goBack()
  await recent.nth(1).click()
  await expect(rows(page).locator('.is-name')).not.toHaveText(first!)

  await page.goto(`${PAGE}?trans_status=new`)
  await expect(rows(page)).toHaveCount(20)
  const count = numberIn(await title(page).textContent())
  await tick(page, 0).click()
  await button(page, 'Lock').click()
  await expect(title(page)).toHaveText(`Details ${counted(count - 1)}`)

  // The way back from another page finds what was asked for since the link.
  await page.goto(`${PAGE}?trans_status=new`)
  await page.getByLabel('Order ID or SKU').fill('HO1')
  // The title has to change before the page is left, which shows that the search was really
  // carried out.
  await expect(title(page)).not.toHaveText(`Details ${counted(count - 1)}`)
  await page.getByRole('link', { name: /^Messages/ }).click()
  await expect(page).toHaveURL(/inbox/)
  await page.goBack()
  await world.settled()
  // HO1 was never part of the address opened above, so the field can have it only if the search
  // was remembered.
  await expect(page.getByLabel('Order ID or SKU')).toHaveValue('HO1')
})
