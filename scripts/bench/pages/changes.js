import { note, signIn } from '../browser.js'

const SLOWEST = 3

/** From a press on a link of the menu until that page stands with all its answers. */
async function changes(user, start) {
  const page = await signIn(user)
  await page.goto(start)
  await page.locator('nav a').first().waitFor()
  const pages = await page.evaluate(async () => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    const waits = '[aria-busy=true], .qx-bone, .loading, .el-loading-mask'
    const isWaiting = () => [...document.querySelectorAll(waits)].some((sign) => sign.checkVisibility())
    const links = () => [...document.querySelectorAll('nav a[href*="/brand/"], nav a[href*="/partner/"]')]
    const paths = [...new Set(links().map(({ pathname }) => pathname))]
    const times = {}
    // The first round loads the code, as resting on a link does, and makes the sample records.
    for (const round of ['first', 'second'])
      for (const path of paths) {
        const link = links().find(({ pathname }) => pathname === path)
        if (!link || location.pathname === path) continue
        const before = location.href
        const start = performance.now()
        link.click()
        while (location.href === before) await painted()
        do await painted()
        while (isWaiting())
        if (round === 'second') times[path] = performance.now() - start
      }
    return times
  })
  const slowestFirst = Object.entries(pages).sort(([, a], [, b]) => b - a)
  note(`${user} changes between ${slowestFirst.length} pages`, Object.values(pages))
  for (const [path, time] of slowestFirst.slice(0, SLOWEST)) note(`… to ${path}`, time)
}

export const brandPages = () => changes('nora', '/brand/dashboard')
export const partnerPages = () => changes('ida', '/partner/dashboard')
