import type { Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

test.beforeEach(({ world }) => world.signIn('nora'))

const open = (page: Page, widget = 'DataTable') => page.goto(`/brand/widgets?only=${widget}`)
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const heads = (page: Page) => page.locator('th')
const names = (page: Page) => page.locator('tbody .is-name')

test('a table is sorted, opened and ticked by keyboard, and its totals stay first', async ({ page }) => {
  await open(page)
  const sales = page.getByRole('columnheader', { name: 'Sales' })
  await button(page, 'Sales').press('Enter')
  await expect(sales).toHaveAttribute('aria-sort', 'descending')
  await expect(names(page)).toHaveText([/Total/, /慢/, /Slow/, /Thrift/])
  await page.keyboard.press('Enter')
  await page.keyboard.press('Enter')
  await expect(sales).not.toHaveAttribute('aria-sort')

  await button(page, 'Details of Thrift').press('Enter')
  await expect(names(page)).toHaveText([/Total/, /Thrift/, /Newsletter/, /Deals/, /Slow/, /慢/])
  await expect(button(page, 'Details of The Slow')).toHaveCount(0)
  await button(page, 'Details of 慢').press('Enter')
  await expect(page.getByText('joined last week')).toBeVisible()

  const all = page.getByRole('checkbox', { name: 'Select all' })
  await page.getByRole('checkbox', { name: 'Select Thrift' }).press('Space')
  await expect(all).toBeChecked({ indeterminate: true })
  await all.press('Space')
  await expect(page.getByRole('table').getByRole('checkbox', { checked: true })).toHaveCount(4)
  await expectAccessible(page, 'main')
})

test('columns are hidden, moved by keyboard and dragged', async ({ page }) => {
  await open(page)
  await button(page, /^Columns/).press('Enter')
  const chooser = page.getByRole('dialog', { name: 'Columns' })
  await expect(chooser.getByRole('checkbox', { name: 'All' })).toBeFocused()
  await chooser.getByRole('checkbox', { name: 'Week 1' }).press('Space')
  await button(page, 'Move Clicks').press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await expect(heads(page)).toHaveText([/Publisher/, /Orders/, /Sales/, /Clicks/, /Week 2/])
  await expectAccessible(page, '.drop-button__panel')

  await button(page, 'Move Sales').dragTo(button(page, 'Move Orders'), {
    steps: 8,
    targetPosition: { x: 10, y: 2 },
  })
  await expect(heads(page)).toHaveText([/Publisher/, /Sales/, /Orders/, /Clicks/, /Week 2/])

  await chooser.getByText('All').click()
  await expect(heads(page)).toHaveCount(6)
  await chooser.getByText('All').click()
  await expect(heads(page)).toHaveCount(5)
  await page.keyboard.press('Escape')
  await expect(button(page, /^Columns/)).toBeFocused()
})

test('@phone the first column stands while the rest moves, and blocks leave nothing out', async ({
  page,
}) => {
  await open(page)
  const last = page.getByRole('cell', { name: '$2,364.50' })
  await expect(last).toBeVisible()
  // Before it moves: heads that have slid under the standing column would count as crowding its tick.
  await expectAccessible(page, 'main')
  await last.scrollIntoViewIfNeeded()
  await expect(page.getByText('Thrift Pilot')).toBeInViewport({ ratio: 1 })

  await page.getByText('Blocks on phones').click()
  await expect(last).toHaveText(/Week 2/)
  await expect(last).toBeInViewport({ ratio: 1 })
  await expectAccessible(page, 'main')
})

test('@phone filters are set in the sheet and taken away by their chips', async ({ page }) => {
  await open(page, 'FilterSheet')
  await button(page, 'Filters 2').click()
  await page.getByRole('textbox', { name: 'Order number' }).fill('A-1')
  await button(page, 'Confirm').click()
  await button(page, 'Remove Canada').click()
  await expect(page.locator('.qx-chip')).toHaveText(['USD', 'Germany'])
  await expect(button(page, 'Remove Country')).toHaveCount(0)

  await page.setViewportSize({ width: 1200, height: 800 })
  await expect(page.getByRole('textbox', { name: 'Order number' })).toHaveValue('A-1')
})

test('an export job that is refused says why, and one that is accepted is said', async ({ page, world }) => {
  await open(page, 'ExportMenu')
  await world.fault('medium/channel_list', { mode: 'refuse', message: 'Too many exports', times: 1 })
  await button(page, 'Export').last().click()
  await expect(page.getByText('Too many exports')).toBeVisible()
  await expect(page.getByText('Your file is being prepared')).toBeHidden()

  await button(page, 'Export').first().click()
  await page.getByRole('menuitem', { name: /declined/ }).click()
  await expect.poll(() => world.log('user/down_list')).not.toEqual([])
  expect((await world.log('medium/channel_list')).at(-1)!.input).toMatchObject({ list_type: 'declined' })
})
