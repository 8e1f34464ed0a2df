/*
 * Checks the report on other networks by what it shows and by the requests the world has logged.
 * One user filters, groups and exports it; another, without the right, must be led away before the
 * table is asked for.
 */
import { expect, test } from '../../support/world'
import { button, choose, expectAsked, heads, linesOf, rows } from './support'

const PAGE = '/brand/tools/multi-network/performance'
const TABLE = 'multiplatform/performance_table'

test('other networks are filtered, arranged and exported, in days of UTC', async ({
  page,
  context,
  world,
}) => {
  await world.signIn('nora')
  await page.goto(PAGE)
  await expect(rows(page)).toHaveCount(10)
  const [chart] = await world.log('multiplatform/performance_charts')
  // No remainder means midnight UTC: 1,700,006,400 is exactly 19,676 days of 86,400 seconds.
  expect(Number(chart!.input.trans_time_start) % 86_400).toBe(0)

  await heads(page).getByRole('button', { name: 'Clicks' }).click()
  await choose(page, /^Network$/, 'Quillanderix')
  await page.keyboard.press('Escape')
  await choose(page, /^Publisher$/, 'Amber Pantry', 'Cosy Corner Notes')
  await page.keyboard.press('Escape')
  await expectAsked(world, TABLE, { network_ids: '1', publisher_ids: '9001,9003', sort_by: 'clicks' })
  await button(page, 'Remove Amber Pantry').click()
  await expectAsked(world, TABLE, { publisher_ids: '9003' })

  await choose(page, /^Arranged by/, 'Network')
  await expect(rows(page)).toHaveCount(2)
  await expect(page.locator('.qx-chip')).toHaveCount(0)
  // Listening starts before the click, and the download may come from this tab or from a new one.
  const download = Promise.race([
    page.waitForEvent('download'),
    context.waitForEvent('page').then((tab) => tab.waitForEvent('download')),
  ])
  await button(page, 'Export').click()
  const names = (await linesOf(download)).map((line) => line.split(',')[0])
  // Sorting puts capitals first, so the file's head, "group", comes last.
  expect(names.sort()).toEqual(['Partnerloom', 'Quillanderix', 'group'])
})

test('the page is closed to a user without its right', async ({ page, world }) => {
  await world.signIn('theo')
  await page.goto(PAGE)
  await expect(page).not.toHaveURL(PAGE)
  expect(await world.log(TABLE)).toEqual([])
})
