import type { Locator, Page } from '@playwright/test'
import dayjs from 'dayjs'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { box, choose, dialog, pictures, press, tick } from './support'

const open = (page: Page, kind: string) => page.goto(`/brand/campaign/creatives/${kind}`)
const time = (form: Locator, name: string) => form.getByRole('combobox', { name, exact: true })

async function schedule(form: Locator, from: number, to: number) {
  for (const [name, days] of Object.entries({ 'End time': to, 'Start time': from })) {
    await time(form, name).fill(dayjs().add(days, 'day').format('MM/DD/YYYY'))
    await time(form, name).press('Enter')
  }
}

async function expectIdaToFind(page: Page, banners: number, texts: number, coupons: number) {
  await page.goto('/partner/brands/detail?id=11842')
  await press(page.getByRole('navigation', { name: 'The programme' }), 'Creatives')
  for (const count of [`Banners (${banners})`, `Text links (${texts})`, `Coupons (${coupons})`])
    await expect(page.getByText(count)).toBeVisible()
}

test('what a brand publishes its partners find, until it is private, scheduled or expired', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await open(page, 'text')
  await press(page, 'Add text link')
  const form = page.getByRole('dialog', { name: /text link|banner|coupon/i })
  await box(form, 'Title').pressSequentially('Spring text ')
  await box(form, 'Text').fill(' Shop spring')
  await box(form, 'Text').evaluate((area: HTMLTextAreaElement) => area.setSelectionRange(6, 12))
  await press(form, 'Mark as link')
  await press(form, 'Add')
  await expect(form.getByRole('alert')).toHaveText('Please enter the link')
  await expect(page.locator('.el-message')).toHaveText('Please enter the link')
  await expectAccessible(page, '.el-dialog')
  await box(form, 'Link').fill('https://www.hollinrye.example/spring')
  await press(form, 'Add')
  await expect(page.getByRole('link', { name: 'Text links(67)' })).toBeVisible()
  expect(await world.log('creative/create')).toMatchObject([
    {
      input: { title: 'Spring text', content: 'Shop <url>spring</url>', highligh: [5, 11], brand_type: '1' },
    },
  ])

  await page.getByRole('link', { name: 'Banners(63)' }).click()
  await press(page, 'Add banners')
  await form.locator('[type=file]').setInputFiles(pictures('home', 'coffee'))
  await expect(form.getByRole('figure')).toHaveCount(2)
  await box(form, 'Title').fill('Spring banner')
  await press(form, 'Add')
  await expect(page.getByRole('link', { name: 'Banners(65)' })).toBeVisible()

  await page.getByRole('link', { name: 'Coupons(62)' }).click()
  await press(page, 'Add coupon')
  await form.locator('[type=file]').last().setInputFiles(pictures('audio'))
  await expect(form.getByRole('figure')).toHaveCount(1)
  await box(form, 'Title').fill('Spring coupon')
  await box(form, 'Coupon code').fill('SPRING')
  await press(form, 'Add')
  await expect(page.getByRole('link', { name: 'Coupons(63)' })).toBeVisible()
  expect((await world.log('creative/create')).at(-1)).toMatchObject({
    input: { image1: null, image2: { width: 1440, height: 354 } },
  })

  await world.signIn('ida')
  await expectIdaToFind(page, 5, 7, 3)
  for (const [tab, name, code] of [
    ['Banners (5)', 'Spring banner', /<img src=".*\.png"/],
    ['Text links (7)', 'Spring text', /href=".*hollinrye.*">Shop spring</],
    ['Coupons (3)', 'Spring coupon', /^SPRING$/],
  ] as const) {
    await page.getByText(tab).click()
    await press(page.getByRole('row', { name }).first(), 'Get code')
    const codes = page.getByRole('dialog').getByRole('code')
    await expect(codes.filter({ hasText: code })).toBeVisible()
    await expect(codes.filter({ hasText: 'url>' })).toHaveCount(0)
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  }

  await world.signIn('nora')
  await open(page, 'coupon')
  await press(page, 'Edit Spring coupon')
  await choose(form, 'Privacy', 'Private')
  await form.getByRole('combobox', { name: 'Partner' }).fill('70006')
  await page.getByRole('option', { name: '(70006)' }).click()
  await box(form, 'Title').click()
  await press(form, 'Update')
  await expect(page.getByRole('row', { name: 'Spring coupon' })).toContainText('Private')

  await open(page, 'image')
  await page.getByRole('button', { name: 'Edit Spring banner' }).first().click()
  await schedule(form, 2, 9)
  await press(form, 'Update')
  await expect(form).toBeHidden()

  await open(page, 'text')
  await tick(page, 'Spring text').click()
  await tick(page, 'Text 2').click()
  await press(page, 'Edit')
  await press(form, 'Expire')
  await press(dialog(page, 'Expire'), 'Confirm')
  await expect(page.getByRole('row', { name: 'Spring text' })).toContainText('Expired')

  await world.signIn('ida')
  await expectIdaToFind(page, 4, 5, 2)
})

test('a page of work: one status at a time, refusals keep everything, a question means what it says', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.clock.install()
  await open(page, 'coupon')
  for (const name of ['Week 2', 'Week 5', 'Week 3']) await tick(page, name).click()
  await expect(page.getByText('Only creatives of the same status')).toBeVisible()
  await expect(page.getByText('Selected (2)')).toBeVisible()

  await press(page, 'Edit')
  const batch = dialog(page, 'Edit')
  await schedule(batch, 20, 30)
  await world.fault('creative/batch_modify', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(batch, 'Update')
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(batch.getByRole('listitem')).toHaveText(['Week 2', 'Week 5'])
  await press(batch, 'Update')
  await expect(batch).toBeHidden()
  const [refused, accepted] = await world.log('creative/batch_modify')
  expect(accepted!.input).toEqual(refused!.input)
  await expect(page.getByText('Selected (2)')).toBeHidden()

  // The first ends in three days, the second in six.
  for (const name of ['Week 3', 'Week 6']) await tick(page, name).click()
  await press(page, 'Edit')
  await expect(time(batch, 'Start time')).toHaveValue('')
  await press(batch, 'Expire')
  await page.clock.setSystemTime(dayjs().add(4, 'day').toDate())
  await press(dialog(page, 'Expire'), 'Confirm')
  await expect(page.getByText('The status has changed')).toBeVisible()
  await world.settled()
  expect(await world.log('creative/batch_delete')).toEqual([])
  expect(await world.log('creative/batch_expire')).toEqual([])
})

test('a refused second upload of three creates nothing, and a search begins on the first page', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await open(page, 'image')
  await press(page, 'Add banners')
  const form = dialog(page, 'Add banners')
  await form.locator('[type=file]').setInputFiles(pictures('home', 'coffee', 'audio'))
  await expect(form.getByRole('figure')).toHaveCount(3)
  const first = await world.hold('common/uploadFile')
  await press(form, 'Add')
  await first.arrived()
  await world.fault('common/uploadFile', { mode: 'refuse', message: 'No room', times: 1 })
  await first.release()
  await expect(page.getByText('No room')).toBeVisible()
  await expect(form.getByRole('figure')).toHaveCount(2)
  await expect(form.getByRole('img', { name: 'banner-coffee.png' })).toBeHidden()
  expect(await world.log('creative/create')).toEqual([])
  await form.getByRole('button', { name: 'Close' }).click()
  await press(page, 'Discard')

  await page.getByRole('listitem', { name: 'page 3' }).click()
  await box(page, 'Keyword').fill('Winter')
  await press(page.getByRole('main'), 'Search')
  await expect(page.getByRole('button', { name: /^Edit Winter/ })).toHaveCount(3)
  await box(page, 'Keyword').fill('Wintry')
  await press(page.getByRole('main'), 'Search')
  await press(page.locator('.qx-state'), 'Reset')
  await expect(page.getByRole('button', { name: /^Edit / })).toHaveCount(28)
})

test('an Amazon text needs a store, and is expired from its own form', async ({ page, world }) => {
  await world.signIn('priya')
  await open(page, 'text')
  await press(page, 'Copy Text 2')
  const form = page.getByRole('dialog', { name: /text link/ })
  await box(form, 'Title').fill('For Germany')
  await schedule(form, -2, 9)
  await press(form, 'Add')
  await expect(form.getByRole('alert')).toHaveText('Please select an Amazon store')
  await choose(form, 'Amazon store', /\(DE\)/)
  await form.getByRole('combobox', { name: 'SKU' }).click()
  await page.getByRole('option', { name: 'B0FENDE030' }).click()
  await press(form, 'Add')

  await press(page, 'Edit For Germany')
  await press(form, 'Expire')
  await press(dialog(page, 'Expire'), 'Confirm')
  await expect(form).toBeHidden()
  expect(await world.log('creative/modify')).toMatchObject([
    { input: { asin: 'B0FENDE030', amazon_shop_id: 133043 } },
  ])
})

test('a coupon is added on a phone @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await open(page, 'coupon')
  await press(page, 'Add coupon')
  const form = dialog(page, 'Add coupon')
  await box(form, 'Title').fill('On the way')
  await press(form, 'Add')
  await expect(page.getByRole('button', { name: 'Edit On the way' })).toBeInViewport({ ratio: 1 })
})
