/*
 * Follows partner links from the table to what they do once used, and a broken-link export to its
 * downloaded file. Each test signs in as ida first. The first test pastes copied code into a page
 * of its own to see it work; the second compares the filters sent, the table shown and the file
 * saved.
 */
import { readFile } from 'node:fs/promises'
import { expect, test } from '../../support/world'
import { button, filterBy, said } from '../offers/support'

test.beforeEach(({ world }) => world.signIn('ida'))

test('from a brand to its creatives: picture, link and code belong together', async ({
  page,
  world,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  const dialog = page.getByRole('dialog')
  const [link, code] = [dialog.locator('code').first(), dialog.locator('code').last()]
  const row = (text: string) => page.getByRole('row').filter({ hasText: text })
  async function pasteCode() {
    await button(dialog, 'Copy code').click()
    // A message from an earlier copy may still be on show, and last() keeps the locator to one
    // element.
    await expect(said(page, 'Copied').last()).toBeVisible()
    const html = await page.evaluate(() => navigator.clipboard.readText())
    const site = await context.newPage()
    await site.goto('/sandbox/log')
    // setContent replaces the document but not its address, so the code is tried out as a page of
    // the app.
    await site.setContent(html)
    return site
  }

  await page.goto('/partner/brands/detail?id=14084')
  await button(page, 'Creatives').click()
  await page.getByRole('link', { name: 'View all' }).click()
  await expect(row('Copper works')).toHaveCount(7)
  await expect(page.locator('tbody tr')).toHaveCount(7)
  await expect(page.getByText('Copper Works / 14084').first()).toBeVisible()

  await button(row('Two pictures'), 'Get link').click()
  await expect(code).toContainText('banner-coffee.png')
  await world.fault('creatives/creatives_link', { mode: 'refuse', message: 'Not now', times: 1 })
  await button(dialog, 'Next banner').click()
  await expect(said(page, 'Not now')).toBeVisible()
  // After a refused banner the link of the one before may not remain, or the new picture could be
  // copied with the old link.
  await expect(link).toHaveText('')
  await expect(button(dialog, 'Copy code')).toBeDisabled()
  await dialog.getByLabel('uid').fill(' spring ')
  await button(dialog, 'Update').click()
  // The spaces round the uid are gone, and the target is encoded once: 50%25-off decodes to
  // 50%-off.
  await expect(link).toContainText('bid=1408431&uid=spring&url=https%3A%2F%2Fcopper.example%2F50%25-off')
  const withBanner = await pasteCode()
  await expect(withBanner.locator('a > img')).toHaveAttribute('src', /^http.*banner-home\.png$/)
  await withBanner.close()

  await page.goto('/partner/link/text')
  await button(row('Hollin & rye').filter({ hasText: 'From the brand' }), 'Get link').click()
  await expect(link).toContainText('pid=70001')
  await dialog.locator('.el-select').click()
  await page.getByRole('option', { name: /QX00070003/ }).click()
  await button(dialog, 'Update').click()
  await expect(link).toContainText('pid=70003')
  const withText = await pasteCode()
  await expect(withText.locator('script, [onclick]')).toHaveCount(0)
  const opened = withText.waitForEvent('popup')
  await withText.getByRole('link', { name: /Sale/ }).click()
  await expect((await opened).getByRole('row', { name: 'pid 70003' })).toBeVisible()
})

test('broken links: a filtered export goes at once, and the table follows both filters', async ({
  page,
  world,
}) => {
  // The clock is replaced before the page loads, so that the page's timers obey the later
  // fastForward.
  await page.clock.install()
  await page.goto('/partner/tools/broken-link')
  await button(page.locator('.filter-bar'), 'Clicks').click()
  await page.getByLabel('max', { exact: true }).fill('50')
  await button(page, 'Go').click()
  // No minimum was typed: the chip shows it as 0, while the request carries null.
  await expect(page.locator('.qx-chip')).toHaveText('0-50')

  await button(page, 'Export').click()
  await page.getByRole('menuitem', { name: 'Export filtered' }).click()
  await expect(said(page, 'Done')).toBeVisible()
  // Chosen after the export, so the exported request must lack the reason while the table's newest
  // request has it.
  await filterBy(page, 'Reason', 'Programme not joined')
  const sent = async () => (await world.log('link/broken_link')).map(({ input }) => input)
  await expect
    .poll(async () => (await sent()).at(-1))
    .toMatchObject({ click_nums_min: null, click_nums_max: 50, reason: [5], page: 1 })
  const exports = (await sent()).filter(({ excel }) => excel)
  expect(exports).toMatchObject([{ excel: 1, click_nums_max: 50 }])
  expect(exports[0]).not.toHaveProperty('reason')
  await expect(page.locator('tbody tr').filter({ hasNotText: 'Programme not joined' })).toHaveCount(0)
  // The check before also passes on an empty table; a visible row rules that out.
  await expect(page.locator('tbody tr').first()).toBeVisible()

  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: /0-50/ }).and(page.locator('.qx-chip > button')).click()
  await expect.poll(async () => (await sent()).at(-1)).not.toHaveProperty('click_nums_max')

  await page.reload()
  await page.getByRole('button', { name: /^Downloads/ }).click()
  await expect(page.getByRole('list', { name: 'Downloads' })).toContainText('Broken links')
  await page.clock.fastForward(10_000)
  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Broken links is ready.' }).click()
  // The heading line is dropped. The file must not end in a line break, as an empty last line
  // would give NaN and fail the maximum.
  const [, ...lines] = (await readFile(await (await saved).path(), 'utf8')).split('\r\n')
  // Columns are counted from the end, so commas inside earlier fields do not shift them: for a
  // line ending in 12,5, at(-2) gives 12 and at(-1) gives 5.
  const cells = (place: number) => lines.map((line) => Number(line.split(',').at(place)))
  expect(Math.max(...cells(-2))).toBeLessThanOrEqual(50)
  // More than one value in the last column shows that the reason filter chosen later did not
  // narrow the file.
  expect(new Set(cells(-1)).size).toBeGreaterThan(1)
})
