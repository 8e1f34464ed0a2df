/*
 * Follows what a brand sends to partners, from the form through a refusal to the person who
 * receives it: invitations to a channel or a campaign, messages with templates, and a CSV file of
 * guests. The tests fill the forms, read the recorded inputs with world.log and pick up the mail
 * with world.letters. Where a send is refused once, the second press of Send uses what is still in
 * the form, so a form that lost its contents would fail.
 */
import type { Page } from '@playwright/test'
import { choose, field, fillChannel, next, signUp } from '../../auth/signup/support'
import { expect, test } from '../../support/world'
import { button, europe, openList, outlet, rows, select, tabOf } from './support'

/**
 * Clicks at once, unlike button, which hands back a locator for the caller to act on.
 */
const menuItem = (page: Page, name: string) => page.getByRole('menuitem', { name, exact: true }).click()

test('a channel is invited, the mail outlasts a refusal, and the partner finds the invitation', async ({
  context,
  page: partner,
  world,
}) => {
  await world.signIn('ida')
  await world.signIn('nora')
  // The brand cookie is set on the context, which the partner's page shares, so it is not confined
  // to the new tab.
  const page = await tabOf(context, europe)
  await page.goto('/brand/partners/publisher-detail/70003')
  await button(page, 'Invite').click()
  await page.locator('.invite-types button').first().click()
  await select(page, 'Choose the channels', /Slow Kitchen Timer/)
  await field(page, 'Subject').fill('Join us')
  await field(page, 'Text').fill('We need a timer')
  await page.getByRole('heading', { name: 'Invite', exact: true }).click()

  // The refusal opens a dialog about the balance. After closing it the test sends again without
  // retyping, so the form must have survived.
  await world.fault('discovery/action', { mode: 'refuse', code: 10801, times: 1 })
  await button(page, 'Send').click()
  const refusal = page.getByRole('dialog').filter({ hasText: 'Your balance is too low' })
  await refusal.getByRole('button', { name: /close/i }).click()
  await button(page, 'Send').click()
  await button(page, 'OK').click()
  await expect(page.locator('.partner-head__name')).toContainText('Invited')
  // The refused attempt is logged as well, so the accepted one has index 1. toEqual also fails on
  // an additional field that has a value. The plain text typed above goes out wrapped in a
  // paragraph.
  expect((await world.log('discovery/action'))[1]!.input).toEqual({
    action: 'invite',
    mediumIds: '270003',
    subject: 'Join us',
    message: '<p>We need a timer</p>',
    send_via_brand_email: 0,
  })

  await partner.goto((await world.letters())[0]!.link!)
  // Polled because the acceptance is a call made by the opened page. The list of codes must be
  // exactly one 0, so accepting twice would fail.
  await expect.poll(async () => (await world.log('brand/accept_invite')).map(({ code }) => code)).toEqual([0])
  // The brand's tab was drawn before the partner accepted, so it has to load again to show the new
  // state.
  await page.reload()
  await expect(page.locator('.partner-head__name')).toContainText('Joined')
  await page.goto('/brand/partners/my-partners/join?tab=invited')
  await expect(rows(page).filter({ hasText: 'Slow Kitchen Timer' })).toHaveCount(1)
})

test("a campaign beyond the first hundred is offered from the brand's own mailbox, unless the programme is off", async ({
  context,
  world,
}) => {
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  await page.goto('/brand/partners/publisher-detail/70003')
  await button(page, 'Invite').click()
  await page.locator('.invite-types button').last().click()
  await field(page, 'Subject').fill('Cook with us')
  await field(page, 'Text').fill('One recipe a week')
  await button(page, 'Send').click()
  await expect(page.getByText('Please select a campaign')).toBeVisible()

  await page.getByRole('combobox', { name: 'Choose a campaign' }).press('Enter')
  // Without exact, the name ending in 1 would also match those ending in 10 or 120.
  const week = (nth: number) => page.getByRole('option', { name: `Recipe of the week ${nth}`, exact: true })
  await expect(week(1)).toBeVisible()
  // Option 120 is not among the first hundred, so the open dropdown is scrolled to its end to
  // bring in more before the click. The :visible part passes over other dropdowns that are in the
  // page but closed.
  await page
    .locator('.el-select-dropdown__wrap:visible')
    .evaluate((list) => (list.scrollTop = list.scrollHeight))
  await week(120).click()
  await select(page, 'Sent by', /my mailbox/)
  await button(page, 'Send').click()
  await expect(page.getByText('Invited Success!')).toBeVisible()
  // Choosing the brand's mailbox turns send_via_brand_email to 1; the channel invitation above,
  // sent without that choice, has 0.
  expect(await world.log('campaign/invite_influencer')).toMatchObject([
    { input: { ids: [expect.any(Number)], uid: 18224, subject: 'Cook with us', send_via_brand_email: 1 } },
  ])
  expect((await world.letters())[0]!.body).toContain('sent from partners@hollinrye.example')

  // The cookie has the same name, domain and path as before, so it replaces the first brand for
  // the whole context. The earlier page must not be used after this as if it still acted for that
  // brand.
  const off = await tabOf(context, outlet)
  await off.goto('/brand/partners/publisher-detail/70003')
  await button(off, 'Invite').click()
  await expect(off.getByText('Your programme is switched off')).toBeVisible()
  // Comes after the message is seen, since a count of zero would also pass before the click had
  // any effect.
  await expect(off.getByRole('dialog')).toHaveCount(0)
})

test('a message is saved as a template without touching the original, and stays when refused', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/partners/publisher-detail/70001')
  await button(page, 'Message').click()
  await field(page, 'Subject').fill('Hello')
  // Typing and then deleting leaves an editor that was used but holds no words, which must be
  // treated like an empty one.
  await field(page, 'Text').fill('Gone')
  await field(page, 'Text').press('ControlOrMeta+a')
  await field(page, 'Text').press('Backspace')
  await button(page, 'Send').click()
  await expect(page.getByText('Write a text first')).toBeVisible()

  await button(page, 'Templates').click()
  await menuItem(page, 'Join us')
  await expect(field(page, 'Text')).toContainText('Would you join us?')
  await button(page, 'Save as template').click()
  await menuItem(page, 'Save as new')
  const saving = page.getByRole('dialog', { name: 'Template' })
  await button(saving, 'New folder').click()
  await field(page, 'Name of the new folder').fill('Spring')
  // Only the template is refused, not the new folder. The second Save must therefore reuse the
  // folder made by the first, and save_group is expected once.
  await world.fault('newsletter/save_template', { mode: 'refuse', message: 'Not now', times: 1 })
  await button(saving, 'Save').click()
  await expect(page.getByText('Not now')).toBeVisible()
  await button(saving, 'Save').click()
  await expect(saving).toBeHidden()
  expect(await world.log('newsletter/save_group')).toHaveLength(1)
  await button(page, 'Save as template').click()
  await menuItem(page, 'Save')
  await button(saving, 'Cancel').click()
  // Two entries stand for the refused and the repeated save; the canceled one adds none. Both ids
  // are undefined, so each asked for a new template and the one picked from the menu was not
  // overwritten.
  expect((await world.log('newsletter/save_template')).map(({ input }) => input.id)).toEqual([
    undefined,
    undefined,
  ])

  await world.fault('message/sendMessage', { mode: 'refuse', message: 'Not today', times: 1 })
  await button(page, 'Send').click()
  await expect(page.getByText('Not today')).toBeVisible()
  await button(page, 'Send').click()
  await expect(field(page, 'Subject')).toBeHidden()
  await page.goto('/brand/message?modal=chat&chatuid=18224')
  await expect(page.locator('.chat-message').last()).toContainText('Would you join us?')
})

test('a file of addresses is invited into a group, its bad rows are named, and who signs up is a member', async ({
  page,
  world,
}) => {
  // Builds the CSV in memory, one argument to a line, so no fixture file is needed and a second
  // call replaces the first choice.
  const upload = (...lines: string[]) =>
    page
      .getByLabel('Choose a CSV file')
      .setInputFiles({ name: 'guests.csv', mimeType: 'text/csv', buffer: Buffer.from(lines.join('\n')) })
  await world.signIn('nora')
  await page.goto('/brand/partners/bulk-invites')
  await button(page, 'Invite people').click()
  await page.getByText('Upload a file').click()
  await upload('who,where', 'a,b')
  await expect(page.getByText('The file needs the columns')).toBeVisible()
  // Fourteen rows follow the header: one with a bad address, one without a name, Ash, and eleven
  // guests. Two fail, which leaves the 12 of 14 expected below.
  await upload(
    'name,email',
    'Broken,nowhere',
    ',nameless@guests.example',
    'Ash,ash@mail.example',
    ...Array.from({ length: 11 }, (_, nth) => `Guest ${nth},guest${nth}@guests.example`),
  )
  await expect(page.getByText('12 of 14')).toBeVisible()
  await select(page, 'Group', /Seasonal/)
  await field(page, 'Subject').fill('Join us')
  await field(page, 'Text').fill('Welcome')
  await button(page, 'Send').click()
  await expect(page.getByRole('heading', { name: 'Invitations (46)' })).toBeVisible()
  // Read before Send again is used, so that the link belongs to a letter of the upload.
  const { link } = (await world.letters())[0]!

  // Leaves a draft behind. Sending an old invitation again fills the same form with other text,
  // and the draft must still be there afterwards.
  await button(page, 'Invite people').click()
  await field(page, 'Subject').fill('Half written')
  await page.keyboard.press('Escape')
  await button(page, 'Send again').first().click()
  await expect(field(page, 'E-mail')).toBeDisabled()
  await expect(field(page, 'Text')).toHaveText('Welcome')
  await button(page, 'Send').click()
  await expect(field(page, 'Subject')).toBeHidden()
  await button(page, 'Invite people').click()
  await expect(field(page, 'Subject')).toHaveValue('Half written')
  await page.keyboard.press('Escape')
  // Index 0 is the upload and index 1 the repeat. The repeat names the old invitation by id, both
  // at the top and in its single entry.
  const again = (await world.log('medium/bulk_invite_send'))[1]!.input
  expect(again).toMatchObject({ id: expect.any(Number), invites: [{ id: again.id }] })

  await page.getByRole('link', { name: 'Upload history' }).click()
  await page.getByRole('link', { name: 'Failed: 2' }).click()
  await expect(page.getByRole('dialog').getByRole('row')).toContainText(['Reason', 'Broken', 'nameless'])

  // The invitation's link is visited before signing up in the same page, and the new partner must
  // end in Seasonal, the group picked for the upload.
  await page.goto(link!)
  await page.goto(await signUp(page, world))
  await button(page, 'Website').click()
  await next(page).click()
  await field(page, 'Address, such as https://www.example.com').fill('https://www.ashtide.example')
  await fillChannel(page, 'Logo')
  await choose(page, 'How you promote', 'Content')
  await next(page).click()
  await button(page, 'Create my account').click()
  await page.waitForURL('/partner/dashboard')
  // The page now belongs to the new partner, so the brand has to sign in again to see its list.
  await world.signIn('nora')
  await openList(page, 'joined')
  await expect(rows(page).filter({ hasText: 'ashtide' })).toContainText('Seasonal')
})
