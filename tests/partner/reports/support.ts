/*
 * Gives the report tests their locators and steps: picking an option, awaiting a logged request,
 * taking a download. Nothing is stored between calls, but the start date in `lastMonthPage` is
 * worked out once, when the module loads.
 */
import type { Page } from '@playwright/test'
import dayjs from 'dayjs'
import { type TestWorld, expect } from '../../support/world'

export const day = (back: number) => dayjs().subtract(back, 'day').format('YYYY-MM-DD')
/**
 * Both ends count, so 29 days back makes a span of 30: on 30 June it starts on 1 June.
 */
export const lastMonthPage = `/partner/reports/performance?startdate=${day(29)}`

export const figure = (page: Page, label: string) =>
  page.locator('.qx-strip > *').filter({ hasText: label }).locator('.qx-metric__value')
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const rows = (page: Page) => page.locator('tbody tr:not(.is-total)')

export async function select(page: Page, label: string, option: string | RegExp) {
  await page
    .locator('.form-field', { has: page.getByText(label, { exact: true }) })
    .locator('.el-select')
    .click()
  await page.getByRole('option', { name: option, exact: true }).click()
}

/** Waits for the request, and for its answer to be drawn. */
export async function expectAsked(
  page: Page,
  world: TestWorld,
  action: string,
  input: Record<string, unknown>,
) {
  await expect.poll(async () => (await world.log(action)).at(-1)?.input).toMatchObject(input)
  await expect(page.locator('main [aria-busy=true]')).toHaveCount(0)
}

export async function downloaded(page: Page, name: string) {
  // Listening starts before the click, since a download that began during it would be missed.
  const download = page.waitForEvent('download')
  await button(page, name).click()
  return (await download).path()
}
