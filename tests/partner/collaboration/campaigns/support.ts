/*
 * Finds the parts of the campaign pages by role, name or text, and fills in the steps by which a
 * partner asks for work. `takeTask` chooses a task and its dates, `ask` sets a kind of pay with
 * its amount, and `goOn` leaves the named step through its own Next button.
 */
import type { Locator, Page } from '@playwright/test'
import { box, choose, press } from '../../../brand/creatives/support'
import { expect } from '../../../support/world'

export { box, dialog, press } from '../../../brand/creatives/support'

export const card = (page: Page, name: string | RegExp) => page.getByRole('article', { name })
export const step = (page: Page, name: string) => page.getByRole('region', { name })
export const row = (page: Page, text: string) => page.getByRole('row').filter({ hasText: text })
export const figure = (page: Page, label: string) =>
  page.locator('.qx-strip > *', { has: page.getByText(label, { exact: true }) }).locator('.qx-metric__value')

/** The kit's box is hidden behind its label. */
export const tick = (within: Locator, text: string) =>
  within.locator('.el-checkbox', { hasText: text }).click()

/** With the last day of each window, which the form tells, at times with the hour. */
export async function takeTask(page: Page, id: number) {
  const task = page.getByRole('group', { name: `Task ${id}` })
  await tick(task, 'Task')
  await choose(task, 'Platform', 'Instagram')
  // The option list must be gone before the date fields are used, or it could still lie over them.
  await expect(page.getByRole('option', { name: 'Instagram' })).toHaveCount(0)
  for (const name of ['Draft due', 'Post due']) {
    const field = task.locator('.form-field', { hasText: name })
    const days = await field.locator('.qx-field__hint').innerText()
    // The end of the window follows ` - `; ten characters keep its day and drop an hour.
    await field.getByRole('combobox').fill(days.split(' - ')[1]!.slice(0, 10))
    await field.getByRole('combobox').press('Enter')
    await field.getByRole('combobox').blur()
  }
  // A date panel still closing could catch the caller's next click.
  await expect(page.locator('.el-picker-panel:visible')).toHaveCount(0)
}

export async function ask(page: Page, kind: string, amount: string) {
  await tick(step(page, 'Your pay'), kind)
  await box(step(page, 'Your pay'), kind).fill(amount)
}

export const goOn = (page: Page, from: string) => press(step(page, from), 'Next')
