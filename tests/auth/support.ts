import type { Page } from '@playwright/test'

export async function signIn(page: Page, user: string, password = 'Sample123') {
  await page.getByRole('textbox').first().fill(user)
  await page.getByRole('textbox', { name: 'Password' }).fill(password)
  await page.keyboard.press('Enter')
}

/** The captcha is a drawing; its characters stand in it as text. */
export async function copyCaptcha(page: Page) {
  const button = page.getByRole('button', { name: 'Show other characters' })
  const address = (await button.locator('img').getAttribute('src'))!
  const drawing = await (await page.request.get(address)).text()
  const characters = [...drawing.matchAll(/>(\w)<\/text>/g)].map(([, letter]) => letter)
  await page.getByLabel('Characters in the picture').fill(characters.join(''))
}
