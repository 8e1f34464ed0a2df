/*
 * Tests the drawer of notices: reading one or all, refused requests, links inside a notice, tabs,
 * and loading more while scrolling. The helpers at the top find the drawer, its rows and their
 * unread marks, and openAs brings the sample to the point where rows are visible. Tests that need
 * a refusal or a late answer arrange it through world before the step that sends the request, then
 * watch rows and marks.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

const LIST = 'message/notice_list'

/**
 * Without exact, the name would also match the dialog that asks "Mark all notices as read?".
 */
const drawer = (page: Page) => page.getByRole('dialog', { name: 'Notices', exact: true })
const rows = (page: Page) => drawer(page).getByRole('listitem')
const unread = (page: Page) => rows(page).getByRole('img', { name: 'Unread' })

/**
 * Expects someone to be signed in already. The wait for a first row lets callers count at once.
 */
async function openAs(page: Page, mode: 'brand' | 'partner') {
  await page.goto(`/${mode}/widgets?only=NoticeDrawer`)
  await page.getByRole('button', { name: 'Notices', exact: true }).click()
  await expect(rows(page).first()).toBeVisible()
}

/**
 * Each round brings the last loaded row into sight, which makes the list fetch more, and then
 * counts. It ends when the count is exactly the one given.
 */
async function scrollToEnd(page: Page, count: number) {
  const scroll = async () => {
    await rows(page).last().scrollIntoViewIfNeeded()
    return rows(page).count()
  }
  await expect.poll(scroll, { intervals: [50] }).toBe(count)
}

test('a partner reads one notice and then all, by keyboard', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  // The bell counts all unread notices, while the drawer has marks just for the rows loaded so
  // far: 33 against 13. Reading one lowers both, to 32 and 12.
  const bell = page.getByRole('button', { name: 'Notices, 33 unread' })
  await bell.press('Enter')
  await expect(unread(page)).toHaveCount(13)
  await expectAccessible(page, '.notice-panel')
  await rows(page).first().getByRole('button').first().press('Enter')
  await expect(unread(page)).toHaveCount(12)
  await expect(page.getByRole('button', { name: 'Notices, 32 unread' })).toBeVisible()

  await drawer(page).getByRole('button', { name: 'Mark all as read (32)' }).press('Enter')
  await page
    .getByRole('dialog', { name: 'Mark all notices as read?' })
    .getByRole('button', { name: 'Confirm' })
    .press('Enter')
  await expect(unread(page)).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(drawer(page)).toBeHidden()
  // With nothing unread the bell loses its number, so it is found by the bare name. Closing by
  // keyboard must give it the focus back.
  await expect(page.getByRole('button', { name: 'Notices', exact: true })).toBeFocused()
})

test('what the server refuses stays unread', async ({ page, world }) => {
  await world.signIn('nora')
  await openAs(page, 'brand')
  const before = await unread(page).count()
  await world.fault('message/notice_read', { mode: 'refuse', message: 'Not now' })
  // Clicks near the corner of the row, away from links and buttons inside it.
  await rows(page)
    .first()
    .click({ position: { x: 5, y: 5 } })
  // The message shows that the refusal has arrived; a count taken earlier could pass before there
  // was an answer.
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(unread(page)).toHaveCount(before)
})

test('a link inside a notice is followed and leaves the notice unread', async ({ page, world }) => {
  await world.signIn('nora')
  await openAs(page, 'brand')
  await drawer(page).getByRole('link', { name: 'Look at the day' }).first().press('Enter')
  await expect(page).toHaveURL(/\/brand\/dashboard$/)
  // Following the link must not count as a press on the row around it, which would send this
  // request.
  expect(await world.log('message/notice_read')).toEqual([])

  // Within one frame nothing else would close it.
  await page.getByRole('button', { name: /^Notices/ }).click()
  await drawer(page).getByRole('link', { name: 'Look at the day' }).first().press('Enter')
  await expect(drawer(page)).toBeHidden()
})

test('an answer for the former tab never mixes into the new list', async ({ page, world }) => {
  await world.signIn('nora')
  await openAs(page, 'brand')
  // Held before the click, so that it is the request of the "Unread" tab that waits.
  const former = await world.hold(LIST)
  await drawer(page).getByText('Unread', { exact: true }).first().click()
  // The request must be on its way before the tab changes, or there would be no late answer to
  // test.
  await former.arrived()
  await drawer(page).getByText('All', { exact: true }).click()
  await expect(rows(page)).toHaveCount(20)
  await former.release()
  // The late answer must be dropped: added to the list or put in its place, it could change the 20
  // rows.
  await expect(rows(page)).toHaveCount(20)
})

test('200 notices can be scrolled through, on a very tall screen too', async ({ page, world }) => {
  await world.signIn('ida')
  await page.setViewportSize({ width: 1440, height: 4000 })
  await openAs(page, 'partner')
  // With 20 rows to a load, more than 50 takes at least three loads. Nothing has been scrolled
  // yet, so the list has to go on by itself while the tall window has room.
  await expect.poll(() => rows(page).count()).toBeGreaterThan(50)
  await page.setViewportSize({ width: 1440, height: 900 })
  await scrollToEnd(page, 200)
})

test('a list that did not load offers to try again', async ({ page, world }) => {
  await world.signIn('ida')
  // Refuses one request and no more, so the second try gets its rows.
  await world.fault(LIST, { mode: 'refuse', message: 'Closed for an hour', times: 1 })
  await page.goto('/partner/widgets?only=NoticeDrawer')
  await page.getByRole('button', { name: 'Notices', exact: true }).click()
  await expect(drawer(page).getByText('Closed for an hour')).toBeVisible()
  await drawer(page).getByRole('button', { name: 'Try again' }).click()
  await expect(rows(page)).toHaveCount(20)
})
