import type { Locator, Page } from '@playwright/test'

export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true })
export const payDialog = (page: Page) => page.getByRole('dialog', { name: 'Payment', exact: true })
export const confirm = (page: Page) => button(payDialog(page), /^Pay [$€]/)
export const balance = (page: Page) => page.getByRole('region', { name: 'Balance' })
export const card = (page: Page, last4: string) => page.getByRole('group', { name: `**** **** ${last4}` })
export const bill = (page: Page, text: string) => page.getByRole('row').filter({ hasText: text }).first()

/** Monthly bills come between the others as the days go by, so a bill is searched for. */
export async function find(page: Page, text: string) {
  const field = page.getByRole('search').getByRole('textbox')
  await field.fill(text)
  await field.press('Enter')
  return bill(page, text)
}

export const openBill = async (page: Page, text: string) => button(await find(page, text), 'Pay').click()

export async function topUp(page: Page, amount: string) {
  await button(page, 'Top up').click()
  await page.getByLabel('How much').fill(amount)
  await button(page, 'Go to payment').click()
}

export async function typeCard(page: Page, number: string) {
  await page.getByLabel('Name on Card').fill('N Lindqvist')
  await page.getByRole('textbox', { name: 'Card number' }).fill(number)
}

/** On the provider's page; the bills have buttons of that name too. */
export async function approve(page: Page) {
  await page.waitForURL((url) => !url.pathname.startsWith('/brand/billing'))
  await button(page, 'Pay').click()
}
