import { chromium } from '@playwright/test'
import { chromiumPath } from '../chromium.js'

// The build names the portals' hosts with their port.
export const port = Number((process.env.PORT ??= '4174'))
export const browser = await chromium.launch({ executablePath: chromiumPath })

/** The time that this share of them doesn't pass. */
export const at = (times, share) =>
  times.sort((a, b) => a - b)[Math.floor((times.length - 1) * share)].toFixed(0)

export async function visit(options = { viewport: { width: 1440, height: 900 } }) {
  const context = await browser.newContext({ ...options, baseURL: `http://localhost:${port}` })
  return context.newPage()
}

export async function signIn(user, options) {
  const page = await visit(options)
  await page.request.post('/sandbox/session', { data: { user } })
  return page
}
