/*
 * Checks on the older partner list that a bulk action hits just those who are ticked at that
 * moment. Ticks are made, followed over a change of tab, page or profile, and compared with the
 * counter and with the ids in the recorded requests. Because the log keeps growing within a test,
 * later checks skip the entries of earlier steps.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { button, count, expectCount, showTab } from './support'

test('on the older list no stranger is hit', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/publisher/partnerList?tab=new_partners')
  const cards = page.getByRole('article')
  const sent = async () => (await world.log('medium/edit')).map(({ input }) => input)
  for (const nth of [0, 1, 2]) await cards.nth(nth).locator('.el-checkbox').click()
  await expect(page.getByText('Selected (3)')).toBeVisible()
  await showTab(page, 'Active')
  await expect(page.getByText(/^Selected/)).toBeHidden()
  // Three ticks made on the former tab must not be carried over, or Remove would act on people no
  // longer in view.
  await expect(button(page, 'Remove')).toBeDisabled()

  const uids: number[] = []
  for (const nth of [0, 1, 2, 3, 4]) {
    await cards.nth(nth).locator('.el-checkbox').click()
    uids.push(Number(/ID: (\d+)/.exec(await cards.nth(nth).innerText())![1]))
  }
  const active = await count(page, 'Active')
  // Five removals go out one by one and two are refused, so 5 - 2 = 3 succeed: the count drops by
  // three and the dialog says 3/5.
  await world.fault('medium/edit', { mode: 'refuse', times: 2 })
  await button(page, 'Remove').click()
  await expectCount(page, 'Active', active - 3)
  await expect(page.getByRole('dialog')).toContainText('3/5')
  // The order of sending doesn't matter. Both sides are sorted by the same default text order, in
  // which 100 comes before 20, so they still line up.
  expect((await sent()).map(({ uid }) => uid).sort()).toEqual(uids.sort())
  await button(page.getByRole('dialog'), 'Confirm').click()
  await expect(cards.filter({ hasText: new RegExp(`ID: (${uids.join('|')})`) })).toHaveCount(2)

  await showTab(page, 'Pending')
  for (const name of ['Kettle Notes', 'Quiet Rooms'])
    await cards.filter({ hasText: name }).locator('.el-checkbox').click()
  await button(page, 'View: Kettle Notes').click()
  await expect(page).toHaveURL(/id=48213&applyId=\d+/)
  const profile = page.getByRole('dialog', { name: 'Profile' })
  await expect(profile.getByRole('img', { name: /^Geography: United States/ })).toBeVisible()
  await expectAccessible(page)
  await button(profile, 'Approve').click()
  const question = page.getByRole('dialog', { name: 'Approve for your other brands too?' })
  await question.getByText('Hollin & Rye Europe').click()
  await question.getByText("Don't ask again").click()
  await button(question, 'Approve').click()
  await expect(profile).toBeHidden()
  await expect(page.getByText('Selected (1)')).toBeVisible()
  await button(page, 'View: Quiet Rooms').click()
  await button(profile, 'Approve').click()
  await expect(page).toHaveURL(/\?tab=new_partners$/)
  // The first five edits are the removals above. The second approval has no sync_to_mids, because
  // Don't ask again let it pass without the question.
  expect((await sent()).slice(5)).toEqual([
    { status: 'adopt', site_ids: '70011', auto_approve: 1, sync_to_mids: [61843] },
    { status: 'adopt', site_ids: '70012', auto_approve: 1 },
  ])
})

test("the followed are let go, and an influencer's profile draws its hashtags", async ({ page, world }) => {
  await world.signIn('nora')
  const cards = page.getByRole('article')
  const profile = page.getByRole('dialog', { name: 'Profile' })
  await page.goto('/brand/publisher/partnerList?tab=followed')
  const followed = /ID: (\d+)/.exec(await cards.first().innerText())![1]!
  await cards.first().locator('.el-checkbox').click()
  await button(page, 'Unfollow').click()
  await expect(cards.filter({ hasText: followed })).toHaveCount(0)
  // Here the uid goes out as text, just as it was read from the card; toEqual would tell it from a
  // number.
  expect((await world.log('discovery/un_follow'))[0]!.input).toEqual({ uid: followed })

  await page.goto('/brand/publisher/partnerList?id=52008')
  await expect(profile.getByRole('img', { name: /^#/ }).locator('text').nth(4)).toBeVisible()
  await expect(profile.getByRole('link', { name: /media kit/ })).toBeVisible()
})

test('the invited are ticked over all pages, and the declined begin anew', async ({ page, world }) => {
  await world.signIn('nora')
  // Puts markup into the reason of the invitations in the fetched answer, and has to be registered
  // before the page loads. The slash may arrive encoded in the request address.
  await page.route(/invited(\/|%2F)search/, async (route) => {
    const json = await (await route.fetch()).json()
    for (const { invitation } of json.data.data)
      for (const one of invitation) one.apply_reason = 'Join us<img src=x onerror="document.title = 1">'
    await route.fulfill({ json })
  })
  await page.goto('/brand/publisher/partners_list/invited')
  const invited = await count(page, 'Invited')
  await page
    .getByRole('button', { name: /^View: / })
    .first()
    .click()
  await expect(page.getByRole('dialog')).toContainText('Join us')
  await expect(page.locator('[onerror]')).toHaveCount(0)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()

  const first = page.getByRole('row').nth(1).getByRole('checkbox')
  await first.click()
  await page.getByText('All pages').click()
  // Ticks everything and then takes one out: with 30 invited, 29 remain selected, and the first
  // row of page two is still ticked.
  await first.click()
  await page.getByRole('button', { name: /next page/i }).click()
  await expect(first).toBeChecked()
  await expect(page.getByText(`Selected (${invited - 1})`)).toBeVisible()

  await showTab(page, 'Declined')
  // The list was on page two, so the new tab has to start at page 1 rather than keep the old
  // number.
  await expect
    .poll(async () => (await world.log('invited/search')).at(-1)!.input)
    .toMatchObject({ list_type: 'declined', page_num: '1' })
  await expect(first).not.toBeChecked()
  await expect(page.getByText(/^Selected/)).toBeHidden()

  const name = await page.getByRole('row').nth(1).locator('.qx-who__name').innerText()
  await first.click()
  await button(page, 'Send a newsletter').click()
  await expect(page).toHaveURL(/ids=\d+$/)
  await expect(page.getByRole('main')).toContainText(name)
})
