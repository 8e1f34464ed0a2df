import type { Locator, Page } from '@playwright/test'
import { expect } from '../../support/world'

export const open = (page: Page, name: string) => page.goto(`/brand/account/details/${name}`)
export const card = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
export const dialog = (page: Page) => page.getByRole('dialog').last()
export const said = (page: Page, text: string) => page.locator('.el-message', { hasText: text })
export const press = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true }).click()

export const edit = (page: Page, name: string) => press(card(page, name), 'Edit')

export async function fill(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields))
    await dialog(page).getByLabel(name, { exact: true }).fill(text)
}

export async function choose(page: Page, field: string, name: string) {
  const box = dialog(page).getByRole('combobox', { name: field }).last()
  await box.press('ArrowDown')
  const list = page.locator(`[id="${await box.getAttribute('aria-controls')}"]`)
  await list.getByRole('option', { name, exact: true }).click()
}

/** Sends a dialog's form, and waits until the dialog is gone. */
export async function save(page: Page, button = 'Save') {
  await press(dialog(page), button)
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

export async function attach(page: Page, name: string, mimeType: string, buffer: Buffer) {
  await dialog(page).locator('[type=file]').setInputFiles({ name, mimeType, buffer })
}
