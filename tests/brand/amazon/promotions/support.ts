import type { Download, Locator, Page } from '@playwright/test'
import { readSheet } from 'read-excel-file/node'
import writeExcelFile from 'write-excel-file/node'
import { press } from '../../creatives/support'

export { box, choose, dialog, press } from '../../creatives/support'

export const agree = (page: Page, button = 'Confirm') => press(page.locator('.el-message-box'), button)

export async function typeDay(within: Locator, field: string | RegExp, day: string, time?: string) {
  const input = within.getByRole('combobox', { name: field })
  await input.fill(day)
  await input.press('Tab')
  if (time) await input.locator('xpath=ancestor::*[@class="day-and-time"]').locator('[type=time]').fill(time)
}

export async function downloaded(page: Page, link: Locator) {
  const download = page.waitForEvent('download')
  await link.click()
  return download
}
export const rowsOf = async (download: Download) => readSheet(await download.path())

/** Uploads the dialog's template with its example row once for each ASIN. */
export async function uploadTemplate(within: Locator, link: string, asins: string[]) {
  const address = await within.getByRole('link', { name: link }).getAttribute('href')
  const [head, example] = await readSheet(await (await within.page().request.get(address!)).body())
  const rows = [head!, ...asins.map((asin) => [asin, ...example!.slice(1)])] as string[][]
  const buffer = await writeExcelFile(rows).toBuffer()
  await within
    .locator('[type=file]')
    .setInputFiles({ name: 'spring.xlsx', mimeType: 'application/octet-stream', buffer })
  await within.getByText('spring.xlsx').waitFor()
}
