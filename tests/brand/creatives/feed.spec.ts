import { readFile } from 'node:fs/promises'
import type { Locator, Page } from '@playwright/test'
import { readSheet } from 'read-excel-file/node'
import writeExcelFile from 'write-excel-file/node'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { box, choose, dialog, press, tick } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

const FEED = '/brand/program/product-feed'
const expectTotal = (page: Page, total: number) =>
  expect(page.getByRole('heading', { name: `Products (${total})` })).toBeVisible()
const search = (page: Page, word: string) => box(page, 'Search by name or SKU').fill(word)
const file = (name: string, content: string | Buffer) => ({
  name,
  mimeType: '',
  buffer: Buffer.from(content),
})

async function downloaded(link: Locator) {
  const [download] = await Promise.all([link.page().waitForEvent('download'), link.click()])
  return { name: download.suggestedFilename(), content: await readFile(await download.path()) }
}

test('a file fills the feed, a refused one stays queued, and the history tells what happened', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(FEED)
  await expectTotal(page, 49)
  await press(page, 'Add products')
  await expect(page.getByText('30 uploads left')).toBeVisible()
  await press(page, 'Upload a CSV file')
  const rest =
    'Of ash,https://www.hollinrye.example/p,/sandbox/files/board.svg,Boards,Hollin & Rye,0,USD,IN_STOCK'
  const rows = [
    'sku,name,price,description,url,image,category,brand,old_price,currency,availability',
    ...['NEW-1,"Spoon, long",9.5', 'HOL-1001,Bread board,70', 'BAD-1,Fork,free'].map(
      (row) => `${row},${rest}`,
    ),
  ]
  const upload = dialog(page, 'Upload a CSV file')
  await upload
    .locator('[type=file]')
    .setInputFiles([file('spring.csv', rows.join('\n')), file('notes.csv', 'a,b')])
  await press(upload, 'Submit')
  await expect(upload.getByRole('listitem')).toHaveText([/notes\.csv.*no column "sku"/s])
  await press(upload, 'Back')
  await expect(page.getByText('29 uploads left')).toBeVisible()
  await dialog(page, 'Upload method').getByRole('button', { name: 'Close' }).click()
  await expect(page.getByRole('row', { name: 'NEW-1' })).toContainText('$9.50')
  await expect(page.getByRole('row', { name: 'NEW-1' })).not.toContainText('$0')

  await page.getByRole('button', { name: 'Upload history' }).click()
  const run = page.getByRole('row', { name: 'spring.csv' })
  await press(run, 'Updated: 1')
  await expect(page.getByRole('row', { name: 'HOL-1001 price 78 70' })).toBeVisible()
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await press(run, 'Failed: 1')
  await expect(page.getByRole('row', { name: 'BAD-1 Price Invalid' })).toBeVisible()

  await world.signIn('ida')
  await page.goto('/partner/products/list')
  await box(page.getByRole('main'), 'Search').fill('NEW-1')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Spoon, long').first()).toBeVisible()
})

test('products come by a feed link and by hand; a SKU does not repeat', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(FEED)
  for (const name of ['Add products', 'Link an XML feed', 'Submit']) await press(page, name)
  await expect(page.locator('.el-message--warning')).toHaveText('Please enter XML Link')
  await box(page, 'Address of the feed').fill(new URL('/sandbox/files/feed.xml', page.url()).href)
  await page.getByText('Monthly').click()
  await press(page, 'Submit')
  await expectTotal(page, 50)
  await expect(page.getByText('Reading the feed link')).toBeVisible()
  expect(await world.log('datafeed/update_fetch')).toMatchObject([{ input: { fetch_period: 'MONTH' } }])

  for (const name of ['Add products', 'Enter a product by hand']) await press(page, name)
  const form = dialog(page, 'Product')
  const typed = {
    SKU: 'XML-1',
    'Product name': 'Ladle',
    Description: 'Of beech',
    'Web address': 'https://www.hollinrye.example/ladle',
    'Picture link': '/sandbox/files/product-bowl.svg',
    Category: 'Spoons',
    Brand: 'Hollin & Rye',
    Price: '12.5',
    'Old price': '15',
  }
  for (const [name, value] of Object.entries(typed)) await form.getByLabel(name, { exact: true }).fill(value)
  await choose(form, 'Currency', 'USD')
  await choose(form, 'Availability', 'Pre-order')
  await press(form, 'Save')
  await expect(page.getByText('already has a product with this SKU')).toBeVisible()
  await box(form, 'SKU').fill('HAND-1')
  await press(form, 'Save')
  await expect(page.getByRole('row', { name: 'HAND-1' })).toContainText(/Ladle.*Spoons.*12\.50.*Pre-order/s)
})

test('the manual-update switch goes back when it is refused, and is kept otherwise', async ({
  page,
  world,
}) => {
  await world.signIn('priya')
  await page.goto(FEED)
  const row = page.getByRole('row', { name: 'B0FENDE030' })
  await world.fault('datafeed/edit_manual_update', { mode: 'refuse', message: 'Not now', times: 1 })
  await row.locator('.el-switch').click()
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(row.getByRole('switch')).not.toBeChecked()
  await row.locator('.el-switch').click()
  await world.settled()
  await page.reload()
  await expect(row.getByRole('switch')).toBeChecked()
})

test('an associate-extra account fills in the template and gets its error file', async ({ page, world }) => {
  await world.signIn('ansel')
  await page.goto(FEED)
  await press(page, 'Add products')
  const address = await page.getByRole('link', { name: 'Download the template' }).getAttribute('href')
  const template = (await readSheet(await (await page.request.get(address!)).body())) as (string | number)[][]
  const filled = await writeExcelFile([...template, ['B0BROKEN01', 'Pen', 'cheap']]).toBuffer()
  await press(page, 'Upload an XLSX file')
  await page.locator('[type=file]').setInputFiles(file('list.xlsx', filled))
  await press(page, 'Submit')
  await expect(page.getByRole('row', { name: 'B0EXAMPLE1' })).toBeVisible()

  await page.getByRole('button', { name: 'Upload history' }).click()
  const { name, content } = await downloaded(page.getByRole('button', { name: 'Failed: 1' }))
  expect(name).toBe('list_error.xlsx')
  expect((await readSheet(content)).at(-1)).toEqual(['B0BROKEN01', 'PRICE_INVALID'])
})

test('all pages less two are exported and deleted, under the filter that is on screen', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.clock.install()
  await page.goto(FEED)
  await search(page, 'HOL-102')
  await expectTotal(page, 10)
  async function chooseAllButTwo() {
    await tick(page, 'HOL-1025').click()
    await page.getByText('All pages').click()
    for (const sku of ['HOL-1021', 'HOL-1022']) await tick(page, sku).click()
    await expect(page.getByText('Selected (8)')).toBeVisible()
  }
  await chooseAllButTwo()
  await press(page, 'Export')
  await expect(page.getByText('Products is being prepared.')).toBeVisible()
  await world.settled()
  await page.clock.fastForward(10_000)
  const { content } = await downloaded(page.getByRole('button', { name: 'Products is ready.' }))
  expect(String(content).match(/^HOL-\d+/gm)).toEqual(
    [9, 8, 7, 6, 5, 4, 3, 0].map((last) => `HOL-102${last}`),
  )

  await page.reload()
  await search(page, 'HOL-102')
  await expectTotal(page, 10)
  await chooseAllButTwo()
  // The emptied search is still waiting for its pause when the question opens.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 60_000))
  await search(page, '')
  await page.getByRole('button', { name: 'Delete', exact: true }).dispatchEvent('click')
  await page.clock.resume()
  await expectTotal(page, 49)
  await press(dialog(page, 'Are you sure?'), 'Confirm')
  await expectTotal(page, 41)
  await expect(tick(page, 'HOL-1050')).toBeVisible()

  await page.goto(`${FEED}?id=7`)
  await expect(page.getByText('This product is not on the page')).toBeVisible()
  await press(page, 'Cancel')
  await press(page, 'Edit HOL-1050')
  await expect(page).toHaveURL(/id=\d+/)
  await page.reload()
  const form = dialog(page, 'Product')
  await box(form, 'Price').fill('1,5')
  await press(form, 'Update/Save')
  await expect(form.getByRole('alert')).toHaveText('Please enter a valid price!')
  await expectAccessible(page, '.el-drawer')
  await box(form, 'Price').fill('1.5')
  await press(form, 'Update/Save')
  await expect(page.getByRole('row', { name: 'HOL-1050' })).toContainText('$1.50')
  await expect(page).toHaveURL(FEED)
})

test('pasted exclusions count without Enter, and nothing is saved over rules that did not come', async ({
  page,
  world,
}) => {
  await world.signIn('priya')
  await page.goto(FEED)
  await expectTotal(page, 99)
  await world.fault('datafeed/filter', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(page, 'Amazon rules')
  const rules = dialog(page, 'Amazon product rules')
  await expect(rules.getByText('Not now')).toBeVisible()
  await expect(rules.getByRole('button', { name: 'Save' })).toBeDisabled()
  await press(rules, 'Try again')
  await press(rules, 'ASINs to leave out')
  await box(rules, 'ASINs to leave out').fill('b0fenus001 B0FENUS002\nB0SHORT')
  await press(rules, 'Save')
  await press(page.getByRole('dialog', { name: 'Some entries are not ASINs' }), 'Confirm')
  expect(await world.log('datafeed/save_filter')).toEqual([])
  await expectAccessible(page, '.el-drawer')
  await press(rules, 'Remove B0SHORT')
  await box(rules, 'ASINs to leave out').fill('B0FENUS003')
  await press(rules, 'Save')
  await expectTotal(page, 96)
})

test("the Shopify wizard's choices are kept, and a store without a token is asked for access", async ({
  page,
  world,
}) => {
  await world.signIn('felix')
  await page.goto(FEED)
  await press(page, 'Add products')
  for (const name of ['Sync from Shopify', 'Type', 'Next', 'Next', 'Weekly', 'Finish'])
    await press(page, name)
  await press(page, 'Shopify sync')
  await expect(dialog(page, 'Shopify sync settings')).toContainText(/Type.*Product ID.*Weekly/s)

  await page.request.get('/a/shopify_store/revoke?brand=12960', { maxRedirects: 0 })
  await press(dialog(page, 'Shopify sync settings'), 'Save')
  await expect(page.getByText('reach your store?')).toBeVisible()
})

test('Walmart settings are kept', async ({ page, world }) => {
  await world.signIn('dana')
  await page.goto(FEED)
  await press(page, 'Walmart sync')
  const walmart = dialog(page, 'Walmart sync settings')
  await choose(walmart, 'Update frequency', 'Only once')
  await press(walmart, 'Save')
  await expect(walmart).toBeHidden()
  await press(page, 'Walmart sync')
  await expect(walmart).toContainText('Only once')
})

test("promo links name the partner's channels, and a failed page of partners comes again", async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(FEED)
  await press(page, 'Get promo link: HOL-1050')
  const partners = page.getByRole('dialog').getByRole('button', { name: /Publisher|Influencer/ })
  await expect(partners).toHaveCount(20)
  await world.fault('datafeed/related_partners', { mode: 'refuse', message: 'Not now' })
  await partners.last().focus()
  await expect(page.getByText('Not now')).toBeAttached()
  await world.mend()
  await press(page, 'Try again')
  await expect(partners).toHaveCount(40)
  expect((await world.log('datafeed/related_partners')).at(-1)).toMatchObject({ input: { page_num: '2' } })

  await box(page, 'Search partners').fill('18224')
  await expect(partners).toHaveCount(1)
  await partners.click()
  await press(page, 'Copy')
  await expect(page.getByText('Copied')).toBeVisible()
  const links = (await page.evaluate(() => navigator.clipboard.readText())).split('\n')
  expect(links.map((link) => new URL(link).searchParams.get('pid'))).toContain('70001')
})

test('a Zelto sub-account opens products from the grid alone', async ({ page, world }) => {
  await world.signIn('zoe')
  await page.goto(FEED)
  await expectTotal(page, 99)
  await expect(page.getByRole('button', { name: /^Edit / })).toHaveCount(0)
  await page.getByText('Grid', { exact: true }).click()
  await page.getByRole('button', { name: 'Studio ear pads' }).click()
  await expect(box(page, 'SKU')).toHaveValue('B0FENDE029')
})

test('a product is found and edited on a phone @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(FEED)
  await search(page, 'HOL-1001')
  await expectTotal(page, 1)
  await press(page, 'Edit HOL-1001')
  await box(page, 'Product name').fill('Long board')
  await expect(page.getByRole('button', { name: 'Update/Save' })).toBeInViewport({ ratio: 1 })
  await press(page, 'Update/Save')
  await expect(page.getByText('Long board')).toBeVisible()
})
