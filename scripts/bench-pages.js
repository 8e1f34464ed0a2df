// Prints how soon a big brand's dashboard and report are complete, how long a list takes to answer a filter, its
// proof of work included, how evenly it scrolls, and how long a big table takes to draw.
import { chromium, devices } from '@playwright/test'
import { build, preview } from 'vite'
import { chromiumPath } from './chromium.js'

const FILTERS = 40
const outDir = '.cache/site-bench'
// The build names the portals' hosts with their port.
const port = Number((process.env.PORT ??= '4174'))
await build({ mode: 'test', logLevel: 'error', build: { outDir } })
const server = await preview({ build: { outDir }, preview: { port } })
const browser = await chromium.launch({ executablePath: chromiumPath })
const ascending = (a, b) => a - b
/**
 * The value at a share of the sorted list, rounded down to an index: of 20 times, 0.5 takes the
 * tenth smallest, and 1 takes the longest. It sorts the caller's list in place and needs at least
 * one entry.
 */
const at = (list, share) => list.sort(ascending)[Math.floor((list.length - 1) * share)].toFixed(0)

/**
 * Each call opens a context of its own. The request and the page share that context's cookies, so
 * the session posted here is the one that the page uses.
 */
async function signIn(user, options) {
  const context = await browser.newContext({ ...options, baseURL: `http://localhost:${port}` })
  await context.request.post('/sandbox/session', { data: { user } })
  return context.newPage()
}

const dashboard = await signIn('nora', { viewport: { width: 1440, height: 900 } })
const visits = []
for (let visit = 0; visit < 5; visit++) {
  await dashboard.goto('/brand/dashboard')
  // Two charts alone are not enough: other parts of the page may still be marked busy.
  const isComplete = () =>
    document.querySelectorAll('.chart .echarts svg').length === 2 &&
    !document.querySelector('main [aria-busy=true]')
  await dashboard.waitForFunction(isComplete, undefined, { polling: 'raf' })
  // The page's clock starts with its navigation, so this is the whole time since then, loading
  // included.
  visits.push(await dashboard.evaluate(() => Math.round(performance.now())))
}
console.log(`dashboard with 300 partners and 50,000 orders complete after ${visits.join(', ')} ms`)

const toYear = Math.floor(Date.now() / 1000)
// Local storage belongs to the origin, so it is written while a page of the site is open, and
// before the navigation that is to find the page size of 100.
await dashboard.evaluate(() => localStorage.setItem('11842-global-info', '{"reportPageSize":100}'))
// 364 days back and today itself make 365 days.
await dashboard.goto(`/brand/reports/performance?start_date=${toYear - 364 * 86_400}&end_date=${toYear}`)
await dashboard.locator('tr.is-total').waitFor()
await dashboard.getByRole('button', { name: 'Arrange by' }).click()
/**
 * The clock runs inside the page, so the round trips between this script and the browser stay out
 * of the figure.
 */
const byPublisher = await dashboard.getByRole('treeitem', { name: 'Publisher' }).evaluate(async (option) => {
  const start = performance.now()
  option.click()
  // Waits for 100 rows that can be opened and for the end of loading, since either can come first.
  while (document.querySelectorAll('.opener').length < 100 || document.querySelector('main [aria-busy=true]'))
    await new Promise(requestAnimationFrame)
  return Math.round(performance.now() - start)
})
console.log(`report of a year by publisher, 100 rows, complete after ${byPublisher} ms`)

await dashboard.goto('/brand/reports/transaction')
await dashboard.locator('.pager .size').click()
const [drawn, ticked] = await dashboard.getByRole('option', { name: '100' }).evaluate(async (option) => {
  // An animation frame's callback runs before the browser paints. The timeout set within it fires
  // afterwards, so the time includes layout and paint.
  const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
  const start = performance.now()
  option.click()
  while (document.querySelectorAll('.orders tbody tr').length < 100) await painted()
  const shown = performance.now()
  document.querySelector('.orders thead input').click()
  await painted()
  // Two spans that meet at `shown`: from the click to the drawn rows, and from there to the
  // painted ticks.
  return [shown - start, performance.now() - shown].map(Math.round)
})
console.log(`100 orders drawn after ${drawn} ms, ticked in ${ticked} ms`)

// An empty list of hidden columns shows them all, which the count of cells below relies on.
await dashboard.evaluate(() => localStorage.setItem('brand_proposal_mgmt_columns_v1', '{"hiddenCols":[]}'))
await dashboard.goto('/brand/campaign/proposal-management')
await dashboard.locator('.pager .size').click()
const proposals = await dashboard.getByRole('option', { name: '100' }).evaluate(async (option) => {
  const start = performance.now()
  option.click()
  // 100 rows of 25 columns are 2,500 cells; fewer would leave this loop waiting for ever.
  while (document.querySelectorAll('tbody td').length < 100 * 25) await new Promise(requestAnimationFrame)
  await new Promise((painted) => setTimeout(painted))
  return performance.now() - start
})
console.log(`100 proposals with 25 columns drawn ${proposals.toFixed(0)} ms after the click`)

await dashboard.goto('/brand/ai-center/growth')
await dashboard.locator('.chart .echarts svg').waitFor()
console.log(
  `AI growth page complete after ${await dashboard.evaluate(() => Math.round(performance.now()))} ms`,
)
await dashboard.goto('/brand/ai-center/ai-publisher-insight')
// nth counts from 0, so this is the third chart.
await dashboard.locator('.chart .echarts svg').nth(2).waitFor()
const halfYear = await dashboard.getByText('Last 180 Days').evaluate(async (period) => {
  const start = performance.now()
  period.click()
  // Waits for one paint before the first look, because the page may not be marked busy yet right
  // after the click; a plain while loop could end at once.
  do await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  while (document.querySelector('main [aria-busy=true]'))
  return performance.now() - start
})
console.log(`media insights complete at 180 days ${halfYear.toFixed(0)} ms after the click`)
await dashboard.goto('/brand/ai-center/affiliate-health')
await dashboard.locator('.chart .echarts svg').nth(1).waitFor()
const exportStart = performance.now()
// The wait for the download starts together with the click, so that a quick download is not
// missed.
await Promise.all([
  dashboard.waitForEvent('download'),
  dashboard.getByRole('button', { name: 'Export PDF' }).click(),
])
console.log(`AI report saved as a PDF after ${Math.round(performance.now() - exportStart)} ms`)

await dashboard.goto('/brand/partners/publisher-discovery')
await dashboard.locator('.pager .size').click()
await dashboard.getByRole('option', { name: '50' }).click()
// The fiftieth row shows that the larger page has arrived, so its loading does not run into the
// measurement below.
await dashboard.locator('tbody tr').nth(49).waitFor()
await dashboard.getByRole('button', { name: 'Filters' }).click()
await dashboard.locator('.filter-panel').getByRole('button', { name: 'Categories' }).click()
await dashboard.locator('.filter-panel').getByText('Leisure').click()
const applied = await dashboard.getByRole('button', { name: 'Apply' }).evaluate(async (apply) => {
  const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
  const start = performance.now()
  apply.click()
  do await painted()
  while (document.querySelector('main [aria-busy=true]'))
  return performance.now() - start
})
console.log(`50 publishers drawn ${applied.toFixed(0)} ms after Apply, its 500 ms of waiting included`)
await dashboard.getByRole('button', { name: 'AI search' }).click()
await dashboard.getByText('100% match').waitFor()
const reasoning = await dashboard.getByRole('button', { name: /^Blogs about/ }).evaluate(async (example) => {
  let longest = 0
  // Browsers report a long task only from 50 ms on. If none was reported, `longest` stays 0 and is
  // printed as "under 50". The observer is in place before the click so that it sees the first
  // tasks too.
  new PerformanceObserver((tasks) => {
    longest = Math.max(longest, ...tasks.getEntries().map(({ duration }) => duration))
  }).observe({ type: 'longtask' })
  example.click()
  while (document.querySelectorAll('.thinking li').length < 4) await new Promise(requestAnimationFrame)
  return longest
})
console.log(`longest task while the reasoning streams: ${reasoning ? reasoning.toFixed(0) : 'under 50'} ms`)
await dashboard.context().close()

const letter = await signIn('nora', { viewport: { width: 1440, height: 900 } })
// Fills the sandbox with recipients before the page opens; the reset further down takes them away
// again for the measurements that follow.
await letter.request.get('/a/outside/fill_recipients')
await letter.goto('/brand/newsLetters/sentBox/create')
await letter.getByRole('button', { name: 'Add recipients' }).click()
const recipientTicks = await letter.locator('.el-drawer.open .el-drawer__body').evaluate(async (drawer) => {
  const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
  const boxes = drawer.getElementsByTagName('input')
  // The scroll is written as an argument so that it happens before the wait; `painted` itself
  // ignores it. `boxes` is a live collection, so its length grows as further recipients load.
  while (boxes.length < 1020) await painted(drawer.scrollTo(0, 1e7))
  const times = []
  // Starts at the box with index 1000, so at least 1,000 others are already drawn when a tick is
  // timed.
  for (let nth = 1000; nth < 1020; nth++) {
    const start = performance.now()
    boxes[nth].click()
    await painted()
    times.push(performance.now() - start)
  }
  return times
})
console.log(`a tick among 1,000 recipients: median ${at(recipientTicks, 0.5)} ms`)
// Sent before the context closes, since the request goes through it.
await letter.request.post('/sandbox/reset', { data: {} })
await letter.context().close()

const widgets = await signIn('nora', { viewport: { width: 1440, height: 900 } })
await widgets.goto('/brand/widgets?only=DataTable')
const draws = await widgets
  .getByRole('button', { name: '100 rows of 30 columns' })
  .evaluate(async (button) => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    const times = []
    // The button draws the big table and the small one in turn.
    for (let press = 0; press < 18; press++) {
      const start = performance.now()
      button.click()
      await painted()
      // 100 rows of 30 columns are 3,000 cells, so the presses that draw the small table are left
      // out: 18 presses give 9 times.
      if (document.querySelectorAll('tbody td').length >= 3000) times.push(performance.now() - start)
    }
    return times
  })
// The first draw is read before `at` sorts the list; the other way round, it would be the
// shortest.
console.log(
  `table of 100 rows and 30 columns drawn in ${draws[0].toFixed(0)} ms, then median ${at(draws, 0.5)} ms`,
)

await widgets.goto('/brand/widgets?only=VirtualScrollList')
const jumps = await widgets
  .locator('.scroller')
  .first()
  .evaluate(async (list) => {
    const times = []
    for (let step = 1; step <= 80; step++) {
      const start = performance.now()
      // Goes down in 80 equal jumps: step 40 lands halfway. The browser limits the last ones to
      // the furthest position that can be scrolled to.
      list.scrollTop = (list.scrollHeight * step) / 80
      await new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
      times.push(performance.now() - start)
    }
    return times
  })
console.log(`dragging through 10,000 rows: median frame ${at(jumps, 0.5)} ms, longest ${at(jumps, 1)} ms`)
await widgets.context().close()

const products = await signIn('ida', { viewport: { width: 1440, height: 900 } })
await products.goto('/partner/products/list')
await products.getByText('10 a page').first().click()
await products.getByRole('option', { name: '50 a page' }).click()
await products.getByRole('article').nth(49).waitFor()
await products.getByRole('button', { name: 'Brand', exact: true }).click()
const grids = await products
  .getByRole('option', { name: 'Hollin & Rye', exact: true })
  .evaluate(async (brand) => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    // The second card's text tells that the list has changed. Each press must therefore change
    // that card, or the loop below does not end.
    const second = () => document.querySelectorAll('article')[1].textContent
    const times = []
    for (let press = 0; press < 20; press++) {
      const before = second()
      const start = performance.now()
      brand.click()
      while (second() === before) await painted()
      times.push(performance.now() - start)
    }
    return times
  })
console.log(`from a filter to 50 drawn products: median ${at(grids, 0.5)} ms`)

await products.request.get('/a/outside/fill_amazon_offers')
let offerPages = 0
// Listens before the navigation so that the first page of offers counts as well.
products.on('response', (response) => response.url().includes('amazon_datafeed/search_all') && offerPages++)
await products.goto('/partner/amazon-offers')
// Scrolls far beyond the end once a frame, which keeps asking for the next page. 60 answers make
// the 3,000 offers, at 50 an answer.
while (offerPages < 60)
  await products.evaluate(() => new Promise((done) => requestAnimationFrame(() => done(scrollTo(0, 1e7)))))
const offerFrames = await products.evaluate(async () => {
  const nextFrame = () => new Promise(requestAnimationFrame)
  const times = []
  // Frames are timed by the timestamps that the browser hands to their callbacks, so a dropped
  // frame shows up as a longer gap. 300 frames of 60 pixels scroll up 18,000 pixels.
  for (let before = await nextFrame(); times.length < 300;) {
    scrollBy(0, -60)
    const now = await nextFrame()
    times.push(now - before)
    before = now
  }
  return times
})
console.log(
  `scrolling 3,000 Amazon offers: median frame ${at(offerFrames, 0.5)} ms, longest ${at(offerFrames, 1)} ms`,
)

await products.goto('/partner/ai/search?keywords=Tell me at length')
const replyFrames = await products
  .getByRole('button', { name: 'Search', exact: true })
  .evaluate(async (button) => {
    const nextFrame = () => new Promise(requestAnimationFrame)
    const times = []
    button.click()
    // The button is disabled while the reply comes in, so frames are counted until it can be
    // pressed again. It has to be disabled by the first frame, or no time is taken.
    for (let before = await nextFrame(); button.disabled;) {
      const now = await nextFrame()
      times.push(now - before)
      before = now
    }
    return times
  })
console.log(
  `a reply of 2,000 pieces: median frame ${at(replyFrames, 0.5)} ms, longest ${at(replyFrames, 1)} ms`,
)
await products.context().close()

const portal = await browser.newPage({ viewport: { width: 1440, height: 900 } })
const firstCards = []
for (let visit = 0; visit < 5; visit++) {
  // Goes on as soon as the navigation is committed, so that the watch for the first card does not
  // have to wait for the page's load event.
  await portal.goto(`http://zelto.localhost:${port}/offers?aid=100`, { waitUntil: 'commit' })
  await portal.waitForFunction(() => document.querySelector('article'), undefined, { polling: 'raf' })
  firstCards.push(await portal.evaluate(() => Math.round(performance.now())))
}
console.log(`a portal's first cards after ${firstCards.join(', ')} ms`)
// A page opened straight from the browser has a context of its own, which closes with it.
await portal.close()

const report = await signIn('ida', { viewport: { width: 1440, height: 900 } })
// The early start date takes in the partner's whole history, as the page has to fill with 50 rows.
await report.goto('/partner/reports/performance?startdate=2000-01-01')
await report.locator('.qx-strip > button').click()
await report.getByRole('table', { name: 'Transactions' }).waitFor()
await report.locator('.pager .size').click()
const drawnAfter = await report.getByRole('option', { name: '50 a page' }).evaluate(async (option) => {
  const start = performance.now()
  option.click()
  // 50 rows of 32 columns are 1,600 cells.
  while (document.querySelectorAll('tbody td').length < 50 * 32) await new Promise(requestAnimationFrame)
  await new Promise((done) => setTimeout(done))
  return performance.now() - start
})
console.log(`50 transactions with 32 columns drawn ${drawnAfter.toFixed(0)} ms after the click`)
await report.context().close()

const rules = await signIn('priya', { viewport: { width: 1440, height: 900 } })
await rules.goto('/brand/program/product-feed')
await rules.getByRole('button', { name: 'Amazon rules' }).click()
await rules.getByRole('button', { name: 'ASINs to leave out' }).click()
const pasted = await rules.getByRole('textbox', { name: 'ASINs to leave out' }).evaluate(async (box) => {
  const start = performance.now()
  // Gives B100000000 to B100004999, each ten characters long and none twice.
  box.value = Array.from({ length: 5000 }, (_, nth) => `B${100_000_000 + nth}`).join('\n')
  // Setting a value from a script fires no event, so the input and the Enter key are sent by hand.
  // The key event bubbles so that listeners further up hear it too.
  box.dispatchEvent(new Event('input'))
  box.dispatchEvent(new KeyboardEvent('keyup', { key: 'Enter', bubbles: true }))
  while (!box.closest('.asins').querySelector('.tag')) await new Promise(requestAnimationFrame)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return performance.now() - start
})
console.log(`5,000 pasted ASINs shown as tags after ${pasted.toFixed(0)} ms`)

await rules.request.get('/a/outside/fill_eligible_partners')
const promotions = rules
await promotions.goto('/brand/campaign/amazon-promotions-v2')
const editor = promotions.getByRole('dialog')
/**
 * Opens the editor on a copy of the code and waits for the first partner. It runs twice: once to
 * save a copy, then to open one again for the Selected tab.
 */
const copyCode = async () => {
  await promotions.getByRole('row', { name: 'B0FENUS047' }).first().getByTitle('Copy').last().click()
  await editor.locator('.picker .line').first().waitFor()
}
await copyCode()
await editor.getByText('Select All Eligible Partner').click()
const saving = performance.now()
await editor.getByRole('button', { name: 'Save Promotion' }).click()
// A button named with a number from 2000 to 2999 is the sign that the promotion is saved.
await promotions.getByRole('button', { name: /^2\d{3}$/ }).waitFor()
const savedAfter = performance.now() - saving
await copyCode()
const selected = await editor.getByText(/^Selected/).evaluate(async (tab) => {
  const start = performance.now()
  tab.click()
  while (!document.querySelector('.picker .scroller li')) await new Promise(requestAnimationFrame)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return performance.now() - start
})
console.log(
  `a promo code for all of 2,000 partners saved and listed after ${savedAfter.toFixed(0)} ms, its Selected tab drawn in ${selected.toFixed(0)} ms`,
)
await promotions.context().close()

const seller = await signIn('priya', { viewport: { width: 1440, height: 900 } })
// Lets the real answer through but repeats its campaigns up to 100. With three of them, row 4
// copies the second. The new ids from 0 to 99 keep the copies distinct, and the answer must hold
// at least one campaign.
await seller.route('**/amazon_acc_v2/list*', async (route) => {
  const json = await (await route.fetch()).json()
  const { data } = json.data
  json.data.data = Array.from({ length: 100 }, (_, id) => ({ ...data[id % data.length], id }))
  await route.fulfill({ json })
})
// Waits until the network is idle, so that the time below is for drawing and not for loading the
// list.
await seller.goto('/brand/campaign/acc/campaign', { waitUntil: 'networkidle' })
const listView = seller.locator('.el-segmented').getByText('Campaigns')
const campaignsDrawn = await listView.evaluate(async (view) => {
  const start = performance.now()
  view.click()
  while (document.querySelectorAll('tbody tr').length < 100) await new Promise(requestAnimationFrame)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return performance.now() - start
})
console.log(`100 Creator Connections campaigns drawn in ${campaignsDrawn.toFixed(0)} ms`)
await seller.context().close()

const chat = await signIn('nora', { viewport: { width: 1440, height: 900 } })
await chat.goto('/brand/dashboard?modal=chat&chatuid=40318')
const prepends = await chat.getByRole('button', { name: 'Earlier messages' }).evaluate(async (button) => {
  const list = button.closest('ol')
  const times = []
  // Loads older pages until 1,200 messages are shown, but keeps only the times from 1,000 on, as
  // the figure is about a long conversation.
  while (list.children.length < 1200) {
    const before = list.children.length
    const start = performance.now()
    button.click()
    while (list.children.length === before) await new Promise(requestAnimationFrame)
    if (before >= 1000) times.push(performance.now() - start)
  }
  return times
})
console.log(`an older page in front of 1,000 messages: median ${at(prepends, 0.5)} ms, its request included`)
await chat.context().close()

const people = await signIn('nora', { viewport: { width: 1440, height: 900 } })
await people.goto('/brand/partners/my-partners-influencer')
await people.getByRole('combobox', { name: /page/i }).press('Enter')
const fifty = await people.getByRole('option', { name: /^50/ }).evaluate(async (option) => {
  const start = performance.now()
  option.click()
  while (document.querySelectorAll('tbody tr').length < 50) await new Promise(requestAnimationFrame)
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  return Math.round(performance.now() - start)
})
console.log(`50 influencers with their posts drawn after ${fifty} ms, their request included`)
await people.context().close()

const bulk = await signIn('nora', { viewport: { width: 1440, height: 900 } })
await bulk.goto('/brand/partners/bulk-invites')
await bulk.getByRole('button', { name: 'Invite people' }).click()
await bulk.getByText('Upload a file').click()
/**
 * With the header line these rows make a CSV file in memory, so nothing is written to disk.
 */
const guests = Array.from({ length: 1000 }, (_, nth) => `Guest ${nth},guest${nth}@guests.example`)
await bulk.getByLabel('Choose a CSV file').setInputFiles({
  name: 'guests.csv',
  mimeType: 'text/csv',
  buffer: Buffer.from(['name,email', ...guests].join('\n')),
})
// The whole file has to be read in before typing is timed beside it.
await bulk.getByText('1000 of 1000').waitFor()
await bulk.getByText('Type addresses').click()
const keys = await bulk.getByRole('textbox', { name: 'Subject' }).evaluate(async (box) => {
  const times = []
  while (times.length < 40) {
    const start = performance.now()
    // Each turn adds one letter and reports it with an input event, as a key press would, then
    // waits for the paint.
    box.value += 'a'
    box.dispatchEvent(new Event('input'))
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    times.push(performance.now() - start)
  }
  return times
})
console.log(`a key typed beside 1,000 recipients: median ${at(keys, 0.5)} ms`)
await bulk.context().close()

const campaigns = await signIn('marta', { viewport: { width: 1440, height: 900 } })
await campaigns.request.get('/a/outside/fill_campaigns')
await campaigns.goto('/partner/campaign/list?tab=all')
await campaigns.getByRole('article').first().waitFor()
const appends = await campaigns.evaluate(async () => {
  const cards = document.getElementsByTagName('article')
  const times = []
  // Stops at 209 cards, or earlier when the marker for further pages is gone.
  while (cards.length < 209 && document.querySelector('main .end')) {
    const before = cards.length
    const start = performance.now()
    // Scrolls again in every frame because the page's height may change while the next cards load.
    while (cards.length === before) {
      scrollTo(0, document.body.scrollHeight)
      await new Promise(requestAnimationFrame)
    }
    times.push(performance.now() - start)
  }
  // Only the last page is reported, as it is added to the longest list. Without any added page
  // there would be no time to print.
  return { count: cards.length, last: times.at(-1) }
})
console.log(`a further page of campaigns, ${appends.count} cards shown: ${appends.last.toFixed(0)} ms`)
await campaigns.context().close()

async function openList(options, pageSize) {
  const page = await signIn('ida', options)
  const stored = JSON.stringify({ page_size: pageSize })
  // An init script runs before the page's own scripts, so the stored page size is there at the
  // first load, without opening the site beforehand.
  await page.addInitScript((text) => localStorage.setItem('all_brands_page_search', text), stored)
  await page.goto('/partner/brands/all')
  await page.getByRole('article').first().waitFor()
  return page
}

const page = await openList({ viewport: { width: 1440, height: 900 } }, 10)
/**
 * The function runs in the browser and cannot see this script's constants, so FILTERS is handed
 * over as `count`.
 */
const times = await page.evaluate(async (count) => {
  const nextFrame = () => new Promise(requestAnimationFrame)
  const first = () => document.querySelector('article h2')?.textContent
  const kinds = document.querySelectorAll('[role=radiogroup] input')
  const times = []
  for (let i = 1; i <= count; i++) {
    const before = first()
    const start = performance.now()
    // Goes round the three kinds as 1, 2, 0, 1, so that no press repeats the one before it.
    kinds[i % 3].click()
    // While the list is empty there is no heading, which must not pass for a new first brand.
    while (!first() || first() === before) await nextFrame()
    times.push(performance.now() - start)
  }
  return times
}, FILTERS)
console.log(`${FILTERS} filters: median ${at(times, 0.5)} ms, 9 in 10 within ${at(times, 0.9)} ms`)

/**
 * The viewport comes after the device's settings and replaces theirs.
 */
const phone = await openList({ ...devices['Pixel 7'], viewport: { width: 390, height: 844 } }, 50)
await phone.evaluate(() => {
  // Kept on the window because the scroll is driven from outside: this call returns at once, the
  // recording goes on, and a later call reads the list.
  window.frames_ = []
  let last = performance.now()
  const note = (now) => {
    window.frames_.push(now - last)
    last = now
    requestAnimationFrame(note)
  }
  requestAnimationFrame(note)
})
const devtools = await phone.context().newCDPSession(phone)
/**
 * A negative distance scrolls down. 4,000 pixels at 2,500 a second take 1.6 seconds.
 */
const finger = { x: 200, y: 600, yDistance: -4000, speed: 2500, gestureSourceType: 'touch' }
await devtools.send('Input.synthesizeScrollGesture', finger)
/**
 * Leaves out the first two gaps; the very first is counted from the start of the recording, not
 * from a frame.
 */
const frames = await phone.evaluate(() => window.frames_.slice(2))
console.log(
  `${frames.length} frames on a phone with 50 brands: median ${at(frames, 0.5)} ms, 99 in 100 within ${at(frames, 0.99)} ms`,
)
await browser.close()
await server.close()
