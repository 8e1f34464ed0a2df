import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

test.beforeEach(async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/widgets?only=TourGuideMulti')
})

test('a tour goes on to another page; what it is about stays usable', async ({ page }) => {
  const tip = page.getByRole('dialog')
  const start = page.getByRole('button', { name: 'Start the tour' })
  await start.click()
  await expect(tip).toContainText('1 / 3')
  await expect(tip.getByRole('button', { name: 'Next' })).toBeFocused()
  await expectAccessible(page)

  await page.keyboard.press('Enter')
  await expect(tip).toContainText('Press a figure')
  await page.getByRole('button', { name: 'Orders' }).click()
  const isReachable = (button: Element) => {
    const { x, y, width, height } = button.getBoundingClientRect()
    return button.contains(document.elementFromPoint(x + width / 2, y + height / 2))
  }
  await expect(start).toBeInViewport()
  expect(await start.evaluate(isReachable)).toBe(false)

  await tip.getByRole('button', { name: 'Next' }).click()
  await expect(page).toHaveURL(/\/brand\/dashboard/)
  await expect(tip).toContainText('3 / 3')
  await expect(tip.getByRole('button', { name: 'Finish' })).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(tip).toBeHidden()
})

test('a tour ends by Escape, and by itself when its place is nowhere', async ({ page }) => {
  await page.getByRole('button', { name: 'Start the tour' }).click()
  await expect(page.getByRole('dialog')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.locator('.spotlight')).toHaveCount(0)

  await page.getByRole('button', { name: "Look for what isn't there" }).click()
  await expect(page.locator('.spotlight')).toHaveCount(1)
  await expect(page.locator('.spotlight')).toHaveCount(0)
})
