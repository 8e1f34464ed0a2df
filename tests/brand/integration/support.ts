import type { Page } from '@playwright/test'
import { expect } from '../../support/world'
import { card, dialog, press } from '../account/support'

export const setups = (page: Page) => card(page, 'Tracking set-up')
export const next = (page: Page) => dialog(page).getByRole('button', { name: 'Next', exact: true })

export async function pick(page: Page, name: string) {
  await dialog(page).getByRole('radio', { name, exact: true }).check()
  await next(page).click()
}

/** The tab that an action opens. */
export async function tabOf(page: Page, act: () => Promise<unknown>) {
  const [tab] = await Promise.all([page.context().waitForEvent('page'), act()])
  return tab
}

/** Presses a button on another company's page, and leaves it. */
export async function answer(tab: Page, button: string) {
  await press(tab, button)
  await expect(tab.getByRole('heading')).toHaveText(/Thank you|You can close/)
  await tab.close()
}

/** Connects the signed-in seller's Amazon store without the wizard, which phones don't offer. */
export async function connectAmazon({ request }: Page) {
  const post = async <T>(action: string, data: object) =>
    ((await (await request.post(`/a/amazon/${action}`, { data })).json()) as { data: T }).data
  const { auth_url, state } = await post<{ auth_url: string; state: string }>('ads_auth_url', {
    marketplace: 'Europe',
  })
  await request.post(auth_url, { data: { answer: 'allow' } })
  const profiles = await post<object[]>('ads_auth_rotation', { state })
  await post('ads_auth_finish', { ...profiles.at(-1), state })
}
