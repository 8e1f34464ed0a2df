/*
 * Reads a brand's programme through its tabs and checks what leaves the page: a downloaded sheet
 * and the code to paste into a site. `openTab` switches the tab, and each test then works on what
 * that tab shows. Copied code is followed to its end, as its address is handed to `broughtBy` to
 * see what a click would bring.
 */
import type { Page } from '@playwright/test'
import { readSheet } from 'read-excel-file/node'
import { expectAccessible } from '../../../support/axe'
import { expect, test } from '../../../support/world'
import { broughtBy } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })
const openTab = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'The programme' }).getByRole('button', { name }).click()

test('a programme reads as the brand set it', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11093')
  // The pattern spans the whole text, so a longer definition that merely mentions links does not
  // pass.
  await expect(page.getByRole('definition').filter({ hasText: /^\s*Links\s*$/ })).toBeVisible()

  await page.goto('/partner/brands/detail?id=11842')
  await openTab(page, 'Terms')
  await expect(page.getByRole('row', { name: 'Cashback and loyalty' })).toContainText('Not allowed')
  await page.getByText('PPC', { exact: true }).click()
  await expect(page.getByRole('row', { name: 'wooden board' })).toContainText('Allowed')
  await expectAccessible(page, '.programme')

  await openTab(page, 'Commission')
  // The wait for the download starts together with the click, since a download that began before
  // anyone listened would be missed.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('listitem').filter({ hasText: 'is not one of' }).getByRole('button').click(),
  ])
  expect(download.suggestedFilename()).toBe('SKU_118422.xlsx')
  const [heads, ...rows] = await readSheet(await download.path())
  expect(heads).toEqual(['Norm ID', 'Last Updated Time', 'SKU', 'Permission'])
  // The empty place in the destructuring skips "Last Updated Time". `toEqual` also tells text from
  // numbers, so the first cell has to be the text "118422".
  expect(rows.map(([id, , sku, permission]) => [id, sku, permission])).toEqual(
    ['SAMPLE-01', 'SAMPLE-02', 'SAMPLE-03'].map((sku) => ['118422', sku, 'is not one of']),
  )

  await page.getByText('Expired', { exact: true }).first().click()
  await expect(page.getByText('Spring sale')).toBeVisible()
  await page.getByRole('button', { name: 'Unfollow' }).click()
  // Names match by part and without regard to case, so without `exact` "Follow" would also be
  // found in "Unfollow".
  await expect(page.getByRole('button', { name: 'Follow', exact: true })).toBeVisible()
  await expect(page.getByText('Spring sale')).toBeVisible()
  // Unfollowing must not throw the reader back from the expired offers to the current ones, so the
  // expired sale stays and this one does not appear.
  await expect(page.getByText('New customers')).toBeHidden()
  await expectAccessible(page, '.programme')
})

test("the code for a page carries the brand's text without what would run there", async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11842')
  await openTab(page, 'Creatives')
  await page.getByText('Text links (6)').click()
  await page.getByRole('row', { name: 'Text 1' }).getByRole('button', { name: 'Get code' }).click()
  const dialog = page.getByRole('dialog', { name: '1184210-Text 1' })
  await dialog.getByRole('textbox', { name: 'uid' }).fill('a&b')
  await dialog.getByRole('button', { name: 'Update' }).click()
  // Besides checking that "a&b" is encoded as "a%26b", this waits until the update is in the code,
  // before it is copied.
  await expect(dialog.locator('code').first()).toContainText('uid=a%26b')
  await dialog.getByRole('button', { name: 'Copy code' }).click()
  await expect(page.getByText('Copied')).toBeVisible()
  const code = await page.evaluate(() => navigator.clipboard.readText())
  // The pattern is anchored at both ends: the clipboard holds one link and nothing around it, with
  // the bold and italic marks kept. Its `.*` would let a script pass, which is why the next check
  // is needed.
  expect(code).toMatch(/^<a target="_blank" href="http[^"]+"><b>Sale<\/b>.*<i>ends on Sunday<\/i><\/a>$/)
  expect(code).not.toMatch(/<script|onclick/)
  // `toEqual` allows no further names, so a mark added to or missing from the address fails the
  // test.
  expect(await broughtBy(page, /href="([^"]+)"/.exec(code)![1]!)).toEqual({
    mid: '11842',
    bid: '1184210',
    pid: 'QX00070001',
    plugs_id: '8',
    uid: 'a&b',
    url: 'https://www.hollinrye.example/sale?season=winter&sort=new',
  })
  await expectAccessible(page, '[role=dialog]')
})

test('banners follow one another in a circle, each with its own code @phone', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=11842')
  await openTab(page, 'Creatives')
  await page.getByRole('button', { name: 'Get code' }).first().tap()
  const dialog = page.getByRole('dialog')
  await expect(dialog).toHaveAccessibleName('1184201')
  await expect(dialog.getByText('300x250 43k')).toBeVisible()
  // Going back from the first banner, 1184201, has to lead to the last, 1184203, and going forward
  // from there to 1184201 again. That covers both ends of the circle.
  await dialog.getByRole('button', { name: 'Previous banner' }).tap()
  await expect(dialog).toHaveAccessibleName('1184203')
  await expect(dialog.locator('code').last()).toContainText('banner-audio.png')
  await dialog.getByRole('button', { name: 'Next banner' }).tap()
  await expect(dialog).toHaveAccessibleName('1184201')
})
