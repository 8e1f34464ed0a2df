/*
 * Drives the export list from start to end: an export is begun in a sample region, followed by
 * polling, downloaded, marked as read, deleted or cleared. The locators at the top are shared by
 * the tests, and startExport and waitForPoll carry the repeated steps. Where polling matters, the
 * page's clock is replaced before the page loads, so ten seconds pass at once. Server behaviour is
 * steered through world, which makes a request fail or be refused a set number of times and logs
 * what was sent.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

const LIST = 'index.php?mod=index&op=get_messages'

const sample = (page: Page) => page.getByRole('region', { name: 'DownloadCentre', exact: true })
const panel = (page: Page) => page.getByRole('region', { name: 'Downloads' })
/**
 * Looks in the whole page instead of within panel, so the same rows are found whichever region
 * shows the list.
 */
const jobs = (page: Page) => page.getByRole('list', { name: 'Downloads' }).getByRole('listitem')

async function startExport(page: Page, name = 'Export') {
  await sample(page).getByRole('button', { name, exact: true }).click()
}

/** The list asks again every 10 s. */
async function waitForPoll(page: Page) {
  await page.clock.fastForward(10_000)
}

test('an export is found again after leaving the page, and downloads', async ({ page, world }) => {
  await world.signIn('marta')
  // Must come before goto, so that the timers the page sets while loading already run on the clock
  // that waitForPoll moves.
  await page.clock.install()
  await page.goto('/partner/widgets?only=DownloadCentre')
  await startExport(page)
  await expect(jobs(page)).toHaveText('Brands is being prepared.')

  await page.goto('/partner/dashboard')
  await page.getByRole('button', { name: 'Downloads' }).click()
  await expect(jobs(page)).toHaveText('Brands is being prepared.')
  await waitForPoll(page)
  const file = page.getByRole('button', { name: 'Brands is ready.' })
  await expectAccessible(page, '.qx-top')

  // The wait starts before the click and is awaited afterwards; a download that began in between
  // would otherwise be missed.
  const download = page.waitForEvent('download')
  await file.click()
  expect((await readFile(await (await download).path(), 'utf8')).split('\n')[0]).toContain('sitename')
  await expect(page).toHaveURL(/\/partner\/dashboard$/)
})

test('the dot goes when the new file is opened', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page.getByRole('button', { name: 'Downloads, with new files' }).click()
  await jobs(page).first().getByRole('button', { name: 'is ready' }).click()
  await expect.poll(async () => (await world.log('index.php?mod=index&op=read_message')).length).toBe(1)
  await page.keyboard.press('Escape')
  await expect(panel(page)).toBeHidden()
  await expect(page.getByRole('button', { name: 'Downloads', exact: true })).toBeFocused()
})

test('a question that fails once is followed by the next; an export that fails says so', async ({
  page,
  world,
}) => {
  await world.signIn('marta')
  await page.clock.install()
  await page.goto('/partner/widgets?only=DownloadCentre')
  await startExport(page, 'Export that fails')
  await expect(jobs(page)).toHaveText('Brands is being prepared.')
  await world.fault(LIST, { mode: 'error', times: 1 })
  await waitForPoll(page)
  // The second logged request is the poll that meets the fault. Waiting for it matters because the
  // unchanged text checked next would also pass before that poll was sent.
  await expect.poll(async () => (await world.log(LIST)).length).toBe(2)
  await expect(jobs(page)).toHaveText('Brands is being prepared.')
  // Each round moves the clock on by another ten seconds. The 500 ms limit ends a round early, so
  // the next poll is not held up by the usual, longer wait.
  await expect(async () => {
    await waitForPoll(page)
    await expect(jobs(page)).toContainText('could not be prepared', { timeout: 500 })
  }).toPass()
})

test('files go one by one or all at once, by keyboard, and stay when the server refuses', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await page.getByRole('button', { name: /^Downloads/ }).press('Enter')
  await expect(jobs(page)).toHaveCount(20)
  const first = await jobs(page).first().textContent()
  await jobs(page).first().getByRole('button', { name: 'Delete' }).press('Enter')
  // The next row moves up, so a changed first text shows that the deletion took effect. The
  // pressed button goes with its row, and focus has to land on the list instead of being lost.
  await expect(jobs(page).first()).not.toHaveText(first!)
  await expect(page.getByRole('list', { name: 'Downloads' })).toBeFocused()

  // Refuses one request, so the first press shows the message and leaves the panel open, and the
  // second press of the same button gets through.
  await world.fault('index.php?mod=index&op=clear_all_message', {
    mode: 'refuse',
    message: 'Not now',
    times: 1,
  })
  const clearAll = panel(page).getByRole('button', { name: 'Clear all' })
  await clearAll.press('Enter')
  await expect(page.getByText('Not now')).toBeVisible()
  await clearAll.press('Enter')
  await expect(panel(page)).toBeHidden()
  await page.getByRole('button', { name: 'Downloads' }).click()
  await expect(page.getByText('You have no exports yet')).toBeVisible()
})

test('the list goes on to its end, also after a file was deleted', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/widgets?only=DownloadCentre')
  await sample(page)
    .getByRole('button', { name: /^Downloads/ })
    .click()
  await expect(jobs(page)).toHaveCount(20)
  await jobs(page).first().getByRole('button', { name: 'Delete' }).click()
  // Each try brings the last loaded row into view and then counts. The list grows from 20 rows
  // until it reaches 44; a row skipped or repeated at a page border after the deletion would give
  // another number.
  const scroll = async () => {
    await jobs(page).last().scrollIntoViewIfNeeded()
    return jobs(page).count()
  }
  await expect.poll(scroll, { intervals: [50] }).toBe(44)
})

test('@phone a brand gets its exports in a sheet', async ({ page, world }) => {
  await world.signIn('felix')
  await page.goto('/brand/widgets?only=DownloadCentre')
  await startExport(page)
  const sheet = page.getByRole('dialog', { name: 'Downloads' })
  await expect(sheet.getByText('Performance is being prepared.')).toBeVisible()
  await sheet.getByRole('button', { name: 'Delete Performance' }).tap()
  await expect(sheet).toBeHidden()
})
