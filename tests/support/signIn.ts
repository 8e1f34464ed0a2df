import type { Page } from '@playwright/test'

export const PASSWORD = 'Sample123'

/** Signs in through the form of the sign-in page that is open. */
export async function signInByForm(page: Page, user: string, password = PASSWORD) {
  await page.getByRole('textbox').first().fill(user)
  await page.locator('input[type=password]').fill(password)
  await page.keyboard.press('Enter')
}
