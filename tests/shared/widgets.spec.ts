import { expectAccessible } from '../support/axe'
import { expect, test } from '../support/world'

for (const tag of ['', ' @phone']) {
  test(`every widget can be seen and used by everybody${tag}`, async ({ page, world }) => {
    await world.signIn('nora')
    await page.goto('/brand/widgets')
    await page.getByRole('region').first().waitFor()
    const names = await page.getByRole('navigation').first().getByRole('link').allInnerTexts()
    expect(names.length).toBeGreaterThan(20)
    for (const name of names)
      await expect(
        page.getByRole('region', { name, exact: true }).locator(':scope > :nth-child(2)'),
      ).toBeVisible()
    await page.waitForLoadState('networkidle')
    await expectAccessible(page)
  })
}
