import { gzipSync } from 'node:zlib'
import type { Page } from '@playwright/test'
import { expect, test } from '../support/world'

/** In KB of compressed script and style. */
const FIRST_VIEW = 150
const FURTHER_PAGE = 60

/** Sums what the browser loads that it didn't have yet. */
function weigh(page: Page) {
  const files: string[] = []
  const known = new Set<string>()
  page.on('response', (response) => {
    const name = new URL(response.url()).pathname
    if (!/\.(js|css)$/.test(name) || known.has(name)) return
    known.add(name)
    files.push(name)
  })
  // Asked for anew: the browser forgets what a page loaded once it is left.
  async function weighFile(name: string) {
    const file = await page.request.get(name)
    return { name, kb: gzipSync(await file.body()).length / 1024 }
  }
  return async () => {
    const loaded = await Promise.all(files.splice(0).map(weighFile))
    const largest = loaded.sort((a, b) => b.kb - a.kb).slice(0, 12)
    return {
      kb: loaded.reduce((sum, { kb }) => sum + kb, 0),
      why: largest.map(({ name, kb }) => `${kb.toFixed(1)} ${name}`).join('\n'),
    }
  }
}

for (const address of ['/brand/login', '/partner/login']) {
  test(`the first view of ${address} stays small`, async ({ page }) => {
    const weight = weigh(page)
    await page.goto(address, { waitUntil: 'networkidle' })
    await expect(page.getByRole('textbox').first()).toBeVisible()
    const { kb, why } = await weight()
    console.log(`${address}: ${kb.toFixed(0)} KB`)
    expect(kb, why).toBeLessThan(FIRST_VIEW)
  })
}

test('further pages load little', async ({ page, world }) => {
  test.slow()
  const weight = weigh(page)
  const added: { address: string; kb: number }[] = []
  for (const [user, start] of [
    ['nora', '/brand/dashboard'],
    ['ida', '/partner/dashboard'],
  ] as const) {
    await world.signIn(user)
    await page.goto(start, { waitUntil: 'networkidle' })
    await weight()
    const links = await page
      .locator('nav a')
      .evaluateAll((all: HTMLAnchorElement[]) => all.map(({ href }) => href))
    for (const address of new Set(
      links.filter((href) => /\/(brand|partner)\//.test(href) && !href.endsWith(start)),
    )) {
      await page.goto(address, { waitUntil: 'networkidle' })
      added.push({ address, kb: (await weight()).kb })
    }
  }
  added.sort((a, b) => a.kb - b.kb)
  const median = added[Math.floor(added.length / 2)]!.kb
  console.log(`${added.length} further pages: median ${median.toFixed(0)} KB`)
  expect(median, added.map(({ address, kb }) => `${kb.toFixed(0)} ${address}`).join('\n')).toBeLessThan(
    FURTHER_PAGE,
  )
})
