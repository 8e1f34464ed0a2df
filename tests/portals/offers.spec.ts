/*
 * Follows a publisher without a session from the list of offers to a finished link. The first test
 * narrows, sorts and scrolls the list, then makes and opens a link; the second holds back or
 * refuses answers to see what the page keeps; the third repeats the main steps by touch. What the
 * page shows is compared with the last logged request, often by polling, because a request may
 * follow its click a little later.
 */
import { button, cards, filterBy, pricesOf, said } from '../partner/offers/support'
import { expect, test } from '../support/world'
import { at, drawer, expectSound, lastSent, openProduct } from './support'

test('a publisher narrows the offers down and takes a link, signed out', async ({ page, world, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const files: string[] = []
  // Listening starts before the first visit, so the scripts of the first load are counted as well.
  // Near the end, none of them may be a partner or brand bundle.
  page.on('request', (request) => files.push(request.url()))
  await page.goto(at('zelto', '/offers?aid=100&token=theirs'))
  await filterBy(page, 'Brand', 'Fennick Audio')
  await page.keyboard.press('Escape')
  await button(page, 'Coupon').click()
  await page.getByText('Amount', { exact: true }).click()
  await page.getByRole('option', { name: '5 or more', exact: true }).click()
  await button(page.getByRole('navigation'), 'Electronics').click()
  await button(page, 'Sort by').click()
  // Two buttons can be called "Price", the filter and the sort entry; `and` keeps the one that is
  // also a popup entry.
  await button(page, 'Price').and(page.locator('.qx-pop__entry')).click()
  await page.keyboard.press('Escape')
  await expect
    .poll(async () => (await lastSent(world, '/datafeed'))?.input)
    .toMatchObject({ sort: 'price_desc' })
  // Each loaded page makes the document longer, so one jump to the bottom isn't enough. The jump
  // is repeated until the closing text is there.
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, 1e7))
    expect(await page.getByText('Nothing more to show').count()).toBe(1)
  }).toPass()
  // `5-` is a range without an upper end, as "5 or more" asks. Page 2 must carry the filter on,
  // not just page 1.
  expect((await lastSent(world, '/datafeed'))!.input).toMatchObject({ min_coupon_value: '5-', page_num: '2' })
  await expect(cards(page).filter({ hasNotText: /\$5 Coupon.*Fennick Audio/ })).toHaveCount(0)
  const prices = await pricesOf(page)
  expect(prices.length).toBeGreaterThan(1)
  // The expected list drops repeats and falls in value: [30, 20, 10] passes, while [20, 30] and
  // [30, 20, 20] fail.
  expect(prices).toEqual([...new Set(prices)].sort((one, other) => other - one))

  await openProduct(page)
  await expect(page).toHaveURL(/localhost:\d+\/offers\?aid=100&token=theirs&id=\d+$/)
  // At three characters this is well within the limit, so the refusal isn't for length. Both
  // fields must report their errors at once.
  await drawer(page).getByPlaceholder('Input SID').fill('a.b')
  await button(drawer(page), 'Product links').click()
  await expect(drawer(page)).toContainText('Use at most 64 characters')
  await expect(drawer(page)).toContainText('Please input your PID')
  await drawer(page).getByPlaceholder('Please input your PID').fill('2040')
  await drawer(page).getByPlaceholder('Input SID').fill('spring')
  await button(drawer(page), 'Product links').click()
  await button(drawer(page), 'Copy').click()
  await expect(said(page, 'Copied')).toBeVisible()
  await drawer(page).getByPlaceholder('Please input your PID').fill('9999')
  // Changing the PID takes the finished link away, so a link made for 2040 can't be copied under
  // 9999. The single logged request shows that neither the refused attempt nor this edit sent one.
  await expect(button(drawer(page), 'Copy')).toHaveCount(0)
  expect(await world.log('/datafeed/track_link')).toHaveLength(1)
  expect(files.filter((url) => /\/assets\/(partner|brand)-/.test(url))).toEqual([])
  await page.goto(await page.evaluate(() => navigator.clipboard.readText()))
  await expect(page.getByRole('row')).toContainText([/network.?zelto/, /publisher.?2040/, /tag.?spring/])

  // A path without `at` goes to the base address, not to a portal; there the page offers a login
  // but must not redirect to it.
  await page.goto('/offers?aid=100')
  await expect(page.getByRole('link', { name: /log.in/i })).toBeVisible()
  await expect(page).toHaveURL(/\/offers\?aid=100$/)
})

test('late and refused answers lose nothing and leave nothing behind', async ({ page, world }) => {
  await world.fault('/datafeed/country_list', { mode: 'refuse', message: 'No countries', times: 1 })
  await page.goto(at('zelto', '/partner/offers/ref?aid=100'))
  await expect(page.getByText('No countries')).toBeVisible()
  await button(page, 'Try again').click()
  await expect(cards(page).first()).toBeVisible()

  await world.settled()
  // The retry after the refused country list must lead to one list request, not one per attempt.
  expect(await world.log('/datafeed')).toHaveLength(1)

  // The second page is held back so that a product can be opened while it is still loading. Its
  // answer then arrives behind the open drawer and must be added to the list without raising an
  // alert.
  const second = await world.hold('/datafeed')
  await expect(async () => {
    await page.evaluate(() => scrollTo(0, 1e7))
    expect(await page.getByText('Loading more').count()).toBe(1)
  }).toPass()
  await openProduct(page, -1)
  await expect(page).toHaveURL(/\/partner\/offers\/ref\?aid=100&id=/)
  // Kept for the next product: when its details are refused, the drawer must not go on showing
  // this name.
  const name = await drawer(page).getByRole('heading', { level: 3 }).first().innerText()
  await second.release()
  await expect(page.locator('.virtual-grid [data-index="13"]')).toBeAttached()
  await expect(page.getByRole('alert').filter({ hasText: /./ })).toHaveCount(0)

  await page.keyboard.press('Escape')
  await expect(drawer(page)).toHaveCount(0)
  await world.fault('/datafeed/detail/*', { mode: 'refuse', message: 'Not now', times: 1 })
  await openProduct(page, 4)
  await expect(drawer(page)).toContainText('Not now')
  await expect(drawer(page)).not.toContainText(name)
  await expect(drawer(page).getByRole('textbox')).toHaveCount(0)
  await button(drawer(page), 'Try again').click()
  await drawer(page).getByPlaceholder('Please input your PID').fill('2040')
  await button(drawer(page), 'Storefront links').click()
  // Sorting the keys makes their order irrelevant, and before any request the list is simply
  // empty, so polling goes on. A storefront link is told apart by `track_setup_id` and carries no
  // `product_id`.
  await expect
    .poll(async () => Object.keys((await lastSent(world, '/datafeed/track_link'))?.input ?? {}).sort())
    .toEqual(['aid', 'id', 'pid', 'track_setup_id'])

  // Joined unchanged to the detail path, this id would lead to `/datafeed/export`; the log must
  // show no such request.
  await page.goto(at('zelto', '/offers?id=../export'))
  await expect(drawer(page)).toContainText('no longer on offer')
  expect(await world.log('/datafeed/export')).toEqual([])
})

test('filters, order and links within reach of a thumb @phone', async ({ page, world }) => {
  await page.goto(at('tessaly', '/offers/site-88?aid=100'))
  await expect(cards(page).first()).toBeVisible()
  await page.getByRole('button', { name: /^Filters/ }).tap()
  const sheet = page.getByRole('dialog', { name: 'Filters' })
  await button(sheet, 'Electronics').tap()
  await button(sheet, "Amazon's Choice").tap()
  await button(sheet, 'Confirm').tap()
  await button(page, 'Sort by').tap()
  await button(page, 'Newest').tap()
  await expect
    .poll(async () => (await lastSent(world, '/datafeed'))?.input)
    .toMatchObject({
      is_amazons_choice: '1',
      sort: 'updatedTime_desc',
      product_category_id: expect.any(String),
    })
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expectSound(page, world)
  await button(cards(page).first(), 'Get link').tap()
  await button(drawer(page), 'Product links').tap()
  await expect(drawer(page).locator('code')).toContainText('publisher=site-88')

  // The message may be over before a busy machine has loaded all of the page.
  await page.goto(page.url().replace('/site-88', ''), { waitUntil: 'commit' })
  await expect(said(page, 'Camref does not exist')).toHaveCount(1)
  await button(drawer(page), 'Product links').tap()
  await expect(drawer(page)).toContainText('SiteID is required')
  // The one request is from before the site was removed; without a SiteID the second tap must send
  // nothing.
  expect(await world.log('/datafeed/track_link')).toHaveLength(1)
})
