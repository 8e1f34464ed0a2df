/*
 * Takes a partner's channels from the form to approval, and on to a brand's list of partners.
 * Steps that happen outside the app, such as placing the code on a website or approving channels,
 * are done by requests to the sandbox between clicks. Their order matters, since the pages are
 * expected to change right after them. Refusals are put in along the way to show that the form
 * survives them.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { PICTURE, button, choose, dialog, field, row, settingsMenu, toast } from './support'

test('a new partner proves that its website is its own, and gets its menus once that is approved', async ({
  page,
  world,
}) => {
  await world.signIn('ben')
  await page.goto('/partner/accounts')
  await expect(page.getByText('Show that this website is yours')).toBeVisible()
  // Three links are the short menu of an unapproved partner. The test ends with a link that isn't
  // reachable before approval.
  await expect(settingsMenu(page).getByRole('link')).toHaveCount(3)

  // The first load of the channel fails, so the drawer must offer another try and hide Save, as
  // there is nothing loaded to save.
  await world.fault('channel/detail', { mode: 'refuse', times: 1 })
  await button(page, 'ok').click()
  const drawer = dialog(page, 'Edit the channel')
  await expect(drawer.getByRole('button', { name: 'Try again' })).toBeVisible()
  await expect(button(page, 'Save')).toBeHidden()
  await drawer.getByRole('button', { name: 'Try again' }).click()

  const verify = drawer.getByRole('button', { name: 'Verify' })
  const address = field(page, 'Address')
  // An account's address can't be proven like a website, so Verify is blocked. This channel exists
  // already, and its kind can't be changed here either.
  await address.fill('https://www.youtube.com/@ben')
  await expect(verify).toBeDisabled()
  await expect(drawer.getByText('This looks like an account on YouTube')).toBeVisible()
  await expect(button(page, 'Change it')).toBeHidden()
  await address.fill('https://plainporridge.example')
  await verify.click()
  await expect(toast(page, 'not on your website yet')).toBeVisible()
  await expectAccessible(page, '.add-draw')

  // The same Verify failed a moment ago; placing the code is all that differs, so the code decides
  // the outcome.
  await page.request.get('/a/outside/place_site_code')
  await verify.click()
  await expect(drawer.getByText('Verified')).toBeVisible()
  await expect(address).toBeDisabled()

  // Approval comes before Save, so the row that Save brings up must already read Approved.
  await page.request.get('/a/outside/approve_channels')
  await button(page, 'Save').click()
  await expect(row(page, 'Plain Porridge')).toContainText('Approved')
  await expect(settingsMenu(page).getByRole('link', { name: 'Login information' })).toBeVisible()
  await expect(page.getByRole('navigation', { name: 'Main menu' })).toBeVisible()
})

test('a channel that was taken for a website is added once, and reaches a brand', async ({ page, world }) => {
  const host = 'https://www.youtube.com/@IdaCooks'
  // Fills in the whole form but for the tags, and doesn't save. It runs twice with the same
  // address, the second time to meet the check for duplicates.
  async function describe() {
    await button(page, 'Add a channel').click()
    await button(page, 'Website').click()
    await field(page, 'Address').fill(host)
    // A website with this address can't be saved until "Change it" has switched the kind.
    await expect(button(page, 'Save')).toBeDisabled()
    await button(page, 'Change it').click()
    await page.getByLabel('Logo').setInputFiles(PICTURE)
    // The picture is awaited before typing goes on, and checked again at the end, to show that the
    // other fields don't clear it.
    await page.locator('.picture-box img').waitFor()
    await field(page, 'Name').fill('Ida Cooks')
    await field(page, 'Description').fill('Films from a small kitchen')
    await button(page, '+ Edit').click()
    await page.getByText('Select all').click()
    await button(page, 'Confirm').click()
    await choose(page, 'Audience region', 'Oceania')
    await page.getByRole('option', { name: 'Australia' }).click()
    await field(page, 'Name').click()
    await expect(page.locator('.picture-box img')).toBeVisible()
  }
  await world.signIn('ida')
  await page.goto('/partner/accounts/channels')
  await describe()
  // Keys are pressed one by one because commas and Enter end a tag. The text "soup, soup,bread"
  // gives soup and bread: the repeat and the space are dropped.
  await field(page, 'Tags (optional)').pressSequentially('soup, soup,bread\n')
  await world.settled()
  // No number of times is given, so the refusal lasts until mend() lifts it.
  await world.fault('channel/check_site', { mode: 'refuse', code: 429, message: 'Too many requests' })
  await button(page, 'Save').click()
  await expect(page.getByText('Too many requests')).toBeVisible()
  await world.mend()
  await button(page, 'Save').click()
  await expect(row(page, host)).toContainText('Pending')
  await expect(row(page, host).getByRole('img', { name: 'Youtube' })).toBeVisible()

  await describe()
  await button(page, 'Save').click()
  await expect(page.getByText('There is a channel with this address already')).toBeVisible()
  // Requests still under way must finish first, or a second create could be missed. The array must
  // match in length: neither the refused save nor the duplicate may have reached channel/create.
  await world.settled()
  expect(await world.log('channel/create')).toMatchObject([
    { input: { host, type: 'Youtube', is_all_promotable: 1, tags: 'soup,bread', customer_reach: [5] } },
  ])

  // The channel was left Pending; it is approved before the partner picks it in the application.
  await page.request.get('/a/outside/approve_channels')
  await page.goto('/partner/brands/detail?id=11842')
  await page.getByRole('button', { name: /^Apply/ }).click()
  await page.getByRole('listitem').filter({ hasText: 'Ida Cooks' }).locator('label').click()
  await page.getByText('I accept the').click({ position: { x: 4, y: 8 } })
  await page.getByRole('button', { name: /^Apply/ }).click()
  await expect(toast(page, 'ok')).toBeVisible()
  await world.signIn('nora')
  await page.goto('/brand/partners/my-partners?tab=new_partners')
  await expect(row(page, 'Ida Cooks').locator('img').first()).toHaveAttribute('src', /banner-audio/)
})
