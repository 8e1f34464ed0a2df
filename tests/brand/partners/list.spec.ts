/*
 * Works through the brand's publisher list: ticking and deciding in bulk, switching tabs, paging,
 * searching, opening a publisher and coming back. The recurring concern is state that outlives a
 * step, namely which rows are ticked, which page and word were asked for, and which publisher an
 * answer belongs to. Refusals, held answers and a stopped clock bring about the awkward moments,
 * and the recorded requests show how often the server was asked.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { count, expectCount, openList, row, rows, search, showTab, tick } from './support'

const selected = /Selected \(\d+\)/

test.beforeEach(({ world }) => world.signIn('nora'))

test('a page of applications is worked through: what was ticked is done, or stays', async ({
  page,
  world,
}) => {
  await openList(page, 'new_partners')
  const waiting = await count(page, 'Pending')
  const joined = await count(page, 'Joined')
  // Leaves out links whose name begins with View or contains .example, so of a row's links the one
  // with the publisher's name remains. The names are read before anything is approved, in the same
  // order in which rows 0 to 2 are ticked.
  const names = await rows(page)
    .getByRole('link', { name: /^(?!View|.*\.example)/ })
    .allTextContents()
  for (const nth of [0, 1, 2]) await tick(page, nth)
  await expectAccessible(page, 'main')

  // One refusal is enough to stop all three, since a bulk approval goes out as a single edit. The
  // ticks must remain so that the same three can be sent again; with 25 pending and 40 joined the
  // lists then stand at 22 and 43.
  await world.fault('medium/edit', { mode: 'refuse', message: 'Your balance is too low', times: 1 })
  await page.getByRole('button', { name: 'Approve' }).click()
  await expect(page.getByText('Your balance is too low')).toBeVisible()
  await expect(page.getByText('Selected (3)')).toBeVisible()

  await page.getByRole('button', { name: 'Approve' }).click()
  await expect(page.getByRole('alert').getByText('Done')).toBeVisible()
  await expect(page.getByText(selected)).toBeHidden()
  await expectCount(page, 'Pending', waiting - 3)
  await expectCount(page, 'Joined', joined + 3)
  for (const name of names.slice(0, 3)) await expect(row(page, name.trim())).toBeHidden()

  await tick(page, 0)
  await tick(page, 1)
  await page.getByRole('navigation', { name: 'Pages' }).getByText('2', { exact: true }).click()
  await expect(page.getByText(/21 - 40 of/)).toBeVisible()
  await expect(page.getByText(selected)).toBeHidden()

  // Wrapped as functions so that each way of leaving runs after its own fresh tick and not while
  // the array is built.
  for (const leave of [() => search(page, 'notes'), () => showTab(page, 'Invited')]) {
    await tick(page, 0)
    await expect(page.getByText('Selected (1)')).toBeVisible()
    await leave()
    await expect(page.getByText(selected)).toBeHidden()
  }
  expect(await world.log('medium/edit')).toHaveLength(2)
})

test('the first change of tab loads at once, quick further ones as one', async ({ page, world }) => {
  await page.clock.install()
  await openList(page, 'joined')
  await expect(rows(page).first()).toBeVisible()
  // Jumps an hour ahead, 3,600,000 ms, and stops there, so that time in the page passes through
  // runFor alone until the clock is resumed.
  await page.clock.pauseAt(Date.now() + 3_600_000)
  for (const nth of [0, 4, 3, 5]) {
    await page.locator('[aria-label=Status] button').nth(nth).dispatchEvent('click')
    await page.clock.runFor(50)
    if (nth === 0) await expect.poll(() => world.log('medium/channel_list')).toHaveLength(2)
  }
  await page.clock.runFor(5000)
  await page.clock.resume()
  await world.settled()
  const asked = (await world.log('medium/channel_list')).map(({ input }) => input.list_type)
  // Opening asks for joined, and the first click for active at once. The three clicks that follow
  // at 50 ms intervals merge, and the last of them alone is asked for, which gives three requests
  // instead of five.
  expect(asked).toEqual(['joined', 'active', 'blocked'])
})

test('the way back from a publisher finds the list where it was left', async ({ page, world }) => {
  const openOneAndReturn = async () => {
    await rows(page).first().getByRole('link').first().click()
    // Without this wait goBack could run before the detail page is in the history and leave the
    // list altogether.
    await page.waitForURL(/publisher-detail/)
    await page.goBack()
  }
  await openList(page, 'joined')
  await expect(rows(page).first()).toBeVisible()
  await world.fault('medium/channel_list', { mode: 'refuse', times: 1 })
  await page.getByRole('navigation', { name: 'Pages' }).getByText('2', { exact: true }).click()
  // A refused page is still the one that was asked for.
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByText(/21 - 40 of/)).toBeVisible()
  await openOneAndReturn()
  await expect(page.getByText(/21 - 40 of/)).toBeVisible()

  const word = page.getByRole('textbox', { name: 'Search' })
  // The space at the end is left out of the request but must stay in the box. Were the box
  // overwritten with the trimmed word, typing on would give AtticDaily.
  await word.pressSequentially('Attic ')
  await expect.poll(async () => (await world.log('medium/channel_list')).at(-1)!.input.keyword).toBe('Attic')
  await world.settled()
  await word.pressSequentially('Daily')
  await expect(page.getByText('1 - 1 of 1')).toBeVisible()
  await openOneAndReturn()
  await expect(page.getByText('1 - 1 of 1')).toBeVisible()
  await expect(word).toHaveValue('Attic Daily')
})

test('a late answer stays with the publisher it is about', async ({ page, world }) => {
  await openList(page, 'new_partners')
  const former = await world.hold('medium/channel_detail')
  await page.getByRole('link', { name: 'Kettle Notes', exact: true }).click()
  await former.arrived()
  // Switches to another publisher inside the running page. A goto would reload it and so discard
  // the held request whose late answer is the point.
  await page.evaluate(() => {
    history.pushState({ ...history.state }, '', '/brand/partners/publisher-detail/70012')
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }))
  })
  const name = page.getByRole('heading', { level: 2 })
  await expect(name).toHaveText('Quiet Rooms')
  await former.release()
  await expect(name).toHaveText('Quiet Rooms')
})

test('a refused list says why and counts nothing, and a follow without an answer is taken back', async ({
  page,
  world,
}) => {
  await world.fault('medium/channel_list', {
    mode: 'refuse',
    message: 'The lists are being sorted',
    times: 1,
  })
  await openList(page, 'new_partners')
  await expect(page.getByText('The lists are being sorted')).toBeVisible()
  await expect(page.getByText(/ of \d/)).toBeHidden()
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByText(/ 1 - 20 of/)).toBeVisible()

  // The pattern fits both Follow and Unfollow, so the locator still finds the button after its
  // name has changed.
  const heart = row(page, 'Kettle Notes').getByRole('button', { name: /ollow/ })
  await page.route(/discovery\/follow/, (route) => route.abort(), { times: 1 })
  await heart.click()
  await expect(heart).toHaveAccessibleName('Follow')
  await expect(heart).toBeEnabled()
  await heart.click()
  await expect(heart).toHaveAccessibleName('Unfollow')
  await page.reload()
  await expect(heart).toHaveAccessibleName('Unfollow')
})

test('an address that could run in the page is plain text', async ({ page }) => {
  await page.goto('/brand/partners/publisher-detail/70384')
  await expect(page.getByText('javascript:alert(document.domain)')).toBeVisible()
  await expect(page.getByRole('link', { name: /javascript/ })).toHaveCount(0)
})

test('@phone a tap on a row opens the publisher, and its arrow leads back', async ({ page }) => {
  await openList(page, 'new_partners')
  await rows(page)
    .first()
    .click({ position: { x: 30, y: 110 } })
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Kettle Notes')
  await page.getByRole('button', { name: 'Back' }).click()
  await tick(page, 1)
  await expect(page.getByText('Selected (1)')).toBeVisible()
  await expectAccessible(page, 'main')
})

for (const [tag, width] of [
  ['', 1280],
  ['@phone ', 390],
] as const) {
  test(`${tag}at ${width} px every fact and action of a row is within reach`, async ({ page, world }) => {
    await page.setViewportSize({ width, height: 800 })
    await openList(page, 'new_partners')
    const first = row(page, 'Quiet Rooms')
    for (const fact of [/^7d$/, /^1m$/, /^3m$/, /^\d+ \w+ \d{4}$/])
      await expect(first.getByText(fact)).toBeVisible()
    await expect(first.getByRole('img', { name: /of 5|--/ })).toBeVisible()
    await expect(first.getByRole('button', { name: /ollow/ })).toBeVisible()
    await expect(first.getByRole('link', { name: 'View: Quiet Rooms' })).toBeVisible()

    const about = first.locator('.about')
    // textContent gives the full text even where styling cuts it off on screen, which is what the
    // dialog at phone width or the tooltip at 1280 px has to show.
    const whole = await about.locator('.qx-cut').textContent()
    await about.getByRole('button').press('Enter')
    await expect(page.getByRole(tag ? 'dialog' : 'tooltip')).toContainText(whole!)
    await page.keyboard.press('Escape')

    await page.getByRole('button', { name: 'Applied' }).click()
    await expect
      .poll(async () => (await world.log('medium/channel_list')).at(-1)?.input)
      .toMatchObject({ sort_field: 'relationship_time', sort_type: 'desc' })
  })
}
