/*
 * Shares the product list's address, its locators and a few page actions among the tests. The
 * locators are functions of a page or a part of it, so they can be narrowed to one card or dialog.
 */
import type { Locator, Page } from '@playwright/test'

export const LIST = '/partner/products/list'
/** Hollin & Rye as merchant; ida has joined it. */
export const HOLLIN = '61842'

export const cards = (page: Page) => page.getByRole('article')
export const drawer = (page: Page) => page.locator('.product-drawer')
/**
 * `exact` keeps "Apply" from also matching "Apply with 1 channel".
 */
export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true })
export const heart = (within: Locator) => within.getByRole('button', { name: /^Favourite/ })
export const said = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text })

export async function filterBy(page: Page, menu: string, option: string) {
  await button(page, menu).click()
  await page.getByRole('option', { name: option, exact: true }).click()
}

/**
 * Strips dollar signs and thousands commas, so "$1,299.50" becomes 1299.5. It reads once without
 * waiting, so callers let the page settle first.
 */
export const pricesOf = async (page: Page) =>
  (await page.locator('article .price > b').allTextContents()).map((text) =>
    Number(text.replace(/[$,]/g, '')),
  )

/** Puts another product into the address without loading the page again. */
export const showProduct = (page: Page, id: number) =>
  page.evaluate((address) => {
    // `pushState` fires no `popstate` of its own, so the event is sent by hand to let the page
    // notice the new address.
    history.pushState(null, '', address)
    dispatchEvent(new PopStateEvent('popstate'))
  }, `${LIST}?id=${id}&m_id=${HOLLIN}&type=link&click=avatar`)
