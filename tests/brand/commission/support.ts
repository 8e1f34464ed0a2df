import type { Locator, Page } from '@playwright/test'
import { expect, type TestWorld } from '../../support/world'

export const RULES = '/brand/program/commission-rules'

export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true })
export const rule = (page: Page, name: string) => page.getByRole('listitem', { name })
export const drawer = (page: Page) => page.getByRole('dialog', { name: 'Commission rule' })
export const lastSent = async (world: TestWorld, action: string) => (await world.log(action)).at(-1)?.input

export const select = (within: Locator, name: string) =>
  within.locator('.el-select').filter({ has: within.page().getByRole('combobox', { name, exact: true }) })

export async function choose(within: Locator, name: string, option: string) {
  await select(within, name).click()
  const entry = within.page().getByRole('option', { name: option, exact: true })
  await entry.click()
  await expect(entry).toBeHidden()
}

/** From a select that searches. */
export async function find(within: Locator, name: string, text: string) {
  await select(within, name).click()
  await within.page().keyboard.insertText(text)
  await within.page().getByRole('option', { name: text }).click()
  await within.page().getByRole('dialog').getByRole('heading').first().click()
}

export async function typeDay(within: Locator, name: string, day: string) {
  const field = within.getByRole('combobox', { name, exact: true })
  await field.fill(day)
  await field.press('Enter')
  await expect(field).toHaveAttribute('aria-expanded', 'false')
}

export async function runFromNow(form: Locator) {
  await form.getByText('Now', { exact: true }).click()
  await typeDay(form, 'End', '12/31/2099')
}

export async function beginRule(page: Page, name: string, rate: string) {
  await button(page, 'Add rule').click()
  const form = drawer(page)
  await form.getByRole('textbox', { name: 'Name' }).fill(name)
  await form.getByRole('textbox', { name: /^Commission|Price/i }).fill(rate)
  if (await form.getByText('Now', { exact: true }).count()) await runFromNow(form)
  else {
    await typeDay(form, 'Start', '2099-03')
    await typeDay(form, 'End', '2099-05')
  }
  return form
}

export async function addCondition(form: Locator, kind: string, mode?: string) {
  await button(form, 'Add condition').click()
  const row = form.getByRole('group', { name: /^Condition/ }).last()
  await choose(row, 'Kind of condition', kind)
  if (mode) await choose(row, 'Comparison', mode)
  return row
}

export async function addBonus(form: Locator, tiers: [from: string, percent: string][]) {
  await form.getByText('Pay a bonus by tiers').click()
  for (const [place, figures] of tiers.entries()) {
    if (place) await button(form, 'Add tier').click()
    const inputs = form.getByRole('group', { name: `Tier ${place + 1}` }).getByRole('textbox')
    for (const [nth, figure] of figures.entries()) await inputs.nth(nth).fill(figure)
  }
}

export async function save(form: Locator) {
  await button(form, 'Save').click()
  await expect(form).toBeHidden()
}

export async function openProgramme(page: Page, world: TestWorld, user: string, tab: string) {
  await world.signIn(user)
  await page.goto('/partner/brands/detail?id=11842')
  await page.getByRole('navigation', { name: 'The programme' }).getByRole('button', { name: tab }).click()
}
