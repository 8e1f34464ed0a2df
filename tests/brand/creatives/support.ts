import type { Locator, Page } from '@playwright/test'

export const press = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true }).click()
export const box = (within: Page | Locator, name: string) =>
  within.getByRole('textbox', { name, exact: true })
export const dialog = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })
export const tick = (page: Page, name: string) =>
  page.getByRole('checkbox', { name: `Select ${name}`, exact: true })

export async function choose(within: Locator, field: string, option: string | RegExp) {
  await within.getByRole('combobox', { name: field, exact: true }).press('Enter')
  await within.page().getByRole('option', { name: option }).click()
}

export const pictures = (...names: string[]) => names.map((name) => `sandbox/files/banner-${name}.png`)
