/*
 * Takes rate cards through both sides: a partner makes, edits and hides them, and a brand searches
 * for them. The first test hands one card back and forth by signing in as marta and nora in turn,
 * so its steps depend on each other. The others cover answers that arrive late, a user without the
 * right, and the phone layout. Requests are read back through world.log where the page alone would
 * not show what was asked.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from '../../support/world'
import { box, choose, dialog, discovery, editor, filterBy, number, press, tick } from './support'

/**
 * Moves on to the Case field after choosing, so the next step does not start from the category
 * picker.
 */
async function chooseCategory(form: Locator) {
  await choose(form, 'Category', 'Pets')
  await box(form, 'Case').focus()
}

test('a card is made, found by a brand and hidden again', async ({ page, world }) => {
  await world.signIn('marta')
  await page.goto('/partner/dashboard')
  await page.getByRole('navigation').getByText('Campaigns', { exact: true }).hover()
  await page.getByRole('link', { name: 'Rate Card Management' }).click()
  await press(page, 'Add Rate Card')
  const form = page.getByRole('dialog', { name: /Rate Card$/ })
  for (const label of ['Free Sample', 'CPAi', 'Content Rights', 'Print']) await tick(form, label)
  // Keyed by field label and used twice: to fill the form, and after saving to compare the fields.
  // Each text must therefore be written just as the form gives it back, such as 300.00.
  const typed = {
    Min: '5',
    Max: '12',
    'Price ($)': '7777.5',
    'Offer Price': '300.00',
    'Duration (Days)': '60',
  }
  for (const [field, text] of Object.entries(typed)) await number(form, field).fill(text)
  await choose(form, 'Channel ID', /70005/)
  await choose(form, 'Select Deliverable', 'Custom')
  await box(form, 'Custom Deliverable').fill('Dog walk, live')
  await chooseCategory(form)
  await press(form, 'Save Rate Card')
  await expect(page.locator('.el-message')).toContainText('Please complete the shipping address')

  // Adding the address leaves the page with the form half filled. After going back it is saved
  // without typing anything again, so the form has to keep its contents across the visit.
  await press(form, 'Add an address')
  await expect(page).toHaveURL(/shipping/)
  await press(page, 'Add an address')
  const address = dialog(page, 'New address')
  await choose(address, 'Country', 'Ireland')
  const place = {
    'Full name': 'Marta O',
    'Phone number': '123',
    City: 'Cork',
    State: 'Munster',
    'Postal code': 'T12',
  }
  for (const [field, text] of Object.entries(place)) await box(address, field).fill(text)
  await address.getByPlaceholder('Street and number').fill('1 Quay')
  // Enter in a text field submits the address dialog; no button is pressed.
  await box(address, 'City').press('Enter')
  await expect(address).toBeHidden()
  await page.goBack()
  await expect(form).toContainText('Marta O, 1 Quay, Cork')
  await press(form, 'Save Rate Card')

  // A locator is looked up anew at each use, so this one also serves after marta signs in again
  // below.
  const row = page.getByRole('row').filter({ hasText: 'Dog walk, live $7,777.5' })
  await press(row, 'Edit')
  for (const [field, text] of Object.entries(typed)) await expect(number(form, field)).toHaveValue(text)
  await expect(box(form, 'Custom Deliverable')).toHaveValue('Dog walk, live')
  await expect(form.getByRole('checkbox', { name: 'Print' })).toBeChecked()

  await world.signIn('nora')
  await page.goto(discovery)
  const cards = page.getByRole('article')
  await page.getByRole('listitem', { name: 'page 2' }).click()
  // Waits for the request itself, since cards of page 1 may still be showing. The number is logged
  // as text, hence '2'.
  await expect
    .poll(async () => (await world.log('rate_card/discovery_list')).at(-1)?.input.page_num)
    .toBe('2')
  await expect(cards.filter({ hasText: 'Dog walk' })).toHaveCount(0)
  await press(cards.first(), 'View Details')
  await expect(page).toHaveURL(/detail/)
  await page.goBack()
  // Coming back from a card must return to the page it was opened from, not to the first.
  await expect(page.getByRole('listitem', { name: 'page 2' })).toHaveClass(/is-active/)

  await filterBy(page, 'Platform', 'YouTube')
  await press(page, 'Filters')
  await press(page, 'Price Range ($)')
  await number(page, 'From').fill('7000')
  await press(page, 'Apply')
  await press(dialog(page, 'Filters').locator('footer, .el-drawer__footer'), 'Close')
  // From 7000 upwards, the card at 7777.5 is the one left. The array demands exactly one article,
  // and the s flag lets the dots run over line breaks. Here the price has two decimals, while the
  // editor's row shows $7,777.5.
  await expect(cards).toHaveText([/Marta Oyelaran.*Dog walk, live\s*\$7,777\.50/s])
  await press(cards, 'View Details')
  await expect(page.getByRole('main')).toContainText(
    /5% ~ 12%.*1 Quay, Cork.*Ireland.*\$300 \(60 Days\)\s*Print/s,
  )
  await page.goBack()
  await expect(cards).toHaveCount(1)

  await world.signIn('marta')
  await page.goto(editor)
  await press(row, 'Hidden')
  await expect(row.getByRole('button', { name: 'Unhide' })).toBeVisible()
  await world.signIn('nora')
  await page.goto(discovery)
  // The filters chosen earlier still apply. They matched just this card, so hiding it empties the
  // list, whereas an unfiltered page shows 20 cards.
  await expect(page.getByText('No data')).toBeVisible()
})

test('the later search stays, and who lacks the right gets nothing', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(discovery)
  const cards = page.getByRole('article')
  await expect(cards).toHaveCount(20)
  // Holds back the answer to the search for a. The second search is answered in the meantime, and
  // releasing the older answer must not put its results in place of the one card.
  const first = await world.hold('rate_card/discovery_list')
  await box(page, 'Search Partners').fill('a')
  await first.arrived()
  await box(page, 'Search Partners').fill('arta oy')
  await expect(cards).toHaveCount(1)
  await first.release()
  await expect(cards).toHaveCount(1)

  await world.signIn('theo')
  await page.goto(discovery)
  await expect(page).not.toHaveURL(/rate-card/)
  // Being led away from the page says nothing about the data, so the same token is used to ask the
  // server directly. Both lists must answer with code 1003.
  const token = (await page.context().cookies()).find(({ name }) => name === 'auth_token')!.value
  const headers = { Authorization: token, 'Running-Mode': 'brand' }
  for (const action of ['discovery_list', 'proposal_list'])
    expect(await (await page.request.get(`/a/rate_card/${action}`, { headers })).json()).toMatchObject({
      code: 1003,
    })
})

test('the sheet filters only by its button, and a first card is made @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(discovery)
  await expect(page.getByRole('article')).toHaveCount(20)
  await press(page, 'Filters')
  const sheet = dialog(page, 'Filters')
  const least = number(sheet.getByRole('group', { name: 'Followers' }), 'Min')
  await least.fill('9000000')
  // Escape discards the number typed: the field is empty on reopening, and 9000000 appears in no
  // request.
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
  await press(page, 'Filters')
  await expect(least).toHaveValue('')
  await least.fill('8000000')
  await press(sheet, 'Apply')
  await expect(page.getByText('No data')).toBeVisible()
  const asked = await world.log('rate_card/discovery_list')
  // One request from opening the page, without the filter, and one from Apply. A third would mean
  // that typing or Escape had also searched.
  expect(asked.map(({ input }) => input.followers_min)).toEqual([undefined, '8000000'])

  await world.signIn('ben')
  await page.goto(editor)
  await press(page, 'Add Rate Card')
  const form = dialog(page, 'Add Rate Card')
  await choose(form, 'Select Deliverable', 'Deal')
  await number(form, 'Price ($)').fill('40')
  await chooseCategory(form)
  await press(form, 'Save Rate Card')
  await expect(page.getByRole('main')).toContainText(/Details \(1\).*Deal \$40/s)
})
