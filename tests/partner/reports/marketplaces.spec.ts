/*
 * Exercises the Amazon and Walmart reports, the list of product links and the commission page.
 * Most steps change a filter, tab or column and then compare the latest request with it, or follow
 * a row to the page behind it. Refusals are set up for single requests, to show that one failing
 * part leaves the others working.
 */
import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { button, downloaded, expectAsked, figure, rows, select } from './support'

/**
 * Picks an option and returns its label, from which callers build the name of a chip or an
 * expected parameter. An empty `hasText` matches every option, so the first one is taken. Escape
 * closes the list, which would otherwise stay open over the page.
 */
async function pickFirst(page: Page, filter: string, hasText = '') {
  await page.locator('.qx-filters').getByRole('button', { name: filter }).click()
  const option = page.getByRole('listbox', { name: filter }).getByRole('option').filter({ hasText }).first()
  const label = (await option.innerText()).trim()
  await option.click()
  await page.keyboard.press('Escape')
  return label
}
const segment = (page: Page, name: string) => page.locator('.el-segmented').getByText(name, { exact: true })

async function exportFiltered(page: Page) {
  await button(page, 'Export').click()
  await page.getByRole('menuitem', { name: 'Export filtered' }).click()
}

test('Amazon’s products are filtered, charted, exported and lead to their transactions', async ({
  page,
  world,
}) => {
  const LIST = 'amazon_report/product_report'
  await world.signIn('ida')
  // Set before the page opens, so the first request for the filters fails. The table must load all
  // the same, and as the refusal counts once, the options are there when a filter is opened later.
  await world.fault('amazon_report/filter', { mode: 'refuse', message: 'No brands now', times: 1 })
  await page.goto('/partner/amazon-reports')
  await expect(page.getByText('No brands now')).toBeVisible()
  await expectAsked(page, world, LIST, { sort_field: 'sales', payment_currency: 'USD', page_size: '20' })
  // The brand comes from the table itself, so filtering by it is sure to leave rows.
  const brand = (await rows(page).first().locator('td').nth(1).innerText()).trim()
  await pickFirst(page, 'Brand', brand)
  const marketplace = await pickFirst(page, 'Marketplace')
  // The second and third characters of the label are the expected domain: "(US) Shop" would give
  // "US".
  await expectAsked(page, world, LIST, { domains: marketplace.slice(1, 3), mids: expect.any(String) })
  await button(page, `Remove ${marketplace}`).click()
  await world.fault('amazon_report/product_chart_data', { mode: 'refuse', message: 'No chart now' })
  await segment(page, 'Sales').click()
  await expect(page.getByText('No chart now')).toBeVisible()
  // Nothing may go on loading after the refused chart, and the table below must still show the
  // brand.
  await expect(page.locator('main [aria-busy=true]')).toHaveCount(0)
  await expect(rows(page).first()).toContainText(brand)

  await button(page, 'Columns').click()
  // The columns can be moved by keyboard: one step down for "Page views" lets "Add to cart" move
  // up into the third place.
  await page.getByRole('button', { name: /^Move Page views/ }).press('ArrowDown')
  await expect(page.locator('thead th').nth(2)).toContainText('Add to cart')
  const grip = (name: string) => page.getByRole('button', { name: `Move ${name}` })
  // Dropping one pixel below the upper edge of the target puts "Quantity" before "Add to cart", so
  // it takes the third place.
  await grip('Quantity').dragTo(grip('Add to cart'), { targetPosition: { x: 4, y: 1 } })
  await expect(page.locator('thead th').nth(2)).toContainText('Quantity')
  await page.keyboard.press('Escape')

  await world.fault('amazon_report/download_product_report', {
    mode: 'refuse',
    message: 'No file now',
    times: 1,
  })
  await exportFiltered(page)
  await expect(page.getByText('No file now')).toBeVisible()

  // Index 6 is the seventh column as it stands after the two moves above, so a change to those
  // moves can change what is read here. The text is taken before the click because the row is gone
  // afterwards.
  const sales = (await rows(page).first().locator('td').nth(6).innerText()).trim()
  await rows(page)
    .first()
    .getByRole('button', { name: /^View transactions/ })
    .click()
  await expect(figure(page, 'Sale amount')).toHaveText(sales)
})

test('performance by brand and week, the default channel’s sources, and Walmart alike', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/amazon-reports')
  await page.getByRole('group', { name: 'Report Type' }).getByText('Performance').click()
  await button(page, 'Arranged By').click()
  await page.getByRole('option', { name: 'Brand' }).click()
  await expectAsked(page, world, 'amazon_report/performance_report', {
    arranged_by: 'brand',
    sort_field: 'sales',
  })
  await expect(page.locator('thead th').last()).toContainText('Default commission')
  // Arranging the table by brand must not fetch the chart again. The count has to be taken before
  // "Week" is chosen, which does.
  expect(await world.log('amazon_report/performance_chart_data')).toHaveLength(1)
  await segment(page, 'Week').click()
  await expectAsked(page, world, 'amazon_report/performance_chart_data', { arranged_by: 'week' })

  await button(page, 'Sources').click()
  await expectAsked(page, world, 'amazon_report/source_report', { channel_id: '70001' })
  // A single request that already names the channel: the page may not ask once without it and then
  // again.
  expect(await world.log('amazon_report/source_report')).toHaveLength(1)

  await page.goto('/partner/walmart-reports')
  await pickFirst(page, 'Brand')
  // Picking a Walmart brand has to reach the chart as well as the table.
  await expectAsked(page, world, 'walmart_report/product_chart_data', { mids: expect.any(String) })
  await page.getByRole('group', { name: 'Report Type' }).getByText('Performance').click()
  await expect(rows(page)).toHaveCount(20)
  await exportFiltered(page)
  await expect(page.getByText('Walmart performance report')).toBeVisible()
})

test('links are listed, made anew, exported and opened; a notice shows a brand’s rates', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/amazon_product_link')
  await page.getByLabel('ASIN').fill('B0FENUS025')
  await button(page, 'Search').click()
  await expect(rows(page)).toHaveCount(1)
  await rows(page).getByRole('button').first().click()
  await expect(page.getByText('This product is no longer on offer.')).toBeVisible()
  // A part of the ASIN is enough for a search, and it goes out as typed.
  await page.getByLabel('ASIN').fill('001')
  await button(page, 'Search').click()
  await expectAsked(page, world, 'datafeed/amazon_link_list', { asin: '001' })
  await rows(page).first().getByRole('button').first().click()
  await expect(page).toHaveURL(/type=link/)
  await page.goBack()

  await select(page, 'Link type', 'Brand links')
  await button(page, 'Search').click()
  // Matches a button whose name ends in a number in brackets, such as "Shop (123)".
  await rows(page)
    .first()
    .getByRole('button', { name: /\(\d+\)$/ })
    .click()
  await select(page, 'Set-up', 'Amazon shop')
  await expectAsked(page, world, 'brand/track_code', { id: expect.anything() })
  // The new link must be finished before the dialog closes, or the next search could run too early
  // to list it.
  await world.settled()
  await button(page, 'Close this dialog').click()
  await button(page, 'Search').click()
  await expect(rows(page).first()).toContainText('/track?s=')
  // The test reads the clipboard back, which the browser allows only with this permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await rows(page).first().getByRole('button', { name: 'Copy Short link' }).click()
  await expect(page.getByText('Copied')).toBeVisible()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/track?s=')
  await segment(page, 'CSV').click()
  expect(readFileSync(await downloaded(page, 'Export'), 'utf8')).toContain('/track?s=')

  await page.getByRole('button', { name: /^Notices/ }).click()
  const notice = page.getByRole('listitem').filter({ hasText: 'changed its commission' }).first()
  // Read before the click, because the notice is left behind when its details open.
  const text = await notice.innerText()
  await notice.getByRole('button', { name: 'View details' }).click()
  await expectAsked(page, world, 'product/commission_list', {
    m_ids: expect.any(String),
    channel_id: '70001',
  })
  // The chip's closing number is cut off, so "Shop (123)" becomes "Shop", and that name must occur
  // in the notice.
  expect(text).toContain((await page.locator('main .qx-chip').innerText()).replace(/ \(\d+\)\s*$/, ''))
  await expect(page.getByRole('img', { name: /^Commission from/ }).first()).toBeVisible()

  // Refuses the filter request of the reload only, so "Try again" must bring the chart back
  // without another reload.
  await world.fault('product/commission_filter', { mode: 'refuse', message: 'No brands now', times: 1 })
  await page.reload()
  await expect(page.getByText('No brands now')).toBeVisible()
  await button(page, 'Try again').click()
  await expect(page.getByRole('img', { name: /^Commission from/ }).first()).toBeVisible()
})
