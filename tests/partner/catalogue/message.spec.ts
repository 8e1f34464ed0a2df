/*
 * Writes to two brands from two tabs of one browser and checks in the letters sent that neither
 * message went astray. `writeTo` opens the message dialog and returns the brand's name, which then
 * goes into the text that `send` fills in, so each letter can be matched to its brand.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../../support/world'
import { names } from './support'

/** Opens the application to one of the new brands, and from there a message. */
async function writeTo(page: Page, place: number) {
  await page.goto('/partner/brands/news')
  // Read before the click, because the dialog that opens is found by this name.
  const brand = (await names(page).nth(place).textContent())!
  await page.getByRole('article').nth(place).getByRole('button', { name: 'Apply' }).click()
  await page.getByRole('dialog', { name: brand }).getByRole('button', { name: 'Message' }).click()
  return brand
}

async function send(page: Page, text: string) {
  const dialog = page.getByRole('dialog', { name: 'Write to the brand' })
  await dialog.getByRole('textbox', { name: 'Title' }).fill('Samples')
  await dialog.getByRole('textbox', { name: 'Message' }).fill(text)
  await dialog.getByRole('button', { name: 'Send' }).click()
  return dialog
}

test('messages from two tabs each reach the brand they were written to', async ({ page, context, world }) => {
  await world.signIn('ida')
  const other = await context.newPage()
  const first = await writeTo(page, 0)
  // Both dialogs are open before either message is sent. If the tabs shared one notion of the
  // current brand, the first message would go to the second brand.
  const second = await writeTo(other, 1)

  await world.fault('message/send', { mode: 'refuse', message: 'The brand is on holiday', times: 1 })
  const dialog = await send(page, `For ${first}`)
  await expect(page.getByText('The brand is on holiday')).toBeVisible()
  // Only the button is pressed again, so the title and text must have outlived the refusal.
  await dialog.getByRole('button', { name: 'Send' }).click()
  await expect(page.getByText('Sent', { exact: true })).toBeVisible()
  await send(other, `For ${second}`)
  await expect(other.getByText('Sent', { exact: true })).toBeVisible()

  // "Hollin & Rye", for example, becomes "hollinrye": after lowering the case, whatever is not a
  // letter from a to z is dropped.
  const address = (brand: string) => `partners@www.${brand.toLowerCase().replace(/[^a-z]+/g, '')}.example`
  // The newest letter comes first. Arrays are compared by place and length, so a third letter
  // would fail too.
  expect(await world.letters()).toMatchObject([
    { to: address(second), body: `For ${second}` },
    { to: address(first), body: `For ${first}` },
  ])
})
