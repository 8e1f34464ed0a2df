/*
 * Answers brands' invitations, on the site and through the link in a mail. On the site, a refused
 * answer must leave the invitation in place, and an accepted one must remove it and update the
 * channels. The mail tests follow the link through the login form, then open it a second time to
 * see it turned down. Another test checks which tab a brand opens on, depending on where the
 * visitor came from.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../../support/axe'
import { signInByForm } from '../../../support/signIn'
import { expect, test } from '../../../support/world'

const invitations = (page: Page) => page.getByRole('article', { name: /^Invitation/ })
const activeTab = (page: Page) =>
  page.getByRole('navigation', { name: 'The programme' }).locator('[aria-current=true]')

for (const tag of ['', ' @phone']) {
  test(`an invitation is answered channel by channel, and stays until the server has taken it${tag}`, async ({
    page,
    world,
  }) => {
    await world.signIn('ida')
    await page.goto('/partner/brands/invites')
    const brand = page.getByRole('article').filter({ hasText: 'Velvane Skincare' })
    await brand.getByRole('button', { name: 'View Image' }).last().click()
    await expect(page.getByRole('dialog').locator('img')).toHaveAttribute('src', /hollin\.svg$/)
    await page.keyboard.press('Escape')
    await expectAccessible(page, 'main')
    await brand.getByRole('link', { name: 'Answer' }).click()

    const first = invitations(page).first()
    await expect(invitations(page)).toHaveCount(2)
    // This channel's switch is flipped before accepting, so the channels of one invitation get
    // different answers.
    await first.getByRole('listitem').filter({ hasText: 'slow.kitchen' }).last().locator('.el-switch').click()
    // An invitation with mixed answers may call either action, so both are set to refuse once.
    for (const action of ['brand/accept_invite', 'brand/reject_invite'])
      await world.fault(action, { mode: 'refuse', message: 'The programme is being changed', times: 1 })
    await first.getByRole('button', { name: 'Accept' }).click()
    await expect(page.getByText('The programme is being changed')).toBeVisible()
    // Still two: the refused invitation was not taken off the page early.
    await expect(invitations(page)).toHaveCount(2)
    await expectAccessible(page, 'main')

    // `first` is looked up anew and is still the same invitation, as none has gone. After this
    // click it would mean the other one.
    await first.getByRole('button', { name: 'Accept' }).click()
    await expect(page.getByRole('dialog', { name: 'Done' })).toBeVisible()
    await expect(invitations(page)).toHaveCount(1)
    await expect(invitations(page)).toContainText('Slow Kitchen Timer')
    await expect(page.getByRole('dialog')).toBeHidden()
    const channel = (name: string) => page.getByRole('listitem').filter({ hasText: name })
    await expect(channel('theslowkitchen.example')).toContainText('Approved')
    // Only some channels were accepted, so approval must not spread to the rest of the list.
    await expect(channel('instagram.example')).not.toContainText('Approved')
  })
}

test('who comes from the invitations finds what was agreed, who comes later the programme', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/invites')
  await page
    .getByRole('article')
    .filter({ hasText: 'Hollin & Rye' })
    .getByRole('link', { name: 'Answer' })
    .click()
  // The link from the invitations opens the brand on its advertisements. Further down, the same
  // brand reached through the list opens on About.
  await expect(activeTab(page)).toHaveText('Advertisements')
  await page.getByRole('navigation', { name: 'Main menu' }).getByRole('link', { name: 'Brands' }).click()
  await page.getByRole('link', { name: 'Hollin & Rye', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Advertisements' })).toBeVisible()
  await expect(activeTab(page)).toHaveText('About')
})

test("a mail's invitation is accepted by its link, once", async ({ page, world }) => {
  await page.goto('/sandbox')
  const link = page.getByRole('link', { name: /Fennick Audio invites/ })
  // The address is kept because the link has to be opened again after it has been used.
  const address = (await link.getAttribute('href'))!
  await link.click()
  await expect(page).toHaveURL(/\/partner\/login/)
  // The link was followed while signed out. The form is used so that the invitation has to survive
  // the login, which the approved channels below confirm.
  await signInByForm(page, 'ida')
  await expect(page).toHaveURL(/\/partner\/dashboard$/)
  await page.goto('/partner/brands/detail?id=13304')
  await expect(page.getByRole('heading', { name: '2 of 3 channels approved' })).toBeVisible()

  await page.goto(address)
  await expect(page.getByText('This invitation has been answered, or has run out')).toBeVisible()
  await page.getByRole('link', { name: 'Go to your dashboard' }).click()
  await expect(page).toHaveURL(/\/partner\/dashboard$/)

  // Without its parameters the address leads to the 404.
  await page.goto('/partner/accept_invite')
  await expect(page).toHaveURL(/\/404$/)
  // Two visits with the link made two requests, the second one turned down. The bare address added
  // none.
  expect(await world.log('brand/accept_invite')).toHaveLength(2)
})

test("an invitation's link is answered under a brand's address too", async ({ page }) => {
  await page.goto('/brand/accept_invite?op=accept_invite&key=used')
  await expect(page.getByText('This invitation has been answered')).toBeVisible()
})
