/*
 * Drives the publisher and influencer search screens, in normal and AI mode, through filtering,
 * ticking, following and inviting. Most checks compare what the page shows with the input of the
 * newest logged request for an action. Holds stop a chosen request so that the page can be
 * examined before the answer comes, and faults make one fail or be refused; both are set up before
 * the click that sends the request. The small helpers at the top work on whichever screen is open,
 * so a test must go to its address first.
 */
import type { Locator, Page } from '@playwright/test'
import { field } from '../../auth/signup/support'
import { expect, test, type TestWorld } from '../../support/world'
import { button, europe, expectIn, row, rows, tabOf, tick } from '../partners/support'

const publishers = '/brand/partners/publisher-discovery'
const influencers = '/brand/partners/influencer-discovery'

/**
 * Gives the input of the newest entry, or undefined while the action has not been logged.
 */
const last = async (world: TestWorld, action: string) => (await world.log(action)).at(-1)?.input
/**
 * Polls, because the request may leave some time after the click. Only the named fields are
 * compared, and an older matching request doesn't count once a newer one is logged.
 */
const expectSent = (world: TestWorld, action: string, fields: Record<string, unknown>) =>
  expect.poll(() => last(world, action)).toMatchObject(fields)
/**
 * Also holds before loading has begun, so callers wait for the request with expectSent first.
 */
const listed = (page: Page) => expect(page.locator('main [aria-busy=true]')).toHaveCount(0)
const press = (within: Page | Locator, name: RegExp) => within.getByRole('button', { name }).click()
/**
 * The filters sit either in a panel or in a drawer, and the helpers serve both.
 */
const panel = (page: Page) => page.locator('.filter-panel, .el-drawer')
/**
 * Opens a section and then takes an option by its exact text. The section name is only matched at
 * its start, so the button may carry more text, and it goes into the pattern unescaped.
 */
async function choose(page: Page, section: string, option: string) {
  await press(panel(page), new RegExp(`^${section}`))
  await panel(page).getByText(option, { exact: true }).click()
}
async function search(page: Page, word: string) {
  await page.getByRole('textbox', { name: 'Search', exact: true }).fill(word)
  await button(page, 'Search').click()
}
async function ask(page: Page, query: string) {
  await page.getByRole('textbox', { name: 'AI search' }).fill(query)
  await page.keyboard.press('Enter')
}
async function bulk(page: Page, action: string) {
  await press(page, /^Bulk actions/)
  await page.getByRole('menuitem', { name: `${action} selected`, exact: true }).click()
}
/**
 * Fills the visible fields only, so that a hidden form with the same labels doesn't make the
 * locators ambiguous.
 */
async function send(page: Page) {
  const dialog = page.getByRole('dialog').filter({ visible: true })
  await field(page, 'Subject').filter({ visible: true }).fill('Join us')
  await field(page, 'Text').filter({ visible: true }).fill('We like your work')
  await button(dialog, 'Send').click()
}

test('publishers are filtered, ticked in both tables and invited, and one accepts', async ({
  context,
  page: partner,
  world,
}) => {
  // Both accounts are signed in because the test ends on the partner's side, where the letter's
  // link is opened in the first tab.
  await world.signIn('ida')
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  await page.goto(publishers)
  await press(page, /^Filters/)
  await choose(page, 'Relationship', 'Not invited')
  await choose(page, 'Categories', 'Leisure')
  await choose(page, 'Regions', 'Europe')
  await button(page, 'Apply').click()
  await expectSent(world, 'discovery/search_channel', {
    category_id: '20',
    sales_reach: expect.stringMatching(/^EU,/),
  })
  await listed(page)
  const found = page.getByRole('table', { name: 'Publishers', exact: true })
  // The counts of zero below would also hold for an empty table, so a first row has to be there
  // before they mean that all rows fit the filters.
  await expect(found.locator('tbody tr').first()).toBeVisible()
  await expect(found.locator('tbody tr').filter({ hasNotText: /Travel|Books|Outdoors/ })).toHaveCount(0)
  await expect(found.locator('.share-cell').filter({ hasText: /Garden|US/ })).toHaveCount(0)

  // The tag takes the place of the panel's choice, which doesn't come back.
  await button(page, 'Not invited').click()
  // Three choices were applied. With the relationship taken over by the tag, category and region
  // remain, hence 2.
  await expect(panel(page)).toContainText('2 active filters')
  await button(page, 'Not invited').click()
  await expect.poll(() => last(world, 'discovery/search_channel')).not.toHaveProperty('relationship_status')

  await page.goto(`${publishers}?quid=18224&mode=normal`)
  const picks = page.getByRole('table', { name: /^Other publishers/ })
  // One row is ticked in the table of other publishers and two by name, so the selection has to
  // span both tables. One of the three is already invited, which leaves 3 - 1 = 2 to invite.
  await picks.getByRole('row').filter({ hasText: 'Not invited' }).first().getByRole('checkbox').click()
  await expect(picks).not.toContainText('Slow Kitchen')
  await row(page, 'Slow Kitchen Timer').getByRole('checkbox').click()
  await row(page, 'The Slow Kitchen').getByRole('checkbox').click()
  await world.settled()
  await bulk(page, 'Invite')
  await page.locator('.invite-types button').first().click()
  await expect(page.locator('.counts')).toHaveText(/Selected: 3\s*Already invited: 1\s*Will be invited: 2/)
  await send(page)
  await button(page, 'OK').click()
  await expect(row(page, 'Slow Kitchen Timer').locator('.relationship-status')).toHaveText('Invited')
  await expect(button(page, 'Bulk actions')).toBeDisabled()

  // The invitation is found by its recipient, as more than one letter went out. A single entry
  // with code 0 then shows that accepting worked and was sent once.
  await partner.goto((await world.letters()).find(({ to }) => /slowkitchen|ida/.test(to))!.link!)
  await expect.poll(async () => (await world.log('brand/accept_invite')).map(({ code }) => code)).toEqual([0])
  await expectIn(page, 'joined', 'Slow Kitchen Timer')
})

test('influencers who are invited together are named in one text', async ({ context, world }) => {
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  await page.goto(influencers)
  // The ticks are made one after the other, each awaited before the next.
  for (const nth of [0, 1]) await tick(page, nth)
  await bulk(page, 'Invite')
  await page.locator('.invite-types button').first().click()
  await send(page)
  await button(page, 'OK').click()
  // Both ids travel in one request, joined by a comma, rather than in a request for each
  // influencer.
  await expectSent(world, 'discovery/action', { uids: expect.stringMatching(/^\d+,\d+$/) })
})

test('a question is reasoned about, and its result filtered, sorted, paged and remembered', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(`${publishers}?mode=ai`)
  await expect(button(page, 'Filters')).toBeDisabled()
  // This tick is on a recommendation. Bulk actions being disabled after the answer shows that it
  // isn't carried over to the new result.
  await tick(page, 0)
  const end = await world.hold('ai_search/end')
  await button(page, 'Blogs about home and garden').click()
  await end.arrived()
  // With the end of the search held back, the steps of reasoning must already be there and the
  // result must not.
  await expect(page.locator('.thinking li')).toHaveCount(4)
  await expect(page.locator('.thinking')).toContainText('“Blogs about home and garden”')
  await expect(rows(page)).toHaveCount(0)
  await end.release()
  await expect(rows(page).first()).toContainText('100% match')
  await expect(button(page, 'Bulk actions')).toBeDisabled()
  // The comparison is exact, so any further logged header would fail it.
  expect((await world.log('ai_search/search_channel'))[0]!.headers).toEqual({
    'running-mode': 'merchant',
    authorization: expect.any(String),
  })

  await press(page, /^Filters/)
  await choose(page, 'Categories', 'Living')
  await button(page, 'Apply').click()
  await press(page, /^Sort by/)
  await page.getByRole('option', { name: /^EPC/ }).click()
  await page.getByRole('listitem', { name: 'page 2' }).click()
  // The last request has to carry all three choices together: the category from the panel, the
  // sort order and the page.
  await expectSent(world, 'ai_search/filter_channel', {
    page_num: 2,
    category_id: '10',
    sort_field: 'epc_desc',
  })

  const again = await world.hold('ai_search/end')
  await ask(page, 'travel')
  // Skip shows the 20 rows while the end of the search is still held, so the list must not wait
  // for it.
  await button(page, 'Skip').click()
  await again.arrived()
  await expect(rows(page)).toHaveCount(20)
  await again.release()

  await page.getByRole('textbox', { name: 'AI search' }).fill('')
  // Two questions were asked, so deleting one from the history must leave exactly the other.
  await button(page, 'Delete “travel”').click()
  await expect(page.locator('.history .qx-pop__entry')).toHaveText(['Blogs about home and garden'])
})

test('an AI search answers for the brand that asks, among several', async ({ context, world }) => {
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  await page.goto(`${publishers}?mode=ai`)
  await ask(page, 'garden')
  await expect(rows(page).first()).toContainText('100% match')
  await press(page, /^Filters/)
  await choose(page, 'Relationship', 'Not invited')
  await button(page, 'Apply').click()
  await ask(page, 'travel')
  // The filter was applied to the first question, and the second is asked without touching it
  // again.
  await expectSent(world, 'ai_search/search_channel', { query: 'travel' })
  await listed(page)
  const found = page.locator('.relationship-status')
  // An array demands exactly 20 matches in order, so each listed partner must have this status.
  // The search request itself carries no filter, as the next check shows.
  await expect(found).toHaveText(Array<string>(20).fill('Not invited'))
  expect(await last(world, 'ai_search/search_channel')).not.toHaveProperty('filter')
})

test('what is late, cut off or refused leaves the page true', async ({ page, world }) => {
  await world.signIn('nora')
  // Two answers are kept back here: the recommendations of the opening page and the end of the
  // first question. The second question overtakes both.
  const picks = await world.hold('ai_search/recommend_channel')
  await page.goto(`${publishers}?mode=ai`)
  await picks.arrived()
  const first = await world.hold('ai_search/end')
  await ask(page, 'garden')
  await first.arrived()
  await ask(page, 'encyclopaedia')
  // The newer result has to be on the page before the late answers are let go; otherwise nothing
  // would show that they fail to replace it.
  await expect(rows(page)).toHaveCount(1)
  await first.release()
  await picks.release()
  await expect(rows(page)).toHaveText([/Encyclopaedia/])

  await world.fault('ai_search/end', { mode: 'error', times: 1 })
  await ask(page, 'books')
  await expect(page.getByRole('heading', { name: 'The search did not get through' })).toBeVisible()
  // After a failure the question stays in the box, so it needn't be typed again.
  await expect(page.getByRole('textbox', { name: 'AI search' })).toHaveValue('books')

  const left = await world.hold('ai_search/end')
  await ask(page, 'encyclopaedia')
  await left.arrived()
  // The mode changes while an answer is under way. Its late arrival must not disturb the 20 rows
  // of the normal list.
  await button(page, 'Normal search').click()
  await left.release()
  await expect(rows(page)).toHaveCount(20)

  await tick(page, 0)
  await world.fault('discovery/follow', { mode: 'refuse', message: 'Not now' })
  await bulk(page, 'Follow')
  await expect(page.getByText('Not now')).toBeVisible()
  // A refused follow keeps the selection, so the action can be repeated without ticking again.
  await expect(rows(page).first().getByRole('checkbox')).toBeChecked()

  await world.fault('discovery/search_channel', { mode: 'refuse', message: 'Too many searches' })
  await button(page, 'Followed').click()
  await expect(page.getByText('Too many searches')).toBeVisible()
  // A refused search leaves no rows, since the old ones would not belong to the filter just
  // pressed.
  await expect(rows(page)).toHaveCount(0)

  // The refusal applies once, which lets Try again succeed.
  await world.fault('ai_search/recommend_channel', { mode: 'refuse', message: 'No picks today', times: 1 })
  await button(page, 'AI search').click()
  await expect(page.getByText('No picks today')).toBeVisible()
  await button(page, 'Try again').click()
  await expect(rows(page).first()).toContainText('match')
})

test('influencers are found by platform and followers; they and publishers are invited to a campaign', async ({
  context,
  world,
}) => {
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  // Makes the same choices in either mode. Only the requests differ: the AI search gets platform
  // and min_fans, the normal one followers_platform and followers_min, both with 20000 as a
  // number.
  async function narrow() {
    await press(page, /^Filters/)
    await choose(page, 'Platform', 'TikTok')
    await press(panel(page), /^Followers/)
    await page.getByRole('spinbutton', { name: 'Followers: Min' }).fill('20000')
    await button(page, 'Apply').click()
  }
  // Takes the number of different recipients over the whole test, not per call: two influencers
  // make 2, and two publishers after them make 4. Counting addresses in a set keeps a second
  // letter to the same partner from being counted.
  async function inviteTwo(letters: number) {
    await tick(page, 3)
    await tick(page, 4)
    await world.settled()
    await bulk(page, 'Invite')
    await page.locator('.invite-types button').last().click()
    await page.getByRole('combobox', { name: 'Choose a campaign' }).press('Enter')
    await page.getByRole('option').first().click()
    await send(page)
    await expect.poll(async () => new Set((await world.letters()).map(({ to }) => to)).size).toBe(letters)
  }
  await page.goto(`${influencers}?mode=ai`)
  await button(page, 'Travel and outdoors').click()
  await expect(page.getByText('These are the best matches')).toBeVisible()
  await narrow()
  await expectSent(world, 'ai_search/filter_influencer', { platform: 'TikTok', min_fans: 20_000 })
  await button(page, 'Normal search').click()
  await narrow()
  await expectSent(world, 'discovery/search_influencer_v2', {
    followers_platform: 'TikTok',
    followers_min: 20_000,
  })
  await listed(page)

  // Follows rows 0 to 2, while inviteTwo takes rows 3 and 4, so the two actions concern different
  // influencers.
  for (const nth of [0, 1, 2]) await tick(page, nth)
  await bulk(page, 'Follow')
  await expect(button(page, 'Unfollow')).toHaveCount(3)
  await inviteTwo(2)
  await page.goto(publishers)
  await inviteTwo(4)
})

test('the guide comes back until it is finished', async ({ page, world }) => {
  await world.signIn('dana')
  await page.goto(publishers)
  await button(page, 'Skip tour').click()
  await button(page, 'Skip for now').click()
  await page.reload()
  const tip = page.locator('.spotlight-tip')
  // Goes back once on the way: steps 1, 2, 1, 2, 3. Both buttons are thereby tried before the tour
  // is finished.
  for (const [step, way] of [
    [1, 'Next'],
    [2, 'Previous'],
    [1, 'Next'],
    [2, 'Next'],
    [3, 'Finish'],
  ] as const) {
    await expect(tip).toContainText(`Step ${step} of 3`)
    await button(tip, way).click()
  }
  // Skipping earlier saved nothing, so finishing accounts for the single entry.
  await expect.poll(() => world.log('user/save_pop_up_log')).toHaveLength(1)
  await page.reload()
  await expect(rows(page)).toHaveCount(20)
  // The page was loaded three times but the list was requested only twice, so a finished tour
  // isn't asked for again.
  expect(await world.log('user/pop_up_list')).toHaveLength(2)

  // A cid in the address leads straight to that publisher's details.
  await page.goto(`${publishers}?cid=70003`)
  await expect(page).toHaveURL(/publisher-detail\/70003/)
})

test('the recommendations and the older screens list, follow and invite', async ({ context, world }) => {
  await world.signIn('nora')
  const page = await tabOf(context, europe)
  const cards = page.getByRole('article')
  // Each entry holds the address, the field that names the partner in the follow request, and the
  // position of the card to use.
  const screens = [
    [`${publishers}/ai-recommend`, 'site_id', 0],
    [`${influencers}/ai-recommend`, 'uid', 0],
    ['/brand/publisher/discovery', 'site_id', 1],
    ['/brand/influencer/gallery', 'uid', 1],
  ] as const
  for (const [address, key, nth] of screens) {
    // Without this, the codes of earlier rounds would remain, and the check for a single [0] would
    // fail from the second screen on.
    await world.clearLog()
    await page.goto(address)
    // Counting starts at 0, so this waits for at least 21 cards.
    await expect(cards.nth(20)).toBeAttached()
    await world.settled()
    await button(cards.nth(nth), 'Follow').click()
    await expect(cards.nth(nth).getByRole('button', { name: /^(Unfollow|Following)$/ })).toBeVisible()
    await expectSent(world, 'discovery/follow', { [key]: expect.any(String) })
    await button(cards.nth(nth), 'Invite').click()
    await page.locator('.invite-types button').first().click()
    // A recommended influencer is invited with all channels; elsewhere the brand chooses them.
    if (address !== `${influencers}/ai-recommend`) {
      await page.getByRole('combobox', { name: 'Choose the channels to invite' }).press('Enter')
      await page.getByRole('option', { disabled: false }).first().click()
      await page.getByRole('heading', { name: 'Invite', exact: true }).click()
    }
    await send(page)
    await expect.poll(async () => (await world.log('discovery/action')).map(({ code }) => code)).toEqual([0])
  }
})

test('the older screens filter, suggest and follow at once; ranges and order are kept', async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/publisher/discovery')
  await press(page, /^Monthly visits/)
  await page.getByRole('spinbutton', { name: 'From' }).fill('5000')
  await button(page, 'Apply').click()
  await press(page, /^Sort by/)
  await page.getByRole('option', { name: /^Global rank ↑/ }).click()
  const kept = { min_monthly_visits: '5000', sort_field: 'global_rank', sort_type: 'asc' }
  await expectSent(world, 'discovery/search_channel', kept)
  // Emptied so that the next match can only come from a request sent after the log was cleared,
  // not from the one before the reload.
  await world.clearLog()
  await page.reload()
  await expectSent(world, 'discovery/search_channel', kept)
  // Only the lower bound was filled in, and an open upper bound is left out rather than sent
  // empty.
  expect(await last(world, 'discovery/search_channel')).not.toHaveProperty('max_monthly_visits')
  // The locator is evaluated anew at each use, so it also serves the influencer page further down.
  const found = page.locator('.found').getByRole('article')
  await found.first().locator('.el-checkbox').click()
  await button(page, 'Select all').click()
  await button(page, 'Follow selected').click()
  await expect(found.getByRole('button', { name: 'Unfollow' })).toHaveCount(20)

  await page.goto('/brand/influencer/gallery')
  await page.getByRole('textbox', { name: 'Search', exact: true }).fill('Marta')
  await press(page.locator('.suggestions'), /^Marta/)
  await expect(found).toHaveText([/Marta/])
})

test('@phone a search is filtered in the sheet, and is there again after a partner', async ({
  page,
  world,
}) => {
  await world.signIn('dana')
  await page.goto(publishers)
  await search(page, 'Porch')
  await press(page, /^Filters/)
  await choose(page, 'Following', 'Not followed')
  await button(page, 'Apply').click()
  await expectSent(world, 'discovery/search_channel', { keyword: 'Porch', follow_status: 'unfollowed' })
  await listed(page)
  await page.locator('.share-cell').nth(1).click()
  await expect(page.getByText('Where their readers are')).toBeVisible()
  await page.keyboard.press('Escape')
  // The promise is taken before the click and awaited after it, so the new window can't be missed.
  const opened = page.waitForEvent('popup')
  await page.locator('.qx-who__name').first().click()
  await expect(await opened).toHaveURL(/publisher-detail.*from=publisher_discovery/)
  // The details opened in another window, and the search page must have kept its word.
  await expect(page.getByRole('textbox', { name: 'Search', exact: true })).toHaveValue('Porch')
  await expect(page.locator('.spotlight')).toHaveCount(0)
})
