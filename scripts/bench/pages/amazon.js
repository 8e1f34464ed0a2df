/*
 * Times three heavy screens for the same user: a large paste of ASINs, a promo code for many
 * partners and a long list of campaigns. Waits inside the page poll once per frame for the
 * expected elements and then let one more paint pass, so drawing counts too. Saving is timed from
 * Node instead, and so includes Playwright's own round trips.
 */
import { note, signIn } from '../browser.js'

export async function rulesAndPromotions() {
  const page = await signIn('priya')
  await page.goto('/brand/program/product-feed')
  await page.getByRole('button', { name: 'Amazon rules' }).click()
  await page.getByRole('button', { name: 'ASINs to leave out' }).click()
  const pasted = await page.getByRole('textbox', { name: 'ASINs to leave out' }).evaluate(async (box) => {
    const start = performance.now()
    // Setting the value at once keeps typing out of the figure. The codes run from B100000000 to
    // B100004999, all different.
    box.value = Array.from({ length: 5000 }, (_, nth) => `B${100_000_000 + nth}`).join('\n')
    box.dispatchEvent(new Event('input'))
    box.dispatchEvent(new KeyboardEvent('keyup', { key: 'Enter', bubbles: true }))
    while (!box.closest('.asins').querySelector('.tag')) await new Promise(requestAnimationFrame)
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    return performance.now() - start
  })
  note('5,000 pasted ASINs shown as tags', pasted)

  // This request comes before the page is opened, so that its first load can already find the
  // partners.
  await page.request.get('/a/outside/fill_eligible_partners')
  await page.goto('/brand/campaign/amazon-promotions-v2')
  const editor = page.getByRole('dialog')
  // Opens the editor from the row and returns once the picker has a line. It is used twice: to
  // make the code, then to look at its Selected tab.
  const copyCode = async () => {
    await page.getByRole('row', { name: 'B0FENUS047' }).first().getByTitle('Copy').last().click()
    await editor.locator('.picker .line').first().waitFor()
  }
  await copyCode()
  await editor.getByText('Select All Eligible Partner').click()
  const saving = performance.now()
  await editor.getByRole('button', { name: 'Save Promotion' }).click()
  // The new code counts as listed once a button reads 2000 to 2999.
  await page.getByRole('button', { name: /^2\d{3}$/ }).waitFor()
  // Taken before the editor opens again, which would otherwise add to the time.
  const savedAfter = performance.now() - saving
  await copyCode()
  const selected = await editor.getByText(/^Selected/).evaluate(async (tab) => {
    const start = performance.now()
    tab.click()
    while (!document.querySelector('.picker .scroller li')) await new Promise(requestAnimationFrame)
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    return performance.now() - start
  })
  note('promo code for 2,000 partners saved and listed', savedAfter)
  note('… its Selected tab', selected)
}

export async function creatorConnections() {
  const page = await signIn('priya')
  // The route has to stand before the page loads. It keeps the real answer and swaps only its
  // rows.
  await page.route('**/amazon_acc_v2/list*', async (route) => {
    const json = await (await route.fetch()).json()
    const { data } = json.data
    // Rows repeat to make 100, each with its own id: with 20 real ones, the row of id 45 copies
    // number 5.
    json.data.data = Array.from({ length: 100 }, (_, id) => ({ ...data[id % data.length], id }))
    await route.fulfill({ json })
  })
  await page.goto('/brand/campaign/acc/campaign', { waitUntil: 'networkidle' })
  const listView = page.locator('.el-segmented').getByText('Campaigns')
  const campaignsDrawn = await listView.evaluate(async (view) => {
    const start = performance.now()
    view.click()
    while (document.querySelectorAll('tbody tr').length < 100) await new Promise(requestAnimationFrame)
    await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    return performance.now() - start
  })
  note('100 Creator Connections campaigns', campaignsDrawn)
}
