/*
 * Checks the partner's dashboard for a new and an established user, and how it bears refused, late
 * or oddly typed answers. Figures on the page are checked beside the requests in the world's log,
 * so both what is shown and what was asked are covered. Faults and altered routes are set before
 * the step that triggers the request they concern.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { expect, test } from '../../support/world'

const figure = (page: Page, label: string) =>
  page.locator('.qx-strip > *').filter({ hasText: label }).locator('.qx-metric__value')
const choice = (page: Page, name: string) => page.locator('.el-segmented').getByText(name, { exact: true })

test('a new partner sees where to begin', async ({ page, world }) => {
  await world.signIn('ben')
  await page.goto('/partner/dashboard')
  await expect(page.getByText('Plain Porridge')).toBeVisible()
  await expect(figure(page, 'Estimated commission')).toHaveText('$0.00')
  await expect(page.getByRole('article').filter({ hasText: 'Oakmoor Coffee' })).toContainText(
    '12% · United States',
  )
})

test('an established partner follows days and channel; late answers change nothing', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await choice(page, 'Last 30 days').click()
  await world.settled()
  // Waits for a three-digit count before the text is kept as the month's figure for the
  // comparisons below.
  await expect(figure(page, 'Orders')).toHaveText(/^\d{3}$/)
  const month = await figure(page, 'Orders').textContent()

  // The 2 covers the requests of the next two choices, Yesterday and Last 7 days. Both are kept
  // back until the month is chosen again, so their answers arrive after a newer one and must not
  // replace it.
  const former = await world.hold('dashboard/performance', 2)
  await choice(page, 'Yesterday').click()
  await choice(page, 'Last 7 days').click()
  await former.arrived()
  await choice(page, 'Last 30 days').click()
  await expect(figure(page, 'Orders')).toHaveText(month!)
  await former.release()
  await expect(figure(page, 'Orders')).toHaveText(month!)

  await page.getByRole('button', { name: 'All channels' }).click()
  await page.getByText('QX00070001').click()
  await expect(figure(page, 'Orders')).not.toHaveText(month!)
  const day = (back: number) => dayjs().subtract(back, 'day').format('YYYY-MM-DD')
  // toEqual fixes the number and order of the requests. Both ends count: day(29) to day(0) is 30
  // days, day(6) to day(0) is 7, and Yesterday starts and ends on day(1). An empty site_id goes
  // with all channels, and QX00070001 is sent as 70001.
  expect((await world.log('dashboard/performance')).map(({ input }) => input)).toEqual([
    { startdate: day(0), enddate: day(0), site_id: '' },
    { startdate: day(29), enddate: day(0), site_id: '' },
    { startdate: day(1), enddate: day(1), site_id: '' },
    { startdate: day(6), enddate: day(0), site_id: '' },
    { startdate: day(29), enddate: day(0), site_id: '' },
    { startdate: day(29), enddate: day(0), site_id: '70001' },
  ])
})

test('a count opens the brands it counts', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page
    .getByRole('listitem')
    .filter({ hasText: /^Joined/ })
    .getByRole('link')
    .click()
  await expect(page).toHaveURL(/\/partner\/brands\/mine$/)
})

test('a dashboard that is refused can be asked for again', async ({ page, world }) => {
  await world.signIn('ida')
  // Refused once only, so the request made by Try again can get a proper answer.
  await world.fault('dashboard/basic', { mode: 'refuse', message: 'Not now', times: 1 })
  await page.goto('/partner/dashboard')
  await expect(page.getByText('Not now')).toBeVisible()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('heading', { name: 'Announcements' })).toBeVisible()
})

test('numbers that come as text and a list that is left out are understood', async ({ page, world }) => {
  await world.signIn('ida')
  await page.route(/dashboard(\/|%2F)basic/, async (route) => {
    const answer = await (await route.fetch()).json()
    delete answer.data.notice_top
    // The text '0' is truthy in JavaScript, unlike the number 0, so a plain truth test would take
    // the zero cycle and count as set. The card must still say N/A and disable its button.
    Object.assign(answer.data.merchant_list[0], { id: '4711', billing_cycle_unit: '0', noApplyCount: '0' })
    await route.fulfill({ json: answer })
  })
  await page.goto('/partner/dashboard')
  const card = page.getByRole('article').filter({ hasText: 'ID: 4711' })
  await expect(card).toContainText('Payment cycle: N/A')
  await expect(card.getByRole('button')).toBeDisabled()
  await expect(card.getByRole('link', { name: 'Details' })).toHaveAttribute('href', /detail\?id=4711$/)
})
