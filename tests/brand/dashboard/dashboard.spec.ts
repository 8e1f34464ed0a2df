import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'

/** How many days of a zone a period has; which days they are changes at midnight. */
function wholeDays({ start_date, end_date }: Record<string, unknown>, hoursAhead: number) {
  const isMidnight = (Number(start_date) + hoursAhead * 3600) % 86_400 === 0
  return isMidnight && (Number(end_date) + 1 - Number(start_date)) / 86_400
}

const panel = (page: Page, name: string) =>
  page.locator('section').filter({ has: page.getByRole('heading', { name, exact: true }) })
const period = (page: Page, name: string) => panel(page, 'Summary').getByText(name, { exact: true })
const figure = (page: Page, label: string) =>
  page.locator('.qx-strip > *').filter({ hasText: label }).locator('.qx-metric__value')

for (const { user, about, sees } of [
  { user: 'nora', about: 'main user', sees: ['Balance is low: $412.60 left for commission'] },
  { user: 'mina', about: 'sub-account without reports', sees: ['The menu has a new order'] },
  { user: 'priya', about: 'Amazon seller', sees: ['Some Amazon orders from Germany'] },
  {
    user: 'lou',
    about: 'new seller without an order',
    sees: [
      'Set up Lowen Optics (13517)',
      /^0%$/,
      'Orders that partners bring show up here.',
      'No publishers yet',
    ],
  },
]) {
  test(`the dashboard tells the ${about} what concerns them`, async ({ page, world }) => {
    await world.signIn(user)
    await page.goto('/brand/dashboard')
    for (const text of sees) await expect(page.getByText(text)).toBeVisible()
    await expect(figure(page, 'Total sales')).toHaveText(user === 'lou' ? '$0.00' : /^\$[\d,]{7,}\.\d\d$/)
  })
}

test('another brand of the group has its own currency and days', async ({ page, context, world }) => {
  await world.signIn('nora')
  await context.addCookies([
    { name: 'Bg-Target-Brand-Id', value: '11843', url: page.url() && 'http://localhost' },
  ])
  await page.goto('/brand/dashboard')
  await expect(figure(page, 'Sales in 30 days')).toHaveText(/^€/)
  await expect(panel(page, 'Recent orders').getByText(/^€/).first()).toBeVisible()
  await expect(panel(page, 'Sales').getByText(/^€\d/).first()).toBeVisible()

  const [chart] = await world.log('performance/charts_v2')
  expect(chart!.input.m_id).toBe('61843')
  expect(wholeDays(chart!.input, 1)).toBe(31)
})

test('numbers and rows open the report filtered to them, unless the user may not see reports', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await period(page, 'Week').click()
  await figure(page, 'Clicks in 7 days').click()
  await expect(page).toHaveURL(/\/reports\/performance\?/)
  const { type, m_id, ...days } = Object.fromEntries(new URL(page.url()).searchParams)
  expect([type, m_id, wholeDays(days, -5)]).toEqual(['clicks', '61842', 7])
  await page.goBack()
  await page.getByRole('img', { name: /^Sales, / }).click()
  await expect(page).toHaveURL(/\/reports\/performance\?.*type=gross_sales/)
  const { start_date, end_date } = Object.fromEntries(new URL(page.url()).searchParams)
  expect(Number(end_date) - Number(start_date)).toBe(86_399)
  await page.goBack()
  await panel(page, 'Recent orders').getByRole('listitem').first().getByRole('link').click()
  await expect(page).toHaveURL(/\/reports\/transaction\?trans_keywords=HO\d+-\d+$/)

  await world.signIn('mina')
  await page.goto('/brand/dashboard')
  await page.getByRole('dialog', { name: 'Key Feature Changes' }).press('Escape')
  await figure(page, 'Clicks in 30 days').click()
  await expect(page.locator('.el-message')).toContainText('You do not have permission for this')
  await expect(page).toHaveURL(/\/brand\/dashboard$/)
})

test('the figures belong to the period shown, however late an answer comes', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await expect(figure(page, 'Sales in 30 days')).toHaveText(/\d/)
  const month = await figure(page, 'Sales in 30 days').textContent()
  await period(page, 'Week').click()
  await world.settled()
  await expect(figure(page, 'Sales in 7 days')).not.toHaveText(month!)
  const week = await figure(page, 'Sales in 7 days').textContent()

  const former = await world.hold('report/call', 2)
  await period(page, 'Yesterday').click()
  await period(page, 'Month').click()
  await former.arrived()
  await period(page, 'Week').click()
  await expect(figure(page, 'Sales in 7 days')).toHaveText(week!)
  await former.release()
  await expect(figure(page, 'Sales in 7 days')).toHaveText(week!)
})

test('a window that becomes narrow goes on with a period it has room for', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await period(page, 'Yesterday').click()
  await expect(figure(page, 'Sales yesterday')).toContainText('$')
  await page.setViewportSize({ width: 390, height: 844 })
  await expect(figure(page, 'Sales in 7 days')).toContainText('$')
  await expect(period(page, 'Yesterday')).toHaveCount(0)
  await expect
    .poll(async () => (await world.log('report/call')).at(-1)!.input)
    .toMatchObject({ groupby: 'week' })
})

test('a refused and an unanswered panel say so, leave the others standing and recover', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await world.fault('transaction/nearly_list', {
    mode: 'refuse',
    message: 'Orders are being counted',
    times: 1,
  })
  await page.route(/type=clicks/, (route) => route.abort('timedout'), { times: 1 })
  await page.goto('/brand/dashboard')

  const orders = panel(page, 'Recent orders')
  const clicks = panel(page, 'Clicks')
  await expect(orders).toContainText('Orders are being counted')
  await expect(clicks).toContainText("This didn't load")
  await expect(page.getByRole('button', { name: 'Try again' })).toHaveCount(2)
  await expect(figure(page, 'Total sales')).toContainText('$')
  await expect(panel(page, 'Top publishers').getByRole('listitem')).toHaveCount(10)

  await orders.getByRole('button', { name: 'Try again' }).click()
  await expect(orders.getByRole('listitem')).toHaveCount(10)
  await clicks.getByRole('button', { name: 'Try again' }).click()
  await expect(clicks.getByRole('img', { name: /^Clicks/ })).toBeVisible()
})

test('figures do not wait for the charting library', async ({ page, world }) => {
  await world.signIn('nora')
  await page.route(/assets\/plot-.*\.js/, () => {})
  await page.goto('/brand/dashboard')
  await expect(figure(page, 'Sales in 30 days')).toContainText('$')
  await expect(panel(page, 'Top publishers').getByRole('listitem')).toHaveCount(10)
  await expect(page.getByRole('img', { name: /^Sales, / })).toHaveCount(0)
})

test('the guide to the new menu opens once for each user, and from its notice', async ({ page, world }) => {
  await world.signIn('mina')
  await page.goto('/brand/dashboard')
  const guide = page.getByRole('dialog', { name: 'Key Feature Changes' })
  await expect(guide.getByRole('button', { name: 'Product feed' })).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(guide).toBeHidden()

  await page.reload()
  const again = page.getByRole('button', { name: 'Learn Menu Changes' })
  await expect(again).toBeVisible()
  await expect(guide).toBeHidden()
  await again.click()
  await guide.getByRole('button', { name: 'Creatives' }).click()
  await expect(page.locator('.el-message')).toContainText('You do not have permission for this')
})
