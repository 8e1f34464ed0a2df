import { gzipSync } from 'node:zlib'
import { expect, test } from '../support/world'

const BUDGET_KB = 150

for (const address of ['/brand/login', '/partner/login']) {
  test(`the first view of ${address} stays small`, async ({ page }) => {
    const sizes: { file: string; kb: number }[] = []
    page.on('response', async (response) => {
      if (!['script', 'stylesheet'].includes(response.request().resourceType())) return
      const kb = gzipSync(await response.body()).length / 1024
      sizes.push({ file: new URL(response.url()).pathname, kb })
    })
    await page.goto(address, { waitUntil: 'networkidle' })
    await expect(page.getByRole('textbox').first()).toBeVisible()

    const total = sizes.reduce((sum, { kb }) => sum + kb, 0)
    const largest = sizes.sort((a, b) => b.kb - a.kb).slice(0, 12)
    console.log(`${address}: ${total.toFixed(1)} KB`)
    expect(total, largest.map(({ file, kb }) => `${kb.toFixed(1)} ${file}`).join('\n')).toBeLessThan(
      BUDGET_KB,
    )
  })
}
