import { type Locator, type Page, expect } from '@playwright/test'
import { signInByForm } from '../support/signIn'

/** What scrolls on phones: everything between header and tabs. */
export const content = (page: Page) => page.locator('.app-home__content')
export const tabs = (page: Page) => page.getByRole('navigation', { name: 'Main menu' })
export const place = (page: Page) => content(page).evaluate((box) => Math.round(box.scrollTop))

/** Moves a finger down from the middle of the page, and lifts it. */
export async function pull(page: Page, distance: number) {
  const cdp = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    cdp.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 195, y }] : [] })
  await touch('touchStart', 300)
  for (let moved = 10; moved <= distance; moved += 10) await touch('touchMove', 300 + moved)
  await touch('touchEnd')
}

/** Opens or closes a keyboard of this height, as the page learns of it. */
export const keyboard = (page: Page, height: number) =>
  page.evaluate((covered) => {
    const viewport = window.visualViewport!
    Object.defineProperty(viewport, 'height', { configurable: true, value: window.innerHeight - covered })
    viewport.dispatchEvent(new Event('resize'))
  }, height)

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

/** Signs in on the phone app's page that is open, and answers its offer of the fingerprint. */
export async function signInToApp(page: Page, user: string, offer = 'Not now') {
  await page.getByText('I agree to').tap({ position: { x: 8, y: 8 } })
  await signInByForm(page, user)
  await button(page, offer).tap()
  await expect(page.getByRole('dialog')).toBeHidden()
}

/** Follows a link such as a message may hold. */
export const followLink = (page: Page, href: string) =>
  content(page).evaluate((box, address) => {
    const link = box.appendChild(Object.assign(document.createElement('a'), { href: address }))
    link.addEventListener('click', (event) => event.stopPropagation())
    link.click()
    link.remove()
  }, href)

/** The finger stays. */
export const longPress = (picture: Locator) =>
  picture.dispatchEvent('touchstart', { touches: [{ identifier: 0 }] })

/** Of the programme whose page is open. */
export async function firstBanner(page: Page) {
  await page
    .getByRole('navigation', { name: 'The programme' })
    .getByRole('button', { name: 'Creatives' })
    .tap()
  return page.locator('.creatives__banner').first()
}
