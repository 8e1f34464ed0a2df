/*
 * Checks how the portals, each on its own subdomain, differ in their queries, headers, titles,
 * icons and visible fields. The first test walks a table of portals and compares the logged
 * requests exactly, so the log is cleared before each row. The second covers what depends on the
 * publisher's parameters, and the last two cover Ulmora's German site and its handling of
 * incomplete or expired links. Expectations are mostly drawn from the same values that built the
 * address.
 */
import { readFile } from 'node:fs/promises'
import { omit } from 'es-toolkit'
import { FEATURED_AID, FULL_VIEW_PROGRID, ULMORA_AIDS } from '~sandbox/world/portals/settings'
import { button, cards, filterBy, said } from '../partner/offers/support'
import { expect, test } from '../support/world'
import { at, drawer, expectSound, lastSent, openProduct, ulmoraAt, ulmoraLink } from './support'

test('each portal asks in its own way', async ({ page, world }) => {
  // The capital is deliberate input: the link request is expected to carry `extra` in lower case,
  // while portals without a `list` of their own pass `Extra` on to the list request unchanged.
  const whole = { aid: '100', Extra: 'x' }
  const brindleway = { ...whole, affid: '62', progrid: '1' }
  // Made once, so that the timestamp inside `awc` is the same in the address and in the expected
  // requests.
  const { aid, awc, pid } = ulmoraLink(ULMORA_AIDS.UK)
  // prettier-ignore
  const portals = [
    { name: 'zelto', title: 'Quillanderix', icon: 'zelto-favicon.png', country: 'US', query: { ...whole, pid: '20' }, list: { aid: '100' }, link: { pid: '20' } },
    { name: 'tessaly', title: 'Tessaly X Quillanderix', icon: 'tessaly-ico.png', country: 'US', query: whole, headers: { 'tessaly-site-id': 'ref' } },
    { name: 'morvique', title: 'Morvique X Quillanderix', icon: 'morvique-ico.png', country: 'UK', query: whole, headers: { 'morvique-camref': 'ref' } },
    { name: 'brindleway', title: 'Brindleway X Quillanderix', icon: 'bw-ico.png', country: 'US', query: brindleway, detail: { progrid: '1' }, link: { affid: '62', progrid: '1', bw_affid: '62', bw_programid: '1' } },
    { name: 'ulmora', title: 'ULMORA X Quillanderix', icon: 'ulmora-favicon.ico', country: 'UK', query: { ...whole, aid, awc, pid }, list: { aid, awc }, detail: { awc }, link: { awc, pid } },
  ]
  // A row without `list` expects its whole query in the list request; a missing `detail`, `link`
  // or `headers` spreads to nothing. For zelto the list thus carries `aid` alone, and the link
  // request gains `pid`.
  for (const { name, title, icon, country, query, list = query, detail, link, headers } of portals) {
    await world.clearLog()
    await page.goto(at(name, `/offers/ref?${new URLSearchParams(query)}`))
    await expect(cards(page).first()).toBeVisible()
    await expect(page).toHaveTitle(title)
    await expect(page.locator('link[rel=icon]')).toHaveAttribute('href', at(name, `/${icon}`))
    // The content type is compared because a server that answers unknown paths with an HTML page
    // would also return a body here.
    expect((await page.request.get(`/${icon}`)).headers()['content-type']).toMatch(/^image/)
    await expectSound(page, world)
    await openProduct(page)
    await button(drawer(page), 'Product links').click()
    await expect(drawer(page).locator('code')).toContainText(`network=${name}`)

    const id = new URL(page.url()).searchParams.get('id')
    // Takes the oldest entry, which belongs to this portal only because the log was cleared at the
    // top of the loop.
    const first = async (action: string) => (await world.log(action))[0]!.input
    // `toEqual` also fails on surplus parameters. The list sends the country as an array, the
    // categories below as a plain string.
    expect(await first('/datafeed')).toEqual({
      ...list,
      country_code: [country],
      page_num: '1',
      page_size: '50',
    })
    expect(await first('/datafeed/category_list')).toEqual({ ...list, country_code: country })
    expect(await first('/datafeed/detail/*')).toEqual({ aid: query.aid, id, ...detail })
    expect(await first('/datafeed/track_link')).toEqual({
      aid: query.aid,
      extra: 'x',
      id,
      product_id: id,
      ...link,
    })
    // Two headers are left out of the comparison; whatever else is logged must match exactly, so
    // one portal's own header can't turn up at another.
    for (const request of (await world.log()).filter(({ action }) => action.startsWith('/datafeed')))
      expect(omit(request.headers, ['running-mode', 'lang'])).toEqual({ 'request-source': name, ...headers })
    expect(await world.log('/datafeed/feature_products')).toEqual([])
    expect(await world.log('/datafeed/brand_list')).toHaveLength(name === 'brindleway' ? 0 : 1)
  }
})

test('what only some publishers get', async ({ page, world }) => {
  await page.goto(at('tessaly', `/offers/ref?aid=${FEATURED_AID}`))
  await expect(
    page.getByRole('region', { name: 'Featured products' }).getByRole('article').first(),
  ).toContainText('US')
  await button(page, 'Sort by').click()
  await expect(button(page, 'Commission rate')).toBeVisible()

  // With this `progrid` the commission is missing from the cards and appears only in the drawer;
  // with `FULL_VIEW_PROGRID` below, the cards show it too.
  await page.goto(at('brindleway', '/offers?affid=62&progrid=1'))
  await expect(cards(page).first()).toContainText('Get link')
  await expect(cards(page).first()).not.toContainText('Comm:')
  await expect(page.locator('.qx-filter').filter({ hasText: /Country|Brand/ })).toHaveCount(0)
  await openProduct(page)
  await expect(drawer(page)).toContainText('Comm:')

  await page.goto(at('brindleway', `/offers?affid=62&progrid=${FULL_VIEW_PROGRID}`))
  await expect(cards(page).first()).toContainText('Comm:')
  // The price is chosen in dollars before the country changes. The chip must then read in pounds,
  // while the range sent stays `0-75`.
  await filterBy(page, 'Price', '$0-$75')
  await page.getByRole('button', { name: /^Country/ }).click()
  await page.getByRole('option', { name: /^UK/ }).click()
  await expect(page.locator('.qx-chip')).toHaveText(['United Kingdom', '£0-£75'])
  await expect
    .poll(async () => (await lastSent(world, '/datafeed'))?.input)
    .toMatchObject({ country_code: ['UK'], price_range: '0-75' })

  await page.goto(at('morvique', '/offers/ref'))
  const saved = page.waitForEvent('download')
  await button(page, 'Export').click()
  expect(await readFile(await (await saved).path(), 'utf8')).toContain('B0FENUS001')
})

test("Ulmora's German site", async ({ page, world }) => {
  await page.goto(ulmoraAt(ulmoraLink(ULMORA_AIDS.DE)))
  await button(page, 'Preis').click()
  await expect(page.getByRole('option')).toContainText(['0–75 €', 'Über 1000 €'])
  await expect(button(page, 'Los')).toBeVisible()
  await page.keyboard.press('Escape')
  await filterBy(page, 'Aktionscode', 'Demnächst verfügbar')
  await page.keyboard.press('Escape')
  await button(page, 'Aktionscode-Zeitraum').click()
  await expect(button(page, 'Letzte 3 Monate')).toBeVisible()
  await expect(page.locator('.is-left th')).toHaveText(['Mo', 'Di', 'Mi', 'Do', 'Fr', 'Sa', 'So'])
  // From this month's first day to the next one's last.
  await page.locator('.is-left td.available').first().click()
  // The left panel's first day and the right panel's last make the range, so the start date sent
  // has to end in `-01`, whatever the month.
  await page.locator('.is-right td.available').last().click()
  await expect
    .poll(async () => (await lastSent(world, '/datafeed'))?.input)
    .toMatchObject({
      country_code: ['DE'],
      promo_code_status: ['Upcoming'],
      promo_start_date: expect.stringMatching(/-01$/),
    })
  await expect(page.locator('.qx-chip')).toHaveText(['Demnächst verfügbar', /\d - \d/])
  // No card without the text means that each one shown has it. An empty list would pass too, but
  // the click on the first card below needs one.
  await expect(cards(page).filter({ hasNotText: /Demnächst verfügbar Käufer erhält/ })).toHaveCount(0)

  await button(cards(page).first(), 'Link abrufen').click()
  await expect(drawer(page).getByRole('heading', { name: 'Angebote' })).toBeVisible()
  // The PID comes from the link's `pid`, 5150, and can't be changed here; the same number has to
  // reach the finished product link.
  await expect(drawer(page).getByLabel('PID')).not.toBeEditable()
  await button(drawer(page), 'Produktlink abrufen').click()
  await expect(drawer(page).locator('code')).toContainText('publisher=5150')

  await page.goto(ulmoraAt(ulmoraLink(ULMORA_AIDS.UK)))
  await filterBy(page, 'Price', '£0-£75')
  await expect(cards(page).first()).toContainText(/£.*Get link/)
})

test("Ulmora's page stays shut without a good link", async ({ page, world }) => {
  // The clock is replaced before the page loads, so that the page's own timers run on it and
  // `fastForward` can skip ten seconds without waiting.
  await page.clock.install()
  await page.goto(ulmoraAt({ aid: ULMORA_AIDS.UK, pid: '5150', id: '1' }))
  await expect(page.getByRole('main')).toContainText('Missing parameters: aid or awc')
  await world.settled()
  await page.clock.fastForward(10_000)
  await expect(said(page, 'Missing parameters')).toHaveCount(0)
  await expect(page.locator('[inert] .filter-bar')).toBeVisible()
  // An inert area takes no focus, so however often Tab is pressed, nothing within `main` may hold
  // it.
  for (let press = 0; press < 3; press++) {
    await page.keyboard.press('Tab')
    await expect(page.locator('main :focus')).toHaveCount(0)
  }

  // An empty answer keeps the page, so that it can be looked at however soon it sets out.
  await page.route('**/my-creative', (route) => route.fulfill({ status: 204 }), { times: 1 })
  // The wait is set up before the visit, or an early departure would go unnoticed. The route
  // answers once only, so opening the same address later reaches the real page.
  const setOut = page.waitForRequest(/\/ulmora\/affiliate\/5150\/my-creative$/)
  // An age of 86,400 seconds makes the link exactly one day old, and it counts as expired. It also
  // names a product, for which no detail request may go out.
  await page.goto(ulmoraAt({ ...ulmoraLink(ULMORA_AIDS.UK, 86_400), id: '1' }))
  await expect(page.getByRole('main')).toContainText('This link has expired')
  await page.clock.fastForward(10_000)
  const url = (await setOut).url()
  await expect(page.locator('[inert] .filter-bar')).toBeVisible()
  expect(await world.log('/datafeed/detail/*')).toEqual([])
  await page.goto(url)
  await expect(page.getByText('publisher 5150')).toBeVisible()
})
