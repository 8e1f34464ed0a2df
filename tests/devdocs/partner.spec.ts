/*
 * Drives the partner tools pages in a browser against a sandboxed server, which the world fixture
 * signs into, makes fail on request and asks for its log. The tests follow tokens from masked
 * display to clipboard, a postback from trial to deletion, the bookmark script, and the viewers of
 * operations. Each test signs in first, since what a page offers depends on the account. Later
 * steps rest on earlier ones, such as a token kept for comparison or a saved row that is then
 * edited.
 */
import { press, said } from '../brand/account/support'
import { expect, test } from '../support/world'
import { choose, copied, tick } from './support'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

test('tokens are masked, copied whole and applied for, by those who may', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/tools')
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Transaction API')
  await choose(page, page.getByRole('combobox', { name: 'Select a channel' }), 'QX00070001')
  await press(page, 'Copy Token')
  // Copying takes a moment, so the clipboard is polled until it holds 32 word characters, which
  // the masked form with its asterisks can't match.
  await expect.poll(() => copied(page)).toMatch(/^\w{32}$/)
  const token = await copied(page)
  await expect(page.locator('main')).not.toContainText(token)

  await page.goto('/partner/tools/get_coupon_api')
  // A locator is looked up anew at each use, so this one also finds the channel's row on the token
  // page opened later.
  const row = page.getByRole('row', { name: /QX00070001/ })
  await press(row, 'Apply')
  await expect(row).toContainText('Pending')
  // Visiting this address does the approving: the row reads Pending before it and Approved after.
  await page.goto('/a/outside/approve_coupon_tokens')
  await page.goto('/partner/accounts/token_manage')
  // The same token is still on the clipboard from the first page. Without emptying it the next
  // poll would pass even if Copy did nothing.
  await page.evaluate(() => navigator.clipboard.writeText(''))
  await press(row, 'Copy')
  await expect.poll(() => copied(page)).toBe(token)
  await press(page, 'Coupon Token')
  await expect(row).toContainText(/\w{3}\*{4}\w{3}\s*Approved/)
  await press(row, 'Copy')
  // The lookahead refuses the first token, which stays on the clipboard until the new copy lands.
  // The poll thus waits for a different one.
  await expect.poll(() => copied(page)).toMatch(new RegExp(`^(?!${token})\\w{32}$`))

  await world.signIn('petra')
  await page.goto('/partner/tools/monetization_api')
  await expect(page.getByRole('group', { name: 'XML' })).toContainText('<avg_payout>')
  await expect(page.locator('main')).not.toContainText('monthly_visits')
  await page.goto('/partner/tools/payment_summary_api')
  await page.getByRole('main').getByText('Payment details API').click()
  await expect(page.getByRole('group', { name: 'XML' })).toContainText('<sign_id>')
  await expect(page.locator('main')).not.toContainText('payment_currency')

  await world.signIn('lena')
  await page.goto('/partner/tools/monetization_api')
  await expect(page).toHaveURL(/404/)
  await page.goto('/partner/accounts/token_manage')
  await expect(page.getByText('Your account may not do this').first()).toBeVisible()
})

test('a postback is tested, saved, edited and deleted', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/tools/postback')
  await press(page, 'Add postback URL')
  await page.getByLabel('Link', { exact: true }).fill('https://kitchen.example/back')
  await choose(page, page.getByRole('combobox', { name: 'Channels' }), /QX00070002/)
  await page.getByRole('combobox', { name: 'Brands' }).fill('e')
  // The options are named by digits alone, and two are picked so that the saved row can be checked
  // for numbers joined by a comma.
  for (const place of [0, 1]) await page.getByRole('option', { name: /^\d+$/ }).nth(place).click()
  await page.keyboard.press('Escape')
  for (const status of ['All', 'Approved', 'Rejected']) await tick(page, status)
  await press(page, 'Add sale_comm')
  await page.getByLabel('Parameter name: sale_comm').fill('payout')

  await press(page, 'Test')
  await press(page.getByRole('dialog'), 'Test')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // An array must match in length too, so exactly one trial was sent.
  expect(await world.letters()).toMatchObject([
    { to: 'https://kitchen.example/back', subject: 'Postback by POST', body: 'payout=5.14' },
  ])
  expect(await world.log('postback/saving')).toEqual([])

  // One refusal is enough: the same form, still filled in, is saved by the second press.
  await world.fault('postback/saving', { mode: 'refuse', message: 'Not now', times: 1 })
  await press(page, 'Save')
  await expect(said(page, 'Not now')).toBeVisible()
  await press(page, 'Save')
  const row = page.getByRole('row', { name: /payout=sale_comm/ })
  await expect(row).toContainText(/QX00070002.*\d+,\d+/)

  await world.fault('postback/getinfo', { mode: 'refuse', times: 1 })
  await press(row, 'Edit')
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible()
  // A form whose values didn't load offers no Save, or blanks could replace the stored postback.
  await expect(page.getByRole('button', { name: 'Save' })).toHaveCount(0)
  await press(page, 'Try again')
  await expect(page.getByLabel('Parameter name: sale_comm')).toHaveValue('payout')
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2)
  await press(page, 'Cancel')
  await press(row, 'Delete')
  await press(page.getByRole('dialog'), 'Delete')
  await expect(said(page, 'deleted')).toBeVisible()
  await expect(row).toHaveCount(0)
})

test('the bookmark carries any tracking code', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/tools/bookmark')
  await choose(page, page.getByRole('combobox', { name: 'Select a channel' }), 'QX00070002')
  const address = await page.getByRole('link', { name: 'Quillanderix Link Generator' }).getAttribute('href')
  await page.goto('/sandbox')
  // The link's address is a script, and assigning it runs it in the page that is open, hence the
  // visit to the sandbox page first.
  await page.evaluate((href) => location.assign(href!), address)
  await expect(page.locator('output')).toContainText(/_TRACK: \w{12}'"%22\s+_ISVT: false/)
})

test('each viewer shows its own operations, runs no markup and tries without the session', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  // The real answer is fetched and passed on with just its description changed, so the viewer
  // still gets a complete document.
  await page.route('**/amazon_api', async (route) => {
    const response = await route.fetch()
    const json = await response.json()
    json.info.description = 'Framed <iframe srcdoc="<script>parent.document.title=1</script>"></iframe>'
    await route.fulfill({ response, json })
  })
  await page.goto('/partner/tools/amazon-api')
  const viewer = page.locator('rapi-doc')
  // Seeing the text first proves that the description was drawn; a count of no frames would
  // otherwise pass on an empty viewer.
  await expect(viewer.getByText('Framed')).toBeVisible()
  await expect(viewer.locator('iframe')).toHaveCount(0)

  await page.route(/get_walmart_api_doc/, (route) => route.abort())
  await page.goto('/partner/tools/walmart-api')
  await expect(page.getByText("This didn't load")).toBeVisible()
  await page.unroute(/get_walmart_api_doc/)
  await press(page, 'Try again')
  await viewer.getByText('List Walmart products').first().click()
  await expect(viewer.getByText('List Amazon products')).toHaveCount(0)
  // The wait begins before the click, since a quick request could be over before a later wait
  // started.
  const tried = page.waitForRequest(/op=get_walmart_products/)
  await viewer
    .getByRole('button', { name: /^(try|send|execute)/i })
    .first()
    .click()
  // allHeaders includes the cookie header, which the plain headers call leaves out.
  expect(await (await tried).allHeaders()).not.toHaveProperty('cookie')
})
