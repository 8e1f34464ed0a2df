/*
 * Takes a partner from the product list to usable links, through the drawer, an application that a
 * brand approves, and exports of selected products. Each test begins signed in as ida with
 * clipboard rights. Copied or exported links are handed to broughtBy, and what it returns is
 * compared with the product, channel or tag chosen on the page.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { readSheet } from 'read-excel-file/node'
import { openList, row, tabOf } from '../../brand/partners/support'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { broughtBy, choose } from '../catalogue/links/support'
import { HOLLIN, LIST, button, cards, drawer, filterBy, heart, pricesOf, said, showProduct } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })
test.beforeEach(({ world }) => world.signIn('ida'))

const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText())
/**
 * Product ids named for what each is used to check; the numbers have to match the test world's
 * data.
 */
const hollin = {
  board: 100_025,
  withoutLinks: 100_030,
  withScript: 100_035,
  badAddress: 100_036,
  withdrawn: 100_038,
}

test('filters and order lead to a product, whose link carries channel and tag', async ({ page, world }) => {
  await page.goto(LIST)
  await filterBy(page, 'Brand', 'Hollin & Rye')
  await page.keyboard.press('Escape')
  await filterBy(page, 'Price', '$75-$150')
  await button(page, 'Sort by').click()
  await button(page, 'Price').click()
  // The check below wants lowest first, so pressing this button turns the order round from the one
  // it names.
  await button(page, 'Price highest first').click()
  await page.keyboard.press('Escape')
  await world.settled()
  const prices = await pricesOf(page)
  expect(prices).toHaveLength(10)
  // Range and order in one comparison: a price of 160 would be filtered out on the right, and 90
  // before 80 would be sorted there, so either makes the lists differ.
  expect(prices).toEqual(prices.filter((price) => price >= 75 && price <= 150).sort((a, b) => a - b))
  await expect(cards(page).filter({ hasText: 'Hollin & Rye' })).toHaveCount(10)

  await button(cards(page).filter({ hasText: 'Classic bread board' }), 'Get link').click()
  await drawer(page).getByPlaceholder('Input UID 1').fill('spring')
  await heart(drawer(page)).click()
  await button(page, 'Make link').click()
  await expect(drawer(page).getByText('Short Link')).toBeVisible()
  await expectAccessible(page, '.product-drawer')
  await button(page, 'Copy link').click()
  await expect(said(page, 'Copied')).toBeVisible()
  const brought = await broughtBy(page, await copied(page))
  expect(brought).toMatchObject({ mid: '11842', product_id: String(hollin.board), uid: 'spring' })
  await expect(drawer(page)).toContainText(`(${brought.pid})`)

  // Read after the heart was pressed in the drawer; the card in the list must show the same once
  // the drawer is closed.
  const marked = (await heart(drawer(page)).textContent())!
  await page.goBack()
  await expect(drawer(page)).toBeHidden()
  expect(await pricesOf(page)).toEqual(prices)
  await expect(heart(cards(page).filter({ hasText: 'Classic bread board' }))).toHaveText(marked)
})

test('a partner applies from a product, and takes links once the brand approves', async ({
  context,
  page,
  world,
}) => {
  await page.goto(`${LIST}/61843`)
  await button(cards(page).first(), 'Apply').click()
  const apply = button(drawer(page), 'Apply')
  await apply.click()
  // The terms come before the channel: with neither given, the first press asks for the terms, and
  // only the press after accepting them asks for a channel.
  await expect(said(page, 'Accept the terms')).toBeVisible()
  await drawer(page).getByText('I accept the terms').click()
  await apply.click()
  await expect(said(page, 'Choose a channel')).toBeVisible()
  await drawer(page).getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' }).locator('label').click()
  await drawer(page).getByRole('textbox').fill('We cook on it.')
  // The application is held back while the button is pressed twice; the log must still show just
  // one.
  const held = await world.hold('brand/apply')
  await apply.dblclick()
  await held.release()
  await expect(drawer(page)).toBeHidden()
  expect(await world.log('brand/apply')).toMatchObject([
    { input: { m_ids: '61843', content: 'We cook on it.' } },
  ])
  await button(cards(page).first(), 'Apply').click()
  await expect(drawer(page)).toContainText('Your application waits')
  await page.goBack()

  await world.signIn('nora')
  const brand = await tabOf(context, 11843)
  await openList(brand, 'new_partners')
  await row(brand, 'Slow Kitchen Timer').getByRole('link', { name: /^View/ }).click()
  await button(brand, 'Approve').click()
  await button(brand, 'Only this brand').click()
  await expect(brand).toHaveURL(/my-partners\?tab=new_partners$/)

  await page.bringToFront()
  // The approval was given in the brand's tab, so the partner's page is loaded again before Get
  // link is looked for.
  await page.reload()
  await expect(button(cards(page).first(), 'Get link')).toBeVisible()
})

test('what is wrong or refused is said, and nothing of another product stays', async ({ page, world }) => {
  await page.goto(LIST)
  await expect(cards(page)).toHaveCount(10)
  await showProduct(page, hollin.board)
  const uid = drawer(page).getByPlaceholder('Input UID 1')
  // The form keeps what was typed wrongly and says why. Neither the comma nor the bare word shop
  // may lead to a request for a link, which the empty track_code log confirms.
  await uid.fill('a,b')
  await button(page, 'Make link').click()
  await expect(drawer(page)).toContainText('Comma is not allowed.')
  await expect(uid).toHaveValue('a,b')
  await uid.fill('')
  await drawer(page).getByText('Customize').click()
  await drawer(page).getByLabel('Address').fill('shop')
  await button(page, 'Make link').click()
  await expect(said(page, 'Please enter the correct url')).toBeVisible()
  await expect(drawer(page).getByLabel('Address')).toHaveValue('shop')
  expect(await world.log('brand/track_code')).toEqual([])

  await showProduct(page, hollin.withdrawn)
  await expect(drawer(page)).toContainText('This product is no longer on offer')
  // The drawer showed a Hollin product just before, so its name here would be left over from that.
  await expect(drawer(page)).not.toContainText('Hollin')
  await expect(button(drawer(page), 'Try again')).toBeVisible()

  await showProduct(page, hollin.withoutLinks)
  await expect(drawer(page)).toContainText('no links for this product')
  await expect(button(page, 'Copy link')).toBeDisabled()

  await showProduct(page, hollin.withScript)
  await expect(drawer(page)).toContainText('Washed flax')
  await expect(page).toHaveTitle('Quillanderix')
  await showProduct(page, hollin.badAddress)
  // Waits for the product itself, since a count of 0 would also hold before it is drawn.
  await expect(drawer(page)).toContainText('HOL-1012')
  await expect(page.locator('a[href^="javascript"]')).toHaveCount(0)
  // Five products were opened, but the channels were asked for once.
  expect(await world.log('user/related_channels')).toHaveLength(1)
})

test('selected products come as a sheet and as a file of links', async ({ page }) => {
  await page.clock.install()
  await page.goto(`${LIST}/${HOLLIN}`)
  await page.getByRole('navigation', { name: 'Pages' }).getByText('2', { exact: true }).click()
  await expect(cards(page).nth(2)).toContainText('=1+1')
  // The picks run fifth, third, fourth. The sheet comes in list order, HOL-1013, HOL-1015,
  // HOL-1016, while the file of links keeps the order of picking: 100040, 100037, 100039.
  for (const nth of [4, 2, 3]) await cards(page).nth(nth).locator('label').click()

  const [sheet] = await Promise.all([page.waitForEvent('download'), button(page, 'Export').click()])
  expect(sheet.suggestedFilename()).toMatch(/^Quillanderix_Datafeed_\d{8}\.xlsx$/)
  const [heads, ...rows] = await readSheet(await sheet.path())
  expect(heads!.join()).toBe(
    'Name,Description,Url,Image,SKU/ASIN,Category,Price,Old Price,Currency,Brand,Availability,Custom1,Custom2,Custom3',
  )
  expect(rows.map((cells) => cells[4])).toEqual(['HOL-1013', 'HOL-1015', 'HOL-1016'])
  // A name beginning with an equals sign must stay text and not become a formula, and the price
  // must be a number.
  expect(rows[0]).toMatchObject({ 0: '=1+1 board set', 6: expect.any(Number), 10: 'In Stock' })

  await button(page, 'Export (.txt)').click()
  await button(page, 'Confirm').click()
  await expect(said(page, 'Choose a channel first')).toBeVisible()
  await choose(page.getByRole('dialog'), 'Channel', 'theslowkitchen.example')
  await button(page, 'Confirm').click()
  await expect(page.getByText('Product links is being prepared')).toBeVisible()
  await page.clock.fastForward(10_000)
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Product links is ready.').click(),
  ])
  const ids = []
  // One link at a time, since they share the same page and the ids must keep the file's order.
  for (const link of (await readFile(await file.path(), 'utf8')).match(/http\S+/g)!)
    ids.push((await broughtBy(page, link)).product_id)
  expect(ids).toEqual(['100040', '100037', '100039'])
})
