/*
 * Times two long lists, the proposals table switching to 100 rows and the campaign cards growing
 * as the page scrolls. Both watch the number of elements in the document to tell when the new rows
 * or cards are there.
 */
import { note, signIn } from '../browser.js'

export async function sentProposals() {
  const page = await signIn('nora')
  await page.goto('/brand/dashboard')
  // Storage belongs to an origin, so a page of the site has to be open before this can be written,
  // and the table's page is loaded only afterwards.
  await page.evaluate(() => localStorage.setItem('brand_proposal_mgmt_columns_v1', '{"hiddenCols":[]}'))
  await page.goto('/brand/campaign/proposal-management')
  await page.locator('.pager .size').click()
  const proposals = await page.getByRole('option', { name: '100' }).evaluate(async (option) => {
    const start = performance.now()
    option.click()
    // The table is complete at 100 × 25 = 2,500 cells, so a change in its columns needs a new
    // number here.
    while (document.querySelectorAll('tbody td').length < 100 * 25) await new Promise(requestAnimationFrame)
    await new Promise((painted) => setTimeout(painted))
    return performance.now() - start
  })
  note('100 proposals of 25 columns', proposals)
}

export async function campaignList() {
  const page = await signIn('marta')
  await page.request.get('/a/outside/fill_campaigns')
  await page.goto('/partner/campaign/list?tab=all')
  await page.getByRole('article').first().waitFor()
  const appends = await page.evaluate(async () => {
    // This collection is live: its length grows with the page, without another query.
    const cards = document.getElementsByTagName('article')
    const times = []
    while (cards.length < 209 && document.querySelector('main .end')) {
      const before = cards.length
      const start = performance.now()
      while (cards.length === before) {
        scrollTo(0, document.body.scrollHeight)
        await new Promise(requestAnimationFrame)
      }
      times.push(performance.now() - start)
    }
    // Only the last page is reported, as it is added to the longest list.
    return { count: cards.length, last: times.at(-1) }
  })
  note(`further page of campaigns, then ${appends.count}`, appends.last)
}
