import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { button, expectAsked } from '../reports/support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

const GEO = '/brand/ai-center/geo-analysis'
const MEDIA = '/brand/ai-center/ai-publisher-insight'
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const titles = (page: Page) => page.locator('.exposure .cell-button')
const drawer = (page: Page) => page.getByRole('dialog', { name: 'Content insights' })

const until = (page: Page, text: string) =>
  expect
    .poll(async () => {
      await page.clock.fastForward(5000)
      return page.getByText(text).count()
    })
    .toBeGreaterThan(0)

test('the first GEO report makes itself, and its tabs agree', async ({ page, world }) => {
  await world.signIn('priya')
  await page.clock.install()
  await page.goto(GEO)
  await expect(page.getByText('Collecting visibility data')).toBeVisible()
  await until(page, 'Target market')
  expect(await world.log('ai_center/generate_report')).toMatchObject([
    { input: { page_type: 'geo_analysis' } },
  ])
  const visibility = await page
    .getByRole('row', { name: /^Askwell/ })
    .getByRole('cell')
    .nth(2)
    .innerText()
  await tab(page, 'Platform analysis').click()
  await expect(page.getByRole('row', { name: /YOU/ }).getByRole('cell').nth(1)).toHaveText(visibility)
})

test('an expired GEO report outlives a failed renewal, and says when it allows none', async ({
  page,
  context,
  world,
  baseURL,
}) => {
  await world.signIn('felix')
  await page.clock.install()
  await page.goto(GEO)
  await button(page, 'Generate again').click()
  await until(page, 'Report Generation Failed: Two AI platforms did not answer')
  await expect(page.getByText('Target market')).toBeVisible()

  await world.signIn('nora')
  await context.addCookies([{ name: 'Bg-Target-Brand-Id', value: '11093', url: baseURL }])
  await page.goto(GEO)
  await expect(page.getByText('once a calendar week')).toBeVisible()
  await expect(button(page, 'Generate again')).toBeDisabled()
})

test('media figures agree with their lists, and lead to articles and publishers', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(MEDIA)
  await page.getByText('Last 90 days').click()
  await expectAsked(world, 'cap/summary', { days: '90' })
  await world.settled()
  await expect(page.locator('.exposure footer b')).toHaveText(await page.locator('.score').innerText())
  const count = Number(await page.locator('.competitor b').first().innerText())

  await button(page, /^What the media say/).click()
  await expect(page.getByRole('dialog').locator('figure')).toHaveCount(count)
  await page.getByRole('dialog').locator('.el-drawer__close-btn').click()

  await button(page, 'Compare').click()
  await page.getByRole('dialog').locator('.el-select').click()
  for (const nth of [0, 1, 2]) await page.getByRole('option').nth(nth).click()
  await expect(page.getByRole('option').nth(3)).toBeDisabled()
  await expect(page.getByRole('img', { name: 'Strengths compared' })).toBeVisible()
  await page.getByRole('dialog').locator('.el-dialog__headerbtn').click()

  await tab(page, 'Pros and cons').click()
  await button(page, /^Design/).click()
  await page.locator('.related .cell-button').first().click()
  await button(page, 'Copy AI summary').click()
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toMatch(/^Content:\n• .+\n\nStructure:\n• /s)
  await drawer(page).locator('.el-drawer__close-btn').click()

  await page.locator('.exposure .btn-next').click()
  await button(page, /^Published/).click()
  await expectAsked(world, 'cap/exposure_list', {
    page_num: '2',
    sort_field: 'published_at',
    sort_order: 'descend',
  })
  await button(page, /^Filter/).click()
  await page.getByPlaceholder('Min', { exact: true }).fill('0')
  await expectAsked(world, 'cap/exposure_list', { page_num: '1', sov_min: '0' })
  await page.getByLabel('Title keyword').fill('best')
  await page.locator('.exposure .el-select').click()
  for (const name of ['Listicle', 'Deal']) await page.getByRole('option', { name }).click()
  await page.keyboard.press('Escape')
  await page.getByLabel('Date range').click()
  const days = page.locator('.date-range .is-left td.available')
  await days.first().click()
  await days.last().click()
  await expectAsked(world, 'cap/exposure_list', {
    keyword: 'best',
    type: 'Listicle,Deal',
    date_from: expect.stringMatching(/^\d{4}-\d\d-01$/),
    date_to: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
  })
  await expect(button(page, 'Filter (4)')).toBeVisible()

  await page.locator('.competitor').first().click()
  await expect(page.getByText('Back to Overview')).toBeVisible()
  await page.getByText('Last 90 days').click()
  await expectAsked(world, 'cap/competitor_exposure_list', { days: '90' })
  await world.settled()
  await expect(page.locator('.el-pager li').last()).toHaveText(String(Math.ceil(count / 10)))
  await page.locator('.el-pager li').last().click()
  await expect(titles(page)).toHaveCount(count % 10 || 10)

  await page.getByText('Back to Overview').click()
  await tab(page, 'Competitor matrix').click()
  await page.locator('.matrix').getByRole('link', { name: 'The Slow Kitchen', exact: true }).click()
  await expect(page.getByText('Back to Overview')).toBeVisible()
  await page.getByText('Last 90 days').click()
  await expectAsked(world, 'cap/exposure_list', { days: '90', media: 'The Slow Kitchen' })
  const opened = page.context().waitForEvent('page')
  await page.getByRole('link', { name: 'The Slow Kitchen', exact: true }).first().click()
  await expect((await opened).locator('.partner-head')).toContainText('The Slow Kitchen')
  await button(page, 'Reset filters').click()
  await expect(page).toHaveURL(/articles$/)
})

test('@phone late, refused and hostile answers stay in their place', async ({ page, world }) => {
  await world.signIn('nora')
  await world.fault('cap/trend', { mode: 'refuse', message: 'No trend today' })
  const former = await world.hold('cap/summary')
  await page.goto(MEDIA)
  await former.arrived()
  await page.getByText('Last 180 days').click()
  const score = await page.locator('.score').innerText()
  await former.release()
  await expect(page.locator('.score')).toHaveText(score)
  await expect(page.locator('.exposure footer b')).toHaveText(score)
  await expect(page.getByText('No trend today')).toBeVisible()

  await titles(page).first().click()
  await expect(drawer(page).getByText('Brand analysis')).toBeVisible()
  await drawer(page).locator('.el-drawer__close-btn').click()
  await world.fault('cap/content_detail', { mode: 'refuse', message: 'Not this one', times: 1 })
  await titles(page).nth(1).click()
  await expect(drawer(page).getByText('Not this one')).toBeVisible()
  await expect(drawer(page).getByText('Brand analysis')).toHaveCount(0)

  const data = { title: '<img src=x onerror=alert(1)>', url: 'javascript:alert(1)' }
  await page.route(/content_detail/, (route) => route.fulfill({ json: { code: 0, data } }))
  await drawer(page).getByRole('button', { name: 'Try again' }).click()
  await drawer(page).getByText('Basic information').click()
  await expect(drawer(page).getByText(data.title)).toBeVisible()
  await expect(drawer(page).locator('a, img')).toHaveCount(0)
})

test('an account without media insights does not find them', async ({ page, world }) => {
  await world.signIn('dana')
  await page.goto(MEDIA)
  await expect(page).toHaveURL(/404/)
})
