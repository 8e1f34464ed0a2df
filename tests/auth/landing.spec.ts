/*
 * Follows links that sign in a different account while `nora` is signed in. Both answers to the
 * question end on the same dashboard, so the `auth_token` cookie has to tell who is signed in.
 */
import { expect, test } from '../support/world'

for (const { from, other } of [
  { from: 'From the ads console', other: 'priya' },
  { from: 'SHOPLINE: a store that is known', other: 'felix' },
]) {
  test(`${from}: a link into another account replaces nobody unasked`, async ({ page, context, world }) => {
    const token = async () => (await context.cookies()).find(({ name }) => name === 'auth_token')!.value
    await world.signIn('nora')
    const own = await token()
    // Cancel must come first: Confirm replaces the token that `own` is compared with.
    for (const answer of ['Cancel', 'Confirm']) {
      await page.goto('/sandbox')
      await page.getByRole('link', { name: from }).click()
      const question = page.getByRole('dialog').filter({ hasText: `another account: ${other}` })
      await question.getByRole('button', { name: answer }).click()
      await expect(page).toHaveURL('/brand/dashboard')
      expect((await token()) === own).toBe(answer === 'Cancel')
    }
  })
}
