/*
 * Follows click pools from both sides: a partner makes a link, orders through it as a shopper and
 * finds that order in the reports, then switches another link off and sees where shoppers land.
 * The order number read in the shop ties the first test together, as history, conversions and
 * export must all contain it. Refusals are set just before the step they should hit, and the step
 * is then repeated to show that one can go on.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../../support/world'
import { button, said } from '../offers/support'

test.beforeEach(async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/clicktracker')
})

test('a pool is made, clicked and ordered from', async ({ page, world, context }) => {
  const drawer = page.getByRole('dialog', { name: 'New link' })
  await expect(page.locator('tbody tr').first()).toContainText('theslowkitchen.example')
  await button(page, 'New link').click()
  // The spaces and small letters are deliberate: the search has to find the products of B0SHARE020
  // all the same.
  await drawer.getByLabel('ASIN').fill(' b0share020 ')
  await button(drawer, 'Search').click()
  await expect(drawer).toContainText('3 products have this ASIN')
  await drawer.getByRole('button', { name: /Not joined/ }).click()
  await expect(drawer.getByRole('checkbox', { name: /Select The Slow Kitchen/ })).toBeChecked()
  await drawer.locator('.apply-form__agree .el-checkbox__inner').click()
  await button(drawer, 'Apply').click()
  // The first lookup came from "Search", the second has to follow the application by itself, so
  // that the list shows the new state.
  await expect.poll(() => world.log('clicktracker/product_lookup')).toHaveLength(2)
  expect(await world.log('brand/apply')).toMatchObject([{ input: { site_ids: '70001' }, code: 0 }])
  // Applying is not yet joining: the product stays chosen after the second lookup and still reads
  // "Not joined".
  await expect(drawer.locator('.candidate[aria-pressed=true]')).toContainText('Not joined')
  await drawer.getByRole('button', { name: /Copper Works \(ID/ }).click()
  // What was found belongs to the ASIN that was searched. Another one takes the button away, and
  // typing the first again brings the form back without a new search.
  await drawer.getByLabel('ASIN').fill('B0FENUS002')
  await expect(button(drawer, 'Create link')).toBeHidden()
  await drawer.getByLabel('ASIN').fill('B0SHARE020')
  await expect(drawer.getByLabel('Accepted clicks')).toHaveValue('100')

  // Set before the number changes, because the change itself asks for the preview. As long as that
  // has failed, no link may be made.
  await world.fault('clicktracker/pools_preview', { mode: 'refuse', message: 'Busy', times: 1 })
  await drawer.getByLabel('Expected clicks').fill('900')
  await expect(said(page, 'Busy')).toBeVisible()
  await expect(button(drawer, 'Create link')).toBeDisabled()
  await button(drawer, 'Try again').click()
  await expect(drawer).toContainText(
    'Of 900 expected clicks, 500 are accepted because of the limit for one request',
  )
  await drawer.getByLabel('UID2').fill('spring')
  await button(drawer, 'Create link').click()

  const pool = page
    .getByRole('table', { name: 'My pools' })
    .getByRole('row')
    .filter({ hasText: 'B0SHARE020' })
  // The shop opens in a second tab, so the list of pools stays as it is for the steps that follow.
  const shop = await context.newPage()
  await shop.goto(await pool.getByRole('button', { name: /^http/ }).innerText())
  await button(shop, 'Place order').click()
  const order = await shop.locator('#order').innerText()
  await shop.close()

  await button(pool, 'Details').click()
  await expect(page.getByRole('table', { name: 'Click history' })).toContainText(order)
  await expect(page.getByRole('dialog')).toContainText('spring')
  // Closes the details, which lie over the page whose buttons are needed next.
  await page.keyboard.press('Escape')
  await button(page, 'Conversions').click()
  await button(page, 'Search').click()
  await expect(page.getByRole('table', { name: 'Conversions' })).toContainText(order)

  await world.fault('clicktracker/conversions_export', { mode: 'refuse', message: 'No file', times: 1 })
  await button(page, 'Export').click()
  await expect(said(page, 'No file')).toBeVisible()
  // Not awaited here: the wait has to be running before the click, and its result is taken
  // afterwards.
  const saved = page.waitForEvent('download')
  await button(page, 'Export').click()
  expect(await readFile(await (await saved).path(), 'utf8')).toContain(order)
})

test('a pool that is switched off leads shoppers to other products', async ({ page, world, context }) => {
  const drawer = page.getByRole('dialog', { name: 'Pool details' })
  const confirm = button(page, 'Confirm')
  await button(page.getByRole('row').filter({ hasText: 'B0FENUS002' }), 'Details').click()
  await world.fault('clicktracker/pool_disable', { mode: 'refuse', message: 'Not now', times: 1 })
  await button(drawer, 'Turn link off').click()
  await confirm.click()
  await expect(said(page, 'Not now')).toBeVisible()
  await expect(drawer.getByText('Available', { exact: true })).toBeVisible()
  // The refused attempt left the question open, so each round begins by confirming. The first
  // round turns the link off and asks to turn it on, the second turns it on and asks to turn it
  // off, and the confirmation after the loop leaves it off.
  for (const next of ['Turn link on', 'Turn link off']) {
    await confirm.click()
    // The old question has to be gone first, or the next `confirm` could hit it instead of the new
    // one.
    await expect(confirm).toHaveCount(0)
    await button(drawer, next).click()
  }
  await confirm.click()
  await expect(button(drawer, 'Turn link on')).toBeVisible()
  await expect(drawer).toContainText('newsletter')

  const address = await drawer.locator('code').innerText()
  // From here on the visitor is a shopper who is not signed in, which is how such a link is
  // normally met.
  await context.clearCookies()
  await page.goto(address)
  await expect(page.getByRole('heading', { name: 'Invalid Link' })).toBeVisible()
  const names = page.locator('article h3 > button')
  // Listening starts before the click, so that the new tab cannot open unnoticed.
  const opened = page.waitForEvent('popup')
  await names.first().click()
  const tab = await opened
  await expect(tab.getByRole('row', { name: /dp\/B0FENUS001/ })).toBeVisible()
  // The second product has to open in the tab that is already there, as `tab` is checked again and
  // no further popup is awaited.
  await names.nth(1).click()
  await expect(tab.getByRole('row', { name: /dp\/B0FENUS007/ })).toBeVisible()
  // Shoppers must not see what the partner earns.
  await expect(page.getByRole('main')).not.toContainText('Comm:')

  // A browser that blocks a popup returns null from `window.open`. The script applies only to
  // pages loaded after it, hence the reload; the page then has to offer the address as a link.
  await page.addInitScript(() => (window.open = () => null))
  await page.reload()
  await names.first().click()
  await expect(page.getByRole('dialog', { name: /^Your browser/ }).getByRole('link')).toContainText('/track?')
})
