/*
 * Finds brands in a list and moves through its pages for the tests of the catalogue. The finders
 * build on one another, from the articles to their headings and to the card of one brand, and
 * `brandsOf` does the waiting before names are read.
 */
import type { Page } from '@playwright/test'
import { expect } from '../../support/world'

export const rows = (page: Page) => page.getByRole('article')
export const names = (page: Page) => rows(page).getByRole('heading')
export const row = (page: Page, brand: string) =>
  rows(page).filter({ has: page.getByRole('heading', { name: brand, exact: true }) })

export const tick = (page: Page, brand: string) =>
  row(page, brand)
    .locator('label')
    .filter({ has: page.getByRole('checkbox') })
    .click()

/** How many brands the list holds, as it says. */
export async function total(page: Page) {
  const count = page.getByText(/^[\d,]+ brands$/)
  await expect(count).toBeVisible()
  // "1,204 brands" becomes "1204 brands", and `parseInt` stops at the space, which gives 1204.
  return Number.parseInt((await count.textContent())!.replace(',', ''), 10)
}

/** The brands in sight, once there are any. */
export async function brandsOf(page: Page) {
  await expect(names(page).first()).toBeVisible()
  // `allTextContents` does not wait, hence the check above. The type promises at least three
  // names, but nothing here verifies that.
  return (await names(page).allTextContents()) as [string, string, string, ...string[]]
}

export async function toPage(page: Page, number: number) {
  const [first] = await brandsOf(page)
  await page.getByRole('navigation', { name: 'Pages' }).getByText(String(number), { exact: true }).click()
  // The new page counts as loaded when its first name differs, so this cannot be used to go to the
  // page already shown.
  await expect(names(page).first()).not.toHaveText(first)
}

/** The page's links to lists, such as "Applied". */
export const openList = (page: Page, name: string) =>
  page.getByRole('navigation', { name: 'Lists of brands' }).getByRole('link', { name }).click()
