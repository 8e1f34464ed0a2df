/*
 * Checks the ways in which a partner reaches a brand: from its card in the list, by keyboard, from
 * an outside address and through the app's own router. The last test holds back an answer to fix
 * the order of events, so that a late brand meets a page that has already changed.
 */
import { routerOf } from '../../support/router'
import { expect, test } from '../../support/world'
import { brandsOf, row, tick } from './support'

test('@phone a brand shows all its facts and actions, and several are followed at once', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.goto('/partner/brands/news')
  const [first, second] = await brandsOf(page)
  // The second pattern accepts CPS, CPA or CPC, so the test does not depend on how the first brand
  // pays.
  for (const fact of [/· Amazon/, /CP[SAC]/]) await expect(row(page, first).getByText(fact)).toBeVisible()
  for (const name of ['Follow', 'Message', 'Apply', `More for ${first}`])
    await expect(row(page, first).getByRole('button', { name, exact: true })).toBeVisible()

  for (const brand of [first, second]) await tick(page, brand)
  await expect(page.getByText('2 selected')).toBeVisible()
  // Cards have a "Follow" button of their own, so `first` relies on the one for the selection
  // standing before them. The check on the second brand shows that more than one card was
  // followed.
  await page.getByRole('button', { name: 'Follow', exact: true }).first().tap()
  await expect(row(page, second).getByRole('button', { name: 'Unfollow' })).toBeVisible()
})

test('the details of a brand are a link, which the keyboard follows too', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/brands/news')
  const [first] = await brandsOf(page)
  await page.getByRole('button', { name: `More for ${first}` }).click()
  await expect(page.getByRole('link', { name: 'Details' })).toHaveAttribute('href', /brands\/detail\?id=\d+$/)
  // `press` focuses the item and sends the key without a click, so the link has to work for the
  // keyboard alone.
  await page.getByRole('menuitem', { name: 'Details' }).press('Enter')
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(first)
})

test('an address from outside opens its section of the featured brands', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/brands/featured/list?title=Premium%20Brands')
  // The request may go out after the page has loaded, hence the polling. The list has one entry,
  // so asking twice would fail.
  await expect.poll(() => world.log('brand/feature')).toMatchObject([{ input: { type: 'premium_brand' } }])
})

test('@phone a brand that comes late leaves the page alone to which one went back', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  const title = page.getByRole('banner').getByRole('heading', { level: 1 })
  const greeting = page.getByRole('dialog', { name: 'Welcome to Quillanderix' })
  // `void` keeps the promise of `push` from being returned. `evaluate` would otherwise wait for
  // the navigation, which may itself be waiting for the answer held below.
  const openBrand = async () =>
    (await routerOf(page)).evaluate(
      (router) => void router.push({ name: 'detail', query: { id: 11842, invite: 1 } }),
    )
  const late = await world.hold('brand/detail')
  await openBrand()
  // Going back makes sense only once the request is under way; earlier, there would be no late
  // answer to test.
  await late.arrived()
  await page.getByRole('button', { name: 'Back', exact: true }).tap()
  await expect(title).toHaveText('Dashboard')
  await late.release()
  // The title already reads "Dashboard", so the checks below would pass at once. They mean
  // something only after the late answer has been dealt with.
  await world.settled()
  await expect(title).toHaveText('Dashboard')
  await expect(greeting).toBeHidden()

  // The same step without the delay does show the greeting, which proves that its absence above
  // was not for some other reason.
  await openBrand()
  await expect(greeting).toBeVisible()
  await expect(title).toHaveText('Hollin & Rye')
})
