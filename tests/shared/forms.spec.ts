/*
 * Exercises one page of sample forms: where saving leads when fields are wrong, how a dialog keeps
 * or discards input, and when a message may appear. Each test starts signed in on a fresh page, so
 * none depends on what another typed. Within a test the order counts, since a field filled in one
 * step is what lets the next save reach the following field.
 */
import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

test.beforeEach(async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/widgets?only=Forms')
})

test('a form leads to each wrong field, whatever its control, and keeps what was typed', async ({ page }) => {
  const save = page.getByRole('button', { name: 'Save' })
  // Takes the first match, as a label may name more than one element.
  const field = (label: string) => page.getByLabel(label, { exact: true }).first()
  // Saves, then checks that focus, the invalid state, a non-empty description reference and the
  // message all belong to the same field. It relies on the earlier fields being right, because
  // saving leads to the first wrong one.
  async function expectLedTo(label: string, message = 'This field is required.') {
    await save.click()
    await expect(field(label)).toBeFocused()
    await expect(field(label)).toHaveAttribute('aria-invalid', 'true')
    await expect(field(label)).toHaveAttribute('aria-describedby', /./)
    await expect(page.locator('.form-field').filter({ has: field(label) })).toContainText(message)
  }

  await expectLedTo('Name')
  await expect(field('Name')).toHaveAccessibleDescription('This field is required.')
  await expectAccessible(page, 'form')
  await field('Name').fill('Spring')
  await field('Code').fill('OLD')
  await expectLedTo('Region')
  // Focus is already on Region from the failed save, so Enter opens its options without a click.
  await page.keyboard.press('Enter')
  await page.getByRole('option', { name: 'Canada' }).click()
  await expectLedTo('First day')
  await field('First day').fill('2031-03-04')
  await page.getByRole('heading', { name: 'Forms' }).click()
  // Written out instead of using expectLedTo, because focus goes to the first radio inside the
  // group. Space then chooses that radio.
  await save.click()
  await expect(page.getByRole('radiogroup', { name: 'Seen by' }).getByRole('radio').first()).toBeFocused()
  await page.keyboard.press('Space')
  await expectLedTo('Rate 1', 'Enter a rate above 0.')
  await field('Rate 1').fill('5')

  await save.click()
  await expect(page.getByText('Agree to the terms first.')).toBeVisible()
  await page.getByText('I agree').click()
  // The value OLD was typed near the start and did not stop any save until now: the expiry is
  // reported once the other fields and the terms are in order.
  await expectLedTo('Code', 'This code has expired.')
  await field('Code').fill('NEW')
  await page.keyboard.press('Enter')
  await expect(page.getByText('Saved')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Discard' })).toBeDisabled()
})

test('a settings form turns into a sheet with what was typed, and Enter sends it', async ({ page }) => {
  await page.getByRole('button', { name: 'In a drawer' }).click()
  const drawer = page.getByRole('dialog', { name: 'Contact' })
  await drawer.getByRole('button', { name: 'Confirm' }).click()
  await expect(drawer.getByLabel('E-mail')).toBeFocused()
  // Typed at the keyboard without naming a field, so it reaches the e-mail box through the focus
  // that the failed confirmation set.
  await page.keyboard.type('nora@example.com')
  await expect(drawer.getByRole('button', { name: 'Cancel' })).toBeHidden()

  // The narrow viewport turns the open drawer into the sheet, recognised by its visible Cancel
  // button. The typed address has to survive that change.
  await page.setViewportSize({ width: 390, height: 844 })
  await expect(drawer.getByRole('button', { name: 'Cancel' })).toBeVisible()
  await expect(drawer.getByLabel('E-mail')).toHaveValue('nora@example.com')
  await page.keyboard.press('Enter')
  await expect(drawer).toBeHidden()
})

test('what was typed in a dialog or sheet goes only on a yes', async ({ page }) => {
  const open = () => page.getByRole('button', { name: 'In a drawer' }).click()
  const drawer = page.getByRole('dialog', { name: 'Contact' })
  const question = page.getByRole('dialog', { name: 'Discard what you entered?' })
  await open()
  await drawer.getByLabel('E-mail').fill('nora@')
  await page.keyboard.press('Escape')
  await question.getByRole('button', { name: 'Cancel' }).click()
  await expect(question).toBeHidden()
  await expect(drawer.getByLabel('E-mail')).toHaveValue('nora@')

  await page.setViewportSize({ width: 390, height: 844 })
  // Clicks near the top of the 390 by 844 viewport, where the sheet leaves the page behind it
  // uncovered. Leaving this way has to raise the same question as Escape.
  await page.mouse.click(200, 20)
  await question.getByRole('button', { name: 'Discard' }).click()
  await expect(drawer).toBeHidden()
  // Opened again with nothing typed, Escape closes at once. If the discarded text still counted as
  // input, the question would come up and the drawer would stay.
  await open()
  await expect(drawer).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(drawer).toBeHidden()
})

test('a click that leaves a wrong field does its work before the message comes', async ({ page }) => {
  const field = page.locator('.form-field').first()
  await field.getByLabel('Name').focus()
  await page.getByText('I agree').hover()
  // Press and release are separate so the moment between them can be checked. The press already
  // takes focus from the empty field; a message inserted then could push the checkbox away from
  // the pointer, and the click would be lost.
  await page.mouse.down()
  await expect(field.getByLabel('Name')).not.toBeFocused()
  await expect(field.getByRole('alert')).toHaveCount(0)
  await page.mouse.up()
  await expect(field.getByRole('alert')).toBeVisible()
  await expect(page.getByRole('checkbox', { name: 'I agree' })).toBeChecked()
})
