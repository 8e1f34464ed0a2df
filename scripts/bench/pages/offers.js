/*
 * Times the partner's offer pages in a browser: a brand filter over a grid, a long scroll, the
 * frames while an AI reply comes, and a portal's first cards. Playwright brings the page to the
 * point of interest, and the timing loops then run inside the page, so that no round trip to the
 * browser counts in them. The lists of milliseconds go to note with a label.
 */
import { note, port, signIn, visit } from '../browser.js'

export async function offers() {
  const page = await signIn('ida')
  await page.goto('/partner/products/list')
  await page.getByText('10 a page').first().click()
  await page.getByRole('option', { name: '50 a page' }).click()
  await page.getByRole('article').nth(49).waitFor()
  await page.getByRole('button', { name: 'Brand', exact: true }).click()
  const grids = await page
    .getByRole('option', { name: 'Hollin & Rye', exact: true })
    .evaluate(async (brand) => {
      // A timeout set within a frame callback runs after that frame's work, so the drawing counts
      // too.
      const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
      const second = () => document.querySelectorAll('article')[1].textContent
      const times = []
      for (let press = 0; press < 20; press++) {
        const before = second()
        const start = performance.now()
        brand.click()
        // Each press has to change the second card's text, or this loop never ends.
        while (second() === before) await painted()
        times.push(performance.now() - start)
      }
      return times
    })
  note('filter of 50 products', grids)

  await page.request.get('/a/outside/fill_amazon_offers')
  let offerPages = 0
  // Listens before the page opens, so that the first response counts as well.
  page.on('response', (response) => response.url().includes('amazon_datafeed/search_all') && offerPages++)
  await page.goto('/partner/amazon-offers')
  // Each jump to the bottom calls for more; 60 responses for 3,000 offers make 50 in each.
  while (offerPages < 60)
    await page.evaluate(() => new Promise((done) => requestAnimationFrame(() => done(scrollTo(0, 1e7)))))
  const offerFrames = await page.evaluate(async () => {
    const nextFrame = () => new Promise(requestAnimationFrame)
    const times = []
    // Scrolls up from the bottom, 300 frames of 60 pixels, 18,000 in all. The frame's own
    // timestamp resolves the promise, so the differences are the gaps between frames.
    for (let before = await nextFrame(); times.length < 300;) {
      scrollBy(0, -60)
      const now = await nextFrame()
      times.push(now - before)
      before = now
    }
    return times
  })
  note('frame while 3,000 Amazon offers scroll', offerFrames)

  await page.goto('/partner/ai/search?keywords=Tell me at length')
  const replyFrames = await page
    .getByRole('button', { name: 'Search', exact: true })
    .evaluate(async (button) => {
      const nextFrame = () => new Promise(requestAnimationFrame)
      const times = []
      button.click()
      // The button stays disabled while the reply runs, which bounds the measurement.
      for (let before = await nextFrame(); button.disabled;) {
        const now = await nextFrame()
        times.push(now - before)
        before = now
      }
      return times
    })
  note('frame while a reply of 2,000 pieces comes', replyFrames)
}

export async function portal() {
  const page = await visit()
  const firstCards = []
  for (let nth = 0; nth < 5; nth++) {
    await page.goto(`http://zelto.localhost:${port}/offers?aid=100`, { waitUntil: 'commit' })
    await page.waitForFunction(() => document.querySelector('article'), undefined, { polling: 'raf' })
    // The page's clock starts at its navigation, so the reading itself is the time taken.
    firstCards.push(await page.evaluate(() => performance.now()))
  }
  note("portal's first cards, opened cold", firstCards)
}
