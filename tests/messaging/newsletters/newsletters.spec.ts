/*
 * Writes, schedules, edits and deletes newsletters and their templates as a brand would, then
 * compares the page with two records of the world: the input of each save, and the letters that
 * were mailed. Recipients are gathered in a drawer, where single names, groups and whole sets are
 * counted together. Every test begins signed in as the same brand. Expected totals are partly read
 * from the page and partly fixed by the sandbox's data, so those fixed numbers change if that data
 * does.
 */
import type { Page } from '@playwright/test'
import { type TestWorld, expect, test } from '../../support/world'

const BOX = '/brand/newsLetters/sentBox'
/**
 * The exact flag applies to plain names; a regular expression has to set its own bounds.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const dialog = (page: Page, name: string | RegExp) => page.getByRole('dialog', { name, exact: true })
const body = (page: Page) => page.getByRole('textbox', { name: 'Text', exact: true })
/**
 * The newest save, as a test may save several times. It fails when nothing has been saved yet.
 */
const lastSent = async (world: TestWorld) => (await world.log('newsletter/save_newsletter')).at(-1)!.input
/**
 * All addresses of all letters with this subject in one flat list. Repeats are kept, so a double
 * mailing shows up.
 */
const mailed = async (world: TestWorld, about: string) =>
  (await world.letters()).flatMap(({ subject, to }) => (subject === about ? to : []))

async function write(page: Page, subject: string) {
  await page.getByLabel('Subject').fill(subject)
  await body(page).fill('Fresh from the workshop')
}

async function choose(page: Page, ...names: string[]) {
  await button(page, 'Add recipients').click()
  const drawer = dialog(page, 'Add recipients')
  // Each search replaces the one before, so the boxes ticked earlier must stay chosen while their
  // rows are out of sight.
  for (const name of names) {
    await drawer.getByRole('textbox', { name: 'Search' }).fill(name)
    await drawer.getByRole('checkbox', { name }).check()
  }
  await button(page, 'Done').click()
  // The drawer has to be gone before the caller goes on, or it could cover the next button.
  await expect(drawer).toBeHidden()
}

/** The 15th of next month: always to come, and the hour begins as 09:00. */
async function pickDay(page: Page) {
  await page.getByRole('combobox', { name: 'Day' }).click()
  await button(page, 'Next Month').click()
  await page.getByRole('gridcell', { name: '15', exact: true }).click()
  await expect(page.getByRole('combobox', { name: 'Day' })).toHaveValue(/-15$/)
}

test.beforeEach(({ world }) => world.signIn('nora'))

test('a letter reaches each of its recipients once, and leads to their profiles', async ({ page, world }) => {
  await page.goto('/brand/tools/newsletters')
  await button(page, 'New newsletter').click()
  // Single partners are mixed with larger sets, where the same person may occur more than once.
  await choose(page, 'The Slow Kitchen', 'Thrift Pilot', 'Kitchen writers', 'Slow breakfasts')
  // Four entries were chosen; the number of people behind them is larger, as the addresses show
  // later.
  await expect(page.getByRole('main').getByText('selected: 4')).toBeVisible()
  await button(page, 'Templates').click()
  await page.getByRole('menuitem', { name: 'Use a template' }).click()
  await button(page, 'New this month').click()
  await button(page, 'Done').click()
  await expect(body(page)).toContainText('ash boards')
  // The list that the letter shows at the end outlasts a narrow window.
  const wide = page.viewportSize()!
  await page.setViewportSize({ ...wide, width: 700 })
  // The narrow page swaps the rich editor for a plain textarea, which must hold the same text.
  await expect(page.locator('main textarea')).toHaveValue(/ash boards/)
  await page.setViewportSize(wide)
  await expect(body(page).getByRole('listitem')).toHaveCount(2)

  await button(page, 'Send a test').click()
  // A test goes to the brand's own address and to nobody else.
  await expect.poll(() => mailed(world, 'New on our tables')).toEqual(['nora@hollinrye.example'])
  await button(page, 'Send').click()
  // The first row is the heading, so this is the newest letter.
  await expect(page.getByRole('row').nth(1)).toContainText('New on our tables')
  // Each entry is a number and its kind, joined by a bar, so that a partner and a group with equal
  // numbers stay apart.
  expect(await lastSent(world)).toMatchObject({
    recipient_ids: '18224|user,40318|user,3102|campaign,2|group',
    select_all: 0,
  })
  // The test letter has the same subject, so the brand's own address is in this list as well.
  const addresses = await mailed(world, 'New on our tables')
  expect(addresses.length).toBeGreaterThan(10)
  // A set drops repeats: equal sizes mean that nobody was written to twice.
  expect(new Set(addresses).size).toBe(addresses.length)

  await button(page, 'New on our tables').click()
  await expect(page.getByRole('article').getByRole('listitem')).toHaveText(['ash boards', 'linen'])
  await page.getByRole('article').getByRole('button', { name: 'Kitchen writers' }).click()
  await dialog(page, 'Recipients').getByRole('button', { name: 'Slow breakfasts' }).click()
  await dialog(page, 'Campaigns (1)').getByRole('button', { name: 'Marta Oyelaran' }).click()
  // The dialogs lie one upon another, and each Back leads one step up, to the list the profile was
  // opened from.
  const profile = dialog(page, 'Profile')
  await expect(profile).toContainText('You sent Marta Oyelaran an email')
  await profile.getByRole('button', { name: 'Follow', exact: true }).click()
  await expect(profile.locator('.is-on')).toBeVisible()
  await profile.getByRole('button', { name: 'Back' }).click()
  await dialog(page, 'Campaigns (1)').getByRole('button', { name: 'Back' }).click()

  await world.fault('newsletter/recipients_detail', { mode: 'refuse', message: 'Not now', times: 1 })
  await dialog(page, 'Recipients').getByRole('button', { name: 'Thrift Pilot' }).click()
  // The profile of another partner was shown just before. When the new one is refused, the old
  // content must not stand under the new name.
  await expect(profile).toContainText('Not now')
  await expect(profile).not.toContainText('Marta')
})

test('a whole set keeps its count through a search, and those left out get nothing', async ({
  page,
  world,
}) => {
  await page.goto(`${BOX}/create`)
  await write(page, 'To nearly all')
  await button(page, 'Add recipients').click()
  const drawer = dialog(page, 'Add recipients')
  const all = drawer.getByRole('checkbox', { name: 'Select all' })
  const partners = drawer.getByRole('region', { name: /^Partners/ }).getByRole('listitem')

  // Under this filter the whole set is 24 partners, and choosing all takes those and not everyone.
  await button(page, 'Followed').click()
  await expect(button(page, 'Partners (24)')).toBeVisible()
  await drawer.getByText('Select all').click()
  await expect(drawer.getByText('selected: 24')).toBeVisible()
  await expect(all).toBeChecked()

  await button(page, 'All').click()
  // Three digits can't match the 24 of the filter before, so this waits for the full count. It is
  // read from the page and used for the totals below.
  const total = Number(/\d+/.exec(await button(page, /^Partners \(\d{3}\)$/).innerText()))
  // Scrolling to the twentieth row asks for the next twenty, which are refused once and then
  // loaded by trying again.
  await world.fault('newsletter/search_recipient', { mode: 'refuse', message: 'Not now', times: 1 })
  await partners.nth(19).scrollIntoViewIfNeeded()
  await button(page, 'Try again').click()
  await expect(partners.nth(39)).toBeAttached()

  await drawer.getByText('Select all').click()
  // Taking out two turns the whole set into one with exceptions, so the box for all is no longer
  // checked.
  for (const nth of [0, 1]) await partners.nth(nth).getByRole('checkbox').uncheck()
  await expect(all).not.toBeChecked()
  await drawer.getByRole('textbox', { name: 'Search' }).fill('Marta Oyelaran')
  await expect(button(page, 'Partners (1)')).toBeVisible()
  // The search narrows the list to one partner but not the choice: of 300, say, 298 would stay
  // selected.
  await expect(drawer.getByText(`selected: ${total - 2}`)).toBeVisible()
  await button(page, 'Done').click()
  await expect(page.getByRole('group', { name: 'Left out' }).getByRole('button')).toHaveCount(2)

  await button(page, 'Send').click()
  await expect(page).toHaveURL(BOX)
  // The whole set is sent as such, not as a list of numbers, which would miss the partners whose
  // rows were never loaded.
  expect(await lastSent(world)).toMatchObject({ recipient_ids: 'all|all', select_all: 1, tag_type: 'all' })
  // The mailing itself proves that the two exceptions reached the server.
  expect(await mailed(world, 'To nearly all')).toHaveLength(total - 2)
})

test.describe(() => {
  // The browser stands in a zone far from the brand's, so a time wrongly taken as local can't pass
  // by chance.
  test.use({ timezoneId: 'Asia/Tokyo' })

  test("a letter is scheduled in the brand's zone, edited and deleted", async ({ page, world }) => {
    // The numbers in the address fill in the recipients, without the drawer.
    await page.goto(`${BOX}/create?ids=18224,40318`)
    await write(page, 'Next month')
    await expect(page.getByRole('main').getByText('selected: 2')).toBeVisible()
    const later = dialog(page, 'Send later')
    const confirm = later.getByRole('button', { name: 'Send', exact: true })
    await button(page, 'Schedule').click()
    await pickDay(page)
    // A day that was picked and then cleared counts as no time, and nothing may be saved.
    await button(page, 'Clear').click()
    await confirm.click()
    await expect(page.getByText('Choose a time first')).toBeVisible()
    expect(await world.log('newsletter/save_newsletter')).toEqual([])

    await pickDay(page)
    const day = await page.getByRole('combobox', { name: 'Day' }).inputValue()
    await confirm.click()
    await expect(page).toHaveURL(`${BOX}?tab=schedule`)
    // Nine o'clock at five hours behind UTC is 14:00 UTC, while nine in Tokyo would be midnight
    // UTC, fourteen hours earlier. The result is in seconds.
    const send_date = Date.parse(`${day}T09:00-05:00`) / 1000
    expect(await lastSent(world)).toMatchObject({ send_date })

    await page.getByRole('textbox', { name: 'Search newsletters' }).fill('next m')
    await button(page, 'Edit Next month').click()
    await expect(page.getByRole('group', { name: 'To' })).toContainText('Thrift Pilot')
    await expect(body(page)).toHaveText('Fresh from the workshop')
    await button(page, 'Schedule').click()
    // The stored moment is turned back into the brand's day, so saving again without a change must
    // give the same send_date.
    await expect(page.getByRole('combobox', { name: 'Day' })).toHaveValue(day)
    await confirm.click()
    await expect(page).toHaveURL(`${BOX}?tab=schedule`)
    // The id ties this save to the existing letter, where the first had none to name.
    expect(await lastSent(world)).toMatchObject({ send_date, id: expect.anything() })

    // The sandbox starts with twelve, so thirteen means that the edit added no second letter.
    await expect(page.getByRole('heading', { name: 'Scheduled (13)' })).toBeVisible()
    await page.getByRole('textbox', { name: 'Search newsletters' }).fill('next m')
    await button(page, 'Delete Next month').click()
    await button(page, 'Confirm').click()
    // The heading counts what the search finds. Its one match is gone, though the other twelve
    // remain.
    await expect(page.getByRole('heading', { name: 'Scheduled (0)' })).toBeVisible()
    expect(await mailed(world, 'Next month')).toEqual([])
    await page.getByRole('link', { name: 'Sent box' }).click()
    await expect(page.getByRole('heading', { name: /^Newsletters Sent/ })).toBeVisible()

    // This address leads back to the box instead of opening the letter for editing.
    await page.goto(`${BOX}/create/1`)
    await expect(page).toHaveURL(BOX)
  })
})

test('templates live in folders, and the way back never saves one over another', async ({ page, world }) => {
  await page.goto('/brand/newsLetters/templates')
  const folderName = page.getByRole('textbox', { name: 'Name of the folder' })
  await button(page, 'New folder').click()
  await folderName.fill('Spring')
  await folderName.press('Enter')
  await button(page, 'More for Spring').click()
  await page.getByRole('menuitem', { name: 'Edit' }).click()
  await folderName.fill('Summer')
  await button(page, 'Save').click()
  await expect(page.getByRole('link', { name: 'Summer (0)' })).toBeVisible()

  await button(page, 'New template').click()
  await page.getByLabel('Template name').fill('Picnic')
  await write(page, 'Eat outside')
  await button(page, 'Save').click()
  // A new template asks for its folder when it is saved for the first time.
  await dialog(page, 'Template').getByText('Summer').click()
  await dialog(page, 'Template').getByRole('button', { name: 'Save' }).click()
  await button(page, 'Picnic').click()
  await expect(page.getByLabel('Subject')).toHaveValue('Eat outside')
  // From here the history holds the first template, the list and the second template. Going back
  // twice must bring the first one's content into the editor again.
  await page.getByRole('link', { name: 'Templates' }).click()
  await button(page, 'Join us').click()
  await expect(page.getByLabel('Template name')).toHaveValue('Join us')
  await page.goBack()
  await expect(button(page, 'Join us')).toBeVisible()
  await page.goBack()
  await expect(body(page)).toHaveText('Fresh from the workshop')
  // An empty subject stops the save and leaves the editor open for another try.
  await page.getByLabel('Subject').fill('')
  await button(page, 'Save').click()
  await expect(page.getByText('Write a subject first')).toBeVisible()
  await page.getByLabel('Subject').fill('Eat in the park')
  await button(page, 'Save').click()
  // The change landed on the template the address names, not on the one opened last.
  await expect(page.getByRole('row', { name: /Picnic/ })).toContainText('Eat in the park')

  await button(page, 'More for Invitations').click()
  await page.getByRole('menuitem', { name: 'Delete' }).click()
  await button(page, 'Delete').click()
  // Deleting a folder takes its templates along. The three left are the ones that the quick
  // replies list at the end.
  await expect(page.getByRole('heading', { name: 'Templates (3)' })).toBeVisible()

  await page.goto(`${BOX}/create`)
  await button(page, 'Templates').click()
  await page.getByRole('menuitem', { name: 'Use a template' }).click()
  await button(page, 'Picnic').click()
  await button(page, 'Done').click()
  await button(page, 'Templates').click()
  await page.getByRole('menuitem', { name: 'Save as template' }).click()
  // The name is kept from the template in use, so saving asks before it replaces that one.
  await button(page, 'Overwrite').click()
  await expect(button(page, 'Overwrite')).toBeHidden()
  // Saving a template on the way must not lead away from the letter being written.
  await expect(page).toHaveURL(`${BOX}/create`)
  expect((await world.log('newsletter/save_template')).at(-1)!.input).toMatchObject({
    name: 'Picnic',
    subject: 'Eat in the park',
    content: '<p>Fresh from the workshop</p>',
  })

  // The chat offers the same templates as quick replies, with the new one among them.
  await page.goto('/brand/dashboard?modal=chat&chatuid=18224')
  await button(page, 'Quick replies').click()
  await expect(page.getByRole('menuitem')).toContainText(['Welcome', 'New this month', 'Picnic'])
  await page.getByRole('menuitem', { name: /^Manage/ }).click()
  await expect(page.getByRole('heading', { name: 'Templates (3)' })).toBeVisible()
  // Going to the templates also closes the conversation that lay over the page.
  await expect(button(page, 'Quick replies')).toBeHidden()
})

test('a refused letter is kept, and one from a later page stays the one shown', async ({ page, world }) => {
  await page.goto(`${BOX}/create?ids=18224`)
  await write(page, 'Once only')
  // Selecting and deleting leaves the editor as a person would, perhaps with empty markup, and
  // that has to count as no text.
  await body(page).press('ControlOrMeta+a')
  await body(page).press('Backspace')
  await button(page, 'Send').click()
  await expect(page.getByText('Write a text first')).toBeVisible()
  await write(page, 'Once only')
  await world.fault('newsletter/save_newsletter', { mode: 'refuse', message: 'Too many today', times: 1 })
  await button(page, 'Send').click()
  await expect(page.getByText('Too many today')).toBeVisible()
  // The letter survived the refusal, so it is sent without being written again. The second click
  // of the pair must not send it twice.
  await button(page, 'Send').dblclick()
  await expect(page).toHaveURL(BOX)
  // One refused save and one accepted.
  expect(await world.log('newsletter/save_newsletter')).toHaveLength(2)
  expect(await mailed(world, 'Once only')).toHaveLength(1)

  // A letter from the third page is not among the twenty that the side list loads first, so it has
  // to be shown without its own entry there.
  await page.getByRole('listitem', { name: 'page 3' }).click()
  await button(page, /letter 25$/).click()
  const shown = page.getByRole('article').getByRole('heading')
  const letters = page.getByRole('region', { name: 'Newsletters' }).getByRole('button')
  await expect(letters).toHaveCount(20)
  await expect(shown).toHaveText(/letter 25$/)
  await page.reload()
  await letters.nth(19).scrollIntoViewIfNeeded()
  await expect(letters.nth(39)).toBeAttached()
  // Neither the reload nor the next twenty entries may put another letter in its place.
  await expect(shown).toHaveText(/letter 25$/)

  // While the scheduled letters are held back, the sent one could still be on view. Edit must not
  // be offered until a scheduled letter has taken its place.
  const scheduled = await world.hold('newsletter/search')
  await page.getByRole('radiogroup').getByText('Scheduled').click()
  await scheduled.arrived()
  await expect(button(page, 'Edit')).toBeHidden()
  await scheduled.release()
  await expect(shown).toHaveText('Spring is coming')
  await button(page, 'Edit').click()
  await expect(page.getByRole('main').getByText('selected: 21')).toBeVisible()
  await button(page, 'Add recipients').click()
  // The drawer opens on the set that the letter's recipients were chosen from.
  await expect(button(page, 'Followed')).toHaveAttribute('aria-pressed', 'true')
})

test('on a phone a plain letter is scheduled, read and deleted @phone', async ({ page, world }) => {
  await page.goto(BOX)
  await button(page, 'New newsletter').click()
  await choose(page, 'Thrift Pilot')
  await page.getByLabel('Subject').fill('Short')
  // The phone takes plain text; the sign and the newline are turned into markup when the letter is
  // saved, as checked below.
  await body(page).fill('1 < 2\nBye')
  await button(page, 'Schedule').click()
  await pickDay(page)
  await dialog(page, 'Send later').getByRole('button', { name: 'Send', exact: true }).click()
  await expect(page).toHaveURL(`${BOX}?tab=schedule`)
  expect(await lastSent(world)).toMatchObject({ content: '1 &lt; 2<br>Bye', recipient_ids: '40318|user' })

  await button(page, 'Short').click()
  await expect(page.getByRole('article')).toContainText('1 < 2')
  // On a phone a scheduled letter can be read and deleted, but not edited.
  await expect(button(page, 'Edit')).toBeHidden()
  await page.goBack()
  await button(page, 'Delete Short').click()
  await button(page, 'Confirm').click()
  // Back to the twelve that the sandbox starts with.
  await expect(page.getByRole('heading', { name: 'Scheduled (12)' })).toBeVisible()
  await expect(button(page, /^Edit/)).toHaveCount(0)

  // The address of the template editor leads to the list of its folder instead, and the folder's
  // number, 62, is carried over.
  await page.goto('/brand/newsLetters/templates/createTemp/62?tempId=603')
  await expect(page).toHaveURL('/brand/newsLetters/templates?group_id=62')
})
