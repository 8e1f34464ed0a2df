/*
 * Drives the AI centre in a browser and checks its reports against the performance report, its
 * waiting and retry behaviour, its two languages, its PDF and its access right. The tests steer
 * time and the server: a held request shows what the page does meanwhile, a fault makes the server
 * refuse, and the request log proves what was or was not asked. Where a report is generated under
 * an installed clock, nothing advances by itself in step with real time worth waiting for, so
 * `until` pushes the clock between looks at the page.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { unmeantTexts } from '../../support/blemishes'
import { expect, test } from '../../support/world'
import { button, card, numberIn } from '../reports/support'

const AI = '/brand/ai-center'
const REPORT = 'ai_center/report'
const GENERATE = 'ai_center/generate_report'
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })
/**
 * Reads the first card for each label. The results keep the order of the labels, not of
 * completion, so two calls can be compared position by position even where the labels differ.
 */
const figures = (page: Page, ...labels: string[]) =>
  Promise.all(labels.map(async (label) => numberIn(await card(page, label).first().textContent())))

/** Moves the page's clock on until the wait has ended in this. */
const until = (page: Page, text: string) =>
  expect
    .poll(async () => {
      // Each look first jumps three seconds ahead, so a page that polls on a timer gets its next
      // answer without a real wait. The tests install the clock before they open the page, so its
      // timers belong to that clock.
      await page.clock.fastForward(3000)
      return page.getByText(text).count()
    })
    .toBeGreaterThan(0)

test('the figures are those of the performance report, and lead to their lists', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(`${AI}/affiliate-health`)
  const health = await figures(page, 'Revenue', 'Orders', 'Commissions', 'Clicks')
  const score = await page.locator('.dial b').innerText()
  // The period's dates become Unix seconds for the query. A bare date parses as midnight GMT, so
  // 2026-04-01 gives 1775001600, and adding half a day gives 1775044800.
  const days = (await page.locator('.period').innerText()).match(/\d{4}-\d\d-\d\d/g)!
  // Noon of GMT is on the same day where the brand is.
  const [from, to] = days.map((day) => Date.parse(day) / 1000 + 43_200)
  await page.goto(`/brand/reports/performance?m_id=61842&start_date=${from}&end_date=${to}`)
  // The labels differ but the positions match: Revenue is compared with Sales and Commissions with
  // Commission. Polling lets the report finish loading before the figures have to agree.
  await expect.poll(() => figures(page, 'Sales', 'Orders', 'Commission', 'Clicks')).toEqual(health)

  await page.goto(`${AI}/growth`)
  expect(await figures(page, 'Revenue', 'Orders', 'Commissions')).toEqual(health.slice(0, 3))
  await expect(page.locator('.dial b')).toHaveText(score)
  // The count must be read before the link is followed, as the growth page is gone afterwards. The
  // pager of the list then has to give the same total.
  const waiting = numberIn(await page.getByText('Partners waiting for approval').innerText())
  await page.getByRole('link', { name: /^Review/ }).click()
  await expect(page.locator('.pager')).toContainText(`of ${waiting}`)

  // The init script runs before the page's own scripts on the next load, so the growth page starts
  // with the other brand already chosen. That brand's amounts are in euros, hence no dollar sign
  // may remain.
  await page.addInitScript(() => sessionStorage.setItem('Bg-Target-Brand-Id', '11843'))
  await page.goto(`${AI}/growth`)
  await expect(page.getByText(/^Over 30 days, Revenue ranged from €/)).toBeVisible()
  await expect(page.locator('main')).not.toContainText('$')
})

test('the missing report is generated once, and the growth page is then ready', async ({ page, world }) => {
  await world.signIn('priya')
  await page.clock.install()
  await page.goto(`${AI}/growth`)
  await page.getByRole('link', { name: 'Transaction Analysis', exact: true }).click()
  // Holding the request keeps the generation unanswered while the second click of the double click
  // lands.
  const request = await world.hold(GENERATE)
  await button(page, 'Generate your first analysis').dblclick()
  // This hold is set before the generation is released, so the report request that follows cannot
  // slip through first.
  const poll = await world.hold(REPORT)
  await request.release()
  await expect(page.getByText('Collecting performance figures')).toBeVisible()

  await page.clock.fastForward(3000)
  await poll.arrived()
  // The log is emptied only once the poll has arrived, so anything found in it later is a further
  // request. Five more seconds pass with the poll unanswered, and no second one may start.
  await world.clearLog()
  await page.clock.fastForward(5000)
  expect(await world.log(REPORT)).toEqual([])
  await poll.release()
  await until(page, 'Void Diagnosis')
  await page.goBack()
  await expect(heading(page, 'Priority actions')).toBeVisible()
})

test('failures offer the right retry, and leaving ends the wait', async ({ page, world }) => {
  await world.signIn('felix')
  await page.clock.install()
  // Only one request is refused, so the Retry below reaches the report again.
  await world.fault(REPORT, { mode: 'refuse', message: 'Closed for today', times: 1 })
  await page.goto(`${AI}/affiliate-health`)
  await expect(page.locator('main')).toContainText('Closed for today')
  await button(page, 'Retry').click()
  await button(page, 'Generate your first analysis').dblclick()
  await until(page, "The report couldn't be generated")
  // Matching an array also checks its length, so the double click must have led to exactly one
  // generation request.
  expect(await world.log(GENERATE)).toMatchObject([{ input: { page_type: 'affiliate_health' } }])
  await button(page, 'Retry').click()
  await until(page, 'Commission Efficiency')

  await page.getByRole('link', { name: 'Partner analysis' }).click()
  await expect(page.getByText('No report yet')).toBeVisible()
  // Refused polls end no wait.
  await world.fault(REPORT, { mode: 'refuse', message: 'Busy' })
  await button(page, 'Generate your first analysis').click()
  await expect(page.getByText('This takes a few minutes')).toBeVisible()
  await page.getByRole('link', { name: 'Growth', exact: true }).click()
  await expect(page.getByText("isn't ready yet")).toBeVisible()
  // Requests still under way have to end before the log is cleared, or they would count as polls
  // made after leaving. The ten seconds that follow would otherwise be time enough for several.
  await world.settled()
  await world.clearLog()
  await page.clock.fastForward(10_000)
  await world.settled()
  expect(await world.log(REPORT)).toEqual([])
})

test('a brand without orders reads zeros @phone', async ({ page, world }) => {
  await world.signIn('lou')
  await page.clock.install()
  for (const address of [
    'affiliate-health',
    'transaction-analysis',
    'partner-analysis',
    'product-analysis',
    'growth',
  ]) {
    await page.goto(`${AI}/${address}`)
    // The growth page has no such button to press here. It comes last, when the four reports
    // before it have been generated.
    if (address !== 'growth') await button(page, 'Generate your first analysis').click()
    await until(page, 'No order came in these 30 days')
    expect(await unmeantTexts(page)).toEqual([])
  }
})

test('a report is read in both languages, and saved as one page', async ({ page, world }) => {
  const script = '<img src=x onerror=alert(1)>'
  // Puts markup in place of the first name in each report answer. The markup holds no double
  // quote, so the JSON stays valid.
  await page.route('**/ai_center/report*', async (route) => {
    const response = await route.fetch()
    await route.fulfill({
      response,
      body: (await response.text()).replace(/"name":"[^"]+"/, `"name":"${script}"`),
    })
  })
  // Collects the address of every request from before sign-in on, so that the check before the
  // export can show that nothing with "pdf" in its address was loaded early.
  const scripts: string[] = []
  page.on('request', (request) => scripts.push(request.url()))
  await world.signIn('nora')
  await page.goto(`${AI}/partner-analysis`)
  await expect(page.getByRole('cell', { name: script })).toBeVisible()
  await button(page, 'Pending Approval').click()
  await expect(page.getByText(/^Over 6 months, New Partners ranged/)).toBeVisible()

  await page.getByRole('link', { name: 'Transaction analysis' }).click()
  await expect(page.getByText('Days since this report was generated: 9.')).toBeVisible()
  await page.locator('.el-segmented').getByText('Revenue').click()
  const revenues = page.getByRole('table', { name: 'Top Products' }).locator('td:nth-child(4)')
  const sorted = (await revenues.allTextContents()).map(numberIn)
  // The copy matters because sort reorders its array in place; without it the list would be
  // compared with itself and pass in any order.
  expect(sorted).toEqual([...sorted].sort((one, other) => other - one))
  await button(page, 'Void Rate').click()
  await button(page, 'Language').click()
  await page.getByRole('menuitem', { name: '中文' }).click()
  await expect(heading(page, '无效订单占比趋势')).toBeVisible()
  await expect(page.getByText(/单 New，无需商家审核/)).toBeVisible()

  expect(scripts.join()).not.toMatch(/pdf/i)
  // Drawing a whole report is slow on a busy machine: only the journey's own limit holds.
  const download = page.waitForEvent('download', { timeout: 0 })
  await button(page, '导出 PDF').click()
  expect((await download).suggestedFilename()).toMatch(/^ai-center-report-order_analysis-\d+\.pdf$/)
  // Latin-1 turns each byte into one character, so a binary file can be searched with a regular
  // expression.
  const pdf = await readFile(await (await download).path(), 'latin1')
  // Each page's box yields one match, so a single entry means a single page. Its width of 595
  // points is that of A4; the height is left open.
  expect(pdf.match(/\/MediaBox \[0 0 \d+/g)).toEqual(['/MediaBox [0 0 595'])

  await page.getByRole('link', { name: '增长', exact: true }).click()
  await page.getByRole('link', { name: /^联盟健康 ·/ }).click()
  await expect(page).toHaveURL(/\/zh\/.*affiliate-health/)
  await button(page, '点击').click()
  await expect(heading(page, '点击趋势')).toBeVisible()
  // The biggest slice, which got the script as its name, begins at the top.
  await page.locator('.share-ring .echarts svg').hover({ position: { x: 100, y: 18 } })
  await expect(page.locator('.share-ring .chart-tip')).toContainText(script)
})

test('without the right there is neither menu, page nor answer', async ({ page, world }) => {
  await world.signIn('theo')
  // The wait is set up before navigation so the request can't be missed. Its headers are then
  // reused, which makes the direct call go out as the page's own calls do.
  const asking = page.waitForRequest(/message\/stats/)
  await page.goto('/brand/reports/performance')
  const answer = await page.request.get('/a/ai_center/dashboard', { headers: (await asking).headers() })
  expect(await answer.json()).toMatchObject({ code: 1003 })
  await expect(page.getByRole('link', { name: 'Transactions' })).toBeVisible()
  // A count of zero would also hold on a page that is still empty, so the visible link above has
  // to come first.
  await expect(page.getByText('AI centre')).toHaveCount(0)
  await page.goto(`${AI}/growth`)
  await expect(heading(page, 'This page does not exist')).toBeVisible()
})
