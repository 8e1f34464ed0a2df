/*
 * Checks the reward reports for Amazon and Walmart. The first test follows one channel through
 * rows, totals, chart and file; the second has an export refused and expects the message but no
 * download. Each signs in as a user of its own.
 */
import { expect, test } from '../../support/world'
import { button, card, choose, expectAsked, linesOf, rows, totals } from './support'

test("Amazon's bonus is filtered and exported, and a name with markup stays text", async ({
  page,
  world,
}) => {
  await world.signIn('priya')
  await page.goto('/brand/reports/brb-reports')
  const best = rows(page).first().locator('td')
  // Seeing the tags in the text shows that the name was not taken as HTML.
  await expect(best.first()).toContainText('<b>deals</b>')
  const channel = (await best.nth(1).textContent())!.trim()

  // The brackets belong to the match, so channel 12 is not mistaken for 123.
  await choose(page, /^Channel$/, `(${channel})`)
  await page.keyboard.press('Escape')
  await expect(rows(page)).toHaveCount(1)
  await expect(totals(page)).toContainText((await card(page, 'Referral bonus').textContent())!)
  await button(page, 'Page views').click()
  await expectAsked(world, 'amazon-service/brand/brb_report_chart', {
    chart_type: 'dpvs',
    publisher_site_id: channel,
  })
  await world.settled()
  await page.getByRole('img', { name: /^Page views/ }).hover()
  await expect(page.locator('.chart-tip')).toContainText('<b>deals</b>')

  // One promise serves twice: for the file's lines and then for its name.
  const download = page.waitForEvent('download')
  await button(page, 'Export').click()
  await page.getByRole('menuitem', { name: 'Export filtered' }).click()
  expect(await linesOf(download)).toEqual([expect.stringContaining('dpvs'), expect.stringContaining(channel)])
  expect((await download).suggestedFilename()).toMatch(/^Quillanderix_ReportBRB_\d{4}_\d\d_\d\d_\d{6}\.csv$/)
})

test("a refused export of Walmart's rewards says why and saves nothing", async ({ page, world }) => {
  const files: unknown[] = []
  // Listens from the start, so that a download begun at any point of the test is counted.
  page.on('download', (file) => files.push(file))
  await world.signIn('dana')
  await world.fault('walmart/wsr_export', { mode: 'refuse', message: 'Walmart has not reported yet' })
  await page.goto('/brand/reports/walmart-sales-rewards')
  await expect(card(page, 'Total rewards')).toHaveText(/^\$[1-9]/)
  await button(page, 'Export').click()
  await page.getByRole('menuitem', { name: 'Export all' }).click()
  await expect(page.getByText('Walmart has not reported yet')).toBeVisible()
  // toEqual allows no further fields, so "Export all" must send the order of sorting and no
  // filter.
  expect((await world.log('walmart/wsr_export'))[0]!.input).toEqual({
    sort: 'descend',
    sort_by: 'total_rewards',
  })
  expect(files).toEqual([])
})
