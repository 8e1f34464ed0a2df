/*
 * Covers a brand's proposals to partners: sending, editing and canceling one, arranging and
 * exporting the list, countering a declined one and paying. The tests act through the drawer and
 * the table, then check the inputs recorded by world.log, the counters above the list or the file
 * saved. Several steps are refused once and repeated, which shows that a failure leaves the page
 * ready for another try. Each test signs in as nora and works on proposals already present or, in
 * the first, on one it sends.
 */
import { readFile } from 'node:fs/promises'
import type { Locator, Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { confirm } from '../billing/support'
import { box, chooseDays, dialog, discovery, filterBy, management, number, press, tick } from './support'

const counter = (page: Page, name: string) =>
  page.locator('.metrics__cell', { hasText: name }).locator('.qx-metric__value')
const rowsOf = (page: Page) => page.locator('tbody tr')
/**
 * The click toggles, so calling this twice on one picker would take the choice back.
 */
const tickFirst = (picker: Locator) => picker.getByRole('article').first().locator('.el-checkbox').click()

test('a proposal is sent, edited and canceled', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(`${discovery}/detail/4101?uid=51176`)
  await press(page, 'Send Proposal')
  const drawer = page.getByRole('dialog', { name: /Proposal$/ })
  await press(drawer, 'Send Proposal')
  // Sending the untouched drawer must stop at the page, with four required fields marked and
  // nothing logged.
  await expect(drawer.getByRole('alert').filter({ hasText: /^Required$/ })).toHaveCount(4)
  expect(await world.log('rate_card/send_proposal')).toEqual([])

  await drawer
    .getByRole('button', { name: /^Leave out/ })
    .last()
    .click()
  await number(drawer, 'Price ($)').fill('299.5')
  await chooseDays(page, 'Deadline for Review')
  await chooseDays(page, 'Deadline to Post', true)
  await press(drawer, 'Choose products')
  const products = dialog(page, 'Products')
  await tickFirst(products)
  await products
    .getByRole('article')
    .first()
    .getByRole('button', { name: /sample/i })
    .click()
  // Waits until the tile is marked, so that Save does not run ahead of the choice.
  await expect(products.getByRole('article').first().locator('.tile__mark')).toBeVisible()
  await press(products, 'Save')
  await number(drawer, 'Commission Rate').fill('7.5')
  // Turned on before the coupon fields below are filled; the edit further down turns it off again.
  await drawer.locator('.el-switch').click()
  await number(drawer, 'Coupon Discount (%)').fill('10')
  await chooseDays(page, 'Discount Duration')
  await tick(drawer, 'Content Rights')
  await drawer.locator('.creatives .plus').nth(1).click()
  const pictures = page.locator('.el-dialog:visible')
  await tickFirst(pictures)
  await pictures.locator('.dialog-buttons .el-button--primary').click()
  await expect(pictures).toHaveCount(0)

  await world.fault('rate_card/send_proposal', { mode: 'refuse', message: 'Not today', times: 1 })
  await press(drawer, 'Send Proposal')
  await expect(page.getByText('Not today')).toBeVisible()
  await press(drawer, 'Send Proposal')
  await expect(drawer).toBeHidden()
  const [refused, sent] = (await world.log('rate_card/send_proposal')).map(({ input }) => input)
  // Both attempts are logged, the refused one first. Equal inputs show that the refusal changed
  // nothing in the drawer.
  expect(sent).toEqual(refused)
  expect(sent).toMatchObject({ coupon_duration: 1, creatives: { image: { length: 1 } } })

  await page.goto(management)
  const row = rowsOf(page).first()
  await expect(row).toContainText(/Applied.*Marta Oyelaran.*Flat Fee \$499\.5.*CPS 7\.5%/s)
  await expect(counter(page, 'Applied')).toHaveText('12')
  await press(row, 'Edit Proposal')
  await press(drawer, 'Save')
  await expect(drawer).toBeHidden()
  const [edited] = await world.log('rate_card/edit_proposal')
  // An edit saved without changes must carry the values first sent. The proposal's own id is set
  // to undefined, which toEqual ignores, and the partner and card from the page address are put in
  // before comparing.
  expect({ ...edited!.input, id: undefined, uid: '51176', rate_card_id: 4101 }).toEqual(sent)

  await press(row, 'Edit Proposal')
  await drawer.locator('.el-switch').click()
  await press(drawer, 'Save')
  await expect(drawer).toBeHidden()
  // Opened once more to see that the switched-off state was saved and not just shown.
  await press(row, 'Edit Proposal')
  await expect(drawer.getByRole('switch')).not.toBeChecked()
  await press(drawer, 'Cancel')
  await press(row, 'Cancel')
  await press(page, 'Confirm')
  await expect(row).toContainText('Canceled')
  // Canceling takes the proposal out of the count, from 12 to 11.
  await expect(counter(page, 'Applied')).toHaveText('11')
})

test('the list is filtered, arranged and exported', async ({ page, world }) => {
  await world.signIn('nora')
  // Init scripts run on each load, the later reload included. The ??= writes only where nothing is
  // stored, so the order arranged in the test is not overwritten. The stored order also names a
  // column, gone, that the table must pass over.
  await page.addInitScript(
    () => (localStorage.brand_proposal_mgmt_columns_v1 ??= '{"columnOrder":["status","gone","id"]}'),
  )
  await page.goto(management)
  await filterBy(page, 'Status', 'Applied')
  await filterBy(page, 'Status', 'Completed')
  await filterBy(page, 'Partner', 'Marta Oyelaran')
  await press(page, 'Proposal ID')
  await expect(rowsOf(page)).toHaveText([/Completed.*RC600001/s, /Applied.*RC600002/s])

  async function exportFiltered() {
    await press(page, 'Export')
    await page.getByRole('menuitem', { name: 'Export with Filters' }).click()
  }
  const saved: string[] = []
  // Collects each download, so the single name expected below also shows that the refused export
  // saved no file.
  page.on('download', (file) => saved.push(file.suggestedFilename()))
  await world.fault('rate_card/proposal_list', { mode: 'refuse', message: 'Too many exports', times: 1 })
  await exportFiltered()
  await expect(page.getByText('Too many exports')).toBeVisible()
  // The wait starts before the click and is awaited after it, since a quick download could
  // otherwise be missed.
  const download = page.waitForEvent('download')
  await exportFiltered()
  expect((await readFile(await (await download).path(), 'utf8')).match(/RC\d+/g)).toEqual([
    'RC600001',
    'RC600002',
  ])
  expect(saved).toEqual([expect.stringMatching(/^RateCard_Proposals_\d{14}\.csv$/)])

  await press(page, 'Customize Columns')
  const chooser = page.locator('.column-list')
  await tick(chooser, 'Collaboration Type')
  // Status stood first in the stored order. One press of the arrow moves it below the proposal ID,
  // and the reload must keep that.
  await chooser.getByRole('listitem').first().getByRole('button').press('ArrowDown')
  await page.reload()
  await expect(page.getByRole('columnheader')).toContainText([
    'Proposal ID',
    'Status',
    'Collaboration',
    'Partner',
  ])
  await expect(page.getByRole('columnheader')).toHaveCount(12)
})

test('a declined proposal leads on to its partner', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/campaign/proposal-detail?id=600011&type=RateCard')
  await world.fault('rate_card/counter_target', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(page, 'Counter')
  await expect(page.getByText('Not now')).toBeVisible()
  // The refused call leaves the button in place, and pressing it again leads to the partner's
  // page.
  await press(page, 'Counter')
  await expect(page).toHaveURL(/influencer-detail\/51176/)
})

test('a proposal is paid once', async ({ page, world, context }) => {
  await world.signIn('nora')
  const earlier = await context.newPage()
  // Brings both tabs to the confirm step before either pays, so the earlier tab holds a proposal
  // that still looks unpaid when the other has finished.
  for (const tab of [earlier, page]) {
    await tab.goto(management)
    await box(tab, 'Search Proposal ID…').fill('600003')
    await expect(rowsOf(tab)).toHaveCount(1)
    await press(rowsOf(tab), 'Pay')
    // By card, with its fee.
    await expect(confirm(tab)).toHaveText('Pay $493.45')
  }
  await confirm(page).click()
  await expect(rowsOf(page)).toContainText('Draft Pending')
  await confirm(earlier).click()
  await expect(earlier.getByText('This cannot be done any more')).toBeVisible()

  await page.goto('/brand/billing')
  // The array allows exactly one row, so a second payment would fail here. The row shows 470.00
  // without the card fee: 493.45 less 470.00 is 23.45.
  await expect(page.getByRole('row').filter({ hasText: 'RC600003' })).toHaveText([/470\.00/])
})
