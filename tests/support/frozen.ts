import { setTimeout as pause } from 'node:timers/promises'
import type { BrowserContext, Page } from '@playwright/test'
import { drawn } from './traffic'

const PATIENCE_MS = 5000

/** A refusal is an answer too: the page may have gone elsewhere meanwhile. */
const isAnswered = (question: Promise<unknown>) =>
  Promise.race([question.catch(() => {}).then(() => true), pause(PATIENCE_MS, false)])

/** The pages that a tab has asked for and that haven't begun to come: until then it answers as little as a frozen one. */
async function awaitedPages(page: Page) {
  const asked = (await page.requests()).filter((request) => request.isNavigationRequest())
  const haveCome = await Promise.all(asked.map((request) => isAnswered(request.response())))
  return asked.filter((_, nth) => !haveCome[nth]).map((request) => request.url())
}

/**
 * Which pages have stopped: they leave no picture and no trace of their own. The time that the browser's processes
 * spend in a second tells whether a script runs on for ever or the browser itself waits.
 */
export async function frozenPages(context: BrowserContext) {
  const frozen: string[] = []
  for (const page of context.pages()) {
    if (await isAnswered(drawn(page))) continue
    const hasScript = await isAnswered(page.evaluate(() => true))
    const awaited = (await awaitedPages(page)).map((url) => `, waits for ${url} to begin`)
    frozen.push(
      `${page.url()} ${hasScript ? 'runs scripts but draws nothing' : 'runs no script'}${awaited.join('')}`,
    )
  }
  if (!frozen.length) return frozen

  const browser = await context.browser()!.newBrowserCDPSession()
  const processes = async () => (await browser.send('SystemInfo.getProcessInfo')).processInfo
  const before = new Map((await processes()).map(({ id, cpuTime }) => [id, cpuTime]))
  await pause(1000)
  const busy = (await processes()).map(
    ({ id, type, cpuTime }) => `${type} ${(cpuTime - (before.get(id) ?? cpuTime)).toFixed(2)} s`,
  )
  return [...frozen, `busy within a second: ${busy.join(', ')}`]
}
