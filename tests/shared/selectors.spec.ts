/*
 * Tests the lists from which one or more things are chosen: plain and searching selects, trees,
 * categories and tags. A Hand describes one way of operating them, and useSelectors and
 * chooseCategories run the same journey with whichever they are given, so that mouse, keyboard and
 * finger are held to the same results. show opens a single sample, and the outcome is mostly read
 * from a status text outside the list. Since the steps of a journey follow on from each other, a
 * choice made early is still there later unless it is cleared.
 */
import type { Locator, Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

/**
 * Each call loads the page anew, so choices from the sample before are gone. Waiting for a button
 * means that the widget has been drawn.
 */
async function show(page: Page, name: string) {
  await page.goto(`/brand/widgets?only=${name}`)
  await expect(page.getByRole('region', { name }).getByRole('button').first()).toBeVisible()
}
const chosen = (page: Page, name: string) => page.getByRole('status', { name })
/**
 * Matches part of the name and ignores case, so "Select all" is still found when a count stands
 * beside it.
 */
const option = (page: Page, name: string) => page.getByRole('option', { name })

test.beforeEach(({ world }) => world.signIn('nora'))

/** The arrows go round the list, from the search box or the list itself. */
async function pickByKeyboard(row: Locator) {
  const page = row.page()
  for (let step = 0; step < 20; step++) {
    // The focus stays on the search box or the list, and its aria-activedescendant names the
    // active row by id. Checking before each arrow means that a row already active is picked
    // without moving away from it.
    const isActive = await row.evaluate(({ id }) => {
      return document.activeElement?.getAttribute('aria-activedescendant') === id
    })
    if (isActive) return page.keyboard.press('Enter')
    await page.keyboard.press('ArrowDown')
  }
  // Twenty steps without a match end in an error, so a list that does not respond cannot keep the
  // loop going.
  throw new Error('The arrows never reach the row.')
}

/**
 * press is for buttons and pick for rows of a list. They differ by keyboard, where a row never has
 * the focus itself and must first be reached with the arrows.
 */
interface Hand {
  press(target: Locator): Promise<unknown>
  pick(row: Locator): Promise<unknown>
}
const mouse: Hand = { press: (target) => target.click(), pick: (row) => row.click() }
const finger: Hand = { press: (target) => target.tap(), pick: (row) => row.tap() }
const keyboard: Hand = { press: (target) => target.press('Enter'), pick: pickByKeyboard }

async function useSelectors(page: Page, { press, pick }: Hand, isPhone = false) {
  const pickNamed = (name: string) => pick(option(page, name))
  // On a phone the list is a sheet that closes with a button of its own; elsewhere Escape does it.
  const leave = () =>
    isPhone ? press(page.getByRole('button', { name: 'Done' })) : page.keyboard.press('Escape')

  await show(page, 'SelectButton')
  await press(page.getByRole('button', { name: /^Brand/ }))
  const search = page.getByRole('combobox', { name: 'Search' })
  await search.fill('TA')
  await expect(page.getByRole('option')).toHaveText([/Select all/, 'Tarn & Tide'])
  await pickNamed('Tarn & Tide')
  // Two brands are chosen from the start, and the new one is added after them.
  await expect(chosen(page, 'Brand')).toHaveText('Hollin & Rye, Brackenfell Outdoor, Tarn & Tide')
  await pickNamed('Select all')
  // The search still shows one brand, yet all 8 become selected: here "Select all" means the whole
  // list, not what was found. Choosing it again clears everything.
  await expect(option(page, 'Select all')).toContainText('8 selected')
  await pickNamed('Select all')
  await expect(chosen(page, 'Brand')).toHaveText('')
  await search.fill('')
  await pickNamed('Lowen Optics')
  // includeHidden is needed because an open list can hide the rest of the page from the
  // accessibility tree.
  await expect(page.getByRole('button', { name: 'Brand: Lowen Optics', includeHidden: true })).toBeVisible()
  await leave()
  await expect(option(page, 'Lowen Optics')).toBeHidden()
  await press(page.getByRole('button', { name: 'Clear Brand' }))
  await expect(chosen(page, 'Brand')).toHaveText('')

  await press(page.getByRole('button', { name: 'Stock' }))
  await pickNamed('Select all')
  // Picking a chosen row again takes it out, so three states are left.
  await pickNamed('Waiting')
  await expect(chosen(page, 'Stock')).toHaveText('Joined, Declined, Removed')
  await page.keyboard.press('Escape')

  await show(page, 'SelectSearchButton')
  await press(page.getByRole('button', { name: 'Partner' }))
  await page.getByRole('combobox', { name: 'Search by name' }).fill('qui')
  await expect(page.getByRole('option')).toHaveText(['Select all', 'Quiet Rooms'])
  // Unlike the brands above, this takes in what the search found, which is Quiet Rooms.
  await pickNamed('Select all')
  await page.getByRole('combobox', { name: 'Search by name' }).fill('th')
  // Waits for the answer to the new search before picking, as the rows of the old one may still be
  // there.
  await expect(page.getByRole('option')).toHaveCount(3)
  await pickNamed('The Slow Kitchen')
  // Quiet Rooms stays chosen although the second search looked for something else.
  await expect(chosen(page, 'Partner')).toHaveText('Quiet Rooms, The Slow Kitchen')
  await leave()
  await press(page.getByRole('button', { name: 'Clear Partner' }))
  await expect(chosen(page, 'Partner')).toHaveText('')
}

test('by mouse one chooses, searches, selects all and clears', ({ page }) => useSelectors(page, mouse))
test('by keyboard alone too', ({ page }) => useSelectors(page, keyboard))
test('by touch in a sheet @phone', ({ page }) => useSelectors(page, finger, true))

test('Enter that takes composed letters picks nothing', async ({ page }) => {
  await show(page, 'SelectButton')
  await page.getByRole('button', { name: /^Brand/ }).click()
  const search = page.getByRole('combobox', { name: 'Search' })
  await search.fill('TA')
  await search.press('ArrowDown')
  // Safari sends it when the letters are in the field already.
  await search.dispatchEvent('keydown', { key: 'Enter', keyCode: 229 })
  // keyCode 229 marks a key that belongs to the composing of letters, so the event above must do
  // nothing. Had it picked the row, this Enter would take the row out again and the text would
  // lack Tarn & Tide.
  await search.press('Enter')
  await expect(chosen(page, 'Brand')).toHaveText('Hollin & Rye, Brackenfell Outdoor, Tarn & Tide')
})

test('a single choice closes the list and gives the focus back; groups fold', async ({ page }) => {
  await show(page, 'SelectButton')
  const by = page.getByRole('button', { name: /^By/ })
  const row = (name: string) => page.getByRole('treeitem', { name })
  await by.press('Enter')
  // The first click folds the group and hides its months; the second opens it again, so that
  // "Month" can be chosen.
  await row('Time').click()
  await expect(row('Month')).toBeHidden()
  await row('Time').click()
  await row('Month').click()
  await expect(row('Month')).toBeHidden()
  await expect(by).toHaveText('By: Month')
  await expect(by).toBeFocused()
})

test('the face of a date picker leaves clicks to the picker, but for its clear mark', async ({ page }) => {
  await show(page, 'SelectButton')
  await page.getByRole('button', { name: 'Clear Dates' }).press('Enter')
  // The clear mark must keep its press to itself; passed on, it would open the picker and raise
  // this count.
  await expect(page.getByText('opened 0 times')).toBeVisible()
  await page.getByRole('button', { name: 'Dates' }).click()
  await expect(page.getByText('opened 1 times')).toBeVisible()
})

/**
 * Takes just press from the Hand: the boxes are ticked with the space bar whichever way the
 * buttons are operated.
 */
async function chooseCategories(page: Page, { press }: Hand) {
  await show(page, 'CategoryMultiSelect')
  const dialog = page.getByRole('dialog', { name: 'Categories' })
  const tick = (name: string) => dialog.getByRole('checkbox', { name })
  const confirm = () => press(dialog.getByRole('button', { name: 'Confirm' }))

  await press(page.getByRole('button', { name: 'Choose categories' }))
  await press(dialog.getByRole('button', { name: 'Sports & outdoors' }))
  await tick('Running').press(' ')
  await tick('Books').press(' ')
  await expect(dialog.getByText('4 selected')).toBeVisible()
  await confirm()
  await expect(page.getByRole('status')).toHaveText('100, 2, 301, 4')

  await press(page.getByRole('button', { name: 'Choose whole ones' }))
  await tick('Select all').press(' ')
  await tick('Food & drink').press(' ')
  await confirm()
  // "Select all" followed by one box taken off leaves the other four, as whole categories.
  await expect(page.getByRole('status')).toHaveText('1, 3, 4, 5')
}
test('categories are chosen one by one, whole, or all', ({ page }) => chooseCategories(page, mouse))
test('categories are chosen in a sheet @phone', ({ page }) => chooseCategories(page, finger))

async function openAll(page: Page) {
  // Less motion means that the accessibility check does not meet a list halfway through fading in,
  // when its colours are not the final ones.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  // Some names are patterns for the start, as these buttons go on to show what is chosen.
  for (const [name, buttons] of [
    ['SelectButton', [/^Status/, /^Brand/, /^By/]],
    ['SelectSearchButton', ['Partner', 'Channel', 'Nothing there']],
    ['CategoryMultiSelect', ['Choose categories', 'Choose whole ones']],
  ] as const) {
    await show(page, name)
    for (const button of buttons) {
      await page.getByRole('button', { name: button }).click()
      await expect(page.getByRole('dialog')).toBeVisible()
      await expectAccessible(page)
      await page.keyboard.press('Escape')
      // The next button opens a dialog too, so this one must be gone before it is looked for.
      await expect(page.getByRole('dialog')).toBeHidden()
    }
  }
}
test('every list is accessible when open', ({ page }) => openAll(page))
test('every sheet is accessible when open @phone', ({ page }) => openAll(page))

test('a searching select pages on, keeps the words of what is chosen, and says a failure', async ({
  page,
}) => {
  await page.goto('/brand/widgets?only=SearchSelect')
  const field = page.getByRole('combobox', { name: 'Products' })
  await field.press('Enter')
  await page.getByRole('option', { name: 'Product 20' }).click()
  // The element around the listbox is the one that scrolls. Reaching its end makes the select load
  // the next page, which begins with product 21.
  await page.getByRole('listbox').evaluate((list) => (list.parentElement!.scrollTop = list.scrollHeight))
  await expect(page.getByRole('option', { name: 'Product 21' })).toBeAttached()

  await field.fill('!')
  await expect(page.getByRole('alert')).toHaveText('Not now')
  // The failed search has no products to show, so the tags must take their words from what the
  // select remembered earlier.
  await expect(page.locator('.el-tag')).toHaveText(['Product 70', 'Product 20'])
})

test('tags are taken away one by one, and a single one by choosing it again', async ({ page }) => {
  await show(page, 'SelectButton')
  await page.getByRole('button', { name: 'Remove Fennick Audio' }).click()
  await expect(page.locator('.qx-chip')).toHaveText(['Brackenfell Outdoor'])
  await page.getByRole('button', { name: 'Clear Makers' }).click()

  await page.getByRole('button', { name: 'Standing', exact: true }).click()
  await option(page, 'Joined').click()
  await option(page, 'Waiting').click()
  // This list holds a single choice, so "Waiting" takes the place of "Joined" and does not join
  // it.
  await expect(page.locator('.qx-chip')).toHaveText(['Waiting'])
  await expectAccessible(page)
  await option(page, 'Waiting').click()
  await expect(page.locator('.qx-chip')).toHaveCount(0)
  // A click elsewhere on the page closes the list, which had stayed open through all the choices.
  await page.getByText('Calendar opened').click()
  await expect(option(page, 'Waiting')).toBeHidden()
})
