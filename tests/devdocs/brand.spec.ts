import { createHash } from 'node:crypto'
import { dialog, open, press, said } from '../brand/account/support'
import { expect, test } from '../support/world'
import { copied, tick } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

test('a credential sends the scopes that it shows, at any width', async ({ page, world }) => {
  const sent = async (action: string) =>
    Object.values((await world.log(`business_group/${action}`)).at(-1)?.input.mid2scopes ?? {})
  const brand = (place: number) => page.getByRole('group', { name: `Brand access ${place}` })
  await world.signIn('nora')
  await open(page, 'api-credentials')
  await press(page, 'Create credential')
  await press(page, 'Save')
  await expect(said(page, 'Choose a brand')).toBeVisible()
  await press(page, 'Add access')
  for (const place of [1, 2]) {
    const select = brand(place).getByRole('combobox')
    await select.press('ArrowDown')
    await page
      .locator(`[id="${await select.getAttribute('aria-controls')}"]`)
      .getByRole('option', { disabled: false })
      .first()
      .click()
    for (const group of ['Publishers', 'Creatives']) await tick(brand(place), group)
    await expect(brand(place).getByRole('treeitem', { checked: true })).toHaveCount(2)
    await press(brand(place), 'Grant the ticked permissions')
  }
  await press(page, 'Save')
  await expect(page.getByRole('heading', { name: 'Credentials (4)' })).toBeVisible()
  const row = page.locator('tbody tr').last()
  await expect(row).toContainText(/Partial access\s*\+1/)

  await press(row, 'Edit')
  for (const hasText of ['List publishers', 'Change their status'])
    await brand(1).locator('.el-tag', { hasText }).getByRole('button').click()
  await press(page, 'Save')
  const creatives = ['creative/list', 'creative/create', 'creative/modify', 'creative']
  await expect.poll(async () => (await sent('update_token'))[0]).toEqual(creatives)

  await world.settled()
  await press(row, 'Copy: Secret key')
  await expect.poll(() => copied(page)).toHaveLength(64)
  const before = await copied(page)
  await press(row, 'Refresh')
  await press(page, 'Confirm')
  await expect(row).not.toContainText(`${before.slice(0, 4)}********`)
  await press(row, 'Copy: Secret key')
  await expect.poll(() => copied(page)).not.toBe(before)
  expect(await page.content()).not.toContain(await copied(page))

  await press(row, 'Edit')
  await page.setViewportSize({ width: 390, height: 844 })
  await dialog(page)
    .getByRole('group', { name: 'Brand access 2' })
    .getByRole('button', { name: /Publishers/ })
    .click()
  for (const scope of ['List publishers', 'Change their status']) await tick(brand(2), scope)
  await press(dialog(page), 'Save')
  await expect.poll(() => sent('update_token')).toEqual([creatives, creatives])

  await world.fault('business_group/delete_token', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(row, 'Delete')
  await press(dialog(page), 'Confirm')
  await expect(said(page, 'Not now')).toBeVisible()
  await press(dialog(page), 'Confirm')
  await expect(page.getByRole('heading', { name: 'Credentials (3)' })).toBeVisible()
})

test('the reference opens at a tab, leads to an action and shows a true hash', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/tools/api/datafeed')
  await page.getByRole('link', { name: 'Add or update a product' }).click()
  await expect(page.getByRole('heading', { name: 'Add or update a product' })).toBeInViewport()
  await press(page, 'Authentication')
  const shown = (hasText: string) => page.getByRole('listitem').filter({ hasText }).locator('code')
  const hash = createHash('sha256')
    .update(await shown('String to Hash:').innerText())
    .digest('hex')
  await expect(shown('X-QUILLANDERIX-AUTHENTICATION:')).toHaveText(hash)
})

test('a group of providers loads to its end, past a failed page and without late answers', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/help/ecosystem')
  await expect(page.getByRole('button', { name: 'View more' })).toHaveCount(2)
  const tabs = page.locator('#submenu-list')
  const providers = page.locator('main').getByRole('heading', { level: 3 })
  const late = await world.hold('tools/matrix_detail')
  await press(tabs, 'Agencies')
  await late.arrived()
  await press(tabs, 'Payments')
  await late.release()
  await expect(providers).toHaveCount(7)

  await world.fault('tools/matrix_detail', { mode: 'refuse', times: 1 })
  await press(tabs, 'Agencies')
  await press(page, 'Try again')
  await expect(async () => {
    await providers.last().scrollIntoViewIfNeeded()
    expect(await providers.count()).toBe(40)
  }).toPass()
  await expect(page.locator('main li a')).toHaveCount(39)
})
