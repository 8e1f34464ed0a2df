/*
 * Follows influencers through application, filtering, decline, regrouping and removal, and a
 * publisher's channels through traffic, follow and chat. The steps rest on what the page asks for:
 * the latest recorded list request is polled until the wanted filter or tab shows in it, and then
 * the rows are touched. Answers are held back or refused on purpose to see that ticks survive a
 * late answer and that a partial failure is counted rightly.
 */
import { expect, test } from '../../support/world'
import {
  button,
  count,
  europe,
  expectCount,
  row,
  rows,
  search,
  select,
  showTab,
  tabOf,
  tick,
} from './support'

const list = '/brand/partners/my-partners-influencer'

test('an influencer applies with two accounts, and the one that was unticked goes on waiting', async ({
  context,
  page: marta,
  world,
}) => {
  await world.signIn('marta')
  await marta.goto(`/partner/brands/detail?id=${europe}`)
  const names = ['Marta Oyelaran', 'Marta Oyelaran on Pinterest']
  // One name is the beginning of the other, so the lookahead keeps Marta Oyelaran from also
  // matching Marta Oyelaran on Pinterest.
  const account = (name: string) =>
    marta.getByRole('listitem').filter({ hasText: new RegExp(`${name}(?! on)`) })
  await marta.getByRole('button', { name: /^Apply/ }).click()
  await marta.getByText('I accept the').click({ position: { x: 4, y: 8 } })
  await marta
    .getByRole('button', { name: /^Apply/ })
    .last()
    .click()
  for (const name of names) await expect(account(name)).toContainText('Pending')

  await world.signIn('nora')
  const brand = await tabOf(context, europe)
  await brand.goto(`${list}?tab=new_partners`)
  // The hold has to be in place before the click that causes the request. The box is then unticked
  // while the figures are still on their way, so their arrival can be seen not to tick it again.
  const figures = await world.hold('medium/influencer_performance')
  await brand.getByRole('link', { name: 'View: Marta Oyelaran' }).click()
  await figures.arrived()
  await brand.getByRole('listitem').filter({ hasText: names[1] }).locator('.el-checkbox').click()
  await figures.release()
  await expect(brand.getByRole('checkbox', { name: names[1] })).not.toBeChecked()
  await button(brand, 'Approve').click()
  await expect(row(brand, names[0]!)).toContainText(/Joined.*Pending/)

  await marta.reload()
  await expect(account(names[0]!)).toContainText('Approved')
  await expect(account(names[1]!)).toContainText('Pending')
})

for (const width of ['', ' @phone'])
  test(`influencers are filtered, declined together, removed, and found by their address${width}`, async ({
    page,
    world,
  }) => {
    await world.signIn('nora')
    await page.goto(list)
    // Returns the input of the latest list request. Being a function, it is called again on each
    // poll, which lets a check wait for a request that is still to come.
    const asked = async () => (await world.log('medium/publisher_list')).at(-1)!.input
    await button(page, 'Filters').click()
    await button(page, 'Campaigns').click()
    await page.locator('.filter-panel__section .el-checkbox').first().click()
    await button(page, 'Apply').click()
    await expect.poll(asked).toHaveProperty('campaign_status')
    await showTab(page, 'Pending')
    await expect.poll(asked).toMatchObject({ list_type: 'new_partners' })
    // The negative check is made once, after the poll has seen the new tab's request; before that
    // the latest input would still be the filtered one.
    expect(await asked()).not.toHaveProperty('campaign_status')

    const rui = row(page, 'Rui and the Oven')
    await expect(rui).toContainText(/Joined.*Pending.*Pending/)
    await rui.getByRole('checkbox').click()
    await rows(page).filter({ hasNotText: 'Rui and the Oven' }).last().getByRole('checkbox').click()
    await button(page, 'Decline').click()
    await button(page.getByRole('dialog', { name: 'Decline 2 applications?' }), 'Decline').click()
    await expect(rui).toBeHidden()
    // Two rows are ticked but three ids go out in one comma-separated field: the two pending
    // accounts of Rui and the Oven plus one of the other row. The joined account isn't among them.
    expect(String((await world.log('medium/edit'))[0]!.input.site_ids).split(',')).toHaveLength(3)
    await showTab(page, 'Joined')
    await expect.poll(asked).toMatchObject({ list_type: 'joined' })
    await search(page, '50127')
    await expect(rui).toContainText(/Joined.*Declined.*Declined/)

    await page.goto('/brand/partners/influencer-detail/50127?tab=commission')
    await expect(page.getByText('Default commission').first()).toBeVisible()
    await button(page.getByRole('main'), 'More').first().click()
    await page.getByRole('menuitem', { name: 'Remove' }).click()
    await button(page.getByRole('dialog'), 'Remove').click()
    await expect(button(page, 'Platforms')).toHaveAttribute('aria-current', 'true')
    // Index 1 because the decline was the first edit. Removing from the detail page names the
    // influencer by uid and sends no site_ids.
    expect((await world.log('medium/edit'))[1]!.input).toEqual({ status: 'terminated', uid: 50127 })

    await page.goto('/brand/partners/my-partners?tab=declined&uid=52008')
    await expect(
      page.getByRole('main').getByRole('heading', { name: 'Small Space Society', exact: true }),
    ).toBeVisible()
    // The uid in the address led straight to the profile. Going back must find an address without
    // it, or the profile would open again.
    await page.goBack()
    await expect(rows(page).first()).toBeVisible()
    await expect(page).toHaveURL(/my-partners\?tab=declined$/)
  })

test('the influencers of a campaign are exported, moved and removed; one who was refused stays ticked', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(list)
  const joined = await count(page, 'Joined')
  await button(page, 'Filters').click()
  await button(page, 'Campaigns').click()
  await page.locator('.filter-panel__section .el-checkbox').filter({ hasText: 'Slow breakfasts' }).click()
  await button(page, 'Apply').click()
  const asked = async () => (await world.log('medium/publisher_list')).at(-1)!.input
  await expect.poll(asked).toHaveProperty('campaign_status')
  // Rows are ticked by position, so the filtered list has to be in place first; otherwise the
  // ticks would fall on rows of the unfiltered one.
  await world.settled()

  for (const nth of [0, 1]) await tick(page, nth)
  await select(page, 'Move to group', 'Kitchen writers')
  await expect(page.getByText(/^Selected/)).toBeHidden()
  await world.settled()
  for (const nth of [0, 1]) await expect(rows(page).nth(nth)).toContainText('Kitchen writers')

  for (const nth of [0, 1, 2]) await tick(page, nth)
  // Removal sends an edit per influencer, so one refusal leaves two done: with 12 joined the
  // figure falls to 10, and the refused one alone stays ticked.
  await world.fault('medium/edit', { mode: 'refuse', times: 1 })
  await button(page, 'Remove').click()
  await button(page.getByRole('dialog'), 'Remove').click()
  await expect(page.getByText('2 of 3 removed')).toBeVisible()
  await expectCount(page, 'Joined', joined - 2)
  await world.settled()
  await expect(page.getByText('Selected (1)')).toBeVisible()

  await page.getByRole('button', { name: /^Export/ }).click()
  await expect.poll(asked).toEqual({ partner_type: 'influencer', list_type: 'joined', export: '1' })
})

test("a publisher's traffic and other channels, which also stand above the conversation", async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await world.fault('medium/channel_traffic', { mode: 'refuse', message: 'Not now', times: 1 })
  await page.goto('/brand/partners/publisher-detail/70010?tab=traffic')
  await expect(page.getByRole('main')).toContainText('Not now')
  await button(page, 'Try again').click()
  await expect(page.getByText('Global rank')).toBeVisible()
  expect(await world.log('medium/channel_performance')).toHaveLength(0)
  await world.settled()
  await expect(page.getByText('#0', { exact: true })).toHaveCount(2)

  await page.goto('/brand/partners/publisher-detail/70001')
  await button(page, 'Other channels').click()
  await button(row(page, 'slow.kitchen'), 'Follow').click()
  await expect(button(row(page, 'slow.kitchen'), 'Unfollow')).toBeEnabled()
  await button(page, 'Traffic').click()
  await expect(page.getByRole('img', { name: /^Geography: US 52.0%/ })).toBeVisible()
  await button(page, 'Other channels').click()
  // A single Unfollow shows that the follow survived the change of tab and touched no other row.
  await expect(button(page, 'Unfollow')).toHaveCount(1)

  await page.goto('/brand/dashboard?modal=chat&chatuid=18224')
  await button(page, 'Channels of this partner').click()
  await expect(button(row(page, 'slow.kitchen'), 'Unfollow')).toBeVisible()
})
