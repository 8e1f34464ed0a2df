/*
 * Checks the partner's Amazon offers: the endless list with its filters, the product drawer,
 * applications, copied links and the export. The list draws only a part of its cards at a time, so
 * scrollUntil walks down it and collects each card by place before counts are compared. The
 * world's log then shows what the page asked of the back end.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../support/axe'
import { overhang } from '../../support/blemishes'
import { expect, test } from '../../support/world'
import { button, cards, drawer, filterBy, heart, said } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

const OFFERS = '/partner/amazon-offers'
const END = 'Nothing more to show'
const categories = (page: Page) => page.getByRole('navigation', { name: 'Category' })

/** Scrolls on until the list's foot says `words`, and gives each card passed, by its place. */
const scrollUntil = (page: Page, words: string) =>
  page.evaluate(async (words) => {
    const scroller = document.querySelector('.app-home__content') ?? document.documentElement
    const rows: string[][] = []
    // Ends only when the foot with the words comes into view; if it never does, the test's time
    // limit has to stop it.
    for (;;) {
      // A frame and a timer pass first, so the grid can draw the rows for the latest scroll
      // position before they are read.
      await new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
      const drawn = [...document.querySelectorAll<HTMLElement>('.virtual-grid > .row')]
      // A row drawn twice overwrites itself, as it is kept by data-index. A card becomes the
      // joined addresses of its links, since an anchor turns into its href as text.
      for (const row of drawn)
        rows[Number(row.dataset.index)] = [...row.children].map((card) =>
          [...card.querySelectorAll('a')].join(),
        )
      const foot = document.querySelector('.virtual-grid + .end')
      // The foot has to be on screen as well as say the words, or rows between here and the end
      // could go uncollected. A row never drawn leaves a gap that flat() drops, so the count comes
      // out short.
      if (foot?.textContent?.includes(words) && foot.getBoundingClientRect().top < innerHeight)
        return rows.flat()
      scroller.scrollTop += 600
    }
  }, words)

test('every offer comes once; category, filters and country narrow them', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto(OFFERS)
  await expect(cards(page).first()).toBeVisible()
  const seen = await scrollUntil(page, END)
  // Length and set size together tell a missing card from a repeated one: one lost and another
  // repeated would give 159 and 158.
  expect([seen.length, new Set(seen).size]).toEqual([159, 159])
  expect(await cards(page).count()).toBeLessThan(50)

  await categories(page).getByRole('button').nth(4).click()
  // The old list's foot must go first, or the next scrollUntil could stop at it.
  await expect(page.getByText(END)).toBeHidden()
  await world.settled()
  expect((await scrollUntil(page, END)).length).toBeLessThan(159)

  // The category tree asked for by My products is kept back until the view has moved on to all
  // products of the UK, so it arrives late. All Categories must then still be pressed.
  const tree = await world.hold('amazon_datafeed/product_category')
  await button(page, 'My products').click()
  await tree.arrived()
  await button(page, 'All products').click()
  await page.getByRole('button', { name: /^Country/ }).click()
  await page.getByRole('option', { name: /^UK/ }).click()
  await expect(cards(page).first()).toContainText('£')
  await tree.release()
  await expect(button(page, 'All Categories')).toHaveAttribute('aria-pressed', 'true')

  await categories(page).getByRole('button').nth(4).click()
  await button(page, 'Creator Vantor').click()
  await button(page, 'Best-seller rank').click()
  await button(page, 'Go').click()
  await filterBy(page, 'Promotion Discount', '15% or more')
  // Go is pressed without typing a rank, yet 50 is sent as the maximum; 15% or more becomes the
  // pair 15 and 100.
  await expect
    .poll(async () => (await world.log('amazon_datafeed/search_all')).at(-1)!.input)
    .toMatchObject({
      country_code: ['UK'],
      product_category_id: '50400',
      has_cv: '1',
      best_sellers_rank_max: '50',
      promotion_discount_type: 'percent',
      promotion_discount_min: '15',
      promotion_discount_max: '100',
    })
})

test('a variation opens at the same step, and its links are copied with its promotions', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto(`${OFFERS}?sku=B0FENUS002`)
  await button(cards(page), 'Get link').click()
  await expect(drawer(page)).toContainText('Variations (23)')
  await drawer(page).getByPlaceholder('Search by name or ASIN').fill('US001')
  await expect(drawer(page).getByText('B0FENUS003')).toBeHidden()
  await drawer(page)
    .getByRole('button', { name: /B0FENUS001/ })
    .click()
  await expect(drawer(page).getByRole('definition').nth(1)).toHaveText('B0FENUS001')

  await drawer(page).getByPlaceholder('Input UID 1').fill('spring')
  await heart(drawer(page)).click()
  await world.settled()
  // The heart changes the product while the form is half filled, and the uid typed before must
  // outlive that.
  await expect(drawer(page).getByPlaceholder('Input UID 1')).toHaveValue('spring')
  for (const kind of ['Product', 'Storefront']) {
    await button(page, `${kind} links`).click()
    await expect(drawer(page).locator('.copy-field > span')).toHaveText([
      `${kind} Smart Link`,
      `${kind} Short Link`,
    ])
  }
  await expectAccessible(page, '.product-drawer')
  await button(page, 'Copy link').click()
  await expect(said(page, 'Copied')).toBeVisible()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  // The s flag lets the dots run over line breaks, so the pattern fixes the order: promotions 1
  // and 3, then the short link with its uid.
  expect(copied).toMatch(/1\. Promotion Type: Coupon.*3\. .*SAVE001.*Short Link : http.*uid=spring/s)
  expect(copied).not.toContain('none')
  await world.settled()
  // Holds the log to four entries in this order, so a missing or repeated one fails.
  expect((await world.log('amazon_datafeed/click_log')).map(({ input }) => input.type)).toEqual([2, 6, 6, 6])
})

test('an application from the drawer is sent and logged; the export holds each product once', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.clock.install()
  await page.goto(`${OFFERS}?code=UK`)
  await button(cards(page), 'Apply').first().click()
  await drawer(page).getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' }).locator('label').click()
  await drawer(page)
    .getByText('I accept')
    .click({ position: { x: 4, y: 4 } })
  const m_id = new URL(page.url()).searchParams.get('m_id')
  await drawer(page)
    .getByRole('button', { name: /^Apply/ })
    .click()
  await expect(drawer(page)).toBeHidden()
  await world.settled()
  const { site_ids, m_ids } = (await world.log('brand/apply'))[0]!.input
  expect(m_ids).toBe(m_id)
  // The address gives m_id as text and this log holds a number, hence Number(). The second entry
  // must also carry the channel that was sent with the application.
  expect(await world.log('amazon_datafeed/click_log')).toMatchObject([
    { input: { type: 3, m_id: Number(m_id) } },
    { input: { type: 4, m_id: Number(m_id), channel_id: site_ids } },
  ])

  await button(page, 'Export').click()
  await expect(page.getByText('Amazon products is being prepared')).toBeVisible()
  await page.clock.fastForward(10_000)
  // The wait for the download starts before the click, so a quick one is not missed.
  const [file] = await Promise.all([
    page.waitForEvent('download'),
    button(page, 'Amazon products is ready.').click(),
  ])
  const addresses = (await readFile(await file.path(), 'utf8')).match(/amazon[-\w]*\.example\/dp\/\w+/g)!
  expect(addresses.length).toBeGreaterThan(200)
  expect(new Set(addresses).size).toBe(addresses.length)
})

test('no favourite is lost to a heart taken off or a refused page', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto(`${OFFERS}?tab=favorite`)
  await expect(cards(page).first()).toBeVisible()
  // One favourite less at the back end can shift where the next page begins, so a card could be
  // skipped while scrolling on.
  await heart(cards(page).first()).click()
  await world.settled()
  await world.fault('amazon_datafeed/search_all', { mode: 'refuse', message: 'Not now', times: 1 })
  await scrollUntil(page, 'Not now')
  await button(page, 'Try again').click()
  await scrollUntil(page, END)
  // scrollUntil starts wherever the list stands, so it must be at the top for all 119 to be
  // passed. What the two walks before it returned is not used, as the refusal broke them apart.
  await button(page, 'Back to the top').click()
  const seen = await scrollUntil(page, END)
  expect([seen.length, new Set(seen).size]).toEqual([119, 119])
})

test("a brand's offers stay its own over a reload, until its chip is taken off", async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=13304')
  await page.getByRole('link', { name: 'See the products' }).first().click()
  await expect(page).toHaveURL(/amazon-offers/)
  await page.reload()
  const others = cards(page).filter({ hasNotText: 'Fennick Audio' })
  // A card must be there first, as a count of 0 also holds for a list not yet loaded.
  await expect(cards(page).first()).toBeVisible()
  await expect(others).toHaveCount(0)
  await button(page, 'Remove Fennick Audio').click()
  await expect(others.first()).toBeVisible()
  // The second reload shows that the removed brand does not come back.
  await page.reload()
  await expect(others.first()).toBeVisible()
})

test('a sub-user filters from the sheet, scrolls on, and meets no Attribution figure @phone', async ({
  page,
  world,
}) => {
  await world.signIn('fynn')
  await page.goto(OFFERS)
  await page.getByRole('button', { name: /^Filters/ }).click()
  await categories(page).getByRole('button').nth(4).click()
  await filterBy(page, 'Rating', '1 star and above')
  await button(page, 'Confirm').click()
  await expect(button(page, 'Remove Electronics')).toBeVisible()
  await expect
    .poll(async () => (await world.log('amazon_datafeed/search_all')).at(-1)!.input.min_rating)
    .toBe('1')
  await world.settled()
  expect((await scrollUntil(page, END)).length).toBeGreaterThan(50)
  await expect(page.getByText('ATT Comm')).toHaveCount(0)
  await cards(page)
    .filter({ hasText: 'Fennick Audio' })
    .last()
    .getByRole('button', { name: /^Details/ })
    .click()
  await expect(drawer(page).getByRole('region', { name: 'Variations' })).toContainText('B0FENUS')
  await expect(drawer(page)).not.toContainText('Attribution')
  await expect(drawer(page).getByRole('region', { name: 'Variations' })).not.toContainText('6.00%')
  expect(await overhang(page)).toBe(0)
  await drawer(page).getByRole('region', { name: 'Variations' }).locator('.help-tip').first().click()
  // Given an array, toContainText wants paragraphs with these words in this order and lets others
  // stand between.
  await expect(page.getByRole('dialog').locator('p.line')).toContainText(['Commission Details', 'Creator'])
})
