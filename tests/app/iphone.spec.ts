/*
 * Follows the app on an iPhone through sign-in, notifications, exports and failed starts. `phone`
 * answers the plugin calls and `world` steers the server's replies and logs its requests. Steps
 * set one of the two, let the page react to a restart, a notice or a tap, and then read the
 * address, a log or the phone's store. Later steps build on tokens, badges and registrations that
 * earlier ones left, so their order matters. A restart empties the log of plugin calls, so counts
 * of these run from the last start.
 */
import { expect } from '../support/world'
import { test, userAgents } from './shell'
import { button, content, firstBanner, longPress, pull, signInToApp, tabs } from './support'

test.use({ userAgent: userAgents.ios })

/**
 * Serves both to count the prompts in the phone's log and to refuse them, so it must match the
 * call's name exactly.
 */
const PROMPT = 'BiometricAuthNative.internalAuthenticate'

test('@phone a partner stays signed in behind the fingerprint', async ({ page, world, phone, context }) => {
  await phone.restart()
  await button(page, 'Publisher').tap()
  await expect(page).toHaveURL('/partner/login')
  await signInToApp(page, 'ida', 'Enable')
  await expect.poll(() => phone.keeps('biometric_enabled')).toBe(true)
  await expect(tabs(page)).toBeVisible()

  // Cookies and web storage go, while `phone.secure` lives outside the page and stays. Reaching
  // the dashboard after the restart therefore rests on the token kept there.
  await context.clearCookies()
  await page.evaluate(() => [localStorage.clear(), sessionStorage.clear()])
  await phone.restart()
  await expect(page).toHaveURL('/partner/dashboard')
  await expect.poll(() => phone.calls('SplashScreen.hide')).toEqual([{ fadeOutDuration: 300 }])
  expect(phone.calls(PROMPT)).toHaveLength(1)
  expect(phone.calls('StatusBar.setStyle').at(-1)).toEqual({ style: 'LIGHT' })

  // Requests still under way from the last start would otherwise land in the emptied log and spoil
  // the check for no `user/userInfo` below.
  await world.settled()
  await world.clearLog()
  // The refusal holds until `refused.clear()`, so it also meets the direct visit to the dashboard,
  // which loads the page anew without a restart.
  phone.refused.set(PROMPT, 'Cancelled')
  await phone.restart()
  await expect(page).toHaveURL('/partner/login')
  await page.goto('/partner/dashboard')
  await expect(page).toHaveURL('/partner/login')
  expect(await world.log('user/userInfo')).toEqual([])

  phone.refused.clear()
  // A single failing answer sends the user to the login but must not cost the stored token. The
  // expired session further down is the contrast: there the token has to go.
  await world.fault('user/userInfo', { mode: 'error', times: 1 })
  await phone.restart()
  await expect(page).toHaveURL('/partner/login')
  expect(phone.keeps('partner_auth_token')).toBe(true)

  await world.expire()
  await phone.restart()
  await expect(page).toHaveURL('/partner/login')
  expect(phone.keeps('partner_auth_token')).toBe(false)

  await page.getByText('I agree to').tap({ position: { x: 8, y: 8 } })
  await button(page, /Apple/).tap()
  await expect(page).toHaveURL('/partner/dashboard')
})

test('@phone notifications count, and lead to their brand and page', async ({ page, world, phone }) => {
  // Gives the input of each registration so far. The log is not cleared in this test, so the
  // expected length grows from 1 to 2 to 3, and index 3 at the end is the fourth.
  const registered = async () => (await world.log('user/device_register')).map(({ input }) => input)
  const toBrand = (bid: string) => phone.tapNotification({ route_name: 'my_partners', bid })
  await phone.restart()
  await signInToApp(page, 'nora')
  await expect.poll(() => phone.badge).toBeGreaterThan(0)
  await expect
    .poll(registered)
    .toEqual([{ device_token: 'this-phone', platform: 'ios', app_version: '2.4.0', language: 'en' }])

  // The server knows nothing of this notice, and would take it back.
  await world.settled()
  await world.fault('message/stats', { mode: 'refuse' })
  // Read after the server is settled and refusing, so that the only thing left to move the badge
  // is the notice sent next.
  const unread = phone.badge
  await phone.send('pushNotificationReceived', {
    title: 'New',
    body: 'Ida applied',
    data: { route_name: 'appNotifications' },
  })
  await expect.poll(() => phone.badge).toBe(unread + 1)
  await page.getByText('Ida applied').tap()
  await button(page, /Mark all/).tap()
  await expect.poll(() => phone.badge).toBeLessThan(unread)
  // Here the badge is set to the number sent, not raised by one, and the notice must not show up
  // in the list: "Hush" is looked for there later.
  await phone.send('pushNotificationReceived', { body: 'Hush', badge: 77, data: { push_type: 'BADGE_SYNC' } })
  await expect.poll(() => phone.badge).toBe(77)
  await world.mend()

  // Only the first request is refused, so the same notification fails once with the server's words
  // and leads to the brand's page when tapped again.
  await world.fault('user/myPermission', { mode: 'refuse', message: 'Not yours', times: 1 })
  await toBrand('11843')
  await expect(page.getByText('Not yours')).toBeVisible()
  await expect(page).toHaveURL('/brand/notifications')
  expect(await page.getByText('Hush').count()).toBe(0)
  await toBrand('11843')
  await expect(page).toHaveURL(/\/brand\/partners\//)
  await phone.tapNotification({ route_name: 'publisher_detail' })
  await expect(page.getByText('This page is not available in the App')).toBeVisible()

  await button(page, 'Your account, Hollin & Rye Europe').tap()
  await button(page, 'Log out').tap()
  await expect(page).toHaveURL('/brand/login')
  // Code 0 shows that the server accepted the withdrawal, so it was sent while the session still
  // counted.
  expect(await world.log('user/device_unregister')).toMatchObject([{ code: 0 }])
  expect(phone.calls('GoogleAuth.signOut')).toHaveLength(1)
  await expect.poll(() => [phone.badge, phone.keeps('auth_token')]).toEqual([0, false])

  // Tapped while nobody is signed in: the wanted page has to be remembered through the login and
  // opened afterwards.
  await phone.tapNotification({ v: 1, action: { type: 'route', route_name: 'login-info' } })
  await signInToApp(page, 'nora')
  await expect(page).toHaveURL(/login-info$/)
  await expect.poll(registered).toHaveLength(2)
  // The sign-in above answered "Not now", so the switch starts off; the first tap turns it on and
  // the second off again.
  for (const isOn of [true, false]) {
    await page.locator('.el-switch', { has: page.getByLabel('Unlock with face or fingerprint') }).tap()
    await expect.poll(() => phone.keeps('biometric_enabled')).toBe(isOn)
    await expect(page.getByLabel('Unlock with face or fingerprint')).toBeChecked({ checked: isOn })
  }

  // A session that ends by itself withdraws nothing: the next person takes the device over.
  await world.expire()
  // Coming back to the foreground is what makes the open page find out that its session has ended.
  await phone.send('appStateChange', { isActive: true })
  await signInToApp(page, 'felix')
  await expect.poll(registered).toHaveLength(3)
  await button(page, 'Language').tap()
  await page.getByRole('menuitem', { name: '中文' }).tap()
  await expect.poll(async () => (await registered())[3]).toMatchObject({ language: 'zh' })
})

test('@phone exports and banners are kept, and the keyboard covers nothing', async ({
  page,
  world,
  phone,
}) => {
  // Installed before the first page loads, so that the page's timers obey `fastForward` below.
  await page.clock.install()
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await button(page, /^Downloads/).tap()
  await expect(page).toHaveURL('/partner/downloads')
  const ready = page
    .getByRole('list', { name: 'Downloads' })
    .getByRole('button', { name: /is ready/i })
    .first()
  await expect(ready).toBeVisible()
  // Orders an export behind the page's back, so that only a renewed list can show it. The token is
  // stored as JSON, hence the parse before it goes into the header.
  await page.request.post('/api_admin.php?a=brand/download', {
    data: {},
    headers: {
      'Running-Mode': 'partner',
      Authorization: JSON.parse(phone.secure.get('capacitor-storage_partner_auth_token')!),
    },
  })
  await pull(page, 140)
  await expect(page.getByText('Brands is being prepared.')).toBeVisible()
  expect(phone.calls('Haptics.impact')).toEqual([{ style: 'LIGHT' }])
  await page.clock.fastForward(10_000)
  await expect(page.getByText('Brands is being prepared.')).toBeHidden()
  // Saving the same export twice must leave two files; the second gets " (2)" before its ending
  // instead of replacing the first.
  for (const count of [1, 2]) {
    await ready.tap()
    await expect.poll(phone.places).toHaveLength(count)
  }
  await expect(page.getByText('File saved to Documents/Quillanderix').last()).toBeVisible()
  expect(phone.places()[1]).toMatch(/^DOCUMENTS\/Quillanderix\/.+ \(2\)\.csv$/)
  expect(String(phone.files.get(phone.places()[1]!))).toContain('sitename')
  await button(page, 'Clear all').tap()
  await expect(page.getByText('You have no exports yet')).toBeVisible()

  await page.goto('/partner/brands/detail?id=11842')
  await longPress(await firstBanner(page))
  await expect(page.getByText('Saved to Photos')).toBeVisible()
  // Still the two exports: the saved picture leaves no further file behind.
  expect(phone.places()).toHaveLength(2)

  await page.goto('/partner/chat')
  await page.locator('.chat-row').first().tap()
  const send = button(page, 'Send')
  // Measures the lower edge of the Send button in the window. With a keyboard of 300 in a window
  // of 844 it may lie at 544 at most.
  const foot = () => send.evaluate((element) => element.getBoundingClientRect().bottom)
  await page.getByRole('textbox', { name: 'Message', exact: true }).tap()
  const [before, box] = [await foot(), await content(page).boundingBox()]
  await phone.send('keyboardWillShow', { keyboardHeight: 300 })
  await expect.poll(foot).toBeLessThanOrEqual(844 - 300)
  await phone.send('keyboardWillHide')
  await expect.poll(foot).toBe(before)
  expect(await content(page).boundingBox()).toEqual(box)
})

test('@phone a failed start, a refused provider and a dead line keep nobody stuck', async ({
  page,
  world,
  phone,
}) => {
  // Script names are not fixed, so the file to break is found by its content: the one that
  // mentions `savePicture` fails to load, the others pass unchanged.
  await page.route('**/assets/*.js', async (route) => {
    const response = await route.fetch()
    await ((await response.text()).includes('savePicture') ? route.abort() : route.fulfill({ response }))
  })
  await phone.restart()
  await expect(page.getByRole('alert').getByRole('button')).toBeVisible()
  await expect.poll(() => phone.calls('SplashScreen.hide')).toHaveLength(1)
  // Lets handlers still at work finish, so that none of them touches the healthy start that
  // follows.
  await page.unrouteAll({ behavior: 'wait' })

  phone.identity = 'nora@hollinrye.example'
  // Only Facebook is refused; Google still answers with `identity` and must work right after the
  // failure.
  phone.refused.set('FacebookLogin.login', 'No network')
  await phone.restart()
  await page.getByText('I agree to').tap({ position: { x: 8, y: 8 } })
  await button(page, /Facebook/).tap()
  await expect(page.getByText('Facebook login failed')).toBeVisible()
  await button(page, /Google/).tap()
  await button(page, 'Not now').tap()
  await expect.poll(() => world.log('user/device_register')).toHaveLength(1)

  // The server's answer is held back and not released here, so logging out has to finish without
  // waiting for it.
  const withdrawal = await world.hold('user/device_unregister')
  await button(page, /^Your account/).tap()
  await button(page, 'Log out').tap()
  await withdrawal.arrived()
  await expect(page).toHaveURL('/brand/login')
  await expect.poll(() => phone.keeps('auth_token')).toBe(false)
})
