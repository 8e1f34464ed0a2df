/*
 * Shared steps for the sign-up tests: finding fields, filling in the account and the channel, and
 * reading the mail. They act on whatever page is open and never navigate, so the caller must have
 * reached the right step first.
 */
import type { Page } from '@playwright/test'
import type { TestWorld } from '../../support/world'

/**
 * The match is exact because labels contain one another: `E-mail address` would also find `New
 * e-mail address`.
 */
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
export const next = (page: Page) => page.getByRole('button', { name: 'Next', exact: true })
export const accept = (page: Page) => page.locator('.terms-box .el-checkbox__inner').click()

/** The kit's select lies over its own input. */
export async function choose(page: Page, list: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: list }).click({ force: true })
  await page.getByRole('option', { name: option }).click()
}

export async function fillAccount(page: Page, username: string, email = `${username}@mail.example`) {
  await field(page, 'First name').fill('Ash')
  await field(page, 'Last name').fill("O'Brien")
  await field(page, 'Username').fill(username)
  await field(page, 'E-mail address').fill(email)
  await field(page, 'Password').fill('walnut4!')
}

/**
 * Throws when there is no letter yet, so wait for a sign on the page that one was sent.
 */
export const lastLetter = async (world: TestWorld) => (await world.letters())[0]!

/** Fills the first step; gives back the link from the mail, which opens the next one. */
export async function signUp(page: Page, world: TestWorld) {
  await fillAccount(page, 'ash')
  await accept(page)
  await next(page).click()
  // This heading shows that the form went through; reading the mail earlier could find no letter.
  await page.getByRole('heading', { name: 'Confirm your e-mail address' }).waitFor()
  return (await lastLetter(world)).link!
}

export async function fillChannel(page: Page, picture: 'Logo' | 'Picture') {
  await page.getByLabel(picture).setInputFiles('sandbox/files/banner-audio.png')
  await page.locator('.picture-box img').waitFor()
  await choose(page, 'Categories', 'Beauty')
  // The list stays open after a choice and could cover what comes next, so it is closed and its
  // disappearance awaited.
  await page.keyboard.press('Escape')
  await page.getByRole('option', { name: 'Beauty' }).waitFor({ state: 'hidden' })
}
