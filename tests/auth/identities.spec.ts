/*
 * Signs in through Google and Apple. Known identities go straight to the dashboard; an unknown one
 * is first tied to an account by a password login, and choosing it again later is enough. `choose`
 * makes the trip to the provider in every test here.
 */
import type { Page } from '@playwright/test'
import { signInByForm } from '../support/signIn'
import { expect, test } from '../support/world'

async function choose(page: Page, provider: string, identity: string, side = 'brand') {
  await page.goto(`/${side}/login`)
  await page.getByRole('button', { name: provider }).click()
  await page.getByRole('button', { name: identity }).click()
}

for (const provider of ['Google', 'Apple']) {
  test(`${provider} signs in whom it knows`, async ({ page }) => {
    await choose(page, provider, 'nora@hollinrye.example')
    // The address is checked once the network is quiet, so a late redirect away from the dashboard
    // would be noticed.
    await page.waitForLoadState('networkidle')
    await expect(page).toHaveURL('/brand/dashboard')
  })
}

for (const { side, user, type } of [
  { side: 'brand', user: 'nora', type: '1' },
  { side: 'partner', user: 'ida', type: undefined },
])
  test(`an identity without an account is tied to a ${side}'s, and is enough from then on`, async ({
    page,
    world,
  }) => {
    await choose(page, 'Google', 'sam@mail.example', side)
    await page.getByRole('main').getByRole('link', { name: 'Log in' }).click()
    await expect(page.getByText('Google (sam@mail.example)')).toBeVisible()

    // What a link carries doesn't replace what is typed.
    await page.goto(`${page.url()}&uname=theo&password=guess`)
    await signInByForm(page, user)
    await expect(page).toHaveURL(`/${side}/dashboard`)
    const { input } = (await world.log('user/login'))[0]!
    // A brand's login sends type `1`; a partner's sends no type at all, hence `undefined` in the
    // table.
    expect([input.uname, input.type]).toEqual([user, type])

    // Cookies and local storage both go, so the second round can't lean on the session from the
    // first.
    await page.context().clearCookies()
    await page.evaluate(() => localStorage.clear())
    await choose(page, 'Google', 'sam@mail.example', side)
    await page.waitForLoadState('networkidle')
    await expect(page).toHaveURL(`/${side}/dashboard`)
  })
