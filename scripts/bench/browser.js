import { chromium } from '@playwright/test'
import { chromiumPath } from '../chromium.js'

// The build names the portals' hosts with their port.
export const port = Number((process.env.PORT ??= '4174'))
export const browser = await chromium.launch({ executablePath: chromiumPath })

export const figures = []

/** Puts one time in ms, or the times of several tries, into the table. */
export function note(what, times) {
  const sorted = [times].flat().sort((a, b) => a - b)
  const at = (share) => Number(sorted[Math.floor((sorted.length - 1) * share)].toPrecision(3))
  figures.push({ what, median: at(0.5), '9 in 10': at(0.9), longest: at(1), tries: sorted.length })
}

export async function visit(options = { viewport: { width: 1440, height: 900 } }) {
  const context = await browser.newContext({ ...options, baseURL: `http://localhost:${port}` })
  return context.newPage()
}

export async function signIn(user, options) {
  const page = await visit(options)
  await page.request.post('/sandbox/session', { data: { user } })
  return page
}
