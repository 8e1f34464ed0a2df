/*
 * Tests the widgets around reports: date range, filters, charts and uploads. open signs in, fixes
 * the clock and shows one widget. The date and filter tests then choose something and compare the
 * whole query that the sample prints under "Asked for", while the chart and upload tests watch
 * requests or answer them themselves. The browser's time zone and the fixed moment are picked so
 * that its date differs from the merchant's.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { type TestWorld, expect, test } from '../support/world'

// There it is 1 April already; for the merchant, five hours behind London, it is 31 March.
test.use({ timezoneId: 'Asia/Shanghai' })
/**
 * 02:00 UTC is 10:00 on 1 April in Shanghai, but still the evening before for the merchant.
 */
const now = '2026-04-01T02:00:00Z'

async function open(page: Page, world: TestWorld, widget: string) {
  await world.signIn('nora')
  // Set before goto, so that the page already reads this time when it works out its first range.
  await page.clock.setFixedTime(now)
  await page.goto(`/brand/widgets?only=${widget}`)
}

const dates = (page: Page) => page.getByRole('button', { name: /^Date: ?[\d-]+ ~ [\d-]+$/ })
const quick = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Two months on show can both have a cell with this number; the first one in the page is taken.
 */
const day = (page: Page, name: string) => page.getByRole('gridcell', { name, exact: true }).first()
/**
 * Tries again until the whole object is equal. Parsing is part of each try, so a text that is not
 * valid JSON yet just leads to another.
 */
const expectAsked = (page: Page, asked: object) =>
  expect(async () => {
    expect(JSON.parse(await page.getByLabel('Asked for').innerText())).toEqual(asked)
  }).toPass()

test('a range of days is chosen by mouse', async ({ page, world }) => {
  await open(page, world, 'Filters')
  // 2 to 31 March is 30 days with both ends counted, and ends on the merchant's today, not on the
  // browser's.
  await expectAsked(page, { start_date: '2026-03-02', end_date: '2026-03-31' })

  await dates(page).click()
  await expect(quick(page, 'Last 30 days')).toHaveAttribute('aria-pressed', 'true')
  await expectAccessible(page, '.drop-button__panel')
  await quick(page, 'Today').click()
  await expectAsked(page, { start_date: '2026-03-31', end_date: '2026-03-31' })

  await dates(page).click()
  // The later day is clicked first, and the range still comes out in order. Both clicks land in
  // February, whose cells come first.
  await day(page, '24').click()
  await day(page, '17').click()
  await expectAsked(page, { start_date: '2026-02-17', end_date: '2026-02-24' })
})

test('a range of days is chosen by keyboard', async ({ page, world }) => {
  await open(page, world, 'Filters')
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }
  await dates(page).focus()
  await press('Enter')
  await expect(quick(page, 'Last 30 days')).toBeFocused()
  // One Tab leads from "Last 30 days" to "Last month", which is February, seen from 31 March.
  await press('Tab', 'Enter')
  await expectAsked(page, { start_date: '2026-02-01', end_date: '2026-02-28' })
  await expect(dates(page)).toBeFocused()

  await press('Enter')
  await expect(quick(page, 'Last month')).toBeFocused()
  // Tabs on until a day has the focus, so the number of buttons before the calendar does not
  // matter.
  while (!(await page.evaluate(() => document.activeElement!.matches('td')))) await press('Tab')
  // From 1 February back into January.
  await press('ArrowUp')
  await expect(page.locator('td:focus')).toHaveText('25')
  // Enter takes 25 January as the start. One day on and one week down is 26 January plus 7, so 2
  // February, which the second Enter takes as the end.
  await press('Enter', 'ArrowRight', 'ArrowDown', 'Enter')
  await expectAsked(page, { start_date: '2026-01-25', end_date: '2026-02-02' })
  await expect(dates(page)).toBeFocused()
})

test('a range of days is chosen by touch @phone', async ({ page, world }) => {
  await open(page, world, 'Filters')
  await dates(page).tap()
  await expectAccessible(page, '.el-drawer')
  await quick(page, 'Last month').tap()
  await expectAsked(page, { start_date: '2026-02-01', end_date: '2026-02-28' })

  await dates(page).tap()
  await day(page, '10').tap()
  // Turning the month must not lose the start: 10 February is already chosen when 5 March is
  // tapped.
  await page.getByRole('button', { name: 'Next Month' }).tap()
  await day(page, '5').tap()
  await expectAsked(page, { start_date: '2026-02-10', end_date: '2026-03-05' })
})

test('the filters keep what is chosen when the dates are cleared', async ({ page, world }) => {
  await open(page, world, 'Filters')
  const choose = async (filter: string, search: string, ...names: RegExp[]) => {
    await page.getByRole('button', { name: filter }).click()
    await page.getByRole('dialog', { name: filter }).getByRole('combobox').fill(search)
    for (const name of names) await page.getByRole('option', { name }).click()
    await page.keyboard.press('Escape')
  }
  await choose('Group', '', /All partners/, /Kitchen writers/)
  await choose('Channel', 'theslowkitchen.', /The Slow Kitchen/)
  await page.getByRole('button', { name: /^Clear date/i }).click()
  // The comparison covers the whole object, so the dates must be gone while the chosen groups,
  // joined by a comma, and the channel remain.
  await expectAsked(page, { partner_group: '0,2', publisher_site_id: expect.any(String) })
})

test('the charting library comes with the first chart', async ({ page, world }) => {
  const asked: string[] = []
  // Listens before the first page opens and keeps listening over the second, so the list covers
  // both.
  page.on('request', (request) => /\/plot-[^/]+\.js$/.test(request.url()) && asked.push(request.url()))
  await open(page, world, 'ReportMetricCards')
  await expect(page.getByText('$86,412.18')).toBeVisible()
  // Waits until the network is quiet, or a library that loads late would be missed.
  await page.waitForLoadState('networkidle')
  expect(asked).toEqual([])

  await open(page, world, 'LineBarChart')
  await expect(page.getByRole('img', { name: /^Sales, Nov 1 to Nov 30/ })).toBeVisible()
  expect(asked).toHaveLength(1)
})

test("a finger reads a chart's value before it chooses it @phone", async ({ page, world }) => {
  await open(page, world, 'LineBarChart')
  const sales = page.getByRole('img', { name: /^Sales/ })
  const tap = () => sales.tap({ position: { x: 150, y: 80 } })
  await expect(sales.locator('svg')).toBeVisible()
  // The first tap shows the values of a day without choosing it; the second, at the same spot,
  // chooses it.
  await tap()
  const day = (await sales.locator('b').innerText()).trim()
  await expect(page.getByLabel('Chosen day')).toBeEmpty()
  await tap()
  await expect(page.getByLabel('Chosen day')).toHaveText(day)
})

test('uploads lie over the page until the last one is through', async ({ page, world }) => {
  await open(page, world, 'Upload')
  // Holds a function for each file name that lets its upload go on, so the test decides when and
  // in what order they end.
  const held = new Map<string, () => void>()
  await page.route('**/uploads', async (route) => {
    // The name is read from the body of the upload, as all three go to the same address.
    const name = /filename="([^"]+)"/.exec(route.request().postData() ?? '')![1]!
    await new Promise<void>((go) => held.set(name, go))
    await (name === 'refused.png' ? route.fulfill({ status: 403 }) : route.continue()).catch(() => {})
  })
  // The content of each file is its own name, which tells at the end which one was stored.
  const file = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(name) })
  await page.getByLabel('Files').setInputFiles(['stalled.png', 'refused.png', 'good.png'].map(file))
  const mask = page.getByRole('dialog', { name: 'A file is being processed' })
  const upload = (name: string) => mask.getByRole('listitem').filter({ hasText: name })
  // Three held at once shows that no upload waits for the one before it.
  await expect.poll(() => held.size).toBe(3)
  await expectAccessible(page, '.el-dialog')

  await upload('stalled.png').getByRole('button', { name: 'Cancel' }).click()
  await expect(upload('stalled.png')).toBeHidden()
  // The refused file shows its error for a while and then leaves by itself. The mask must stay up
  // meanwhile, because good.png is still held.
  held.get('refused.png')!()
  await expect(upload('refused.png').getByRole('alert')).toHaveText(/^\[403] http.*\/uploads$/)
  await expect(upload('refused.png')).toBeHidden()
  await expect(upload('good.png')).toBeVisible()

  held.get('good.png')!()
  await expect(mask).toBeHidden()
  const stored = page.getByRole('link', { name: /\.png$/ })
  await expect(stored).toHaveCount(1)
  expect(await (await page.request.get((await stored.getAttribute('href'))!)).text()).toBe('good.png')
})
