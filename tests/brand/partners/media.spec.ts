/*
 * Creates a media campaign from a publisher's page, first with a malformed e-mail address, then
 * with a refused signature, and at last through editor and payment. The draft row carries the
 * state from step to step, so the order can't be changed.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { button, select } from './support'

test('a media campaign is created, and its editor opens in a tab of its own or not at all', async ({
  context,
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/partners/publisher-detail/70010?tab=campaign')
  await button(page, 'Create campaign').click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('ASIN').fill('B0ABC12345')
  await select(page, 'Category', 'Pets')
  await dialog.getByLabel('Budget').fill('12')
  await dialog.getByLabel('E-mail').fill('nora.example')
  await dialog.getByLabel('Full name').fill('Nora')
  await select(page, 'Shipping time', '2 to 3 days')
  await button(dialog, 'Create campaign').click()
  await expect(dialog.getByText("This isn't an e-mail address")).toBeVisible()
  await expectAccessible(page)
  expect(await world.log('media_campaign/create')).toHaveLength(0)

  await dialog.getByLabel('E-mail').fill('nora@hollin.example')
  // Creating succeeds and the signing after it is refused, so a draft must remain while no second
  // tab does. The poll allows for a tab that opens briefly and closes again.
  await world.fault('media_campaign/sign_url', { mode: 'refuse', message: 'Not signed', times: 1 })
  await button(dialog, 'Create campaign').click()
  await expect(page.getByText('Not signed')).toBeVisible()
  await expect.poll(() => context.pages()).toHaveLength(1)
  const draft = page.getByRole('row').filter({ hasText: 'B0ABC12345' })
  await expect(draft).toContainText(/\$12\.00.*Draft/)

  const opened = context.waitForEvent('page')
  await button(draft, 'Create campaign').click()
  const editor = (await opened).frameLocator('iframe')
  await editor.getByRole('button', { name: 'Finish' }).click()
  await expect(editor.getByText('B0ABC12345 is unpaid.')).toBeVisible()
  await page.bringToFront()
  // The editor changed the campaign in another tab; the reload lets this list read the new state.
  await page.reload()
  await button(draft, 'Pay').click()
  await expect(page.getByRole('dialog')).toContainText('12.00')
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Pay \$/ })
    .click()
  await expect(draft).toContainText('Paid')

  // The page takes its target as Base64 in the query; encodeURIComponent is needed because Base64
  // may contain plus, slash and equals signs.
  await page.goto(`/brand/media-campaign?url=${encodeURIComponent(btoa('https://evil.example/'))}`)
  await expect(page.getByText('Invalid campaign URL')).toBeVisible()
})
