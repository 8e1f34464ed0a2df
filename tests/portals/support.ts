/*
 * Builds portal addresses and holds the steps shared by the portal tests. `ulmoraAt` turns the
 * query from `ulmoraLink` into an address by way of `at`.
 */
import type { Page } from '@playwright/test'
import { barriers } from '../support/axe'
import { overhang, unmeantTexts } from '../support/blemishes'
import { expect, test, type TestWorld } from '../support/world'

/**
 * Needs a running test, because `test.info()` throws outside one. Only the host changes; scheme
 * and port stay.
 */
export const at = (network: string, path: string) =>
  test.info().project.use.baseURL!.replace('localhost', `${network}.localhost`) + path

/** The query of an Ulmora link that was issued so many seconds ago. */
export const ulmoraLink = (aid: string, age = 0) => ({
  aid,
  awc: `${aid}_${Math.floor(Date.now() / 1000) - age}`,
  pid: '5150',
})
export const ulmoraAt = (query: Record<string, string>) =>
  at('ulmora', `/offers?${new URLSearchParams(query)}`)

export const drawer = (page: Page) => page.getByRole('dialog', { name: 'Product details' })
/**
 * A negative `nth` counts from the end, so -1 opens the last product drawn.
 */
export const openProduct = (page: Page, nth = 0) =>
  page.locator('.virtual-grid article .picture').nth(nth).click()

export const lastSent = async (world: TestWorld, action: string) => (await world.log(action)).at(-1)

/** The journey through all pages doesn't reach these hosts. */
export async function expectSound(page: Page, world: TestWorld) {
  await world.settled()
  // Compared as one list, so a failure shows all three results together.
  expect([await overhang(page), await unmeantTexts(page), await barriers(page)]).toEqual([0, [], []])
}
