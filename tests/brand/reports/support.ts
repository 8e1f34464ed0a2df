/*
 * Holds what the report tests share: finding the parts of a report page, working its filters, and
 * reading what it showed, sent or saved. choose and chooseDays rest on button, which takes the
 * first match when several fit.
 */
import { readFile } from 'node:fs/promises'
import type { Download, Page } from '@playwright/test'
import { type TestWorld, expect } from '../../support/world'

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).first()
/**
 * Total rows and rows without a name cell are left out, so counts cover data rows only.
 */
export const rows = (page: Page) =>
  page.locator('tbody tr:not(.is-total)').filter({ has: page.locator('.is-name') })
export const totals = (page: Page) => page.locator('tr.is-total')
export const heads = (page: Page) => page.locator('.data-table th')
export const card = (page: Page, label: string) =>
  page.locator('.metrics__cell').filter({ hasText: label }).locator('.qx-metric__value')

/** Chooses from a filter button's list, which stays open where several can be chosen. */
export async function choose(page: Page, filter: string | RegExp, ...options: (string | RegExp)[]) {
  await button(page, filter).click()
  for (const name of options)
    await page.getByRole('option', { name }).or(page.getByRole('treeitem', { name })).first().click()
}

export async function chooseDays(page: Page, preset: string) {
  await button(page, /^Date/).click()
  await button(page, preset).click()
}

/** Waits until the action was last asked for this. */
export const expectAsked = (world: TestWorld, action: string, input: Record<string, unknown>) =>
  expect.poll(async () => (await world.log(action)).at(-1)?.input).toMatchObject(input)

/**
 * Takes the promise and not the download, so that a caller can start listening before the click.
 */
export const linesOf = async (download: Promise<Download>) =>
  (await readFile(await (await download).path(), 'utf8')).split('\r\n')

/**
 * "$1,234.50" becomes 1234.5, and a text without digits or points becomes 0.
 */
export const numberIn = (text: string | null) => Number(text!.replace(/[^\d.]/g, ''))
