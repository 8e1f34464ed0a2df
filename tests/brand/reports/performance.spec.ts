/*
 * Drives the performance report through its figures, filters, columns, saved views and exports,
 * and checks that cards, chart, totals and rows agree. Every test starts signed in as nora.
 * Figures are read from the page and compared with later readings, so the reading must come after
 * the page has settled. Requests that a test awaits, holds or has refused are set up before the
 * action that causes them.
 */
import type { PerformanceChartStats } from '@/brand/reports/performance/performance.api'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import {
  button,
  card,
  choose,
  chooseDays,
  expectAsked,
  heads,
  linesOf,
  numberIn,
  rows,
  totals,
} from './support'

const PAGE = '/brand/reports/performance'
const LIST = 'performance/list_v2'
const STATS = 'performance/charts_stats'

test.beforeEach(({ world }) => world.signIn('nora'))

test('the dashboard, the card and the totals say the same, and a top publisher has rows', async ({
  page,
  world,
}) => {
  await page.goto('/brand/dashboard')
  await page.getByText('Yesterday', { exact: true }).click()
  // textContent reads once and does not retry, so the figure must have come to rest before it is
  // read.
  await world.settled()
  const figure = page
    .locator('.qx-strip > *')
    .filter({ hasText: 'Clicks yesterday' })
    .locator('.qx-metric__value')
  const clicks = (await figure.textContent())!.trim()
  await figure.click()
  await expect(card(page, 'Clicks')).toHaveText(clicks)
  await expect(page.getByRole('button', { name: 'Clicks', pressed: true })).toBeVisible()
  await expect(totals(page).locator('td').nth(1)).toHaveText(clicks)
  await expect(rows(page)).toHaveCount(1)

  await page.goBack()
  const top = page.locator('section', { hasText: 'Top publishers' }).getByRole('listitem').first()
  // The last child of the list item is its sales figure, and the report's card must show the very
  // same text.
  const sales = (await top.locator('> :last-child').textContent())!
  await top.getByRole('link').click()
  await expect(card(page, 'Sales')).toHaveText(sales)
  await expect(page.getByRole('button', { name: 'Sales', pressed: true })).toBeVisible()
  // Removing the chip drops the publisher, so the address is bare again and the sales are no
  // longer those of one publisher.
  await page.locator('.qx-chip').getByRole('button').click()
  await expect(page).toHaveURL(PAGE)
  await expect(card(page, 'Sales')).not.toHaveText(sales)

  await page.goto(`${PAGE}?source=notice&channel_id=5&channel_name=Gone`)
  await expect(page.locator('.qx-chip')).toHaveText('Gone (5)')
  await expectAsked(world, LIST, { source: 'notice', channel_id: '5' })
  // A link that gives a channel but no dates must be asked for as it stands, with no start date
  // added.
  expect((await world.log(LIST)).at(-1)!.input).not.toHaveProperty('start_date')
})

test('two brands are compared, and opened by publisher', async ({ page, world }) => {
  // The clock is installed before the page loads, so that it can be paused and resumed further
  // down.
  await page.clock.install()
  await page.goto(`${PAGE}?m_id=61842`)
  // The button opens once the brands are there, and then names its own.
  await choose(page, /^Brand: Hollin/, 'Hollin & Rye Europe')
  await page.keyboard.press('Escape')
  await chooseDays(page, 'Last 3 months')
  // The wait begins before the choice and is awaited after it; begun later, it could miss the
  // answer.
  const compared = page.waitForResponse(/charts_stats.*compare_period=mom/)
  await choose(page, /^Compare/, /MOM/)
  const { data } = (await (await compared).json()) as { data: PerformanceChartStats }
  await expectAsked(world, STATS, { m_id: '61842,61843' })
  await world.settled()
  // The middle month is in both periods: each point must keep the comparison of its own entry.
  await page.getByRole('img', { name: /^Clicks/ }).hover()
  const day = await page.locator('.chart-tip b').textContent()
  // The tip's bold text names the group, which finds the entry the tip should be showing. A
  // compare_num of 1234 must then read "1,234" after its compare_date.
  const entry = data.list!.find(({ group }) => group === day)!
  await expect(page.locator('.chart-tip span').last()).toHaveText(
    `${entry.compare_date} ${entry.compare_num!.toLocaleString('en-US')}`,
  )

  await choose(page, /^Arrange by/, 'Publisher')
  await expect(heads(page).first()).toHaveText('Publisher')
  const best = rows(page).first()
  // nth counts from zero and nth-child from one, so nth(2) here and td:nth-child(3) below are the
  // same column of clicks.
  const clicks = numberIn(await best.locator('td').nth(2).textContent())
  await best.getByRole('button', { name: /^Details of/ }).click()
  const channels = await page.locator('.is-child td:nth-child(3)').allTextContents()
  // The channels under a publisher must add up to its own clicks: 120 and 30 under a row of 150.
  expect(channels.reduce((sum, text) => sum + numberIn(text), 0)).toBe(clicks)

  // This is the figure for three months; it has to come back once that period is chosen again
  // below.
  const before = await card(page, 'Clicks').textContent()
  await chooseDays(page, 'Last month')
  await expect(card(page, 'Clicks')).not.toHaveText(before!)
  await world.settled()
  await button(page, /^Date/).click()
  await expect(button(page, 'Last 3 months')).toBeVisible()
  // Time stands still, so that both changes fall into the same second.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000)
  // dispatchEvent sends the click at once, without the usual wait for the button to be steady and
  // uncovered.
  await button(page, 'Last 3 months').dispatchEvent('click')
  await page.locator('.btn-next').dispatchEvent('click')
  await page.clock.resume()
  await expect(card(page, 'Clicks')).toHaveText(before!)
  // Arranged by publisher, the table has one more column at the front, so clicks are in the third
  // cell and not the second.
  await expect(totals(page).locator('td').nth(2)).toHaveText(before!)
  // Page 2 must be asked for along with the new period, so that neither change undoes the other.
  await expectAsked(world, LIST, { page_num: '2' })
})

test('an export holds the filtered rows', async ({ page }) => {
  // Needed for fastForward below, which moves the page's timers on by ten seconds instead of
  // waiting them out.
  await page.clock.install()
  await page.goto(PAGE)
  await button(page, 'Standard view').click()
  await page.getByRole('button', { name: 'Orders by device', exact: true }).click()
  await expect(rows(page)).toHaveCount(3)
  await button(page, 'Filters').click()
  await choose(page, /^Device/, 'Desktop')
  await expect(rows(page)).toHaveCount(1)
  await page
    .getByRole('dialog', { name: 'Filters' })
    .getByRole('button', { name: 'Close', exact: true })
    .click()

  await button(page, 'Export').click()
  await expect(page.getByText('Performance is being prepared.')).toBeVisible()
  await page.clock.fastForward(10_000)
  const download = page.waitForEvent('download')
  await button(page, 'Performance is ready.').click()
  // The filter for Desktop appears as "pc" in the file. Exactly two entries also means that no
  // line break follows the last row, as that would add an empty third.
  expect(await linesOf(download)).toEqual([
    'device,clicks,orders,conversion,gross_sales,total_payout',
    expect.stringMatching(/^pc,/),
  ])
})

test('my columns outlast a reload and a language; a view is saved, chosen and deleted', async ({
  page,
  world,
}) => {
  await page.goto(PAGE)
  await button(page, 'Columns').click()
  await page.locator('.column-list').getByText('EPC').click()
  // The drop lands 2 pixels below the top edge of Orders, so Quantity goes in before it. Time and
  // Clicks stay in front, which makes Quantity the third head, nth(2).
  await button(page, /^Move Quantity/).dragTo(button(page, /^Move Orders/), {
    targetPosition: { x: 8, y: 2 },
    steps: 8,
  })
  await expect(heads(page).nth(2)).toHaveText('Quantity')
  await page.reload()
  await button(page, 'Language').click()
  await page.getByRole('menuitem', { name: '中文' }).click()
  await expect(heads(page)).toContainText(['时间', '点击', '数量', '订单'])
  // The list above may match just some of the heads, so their number is checked separately.
  await expect(heads(page)).toHaveCount(11)

  await button(page, '语言').click()
  await page.getByRole('menuitem', { name: 'En', exact: true }).click()
  await choose(page, /^Arrange by/, 'Channel')
  await button(page, 'Save view').click()
  const dialog = page.getByRole('dialog', { name: 'Save this view' })
  await expect(dialog.getByLabel('Name')).toHaveValue('Report by Channel')
  await dialog.getByLabel('Name').fill('Mine')
  await expectAccessible(page)
  // Only the first save is refused. The second is pressed in the same dialog, so the name typed
  // must have outlived the refusal.
  await world.fault('performance/create_report_format', { mode: 'refuse', message: 'Not now', times: 1 })
  await dialog.getByRole('button', { name: 'Save' }).click()
  await expect(page.getByText('Not now')).toBeVisible()
  await dialog.getByRole('button', { name: 'Save' }).click()
  await expect(button(page, 'Mine')).toBeVisible()

  await page.goto('/brand/tools/multi-network/performance')
  await world.settled()
  await button(page, 'Standard view').click()
  // A view saved in one report must not be offered in another.
  await expect(page.locator('.formats li')).toHaveText(['Standard view'])

  await page.goto(PAGE)
  await button(page, 'Standard view').click()
  await page.getByRole('button', { name: 'Mine', exact: true }).click()
  // Each entry needs a head of its own, in this order, so two heads must contain "Channel".
  await expect(heads(page)).toContainText(['Channel', 'Channel', 'Clicks', 'Orders', 'Quantity'])
  await expect(heads(page).filter({ hasText: 'EPC' })).toHaveCount(0)
  await button(page, 'Mine').click()
  await button(page, 'Delete Mine').click()
  await page.getByRole('button', { name: 'Delete', exact: true }).click()
  // With the view gone, the standard one returns, still with the column order set by dragging.
  await expect(heads(page)).toContainText(['Time', 'Clicks', 'Quantity', 'Orders'])
})

test('a late answer never replaces the next period, nor does a failure keep the former', async ({
  page,
  world,
}) => {
  await page.goto(PAGE)
  await expect(totals(page)).toBeVisible()
  const late = [await world.hold(LIST), await world.hold(STATS)]
  await chooseDays(page, 'Last year')
  // Both requests for last year must be under way before the period changes, or the holds could
  // catch those for last month instead.
  for (const held of late) await held.arrived()
  await chooseDays(page, 'Last month')
  // Nothing in the main part is busy any more, so the clicks read next belong to last month.
  await expect(page.locator('main [aria-busy=true]')).toHaveCount(0)
  const clicks = await card(page, 'Clicks').textContent()
  for (const held of late) await held.release()
  await expect(card(page, 'Clicks')).toHaveText(clicks!)
  await expect(totals(page).locator('td').nth(1)).toHaveText(clicks!)

  await world.fault(STATS, { mode: 'refuse', message: 'Still counting', times: 1 })
  await chooseDays(page, 'Last 30 days')
  await expect(page.getByText('Still counting')).toBeVisible()
  // Under a new period the former figure would be wrong, so the card must vanish and not keep it.
  await expect(card(page, 'Clicks')).toHaveCount(0)
  await button(page, 'Try again').click()
  await expect(card(page, 'Clicks')).toHaveText(/[1-9]/)
})

test('choices count on "apply", and the grouping is kept @phone', async ({ page, world }) => {
  await page.goto(PAGE)
  await choose(page, /^Arrange by/, 'Channel')
  await expect(heads(page).first()).toHaveText('Channel')

  const sheet = page.getByRole('dialog', { name: 'Filters' })
  await button(page, 'Filters').click()
  await choose(page, /^Device/, 'Mobile')
  // Closing the sheet by its cross throws the choice away: Mobile must not be among the chips
  // after "Apply" further down.
  await sheet.locator('.el-drawer__close-btn').click()
  await button(page, 'Filters').click()
  await choose(page, /^Platform/, 'Website')
  await sheet.getByRole('heading').click()
  await world.settled()
  // The whole log is searched, as the choice must not have been sent in any request before
  // "Apply".
  expect(JSON.stringify(await world.log(LIST))).not.toContain('WEBSITE')
  await button(page, 'Apply').click()
  await expect(page.locator('.qx-chip:visible')).toHaveText(['Website'])
  await expectAsked(world, LIST, { channel_type: 'WEBSITE' })

  await world.settled()
  const left = async (nth: number) => (await heads(page).nth(nth).boundingBox())!.x
  const [name, figure] = [await left(0), await left(2)]
  await page.locator('.data-table').evaluate((table) => (table.scrollLeft = 200))
  // The first column stays put while the others scroll: a head at 300 moves to 100, and the name's
  // head keeps its place.
  expect([await left(0), await left(2)]).toEqual([name, figure - 200])

  await page
    .getByRole('banner')
    .getByRole('button', { name: /Performance/ })
    .click()
  await page.getByText('Brand Referral Bonus').click()
  await button(page, 'Walmart sales rewards').click()
  await expect(card(page, 'Total rewards')).toBeVisible()
  await page.goBack()
  // The grouping was chosen before leaving for another report, and must be there again on the way
  // back.
  await expect(heads(page).first()).toHaveText('Channel')
})
