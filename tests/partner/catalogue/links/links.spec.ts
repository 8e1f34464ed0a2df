/*
 * Takes a partner through the "Get a link" form, the button that each list of brands offers, and
 * the coupon codes of a joined brand. A link is judged by what it brings: `broughtBy` opens it in
 * a tab of its own and returns the names and values shown there, so the tests compare values and
 * not the spelling of the address. `world.log` shows which requests the page made, and
 * `world.fault` lets one of them be refused. The form asks for a link as soon as a campaign and a
 * set-up are chosen; "Make link" is for later changes.
 */
import { expectAccessible } from '../../../support/axe'
import { expect, test } from '../../../support/world'
import { broughtBy, choose, rowOf } from './support'

// `copied` reads back what the "Copy" buttons wrote, and the browser lets a page read the
// clipboard only with this permission.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] })
const copied = (page: import('@playwright/test').Page) => page.evaluate(() => navigator.clipboard.readText())

// The last two places take the same path and differ in the title alone, where the tag lets a run
// be picked by name.
for (const place of ['on its card', 'on its page', 'on its page @phone']) {
  test(`an approved brand gives tracking links ${place}`, async ({ page, world }) => {
    await world.signIn('ida')
    const isPage = place !== 'on its card'
    await page.goto(isPage ? '/partner/brands/detail?id=11842' : '/partner/brands/mine')
    if (!isPage) {
      await page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText('DTC').click()
      await rowOf(page, 'Hollin & Rye').getByRole('button', { name: 'Get link' }).click()
    }
    // The same form is a section of the brand's page or a dialog over the list. The later steps
    // find their fields through this locator, so one body serves both places.
    const form = isPage
      ? page.locator('section').filter({ has: page.getByRole('heading', { name: 'Get a link' }) })
      : page.getByRole('dialog', { name: 'Get a link' })
    await choose(form, 'Campaign', 'CPS')
    await choose(form, 'Set-up', 'Sale')
    const link = form.locator('code')
    // Nobody has pressed "Make link" yet. The wait matters because `textContent` below takes the
    // text as it stands and does not wait for a link to be in it.
    await expect(link).toContainText('/track?')
    expect(await broughtBy(page, (await link.textContent())!)).toMatchObject({
      mid: '11842',
      url: 'https://www.hollinrye.example/sale?season=winter&sort=new',
    })

    // Counted before the bad entry, so that an equal count afterwards proves that the comma was
    // stopped in the page and no request went out. Several UIDs travel joined by commas, so
    // "spring,2026" would look like two.
    const asked = (await world.log('brand/track_code')).length
    await form.getByPlaceholder('Input UID 1').fill('spring,2026')
    await form.getByRole('button', { name: 'Make link' }).click()
    await expect(form.getByText('Comma is not allowed.')).toBeVisible()
    expect(await world.log('brand/track_code')).toHaveLength(asked)

    await form.getByPlaceholder('Input UID 1').fill('spring')
    await form.getByRole('button', { name: 'Add a UID' }).click()
    // An "&" ends a value in a query. Both this UID and the address below contain one, so either
    // would arrive cut short if it were not encoded.
    await form.getByPlaceholder('Input UID 2').fill('a&b')
    await form.getByLabel('Page it leads to').fill('https://www.hollinrye.example/boards?size=L&wood=ash')
    await form.getByRole('button', { name: 'Make link' }).click()
    // The first link contains "/track?" as well, so only a part of the new address shows that the
    // new link is there to be copied.
    await expect(link).toContainText('boards')
    await form.getByRole('button', { name: 'Copy' }).click()
    await expect(page.getByText('Copied')).toBeVisible()
    expect(await copied(page)).toBe(await link.textContent())
    const brought = { uid: 'spring,a&b', url: 'https://www.hollinrye.example/boards?size=L&wood=ash' }
    expect(await broughtBy(page, await copied(page))).toMatchObject(brought)

    await form.getByRole('button', { name: 'Shorten' }).click()
    // The spelling of the link no longer counts here, only that it still brings the same UIDs and
    // page.
    expect(await broughtBy(page, (await link.textContent())!)).toMatchObject(brought)
    // A button that happens to lie under the top bar would count as too small.
    await page.evaluate(() => scrollTo(0, 0))
    await expectAccessible(page, isPage ? 'main' : '[role=dialog]')
  })
}

test('a link for a phone app has no marks, and a refused one leaves none that leads elsewhere, and is asked for again', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11842')
  const form = page.locator('section').filter({ has: page.getByRole('heading', { name: 'Get a link' }) })
  await choose(form, 'Campaign', 'APP')
  await choose(form, 'Set-up', 'Phone app')
  await expect(form.locator('code')).toContainText('/track?')
  await expect(form.getByRole('button', { name: 'Make link' })).toBeHidden()
  // `at(-1)` takes the newest request, the one that belongs to the link just shown.
  expect((await world.log('brand/track_code')).at(-1)?.input).toMatchObject({ u_tag: '', site_url: '' })

  await world.fault('brand/track_code', { mode: 'refuse', message: 'Links are closed today', times: 1 })
  await choose(form, 'Campaign', 'CPS')
  await choose(form, 'Set-up', 'Home page')
  await expect(page.getByText('Links are closed today')).toBeVisible()
  await expect(form.locator('code')).toBeHidden()
  // The same set-up is chosen again, so the form's values do not change, and still it has to ask
  // anew. The refusal was set for one request and is used up by now.
  await choose(form, 'Set-up', 'Home page')
  await expect(form.locator('code')).toContainText('/track?')
})

test('each relationship with a brand offers its own next step', async ({ page, world }) => {
  await world.signIn('ida')
  for (const [list, progress, button] of [
    ['news', '', 'Apply'],
    ['applied', /Channels pending: \d/, 'Details'],
    ['suspended', /\d channels? suspended/, 'Details'],
    ['declined', /\d channels? declined/, 'Apply again'],
    ['mine', /\d of 3 channels · Joined \d{4}-\d\d-\d\d/, 'Get link'],
  ] as const) {
    await page.goto(`/partner/brands/${list}`)
    await page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText('DTC').click()
    // A brand is found by what its card says about progress, not by its name, so each list needs
    // at least one DTC brand in that state.
    const row = page.locator('article.qx-brand').filter({ hasText: progress }).first()
    // Without `exact`, "Apply" would also be found in "Apply again", and the two steps could be
    // mixed up unnoticed.
    await expect(row.getByText(button, { exact: true })).toBeVisible()
  }

  await page.goto('/partner/brands/declined')
  await page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText('Amazon').click()
  await page.getByRole('button', { name: /^Apply again ?Help/ }).hover()
  await expect(page.getByRole('tooltip')).toContainText('The brand declined your channel less than')
})

test('the codes that a brand gave are copied from its card while they count', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/mine')
  await page.getByRole('radiogroup', { name: 'Kind of brand' }).getByText('DTC').click()
  await rowOf(page, 'Hollin & Rye').getByRole('button', { name: 'More for Hollin & Rye' }).click()
  await page.getByRole('menuitem', { name: 'Coupon codes' }).click()
  const dialog = page.getByRole('dialog', { name: 'Tracking code' })
  const code = dialog.getByRole('listitem').first()
  await code.getByRole('button', { name: 'Copy' }).click()
  await expect(page.getByText('Copied')).toBeVisible()
  await expect(code).toContainText(await copied(page))
  // `code` is looked up anew each time it is used, so after this click it means the first of the
  // expired codes.
  await dialog.getByText('Expired').click()
  await expect(code.getByRole('button', { name: 'Copy' })).toBeDisabled()
})
