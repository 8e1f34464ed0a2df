/*
 * Makes files in memory and hands them to a file chooser.
 */
import type { Locator } from '@playwright/test'

export const file = (name: string, content: string | Buffer = name) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.from(content),
})

export async function choose(button: Locator, ...files: ReturnType<typeof file>[]) {
  // Listening starts before the click, or the chooser's event could be missed.
  const chooser = button.page().waitForEvent('filechooser')
  await button.click()
  await (await chooser).setFiles(files)
}
