import type { BrowserContext, Locator, Page } from '@playwright/test'
import { expect } from '../../support/world'

export const europe = 11843
export const outlet = 11844

/** A tab in which the signed-in brand user acts for another brand of the group. */
export async function tabOf(context: BrowserContext, brand: number) {
  await context.addCookies([
    { name: 'Bg-Target-Brand-Id', value: String(brand), domain: 'localhost', path: '/' },
  ])
  return context.newPage()
}

export async function openList(page: Page, tab: string) {
  // Browsers draw tabs behind others once a second.
  await page.bringToFront()
  await page.goto(`/brand/partners/my-partners?tab=${tab}`)
}
export const rows = (page: Page) => page.getByRole('row').filter({ has: page.getByRole('link') })
export const row = (page: Page, name: string) =>
  rows(page).filter({ has: page.getByRole('link', { name, exact: true }) })
export const tick = (page: Page, nth: number) => rows(page).nth(nth).getByRole('checkbox').click()

const card = (page: Page, status: string) =>
  page.getByRole('navigation', { name: 'Status' }).getByRole('button', { name: new RegExp(`${status}$`) })
export const showTab = (page: Page, status: string) => card(page, status).click()

/** How many partners there are of a kind, as the list's head says. */
export async function count(page: Page, status: string) {
  await expect(card(page, status)).toContainText(/\d/)
  return Number.parseInt((await card(page, status).textContent())!.trim().replace(',', ''), 10)
}
export const expectCount = (page: Page, status: string, expected: number) =>
  expect.poll(() => count(page, status), { message: status }).toBe(expected)

export const search = (page: Page, word: string) => page.getByRole('textbox', { name: 'Search' }).fill(word)
/** Where the brand finds a partner now. */
export async function expectIn(page: Page, tab: string, name: string) {
  await openList(page, tab)
  await search(page, name)
  await expect(row(page, name)).toBeVisible()
}

export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true })

/** The kit's select lies over its own input. */
export async function select(page: Page, list: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: list }).press('Enter')
  await page.getByRole('option', { name: option }).click()
}
