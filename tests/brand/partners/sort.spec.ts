/*
 * Drives the brand's partner list in a browser and compares what the page shows with the inputs
 * that world.log holds for the calls behind it. Nora is signed in before each test. A fault with
 * times: 1 refuses a single call, so a test can repeat the same step and see it succeed.
 */
import { field } from '../../auth/signup/support'
import { expect, test } from '../../support/world'
import { button, openList, rows, select, tick } from './support'

test.beforeEach(({ world }) => world.signIn('nora'))

test('partners move between groups of one name, and fall to the default with their group', async ({
  page,
  world,
}) => {
  await openList(page, 'joined')
  for (const nth of [0, 1, 2]) await tick(page, nth)
  // Two groups are called VIP, and the number in the option tells them apart: three partners go
  // into 3, and one of them later moves to 4.
  await select(page, 'Move to group', 'VIP(3)')
  await expect(rows(page).filter({ hasText: 'VIP' })).toHaveCount(3)

  await rows(page).first().getByRole('link').first().click()
  const head = page.locator('.partner-head')
  await button(page, 'Traffic').click()
  await expect(head).toContainText('VIP(3)')
  await world.fault('medium/update_user_group', { mode: 'refuse', message: 'Not now', times: 1 })
  await select(page, 'Group', 'Seasonal')
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(head).toContainText('VIP(3)')
  // A refused change has to leave the old group showing and the list usable, or the next choice
  // could not be made.
  await expect(page.getByRole('combobox', { name: 'Group' })).toBeEnabled()
  await select(page, 'Group', 'VIP(4)')
  await expect(head).toContainText('VIP(4)')
  await expect(button(page, 'Traffic')).toHaveAttribute('aria-current', 'true')

  await openList(page, 'joined')
  await button(page, 'Partner groups').click()
  await button(page, 'Delete VIP').first().click()
  await button(page, 'Confirm').click()
  // Deleting group 3 takes the name from two of the three rows. The partner moved to group 4 keeps
  // it, hence 1.
  await expect(rows(page).filter({ hasText: 'VIP' })).toHaveCount(1)
  expect(await world.log('medium/del_group')).toMatchObject([{ input: { id: 3 } }])
})

test('a filter narrows the list and its export, and ends with the tab', async ({ page, world }) => {
  const asked = async () => (await world.log('medium/channel_list')).at(-1)!.input
  const filters = page.getByRole('button', { name: /^Filters/ })
  const panel = page.getByRole('complementary', { name: 'Filters' })
  await openList(page, 'joined')
  // Set before the panel opens, so the first load of the categories fails and Try again gets them.
  await world.fault('discovery/category_filter', { mode: 'refuse', message: 'Not now', times: 1 })
  await filters.click()
  await button(panel, 'Categories').click()
  await button(panel, 'Try again').click()
  await panel.getByText('Leisure').click()
  await button(panel, 'Regions').click()
  await panel.getByText('Oceania').click()
  await button(panel, 'Apply').click()
  // Choosing the one region Oceania sends its own code together with those of its countries.
  const fields = { category_id: ['20'], sales_reach: ['OC', 'AU', 'NZ'] }
  await expect.poll(asked).toMatchObject(fields)
  await expect(rows(page).first()).toBeVisible()
  // Counts the rows showing none of these words, so zero means that each row fits. An empty list
  // would pass too, which is why a visible row is awaited first.
  await expect(rows(page).filter({ hasNotText: /Travel|Books|Outdoors/ })).toHaveCount(0)
  await expect(rows(page).filter({ hasNotText: /AU|NZ/ })).toHaveCount(0)

  await button(panel, 'Close').click()
  await filters.click()
  await expect(panel.getByRole('checkbox', { name: 'Leisure' })).toBeChecked()
  await button(page, 'Export list').click()
  await expect.poll(asked).toMatchObject({ ...fields, export: '1' })

  // The downloads may lie over the tabs.
  await page.locator('[aria-label=Status] button').first().dispatchEvent('click')
  await expect.poll(asked).toMatchObject({ list_type: 'active' })
  // This holds only once the poll above has seen the new tab's request; until then the last one
  // logged is the export, which still carries the category.
  expect(await asked()).not.toHaveProperty('category_id')
})

test('@phone the filter and a message are sheets', async ({ page, world }) => {
  await openList(page, 'joined')
  await button(page, 'Filters').click()
  await button(page, 'Categories').click()
  await page.getByRole('dialog').getByText('Leisure').click()
  await button(page, 'Apply').click()
  await expect
    .poll(async () => (await world.log('medium/channel_list')).at(-1)!.input.category_id)
    .toEqual(['20'])
  await world.settled()

  await button(rows(page).first(), 'Message').click()
  await field(page, 'Subject').fill('Sums')
  await field(page, 'Text').fill('1 < 2\nand more')
  await button(page, 'Send').click()
  await expect(field(page, 'Subject')).toBeHidden()
  // The less-than sign must arrive escaped and the line break as markup. The array also fixes the
  // number of messages at one.
  expect(await world.log('message/sendMessage')).toMatchObject([
    { input: { to_type: 'user', title: 'Sums', content: '1 &lt; 2<br>and more' } },
  ])
})
