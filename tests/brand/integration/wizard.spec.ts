/*
 * Takes the set-up wizard through its three main courses: a website, an Amazon store and a mobile
 * app. Each course opens the wizard from the settings, proves the connection on a page in another
 * tab, and returns to finish. That other page has to be answered before the wizard checks again,
 * as the verdict depends on what was done there. The tests end on the tracking card or on the
 * requests that made the set-up live.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { choose, dialog, fill, open, press, said, save } from '../account/support'
import { answer, next, pick, setups, tabOf } from './support'

test('a new shop proves its tracking and goes live', async ({ page, world }) => {
  const todo = page.getByText('Connect your shop, so that orders can be tracked')
  await page.goto('/a/new_shop/enter')
  // The failure is set before the settings open, so that the card has to offer another try.
  await world.fault('user/checkOrderConnected', { mode: 'error', times: 1 })
  await todo.click()
  await press(setups(page), 'Try again')
  await press(setups(page), 'Set up')
  await expect(next(page)).toBeDisabled()
  await expectAccessible(page, '.el-dialog')
  await pick(page, 'Website code')

  const guide = await tabOf(page, () => page.getByRole('link', { name: 'Tracking guide (English)' }).click())
  await expect(guide.locator('svg')).toContainText('Reports the order with qxtid')
  await guide.close()
  await next(page).click()

  await choose(page, 'Currency', 'EUR')
  // Just above 100, so the form itself refuses it before the server is involved.
  await fill(page, { 'Default commission': '100.01' })
  await press(page, 'Save and continue')
  await expect(said(page, 'This value is not valid')).toBeVisible()
  await fill(page, { 'Default commission': '9.5' })
  // Answers only the save that contains the commission, and lets other requests to the same action
  // through. The refusal is made in the browser, so nothing of that save reaches the server.
  await page.route(/updateMerchantInfo/, (route) =>
    route.request().postData()!.includes('default_commission')
      ? route.fulfill({ json: { code: 1, message: 'Too low' } })
      : route.fallback(),
  )
  await press(page, 'Save and continue')
  await expect(said(page, 'Too low')).toBeVisible()
  // Removes the interception, or the next save would be refused again.
  await page.unrouteAll()
  await press(page, 'Save and continue')
  await expect(dialog(page)).toContainText('Step 1: Open your shop')

  await world.fault('user/checkOrderConnected', { mode: 'error', times: 1 })
  await press(page, 'Check now')
  // The failed check has to be over before the button is pressed again.
  await world.settled()
  await press(page, 'Check now')
  await expect(dialog(page)).toContainText('No test order was found')

  // Each round places one order and checks it. Only the complete one may open the way to the next
  // step; for the other two, enabled is false and Next must be disabled.
  for (const [order, verdict, isGood] of [
    ['Place an order that lacks a SKU', 'is incomplete', false],
    ['Place an order in another currency', "not in your programme's currency", false],
    ['Place a complete order', 'is complete', true],
  ] as const) {
    // Works from the inside out: the press opens the tab, and answer places the order there and
    // closes it before the check.
    await answer(await tabOf(page, () => press(page, 'Start a new test')), order)
    await press(page, 'Check now')
    await expect(dialog(page)).toContainText(verdict)
    await expect(next(page)).toBeEnabled({ enabled: isGood })
  }
  await expectAccessible(page, '.el-dialog')
  await next(page).click()
  await world.fault('user/do_test_order_connect', { mode: 'refuse', message: 'Not now', times: 1 })
  // Leaving at this point asks whether to go live instead of just closing. The refusal keeps the
  // question open, so the same button can be pressed again.
  await page.keyboard.press('Escape')
  const question = page.getByRole('dialog', { name: 'not live yet' })
  await press(question, 'Go live')
  await expect(said(page, 'Not now')).toBeVisible()
  await press(question, 'Go live')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect((await world.log('user/do_test_order_connect')).at(-1)!.input).toEqual({
    from_type: 'quillanderix',
    cost_type: 'cps',
    app_type: 'website',
  })
  await expect(setups(page)).toContainText('www.pipkin.example')
  await expect(page.getByRole('region', { name: 'Programme status' })).toContainText('Active')

  await page.goto('/brand/dashboard')
  // A hidden entry proves nothing until the list has been read again, so a second request is
  // awaited first.
  await expect.poll(async () => (await world.log('account/todo_list')).length).toBeGreaterThan(1)
  await world.settled()
  await expect(todo).toBeHidden()

  // The new shop's id isn't known beforehand, so it is read from a logged header and used to look
  // at the shop from another account.
  const bid = (await world.log('user/trackUrl'))[0]!.headers['bg-target-brand-id']
  await world.signIn('ida')
  const offered = await page.request.get(`/a/brand/brand_track_setup?bid=${bid}`)
  expect(await offered.json()).toMatchObject({ data: { cps: [{ show_name: 'www.pipkin.example' }] } })
})

test('an Amazon authorisation that was broken off is continued', async ({ page, world, context }) => {
  const POLL = 'amazon/ads_auth_rotation'
  // Counts the polls since the log was last cleared, which is why the log is emptied before each
  // measurement.
  const polls = async () => (await world.log(POLL)).length
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  // Installed before the page is opened, so its timers can be moved forward without waiting.
  await page.clock.install()
  await world.signIn('lou')
  await open(page, 'program-settings?openAuthSetup=true')
  await pick(page, 'Amazon')
  // The parameter that opened the wizard must be gone, or a reload would open it again.
  await expect(page).toHaveURL(/program-settings$/)
  await choose(page, 'Region', 'Europe')

  await answer(await tabOf(page, () => press(page, 'Go to Amazon')), 'Allow without a profile')
  await expect(dialog(page)).toContainText('No profile found')
  await press(page, 'OK')

  // A slow poll is waited for, not overtaken.
  await world.clearLog()
  const slow = await world.hold(POLL)
  await press(page, 'Copy the link')
  await expect(said(page, 'Copied!')).toBeVisible()
  await slow.arrived()
  // Seven seconds pass with the first poll unanswered, and the count must still be 1.
  await page.clock.fastForward(7000)
  await expectAccessible(page, '.el-dialog')
  expect(await polls()).toBe(1)
  await slow.release()

  // The link has to be read before the wizard is closed and used afterwards: it stands for an
  // authorisation that is completed elsewhere.
  const link = await page.evaluate(() => navigator.clipboard.readText())
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await world.settled()
  await world.clearLog()
  // With the wizard closed, 20 seconds must not bring a single poll, and neither may the approval
  // that follows.
  await page.clock.fastForward(20_000)
  const tab = await context.newPage()
  await tab.goto(link)
  await answer(tab, 'Allow')
  expect(await polls()).toBe(0)

  // After the reload, the wizard has to take up the approval given in the meantime.
  await page.reload()
  await expect(setups(page).getByRole('img')).toBeVisible()
  await press(setups(page), 'Set up')
  await press(page, 'Continue')
  await expect(page.getByRole('radio', { name: /agency/ })).toBeDisabled()
  await expect(page.getByRole('radio', { name: /Region DE Type seller/ })).toBeChecked()
  await next(page).click()
  await save(page, 'Finish')
  await expect(setups(page)).toContainText('Seller: Lowen Optics | Seller ID: A2Q13517')
  await expect(setups(page).locator('.qx-dot')).toBeHidden()

  // A further store begins at the authorisation, and goes straight through.
  await press(setups(page), 'Add')
  await choose(page, 'Region', 'Far East')
  await answer(await tabOf(page, () => press(page, 'Go to Amazon')), 'Allow')
  await next(page).click()
  await page.getByRole('radio', { name: /Region AU/ }).check()
  // Having begun at the authorisation, this run has no earlier step to return to.
  await expect(page.getByRole('button', { name: 'Previous' })).toBeHidden()
  await next(page).click()
  await expect(dialog(page)).toContainText('The tracking is set up')
  await page.keyboard.press('Escape')
  await expect(setups(page)).toContainText('Amazon AU')
})

test('an app is connected for orders, and again for installs', async ({ page, world, context }) => {
  const link = 'https://app.adjust.example/abc'
  // Opens the test link in a tab of its own, does there what the button says, and then checks and
  // goes live. It expects the wizard to stand at the test step.
  async function prove(button: string, row: string) {
    const testLink = dialog(page).getByRole('link', { name: 'test link' })
    const tab = await context.newPage()
    await tab.goto((await testLink.getAttribute('href'))!)
    await answer(tab, button)
    await press(page, 'Check now')
    await expect(dialog(page).getByRole('table')).toContainText(row)
    await next(page).click()
    await save(page, 'Go live')
  }
  await world.signIn('felix')
  await open(page, 'program-settings')
  await press(setups(page), 'Add')
  await expect(dialog(page).getByRole('radio')).toHaveCount(9)
  // Each pick also presses Next, so the loop walks through three steps in order.
  for (const name of ['Mobile App', 'CPS', 'Adjust']) await pick(page, name)
  // The event token has five characters here and is refused; abc123 has the six required.
  await fill(page, { 'App ID': 'id42', 'Click attribution link': link, 'Event token': 'abc12' })
  await next(page).click()
  await expect(said(page, 'Please enter a 6-digit token')).toBeVisible()
  await fill(page, { 'Event token': 'abc123' })
  await next(page).click()
  await prove('Place a complete order', 'BOWL-01')

  await press(setups(page), 'Add')
  for (const name of ['Mobile App', 'CPI']) await pick(page, name)
  // The second run isn't asked to pick this, as it is already selected.
  await expect(page.getByRole('radio', { name: 'Adjust' })).toBeChecked()
  await next(page).click()
  await fill(page, { 'App ID': 'id42', 'Click attribution link': link })
  await next(page).click()
  await prove('Install the app', 'id42')

  await expect(setups(page)).toContainText('id42 (CPI)')
  const app = { from_type: 'adjust', app_type: 'app', app_id: 'id42', jump_url: link }
  // Both entries share the app's data. The one for installs must have no event token, which the
  // exact comparison enforces.
  expect((await world.log('user/do_test_order_connect')).map(({ input }) => input)).toEqual([
    { ...app, cost_type: 'cps', event_token: 'abc123' },
    { ...app, cost_type: 'cpi' },
  ])
})
