/*
 * Supplies the proposal tests with their page addresses and two helpers of their own, and passes
 * on the campaign tests' shared ones.
 */
import type { Locator, Page } from '@playwright/test'

export { box, choose, chooseDays, dialog, number, press } from '../campaigns/support'

export const discovery = '/brand/campaign/rate-card-discovery'
export const management = '/brand/campaign/proposal-management'
export const editor = '/partner/collaboration/rate-card-management'

export const tick = (within: Locator, label: string) =>
  within.locator('.el-checkbox', { hasText: label }).click()

/** Chooses in a filter button that stays open for more. */
export async function filterBy(page: Page, filter: string, option: string) {
  // The pattern is tied only to the start, so the button is still found when its name goes on.
  const button = page.getByRole('search').getByRole('button', { name: new RegExp(`^${filter}`) })
  await button.click()
  await page.getByRole('option', { name: option, exact: true }).click()
  await button.click()
}
