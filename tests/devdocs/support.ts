/*
 * Helpers for the clipboard and for the form controls of these pages.
 */
import type { Locator, Page } from '@playwright/test'

export const copied = (page: Page) => page.evaluate(() => navigator.clipboard.readText())

export const tick = (within: Page | Locator, text: string) =>
  within.locator('.el-checkbox').getByText(text, { exact: true }).click()

/**
 * The arrow key opens the list, and aria-controls names it, so options of other lists can't match.
 */
export async function choose(page: Page, select: Locator, name: string | RegExp) {
  await select.press('ArrowDown')
  await page
    .locator(`[id="${await select.getAttribute('aria-controls')}"]`)
    .getByRole('option', { name })
    .click()
}
