import type { Locator, Page } from '@playwright/test'

/** The kit's select: its text lies over the field that has the name. */
export async function choose(within: Locator, name: string, option: string) {
  const page = within.page()
  await within
    .locator('.el-select')
    .filter({ has: page.getByRole('combobox', { name }) })
    .click()
  await page.getByRole('option', { name: option }).filter({ visible: true }).click()
}

export const rowOf = (page: Page, brand: string) =>
  page.locator('article.qx-brand').filter({ has: page.getByRole('link', { name: brand, exact: true }) })

/** What "/track" says that a link brought. */
export async function broughtBy(page: Page, link: string) {
  const tab = await page.context().newPage()
  await tab.goto(link)
  // Not by role: inside the page that needs `checkVisibility`, which the phones' journeys take away.
  const rows = await tab
    .locator('tr')
    .evaluateAll((all) => all.map((row) => [...row.children].map((cell) => cell.textContent ?? '')))
  await tab.close()
  return Object.fromEntries(rows) as Record<string, string>
}
