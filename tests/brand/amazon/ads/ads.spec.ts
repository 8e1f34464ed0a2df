/*
 * Checks the hand-off to the ads console and the budget page, from adding channels through
 * importing figures to applying a proposal and exporting. Both budget tests first create a channel
 * and then import figures under that channel's name, since the import is matched by name. The
 * analysis is waited for by moving an installed clock, and the page's table is read for the
 * outcome.
 */
import { readFileSync } from 'node:fs'
import { xlsxFile } from '~sandbox/core/files'
import { expect, test } from '../../../support/world'
import { box, column, csv, dialog, downloaded, press, rowWith, total } from '../support'

test('the hand-off arrives once, also past a blocker, and a diagnosis runs nothing', async ({
  page,
  world,
  context,
}) => {
  // Stands in for a popup blocker: the first call returns null, as a blocked window does, and
  // later calls really open one. The original is bound to the window because it can't be called
  // without it.
  await page.addInitScript(() => {
    const open = window.open.bind(window)
    let calls = 0
    window.open = (address?: string | URL, name?: string) => (calls++ ? open(address, name) : null)
  })
  await world.signIn('priya')
  await page.goto('/brand/kestrom-advertise')
  // Markup and a script link in the text must appear as plain characters, while the proper link
  // below still works.
  await expect(page.locator('blockquote')).toContainText(
    '<script>alert(1)</script> and [free gift](javascript:',
  )
  await expect(page.getByRole('link', { name: 'the guide' })).toHaveAttribute('href', /branded_search_guide$/)

  await press(page, 'Go to the ads console')
  const opened = context.waitForEvent('page')
  await press(page, 'Open the console')
  const tab = await opened
  await expect(tab.getByText('Signed in as priya')).toBeVisible()
  // The hand-off is good for one use, so loading the same address again must find it used up.
  await tab.reload()
  await expect(tab.getByText('used up')).toBeVisible()

  await page.getByRole('combobox', { name: 'Brand', exact: true }).press('Enter')
  await page.getByRole('option', { name: 'Workshop' }).click()
  await expect(page.getByText('AI diagnosis')).toBeHidden()
})

for (const tag of ['', ' @phone'])
  test(`a budget is spread over the channels, an imported one among them${tag}`, async ({ page, world }) => {
    await page.clock.install()
    await world.signIn('priya')
    // Only the first load is refused. The page must show the error and not claim that no budget is
    // set, and trying again must then succeed.
    await world.fault('ads_budget/dashboard', { mode: 'refuse', times: 1 })
    await page.goto('/brand/tools/amazon-budget-ai')
    await expect(page.getByText('The server refused this')).toBeVisible()
    await expect(page.getByText('No budget is set')).toBeHidden()
    await press(page, 'Try again')

    await press(page, 'Add channel')
    await box(page, 'Name').fill(' TikTok ')
    await box(page, 'Description').fill('Short films')
    await press(dialog(page, 'Add channel'), 'Add')
    await expect(rowWith(page, 'TikTok')).toContainText('$0.00')

    await press(page, 'Import')
    const drawer = dialog(page, 'Import channel figures')
    const template = await downloaded(page, drawer.getByRole('button', { name: 'Download the template' }))
    // Replacing a string changes its first occurrence only, so one line of the template now
    // belongs to the new channel.
    const filled = readFileSync(await template.path(), 'utf8').replace('Sponsored Products (SP)', 'TikTok')
    // The added line is dated 30 February, a day that doesn't exist, and the alert has to name its
    // row. The good file that follows also shows that an upper-case extension is accepted.
    await drawer
      .locator('[type=file]')
      .setInputFiles(csv('bad.csv', filled.replace('04-01', '04-02'), 'TikTok,2026-02-30,1,1,1'))
    await press(drawer, 'Upload')
    await expect(drawer.getByRole('alert')).toContainText('Row 3')
    await drawer.locator('[type=file]').setInputFiles(csv('REPORT.CSV', filled))
    await press(drawer, 'Upload')
    await expect(rowWith(page, 'TikTok')).toContainText('$1,200.00')

    await page.getByRole('button', { name: /^Total budget/ }).click()
    await box(page, 'Total budget').fill('12345.67')
    await expect(box(page, 'Total budget')).toHaveValue('$ 12,345.67')
    await press(page, 'Save budget')
    await expect(page.getByText('Analysing your channels')).toBeVisible()
    // Each try moves the clock 15 seconds and looks once at the button; a failed look runs the
    // whole block again until the proposal is ready.
    await expect(async () => {
      await page.clock.fastForward(15_000)
      expect(await page.getByRole('button', { name: 'Apply proposal' }).isEnabled()).toBe(true)
    }).toPass()
    await press(page, 'Apply proposal')
    await expect(page.getByRole('button', { name: 'Applied' })).toBeDisabled()
    await expect(rowWith(page, 'TikTok')).toContainText('AI')
    // The first row holds the whole budget and the others the channels. Their targets must add up
    // to 12,345.67 to within half a cent, so rounding may not lose or add a cent.
    const [budget, ...targets] = await column(page.locator('main table'), 'Target')
    expect(budget).toBe('$12,345.67')
    expect(total(targets)).toBeCloseTo(12_345.67)

    await press(page, 'Delete: TikTok')
    await press(page, 'Yes')
    await expect(rowWith(page, 'TikTok')).toBeHidden()
  })

test('an Excel file is imported, and an edited channel is exported under its new name', async ({
  page,
  world,
}) => {
  await world.signIn('priya')
  await page.goto('/brand/tools/amazon-budget-ai')
  await press(page, 'Add channel')
  await box(page, 'Name').fill('Radio')
  await box(page, 'Description').fill('Spots')
  await press(dialog(page, 'Add channel'), 'Add')
  await press(page, 'Edit: Radio')
  const edit = dialog(page, 'Edit channel')
  await expect(box(page, 'Description')).toHaveValue('Spots')
  await box(page, 'Name').fill('Podcasts')
  await press(edit, 'Save')
  await expect(edit).toBeHidden()

  const sheet = await xlsxFile('figures.xlsx', [
    { 'Channel Name': 'Podcasts', Date: '2026-04-01', Spend: 75.5, Revenue: 302, Clicks: 12 },
  ])
  await press(page, 'Import')
  const drawer = dialog(page, 'Import channel figures')
  // The sheet is a File-like object, while the file input here takes a name, a type and a Node
  // buffer, hence the conversion.
  await drawer
    .locator('[type=file]')
    .setInputFiles({ name: sheet.name, mimeType: sheet.type, buffer: Buffer.from(await sheet.arrayBuffer()) })
  await press(drawer, 'Upload')
  // Revenue divided by spend: 302 / 75.5 = 4, shown as 4.00x. The figures match only if the import
  // knows the channel by its new name.
  await expect(rowWith(page, 'Podcasts')).toContainText('4.00x')

  const exported = await downloaded(page, page.getByRole('button', { name: 'Export' }))
  expect(readFileSync(await exported.path(), 'utf8')).toContain('Podcasts,75.5')
})
