import type { Locator, Page } from '@playwright/test'

export { box, dialog, press } from '../creatives/support'
export { downloaded } from './promotions/support'

export const amount = (text: string) => Number(text.replace(/[^\d.]/g, ''))
export const total = (texts: string[]) => texts.reduce((sum, text) => sum + amount(text), 0)
export const rowWith = (page: Page, text: string) =>
  page.locator('tbody tr').filter({ hasText: text }).first()

export const csv = (name: string, ...lines: string[]) => ({
  name,
  mimeType: 'text/csv',
  buffer: Buffer.from(lines.join('\n')),
})

/** The texts under a table's head. */
export const column = (table: Locator, head: string) =>
  table.evaluate((element: HTMLTableElement, name) => {
    const place = [...element.tHead!.rows[0]!.cells].findIndex((cell) => cell.textContent.trim() === name)
    return [...element.tBodies[0]!.rows].map((row) => row.cells[place]!.textContent.trim())
  }, head)
