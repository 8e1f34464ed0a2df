/*
 * Drives the pages under an Android user agent and checks what reaches the phone: the calls it
 * records, the files it keeps, and where its Back button leads. The first test is one long walk in
 * which each step builds on the history that earlier ones left, so a step can't be moved or
 * dropped alone. The second goes through links, downloads, pictures and exports, and clears files
 * and refusals where a later check would otherwise see them.
 */
import type { Locator, Page } from '@playwright/test'
import { lastMonthPage } from '../partner/reports/support'
import { routerOf } from '../support/router'
import { expect } from '../support/world'
import { test, userAgents } from './shell'
import { button, content, firstBanner, followLink, longPress, signInToApp, tabs } from './support'

// Holds for the last test too, which thereby shows that the user agent alone doesn't bring in the
// bridge.
test.use({ userAgent: userAgents.android })

async function saveByLongPress(page: Page, picture: Locator) {
  await longPress(picture)
  await button(page, 'Save to Photos').tap()
  // Waits until the sheet is gone, so that callers can check the outcome right after.
  await expect(page.getByRole('dialog', { name: 'Save to Photos' })).toBeHidden()
}

test('@phone Back closes, leads back, and leaves the app from the first page', async ({
  page,
  phone,
  world,
}) => {
  // Counts over the whole test and is never reset, hence the expected 0, 1, 2 and 3 further down.
  const minimised = () => phone.calls('App.minimizeApp').length
  async function closes(overlay: Locator) {
    // Without this, Back could be pressed before the overlay is there, and the check for hidden
    // would pass on something that never opened.
    await expect(overlay).toBeVisible()
    await phone.back()
    await expect(overlay).toBeHidden()
  }
  await phone.restart()
  await signInToApp(page, 'nora')
  await tabs(page).getByRole('button', { name: 'More' }).tap()
  await closes(page.getByRole('dialog', { name: 'Main menu' }))
  await button(page, /^Your account/).tap()
  await closes(button(page, 'Log out'))
  await button(page, 'Language').tap()
  await closes(page.getByRole('menuitem', { name: '中文' }))

  await tabs(page)
    .getByRole('link', { name: /Partners/ })
    .tap()
  const partner = content(page).locator('a[href*="/publisher-detail/"]').first()
  await expect(partner).toBeVisible()
  // Kept so that Back from the partner's details can be held against the exact address of the
  // list.
  const list = page.url()
  await content(page)
    .getByRole('button', { name: /^Filter/ })
    .first()
    .tap()
  await closes(page.getByRole('dialog'))
  await partner.tap()
  await expect(tabs(page)).toBeHidden()
  await phone.back()
  await expect(page).toHaveURL(list)
  await phone.back()
  await expect(page).toHaveURL('/brand/dashboard')
  // Every Back so far had something to close or a page to return to, so the app must not have been
  // minimised yet.
  expect(minimised()).toBe(0)

  await phone.back()
  await expect.poll(minimised).toBe(1)
  // Going to the login page while signed in counts as leaving: the app is minimised again and the
  // dashboard stays. `void` keeps `evaluate` from waiting for the navigation.
  await (await routerOf(page)).evaluate((router) => void router.push({ name: 'login' }))
  await expect.poll(minimised).toBe(2)
  await expect(page).toHaveURL('/brand/dashboard')

  await tabs(page).locator('a[href*="inbox"]').tap()
  await button(page, 'New message').tap()
  await closes(page.getByPlaceholder('Search partners'))
  await page.locator('.chat-row').first().tap()
  await closes(page.getByRole('region', { name: 'Conversation', exact: true }))
  await expect(page).toHaveURL(/inbox$/)

  // From this page Back leads to the dashboard, whichever page came before it.
  async function returnFromNewsletters() {
    await (await routerOf(page)).evaluate((router) => void router.push({ name: 'sentBox' }))
    await expect(tabs(page)).toBeHidden()
    await phone.back()
    await expect(page).toHaveURL('/brand/dashboard')
  }
  // Called from the inbox, which stays in the history: the next Back returns there, and one more
  // reaches the dashboard.
  await returnFromNewsletters()
  await phone.back()
  await expect(page).toHaveURL(/inbox$/)
  await phone.back()
  await expect(page).toHaveURL('/brand/dashboard')
  // Called from the dashboard this time, so no other page is left behind it and the next Back
  // minimises the app.
  await returnFromNewsletters()
  expect(minimised()).toBe(2)
  await phone.back()
  await expect.poll(minimised).toBe(3)

  // What is open within a dialog closes alone.
  await (await routerOf(page)).evaluate((router) => void router.push({ name: 'reports-transaction' }))
  await button(page, 'Add order').tap()
  const order = page.getByRole('dialog', { name: 'Manual order' })
  const partners = order.getByRole('combobox').first()
  await partners.tap()
  await partners.pressSequentially('a')
  await closes(page.getByRole('listbox'))
  await order.getByRole('combobox').nth(1).tap()
  await closes(page.locator('.el-picker-panel'))
  // `closes` first expects the dialog to be visible, which proves that the two Backs before took
  // only the list and the date picker.
  await closes(order)
  await phone.back()
  await expect(page).toHaveURL('/brand/dashboard')

  await button(page, /^Your account/).tap()
  await button(page, 'Log out').tap()
  await expect(page).toHaveURL('/brand/login')
  // Covers the whole walk, from signing in to logging out.
  expect(phone.calls('PushNotifications.register')).toEqual([])

  // Who may not see the dashboard isn't told so at each start.
  await signInToApp(page, 'theo')
  await world.settled()
  await phone.restart()
  await expect(page).toHaveURL(/my-partners$/)
  // `count()` doesn't retry, so the address is awaited first; an earlier look could miss a message
  // still to come.
  expect(await page.getByText("You don't have permission").count()).toBe(0)
})

test('@phone links, files and banners stay with the phone', async ({ page, world, phone, context }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=14042')
  await page.getByRole('link', { name: 'birchhouse.example' }).first().tap()
  await expect
    .poll(() => phone.calls('InAppBrowser.openInWebView'))
    .toMatchObject([{ url: expect.stringContaining('birchhouse.example') }])

  // URL parsing drops the tab, so this is a `javascript:` address as well. Had it run, it would
  // have set `hasRun` on this page through `opener`.
  await page.evaluate(() => void window.open('java\tscript:opener.hasRun=1'))
  await followLink(page, 'javascript:window.hasRun=1')
  await followLink(page, '/partner/no-such-page')
  await expect(page.getByText('This page is not available in the App')).toBeVisible()
  await page.route('**/terms/*', (route) => route.fulfill({ body: '%PDF' }))
  // The encoded `../` must not become part of the path: the file is expected directly in
  // `Downloads`.
  await followLink(page, '/terms/..%2FTerms.pdf')
  await expect.poll(phone.places).toEqual(['Downloads/Terms.pdf'])
  expect(String(phone.files.get('Downloads/Terms.pdf'))).toBe('%PDF')
  expect(await page.evaluate(() => 'hasRun' in window)).toBe(false)
  // Still one page, so none of the links above opened a second one.
  expect(context.pages()).toHaveLength(1)

  // Drops `Terms.pdf`, or the check below that a refused picture leaves no file would fail.
  phone.files.clear()
  await page.goto('/partner/brands/detail?id=11842')
  const banner = await firstBanner(page)
  phone.refused.set('MediaStore.savePicture', 'No room')
  await saveByLongPress(page, banner)
  await expect(page.getByText('Save failed')).toBeVisible()
  expect(phone.places()).toEqual([])
  phone.refused.clear()
  await button(page, 'Get code').first().tap()
  await saveByLongPress(page, page.locator('.banner-view img'))
  expect(phone.places()).toEqual([expect.stringMatching(/^Album Quillanderix\//)])
  await button(page, 'Copy code').tap()
  await expect
    .poll(() => phone.calls('Clipboard.write'))
    .toEqual([{ string: expect.stringContaining('<img') }])

  await page.goto(lastMonthPage)
  await button(page, 'Export').tap()
  // The picture saved above is still among the places, so the export is looked for beside it and
  // not as the only entry.
  await expect.poll(phone.places).toContainEqual(expect.stringMatching(/^Downloads\//))

  await page.goto('/partner/brands/amazon')
  await button(page, 'More for Fennick Audio').tap()
  await page.getByRole('link', { name: 'View products' }).tap()
  await expect(page).toHaveURL(/amazon-offers/)
  // The digits travel in the history state, not in the address.
  expect(await page.evaluate(() => history.state.carried)).toEqual({ text: expect.stringMatching(/^\d+$/) })
})

test('@phone without a shell nothing of the bridge is loaded', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/dashboard')
  await expect(tabs(page)).toBeVisible()
  // The check below is for something absent and looks only once, so whatever loads late must have
  // had its time.
  await world.settled()
  // Any plug-in brings Capacitor's core, which names itself on the window.
  expect(await page.evaluate(() => 'Capacitor' in window)).toBe(false)
})
