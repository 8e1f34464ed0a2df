/*
 * Tries out dialogs, sheets, help tips, lists, pictures and a selector on a page of samples, which
 * `show` opens one section at a time. Each test starts signed in on "Dialogs", and those about
 * other widgets load "Display" over it. The scrolling tests rest on `push`, which moves the page
 * with real input and reports the distance; `closeInEachOrder` uses it to prove that the page is
 * held while anything is open and free afterwards. `push` speaks the devtools protocol, so it
 * needs a Chromium browser.
 */
import type { Locator, Page } from '@playwright/test'
import { expectAccessible } from '../support/axe'
import { drawn } from '../support/traffic'
import { expect, test } from '../support/world'

async function show(page: Page, name: string) {
  await page.goto(`/brand/widgets?only=${name}`)
  await expect(page.getByRole('region', { name }).getByRole('button').first()).toBeVisible()
  // Room to scroll.
  await page.addStyleTag({ content: 'body { padding: 900px 0 }' })
}

test.beforeEach(async ({ page, world }) => {
  await world.signIn('nora')
  await show(page, 'Dialogs')
})

const sample = (page: Page) => page.getByRole('region', { name: 'Dialogs' })
const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })
/**
 * Rounded because a scroll position can be a fraction, while the tests compare it exactly.
 */
const scrolled = (page: Page) => page.evaluate(() => Math.round(scrollY))

/** Pushes the page down by wheel or finger, and says by how much it gave way. */
async function push(page: Page, isTouch = false) {
  // Pushing the content down lowers `scrollY`, so the earlier value comes first: from 300 to 160
  // gives 140. A page held in place gives 0.
  const before = await scrolled(page)
  const devtools = await page.context().newCDPSession(page)
  if (isTouch) {
    // Starting two seconds in the past puts the last event, at second 2, at about the present
    // rather than in the future.
    const began = Date.now() / 1000 - 2
    // Without `y` the list of points is empty, which the protocol requires when the finger lifts.
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', seconds: number, y?: number) =>
      devtools.send('Input.dispatchTouchEvent', {
        type,
        timestamp: began + seconds,
        touchPoints: y ? [{ x: 5, y }] : [],
      })
    await touch('touchStart', 0, 300)
    // Eight moves of 20 pixels, a tenth of a second apart, take the finger from 300 to 460.
    for (let step = 1; step <= 8; step++) await touch('touchMove', step / 10, 300 + step * 20)
    // By its timestamps the finger rests before it lifts, and so leaves no momentum.
    await touch('touchMove', 1.5, 461)
    await touch('touchEnd', 2)
  } else {
    // Unlike a single turn of the wheel, a gesture is answered when the page has taken all of it in.
    await devtools.send('Input.synthesizeScrollGesture', {
      x: 5,
      y: 300,
      yDistance: 140,
      speed: 2000,
      gestureSourceType: 'mouse',
    })
  }
  // The scroll position is read only after drawing, or it could still be the old one.
  await drawn(page)
  return before - (await scrolled(page))
}

/**
 * Each row is an order of closing. The first goes from the top down; the other two close something
 * that still lies beneath another dialog.
 */
const orders = [
  ['Over the others', 'Regions', 'Give a bonus'],
  ['Give a bonus', 'Regions', 'Over the others'],
  ['Regions', 'Over the others', 'Give a bonus'],
]

async function closeInEachOrder(page: Page, isTouch: boolean) {
  const press = (target: Locator) => (isTouch ? target.tap() : target.click())
  // Names the buttons by which a higher dialog closes one beneath it. "Over the others" has none,
  // as it is on top whenever it is open.
  const inForm = { 'Give a bonus': 'Close the form', Regions: 'Close the sheet' } as Record<string, string>
  await sample(page).evaluate((section) => section.scrollIntoView())
  const start = await scrolled(page)
  // A push moves the page by up to about 160 pixels, so with less room above, it would be cut
  // short by the top of the page.
  expect(start).toBeGreaterThan(200)

  for (const order of orders) {
    await expect.poll(() => scrolled(page)).toBe(start)
    await press(sample(page).getByRole('button', { name: 'Form' }))
    await press(dialog(page, 'Give a bonus').getByRole('button', { name: 'Choose regions' }))
    await press(dialog(page, 'Regions').getByRole('button', { name: 'Another dialog' }))
    await expect(page.getByRole('dialog')).toHaveCount(3)

    const open = [...order]
    for (const name of order) {
      expect(await push(page, isTouch), `${open} hold the page`).toBe(0)
      // The names run from the topmost layer down, so the first one still open is on top. In the
      // second order, "Give a bonus" is closed by "Close the form" in "Over the others", then
      // "Regions" by "Close the sheet" there, and last the top one by its own button.
      const top = ['Over the others', 'Regions', 'Give a bonus'].find((other) => open.includes(other))!
      await press(
        name === top
          ? dialog(page, name).getByRole('button', { name: /^close this/i })
          : dialog(page, top).getByRole('button', { name: inForm[name] }),
      )
      await expect(dialog(page, name)).toBeHidden()
      // `open` is a copy in the same order, so its first entry is the dialog just closed.
      open.shift()
    }
    expect(await scrolled(page), `after ${order}`).toBe(start)
    // Any clear movement proves that the page is free again. The position is then put back, since
    // the next round starts by expecting it.
    expect(await push(page, isTouch)).toBeGreaterThan(50)
    await page.evaluate((top) => scrollTo(0, top), start)
  }
}

test('dialogs and a sheet close in any order, and the page scrolls again where it was', ({ page }) =>
  closeInEachOrder(page, false))

test('by touch dialogs and a sheet close in any order, and the page scrolls again where it was @phone', ({
  page,
}) => closeInEachOrder(page, true))

test('a help tip explains: under the pointer, by keyboard, and on phones in a sheet', async ({ page }) => {
  const mark = sample(page).getByRole('button', { name: 'Help' }).first()
  const text = page.getByText('Earnings per 100 clicks').first()
  await mark.hover()
  await expect(text).toBeVisible()
  // The pointer has to leave first; otherwise the tip could stay because of it, and the focus
  // below would prove nothing.
  await page.mouse.move(0, 0)
  await expect(text).toBeHidden()
  await mark.focus()
  await expect(text).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(text).toBeHidden()

  await page.setViewportSize({ width: 390, height: 844 })
  await mark.click()
  await expect(dialog(page, 'EPC').getByText('Earnings per 100 clicks')).toBeVisible()
  // A click near the top of the narrow screen lands outside the sheet and must close it.
  await page.mouse.click(200, 20)
  await expect(dialog(page, 'EPC')).toBeHidden()
})

test('by keyboard alone each dialog keeps the focus and hands it back', async ({ page }) => {
  const { keyboard } = page
  const opener = sample(page).getByRole('button', { name: 'Form' })
  await opener.focus()
  await keyboard.press('Enter')
  const form = dialog(page, 'Give a bonus')
  await expect(form).toBeVisible()
  // Twelve steps give the focus the chance to run past the last control; it has to stay inside the
  // form after each one.
  for (let step = 0; step < 12; step++) {
    await keyboard.press('Tab')
    expect(await form.evaluate((element) => element.contains(document.activeElement))).toBe(true)
  }

  const regions = form.getByRole('button', { name: 'Choose regions' })
  await regions.focus()
  await keyboard.press('Enter')
  await expect(dialog(page, 'Regions')).toBeVisible()
  // Escape may close only the uppermost dialog: the form stays, and the focus returns to the
  // button that opened the sheet.
  await keyboard.press('Escape')
  await expect(dialog(page, 'Regions')).toBeHidden()
  await expect(form).toBeVisible()
  await expect(regions).toBeFocused()

  const pay = form.getByRole('button', { name: 'Pay' })
  await pay.focus()
  await keyboard.press('Enter')
  await expect(form.getByRole('status')).toBeVisible()
  // Nothing is focused by the test in between, so this works only if the focus has moved to the
  // message by itself.
  await keyboard.press('Enter')
  await expect(form.getByRole('status')).toBeHidden()
  await expect(pay).toBeFocused()

  await keyboard.press('Escape')
  await expect(form).toBeHidden()
  await expect(opener).toBeFocused()
})

test('a question is answered, and leaving the page is a no', async ({ page }) => {
  const question = dialog(page, 'Remove 3 partners?')
  for (const [answer, said] of [
    ['Remove', 'Yes'],
    ['Cancel', 'No'],
  ] as const) {
    await sample(page).getByRole('button', { name: 'Ask, then go on' }).click()
    await question.getByRole('button', { name: answer, exact: true }).click()
    await expect(page.getByText(said, { exact: true })).toBeVisible()
  }
  await sample(page).getByRole('button', { name: 'Ask, then go on' }).click()
  await expect(question).toBeVisible()
  // A channel doesn't hear its own messages, but a new one of the same name reaches the page's
  // listeners in the same window. The change takes the open question away without an answer.
  await page.evaluate(() => new BroadcastChannel('change_language').postMessage('zh'))
  await expect(question).toBeHidden()
  // The vanished question must also have let go of the page, or it could no longer be scrolled.
  expect(await push(page)).not.toBe(0)
})

test('an open dialog follows a change of language', async ({ page }) => {
  await sample(page).getByRole('button', { name: 'Save or cancel' }).click()
  const form = dialog(page, 'Name of the group')
  await expect(form.getByRole('button', { name: 'Save' })).toBeVisible()
  await page.evaluate(() => new BroadcastChannel('change_language').postMessage('zh'))
  // Unlike the question in the test before, this dialog stays open, and its buttons take on the
  // new language.
  await expect(form.getByRole('button', { name: '保存' })).toBeVisible()
  await expect(form.getByRole('button', { name: '取消' })).toBeVisible()
})

test('a panel that fails stays by itself and tries again; an endless list fills its box', async ({
  page,
}) => {
  await show(page, 'Display')
  const panel = page.getByRole('group', { name: 'refused' })
  await expect(panel.getByText('This report is closed until Monday.')).toBeVisible()
  // The neighbouring group must show its content while the refused one still shows its message.
  await expect(page.getByRole('group', { name: 'list' }).getByText('Thrift Pilot')).toBeVisible()
  await panel.getByRole('button', { name: 'Try again' }).click()
  await expect(panel.getByText('Thrift Pilot')).toBeVisible()

  const list = page.getByRole('group', { name: 'Endless' })
  // Without any scrolling, the list has to load until it exceeds its box by more than 200 pixels:
  // a box 300 high needs content above 500.
  await expect.poll(() => list.evaluate((box) => box.scrollHeight > box.clientHeight + 200)).toBe(true)
  const rows = await list.getByText('Row').count()
  // The upper bound shows that loading stops once the box is full; further rows come only after
  // the scroll below.
  expect(rows).toBeLessThan(20)
  await list.evaluate((box) => box.scrollTo(0, box.scrollHeight))
  await expect.poll(() => list.getByText('Row').count()).toBeGreaterThan(rows)
  await expect(page.getByText('Failed 1 times')).toBeVisible()
})

test('a picture that cannot be resized shows whole; a lost one gives way to the name', async ({ page }) => {
  await show(page, 'Display')
  const picture = page.getByRole('img', { name: 'Lost' }).first()
  // While the file can't be loaded, the first letter of "Lost" takes its place.
  await expect(picture).toHaveText('L')

  const svg = { contentType: 'image/svg+xml', body: '<svg xmlns="http://www.w3.org/2000/svg"/>' }
  // Only addresses ending in `lost.png` are answered, so the picture has to ask for the plain file
  // to get one. The section is loaded again because the first attempt has already failed.
  await page.route(/lost\.png$/, (route) => route.fulfill(svg))
  await show(page, 'Display')
  await expect(picture).toHaveAttribute('src', /lost\.png$/)
  await expect(picture).toHaveText('')
})

test('a plain selector takes one, all or none, by pointer and by keyboard', async ({ page }) => {
  await show(page, 'Display')
  const field = page.locator('.qx-selector').first()
  const option = (name: string) => page.getByRole('option', { name })
  await field.click()
  await option('Australia').click()
  await expect(field).toHaveText('United States, Australia')
  await option('Select all').click()
  // The names follow the order of the options, not of the clicks: Canada stands before Australia,
  // though it was added later.
  await expect(field).toHaveText('United States, Canada, Australia')
  await option('Canada').click()
  await expect(field).toHaveText('United States, Australia')
  await field.locator('.el-select__clear').click()
  // With nothing chosen, the field falls back to its label.
  await expect(field).toHaveText('Regions')

  await page.keyboard.press('Escape')
  await field.getByRole('combobox').focus()
  await page.keyboard.press('Enter')
  await expect(option('Select all')).toBeVisible()
  // One step down from the freshly opened list must reach "Select all", as Enter then chooses all
  // three.
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expect(field).toHaveText('United States, Canada, Australia')
})

const openers =
  'Form|Without heading|Long|Save or cancel|Question about a record|Reminder|Ask, then go on|Sheet'

// Makes two tests from one body; the tag in the title is what sets the phone version apart.
for (const tag of ['', ' @phone']) {
  test(`open dialogs pass the accessibility check${tag}`, async ({ page }) => {
    // Colours measured while a dialog is still fading in could fail the contrast check, so reduced
    // motion is asked for.
    await page.emulateMedia({ reducedMotion: 'reduce' })
    for (const name of openers.split('|')) {
      // The name matches by part and must fit just one button, or the click fails.
      await sample(page).getByRole('button', { name }).click()
      await expect(page.getByRole('dialog')).toBeVisible()
      await expectAccessible(page, '.el-overlay')
      await page.keyboard.press('Escape')
      // The dialog must be gone before the next round, since it would cover the next button.
      await expect(page.getByRole('dialog')).toHaveCount(0)
    }
  })
}
