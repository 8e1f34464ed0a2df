/*
 * Plays a partner and a brand against each other in one browser context and checks that both sides
 * agree after an application is approved, declined, removed or taken back. Pages opened for one
 * account go on being used after the next sign-in, so sign-ins and page openings must keep their
 * order. What the screen shows is backed by the recorded medium/edit requests, and counts are
 * compared with a figure taken at the start.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { count, europe, expectCount, expectIn, openList, outlet, row, rows, search, tabOf } from './support'

/**
 * Both pieces of markup would set the page title if they ran, so the title check on the brand's
 * page shows whether this was treated as text.
 */
const text =
  'We cook on it.<script>document.title = "Taken over"</script><img src=x onerror="document.title = 1">'

test('a partner applies with two channels, the brand approves one, and both see the same', async ({
  context,
  page: partner,
  world,
}) => {
  await world.signIn('ida')
  await partner.goto(`/partner/brands/detail?id=${europe}`)
  // The string is matched literally and without regard to case, so the dot in slow.kitchen keeps
  // it from matching Slow Kitchen Timer. The locator is resolved anew at each use and therefore
  // still works after the reload.
  const channel = (name: string) => partner.getByRole('listitem').filter({ hasText: name })
  const apply = partner.getByRole('button', { name: /^Apply/ })
  await apply.click()
  for (const name of ['slow.kitchen', 'Slow Kitchen Timer']) await channel(name).locator('label').click()
  await partner.getByRole('textbox').last().fill(text)
  await partner.getByText('I accept the').click({ position: { x: 4, y: 8 } })

  await world.signIn('nora')
  const brand = await tabOf(context, europe)
  await openList(brand, 'new_partners')
  // Counted before the application is sent, because the starting figure has to be without it. With
  // 7 pending, the list must show 9 after two channels apply and 8 after one is approved.
  const before = await count(brand, 'Pending')

  await partner.getByRole('button', { name: /^Apply with 2/ }).click()
  for (const name of ['slow.kitchen', 'Slow Kitchen Timer'])
    await expect(channel(name)).toContainText('Pending')

  await openList(brand, 'new_partners')
  await expectCount(brand, 'Pending', before + 2)
  await row(brand, 'slow.kitchen').getByRole('link', { name: 'View: slow.kitchen' }).click()
  await expect(brand.getByText('We cook on it.')).toBeVisible()
  await expect(brand).toHaveTitle('Quillanderix')

  const other = brand.getByRole('checkbox', { name: 'Slow Kitchen Timer' })
  await expect(other).toBeChecked()
  await brand.getByRole('listitem').filter({ hasText: 'Slow Kitchen Timer' }).locator('.el-checkbox').click()
  // A follow brings a new record, but no new channel: what was unticked stays so.
  await brand.getByRole('button', { name: 'Follow' }).click()
  // Waiting for the finished follow matters: checked earlier, the box would be unticked simply
  // because the new record hadn't arrived.
  await expect(brand.getByRole('button', { name: 'Unfollow' })).toBeEnabled()
  await expect(other).not.toBeChecked()
  await brand.getByRole('button', { name: 'Approve' }).click()
  await brand.getByRole('button', { name: 'Only this brand' }).click()

  await expect(brand).toHaveURL(/my-partners\?tab=new_partners$/)
  await expectCount(brand, 'Pending', before + 1)
  // The row that must remain is awaited first, since toBeHidden also passes while the list is
  // still empty.
  await expect(row(brand, 'Slow Kitchen Timer')).toBeVisible()
  await expect(row(brand, 'slow.kitchen')).toBeHidden()

  await partner.reload()
  await expect(channel('slow.kitchen')).toContainText('Approved')
  await expect(channel('Slow Kitchen Timer')).toContainText('Pending')
  await partner.goto('/partner/brands/mine')
  await partner.getByText('DTC', { exact: true }).first().click()
  await expect(partner.getByRole('heading', { name: 'Hollin & Rye Europe' })).toBeVisible()
})

test('other brands let a partner in only when asked in that very question', async ({
  context,
  page,
  world,
}) => {
  await world.signIn('nora')
  await openList(page, 'new_partners')
  // Gives the input of the latest edit, and throws if there has been none. It doesn't wait, so a
  // row of the list is awaited before each call.
  const sent = async () => (await world.log('medium/edit')).at(-1)!.input
  const question = page.getByRole('dialog', { name: 'Approve for your other brands too?' })
  const europeBox = question.locator('.el-checkbox', { hasText: 'Hollin & Rye Europe' })

  await page.getByRole('link', { name: 'View: Kettle Notes' }).click()
  await page.getByRole('button', { name: 'Approve' }).click()
  await expectAccessible(page)
  // Neither a brand that is switched off nor one that isn't verified can let anybody in.
  await expect(question.getByRole('checkbox')).toHaveCount(2)
  // Ticked and then closed without an answer: the tick must reach neither the decline that follows
  // nor the question about the next partner. toEqual would fail on a sync_to_mids in the decline.
  await europeBox.click()
  await question.getByRole('button', { name: 'Close' }).click()
  await page.getByRole('button', { name: 'Decline' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Decline' }).click()
  await expect(row(page, 'Quiet Rooms')).toBeVisible()
  expect(await sent()).toEqual({ status: 'refuse', site_ids: '70011', auto_approve: 1 })

  await page.getByRole('link', { name: 'View: Our Sunday Table' }).click()
  await page.getByRole('button', { name: 'Approve' }).click()
  await expect(question.getByRole('checkbox', { name: 'Hollin & Rye Europe' })).not.toBeChecked()
  await europeBox.click()
  await question.getByRole('button', { name: 'Approve' }).click()
  await expect(row(page, 'Quiet Rooms')).toBeVisible()
  expect(await sent()).toMatchObject({ status: 'adopt', site_ids: '70017', sync_to_mids: [61843] })
  await expectIn(page, 'joined', 'Our Sunday Table')
  await expectIn(await tabOf(context, europe), 'joined', 'Our Sunday Table')

  await world.signIn('theo')
  const sub = await context.newPage()
  await openList(sub, 'new_partners')
  await sub.getByRole('link', { name: 'View: Quiet Rooms' }).click()
  await sub.getByRole('button', { name: 'Approve' }).click()
  await expect(row(sub, 'Deal Lantern')).toBeVisible()
  // With theo signed in the approval goes through without an answer to the question, so the field
  // must be missing altogether.
  expect(await sent()).not.toHaveProperty('sync_to_mids')
})

test('a member is removed and taken back, and finds the brand accordingly', async ({
  context,
  page,
  world,
}) => {
  await world.signIn('nora')
  await openList(page, 'joined')
  const joined = await count(page, 'Joined')
  await search(page, '70001')
  const change = async (action: string) => {
    await page.getByRole('link', { name: 'The Slow Kitchen', exact: true }).click()
    await page.getByRole('button', { name: 'More' }).click()
    await page.getByRole('menuitem', { name: action }).click()
    await expect(page.getByRole('dialog')).toContainText(`${action}: separate channels`)
    await page.getByRole('dialog').getByRole('button', { name: action }).click()
  }
  await change('Remove')
  await expect(page).toHaveURL(/tab=joined$/)
  await expectCount(page, 'Joined', joined - 1)

  await world.signIn('ida')
  const partner = await context.newPage()
  const status = partner.getByRole('listitem').filter({ hasText: 'The Slow Kitchen' })
  await partner.goto('/partner/brands/detail?id=11842')
  await expect(status).toContainText('Suspended')
  await partner.goto('/partner/brands/suspended')
  await partner.getByText('DTC', { exact: true }).first().click()
  await expect(partner.getByRole('heading', { name: 'Hollin & Rye', exact: true })).toBeVisible()

  await openList(page, 'blocked')
  await change('Take back')
  await expect(page).toHaveURL(/tab=blocked$/)
  // The Joined figure is read while the blocked tab is open. Starting from 30, it goes to 29 on
  // removal and back to 30 here.
  await expectCount(page, 'Joined', joined)
  await partner.goto('/partner/brands/detail?id=11842')
  await expect(status).toContainText('Approved')
})

test('while the programme is off nobody is removed, and the reason is said', async ({ context, world }) => {
  await world.signIn('nora')
  const off = await tabOf(context, outlet)
  await openList(off, 'joined')
  await rows(off).first().getByRole('link').first().click()
  await off.getByRole('button', { name: 'More' }).click()
  await off.getByRole('menuitem', { name: 'Remove' }).click()
  await off.getByRole('dialog').getByRole('button', { name: 'Remove' }).click()
  await expect(off.getByText('Your programme is switched off')).toBeVisible()
  // The message is awaited first; an empty log straight after the click would prove nothing.
  expect(await world.log('medium/edit')).toHaveLength(0)
})

test('an application opened in a tab of its own leads back to the list', async ({ page, world }) => {
  await world.signIn('theo')
  await openList(page, 'new_partners')
  // The wait starts before the click and is awaited after it; begun later, it could miss the tab's
  // opening.
  const opened = page.context().waitForEvent('page')
  await page.getByRole('link', { name: 'View: Kettle Notes' }).click({ modifiers: ['ControlOrMeta'] })
  const tab = await opened
  await tab.getByRole('button', { name: 'Approve' }).click()
  // This tab has no list in its own history to return to, so it ends on the plain list address
  // without a tab parameter.
  await expect(tab).toHaveURL(/my-partners$/)
})
