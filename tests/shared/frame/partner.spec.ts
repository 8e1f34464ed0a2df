/*
 * Checks the partner's top bar: who gets the menu, and how it opens by touch. The first test
 * compares two accounts in one browser and ends by logging out. The second works on a touch
 * viewport and alters click events before the page's scripts run.
 */
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'

test('a partner with an approved channel sees the menu, a new one only the way out', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await page.goto('/partner')
  await expect(page).toHaveURL(/\/partner\/dashboard$/)
  const menu = page.getByRole('navigation', { name: 'Main menu' })
  await expect(menu.getByRole('link', { name: 'Dashboard' })).toBeVisible()
  await expectAccessible(page, '.qx-top')

  await world.signIn('ben')
  // Held so that the time before the channels are known can be checked too: the menu must not
  // flash up while the answer is missing, nor appear once it has come.
  const channels = await world.hold('channel/list')
  await page.goto('/partner/dashboard')
  const account = page.getByRole('button', { name: 'Your account' })
  // Proves that the bar is drawn; without it the hidden menu would pass on an empty page.
  await expect(account).toBeVisible()
  await expect(menu).toBeHidden()
  await channels.release()
  await expect(menu).toBeHidden()
  await expect(page.getByRole('button', { name: 'Notices' })).toBeHidden()

  await account.press('Enter')
  await expectAccessible(page, '.qx-top')
  await page.getByRole('button', { name: 'Log out' }).press('Enter')
  await expect(page).toHaveURL(/\/partner\/login/)
  // Asks for the page once more, to show that the session has ended and not just the view.
  await page.goto('/partner/dashboard')
  await expect(page).toHaveURL(/\/partner\/login/)
})

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1024, height: 768 }, hasTouch: true })

  test('menus open by a tap and stay open under the mouse, also where a click does not name its pointer', async ({
    page,
    world,
  }) => {
    // Installed before the page loads and listening in the capture phase on the window, so the
    // pointer type is already gone when handlers on the page's elements see the click.
    await page.addInitScript(() =>
      addEventListener(
        'click',
        (event) => Object.defineProperty(event, 'pointerType', { value: undefined }),
        true,
      ),
    )
    await world.signIn('ida')
    await page.goto('/partner/dashboard')
    const menu = page.getByRole('navigation', { name: 'Main menu' })
    await menu.getByRole('link', { name: 'Tools' }).tap()
    await expect(menu.getByRole('link', { name: 'Datafeed API' })).toBeVisible()

    // The first tap opens the submenu and the address stays on the dashboard; the second tap on
    // the same link follows it.
    await menu.getByRole('link', { name: /^Brands/ }).tap()
    await expect(menu.getByRole('link', { name: 'My brands' })).toBeVisible()
    await expect(page).toHaveURL(/dashboard/)
    await menu.getByRole('link', { name: /^Brands/ }).tap()
    await expect(page).toHaveURL(/brands\/featured/)

    // A mouse click, unlike tap, moves the pointer over the button first. A menu opened by that
    // hover must not be closed again by the click.
    await page.getByRole('button', { name: 'Your account' }).click()
    await expect(page.getByRole('button', { name: 'Log out' })).toBeVisible()
  })
})
