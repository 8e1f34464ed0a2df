/*
 * Times the brand's partner pages as a signed-in user: a filter over 50 publishers, the longest
 * task during a streamed reasoning, a table grown to 50 influencers, and typing beside 1,000
 * recipients. Each journey prepares its page through Playwright, then clicks and watches the DOM
 * from inside the page. The waits depend on row counts and on class and ARIA names in the markup,
 * so a change there can leave a loop waiting for good.
 */
import { note, signIn } from '../browser.js'

export async function discovery() {
  const page = await signIn('nora')
  await page.goto('/brand/partners/publisher-discovery')
  await page.locator('.pager .size').click()
  await page.getByRole('option', { name: '50' }).click()
  await page.locator('tbody tr').nth(49).waitFor()
  await page.getByRole('button', { name: 'Filters' }).click()
  await page.locator('.filter-panel').getByRole('button', { name: 'Categories' }).click()
  await page.locator('.filter-panel').getByText('Leisure').click()
  const applied = await page.getByRole('button', { name: 'Apply' }).evaluate(async (apply) => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    const start = performance.now()
    apply.click()
    // One paint passes before the first look: straight after the click nothing may be marked busy
    // yet, and the loop would end too early.
    do await painted()
    while (document.querySelector('main [aria-busy=true]'))
    return performance.now() - start
  })
  note('filter of 50 publishers, 500 ms of waiting included', applied)
  await page.getByRole('button', { name: 'AI search' }).click()
  await page.getByText('100% match').waitFor()
  const reasoning = await page.getByRole('button', { name: /^Blogs about/ }).evaluate(async (example) => {
    let longest = 0
    // Observes before the click, so that no early task is missed. Browsers report only tasks of 50
    // ms or more as long, hence a result of 0 means that none reached that.
    new PerformanceObserver((tasks) => {
      longest = Math.max(longest, ...tasks.getEntries().map(({ duration }) => duration))
    }).observe({ type: 'longtask' })
    example.click()
    // The fourth item of the reasoning ends the measurement, not the end of the whole reply.
    while (document.querySelectorAll('.thinking li').length < 4) await new Promise(requestAnimationFrame)
    return longest
  })
  note('longest task while a reasoning streams (0: under 50)', reasoning)
}

export async function influencers() {
  const page = await signIn('nora')
  await page.goto('/brand/partners/my-partners-influencer')
  await page.getByRole('combobox', { name: /page/i }).press('Enter')
  const fifty = await page.getByRole('option', { name: /^50/ }).evaluate(async (option) => {
    const start = performance.now()
    option.click()
    while (document.querySelectorAll('tbody tr').length < 50) await new Promise(requestAnimationFrame)
    // The rows exist by now; one more frame and a timeout let their painting count too.
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    return performance.now() - start
  })
  note('50 influencers with their posts', fifty)
}

export async function bulkInvites() {
  const page = await signIn('nora')
  await page.goto('/brand/partners/bulk-invites')
  await page.getByRole('button', { name: 'Invite people' }).click()
  await page.getByText('Upload a file').click()
  // Guests 0 to 999, one line each. With the heading the file has 1,001 lines, and the page must
  // count 1,000 people before the typing starts.
  const guests = Array.from({ length: 1000 }, (_, nth) => `Guest ${nth},guest${nth}@guests.example`)
  await page.getByLabel('Choose a CSV file').setInputFiles({
    name: 'guests.csv',
    mimeType: 'text/csv',
    buffer: Buffer.from(['name,email', ...guests].join('\n')),
  })
  await page.getByText('1000 of 1000').waitFor()
  await page.getByText('Type addresses').click()
  const keys = await page.getByRole('textbox', { name: 'Subject' }).evaluate(async (box) => {
    const times = []
    while (times.length < 40) {
      const start = performance.now()
      // Setting the value from a script fires no event, so the input event is sent by hand to make
      // the page react as it would to a key. The subject grows by one letter in each of the 40
      // rounds.
      box.value += 'a'
      box.dispatchEvent(new Event('input'))
      await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
      times.push(performance.now() - start)
    }
    return times
  })
  note('key typed beside 1,000 recipients', keys)
}
