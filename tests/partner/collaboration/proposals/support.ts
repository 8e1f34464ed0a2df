/*
 * Gives the proposal tests their addresses, locators and repeated steps for both the partner's and
 * the brand's side. Locators are built from a page and resolved at the time of use, so they can be
 * made before the element exists. The steps end at different points: handing in a draft waits for
 * the new state, while signing returns after the press and leaves the outcome to the caller.
 */
import type { Page } from '@playwright/test'
import { box, press } from '../../../brand/creatives/support'
import { expect, type TestWorld } from '../../../support/world'

export { box, dialog, press } from '../../../brand/creatives/support'

export const list = '/partner/collaboration/rate-card'
export const pageOf = (id: number | string) => `/partner/collaboration/proposal/detail?proposal_id=${id}`
export const brandPage = (name: 'detail' | 'contract', id: number | string) =>
  `/brand/campaign/proposal-${name}?id=${id}`

export const section = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
/**
 * The text matches as a substring, so an id has to be given in full: RC60001 would also match the
 * row of RC600018.
 */
export const row = (page: Page, id: number | string) => page.getByRole('row').filter({ hasText: `RC${id}` })
export const agreement = (page: Page) => page.locator('.el-checkbox', { hasText: 'I have read' })

/** The file in sight, once it is the one named. */
export async function sign(page: Page, file: string, name: string) {
  await expect(page.getByRole('heading', { name: file })).toBeVisible()
  await box(page, 'Type your full name').fill(name)
  await agreement(page).click()
  await press(page, 'Sign Contract')
}

/** Asks the back end directly, as whoever of that side is signed in. */
export async function call<Data>(page: Page, side: 'brand' | 'partner', action: string, data: object = {}) {
  const cookie = side === 'brand' ? 'auth_token' : 'quillanderix_2132_auth'
  // Needs that side signed in on this page's context beforehand; without the cookie, find gives
  // undefined and the destructuring throws before anything is sent.
  const { value } = (await page.context().cookies()).find(({ name }) => name === cookie)!
  const headers = { 'running-mode': side, authorization: value }
  const answer = await page.request.post(`/a/${action}`, { headers, data })
  return (await answer.json()) as { code: number; message: string; data: Data }
}

export async function signInBoth(world: TestWorld, partner = 'marta') {
  await world.signIn('nora')
  await world.signIn(partner)
}

export async function handInDraft(page: Page, url: string) {
  const drawer = page.getByRole('dialog', { name: /^Task / })
  await press(drawer, 'Upload Draft')
  await page.getByRole('menuitem', { name: 'Enter URL' }).click()
  await box(drawer, 'Enter your draft URL').fill(url)
  await press(drawer, 'Submit')
  await expect(drawer).toContainText('Awaiting review')
}
