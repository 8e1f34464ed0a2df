import type { Page } from '@playwright/test'
import { signInByForm } from '../support/signIn'
import { expect, test } from '../support/world'

async function choose(page: Page, provider: string, identity: string) {
  await page.goto('/brand/login')
  await page.getByRole('button', { name: provider }).click()
  await page.getByRole('button', { name: identity }).click()
}

for (const provider of ['Google', 'Apple']) {
  test(`${provider} signs in whom it knows`, async ({ page }) => {
    await choose(page, provider, 'nora@hollinrye.example')
    await page.waitForLoadState('networkidle')
    await expect(page).toHaveURL('/brand/dashboard')
  })
}

test('an identity without an account is tied to one that is there, and is enough from then on', async ({
  page,
  world,
}) => {
  await choose(page, 'Google', 'sam@mail.example')
  await page.waitForURL(/\/brand\/signup\?/)
  const identity = new URL(page.url()).search

  // What a link carries doesn't replace what is typed.
  await page.goto(`/brand/connect${identity}&type=1&uname=theo&password=guess`)
  await expect(page.getByText('Google (sam@mail.example)')).toBeVisible()
  await signInByForm(page, 'nora')
  await expect(page).toHaveURL('/brand/dashboard')
  expect((await world.log('user/login'))[0]!.input).toMatchObject({ uname: 'nora', type: '1' })

  await page.context().clearCookies()
  await page.evaluate(() => localStorage.clear())
  await choose(page, 'Google', 'sam@mail.example')
  await page.waitForLoadState('networkidle')
  await expect(page).toHaveURL('/brand/dashboard')
})
