/*
 * Follows one recruitment page from the edit form through preview and publishing to a visitor's
 * view, then switches it off. The form's tab stays open throughout, while the preview and the
 * published page each open in a tab of their own. The published tab is kept so that its reload at
 * the end shows the effect of the switch.
 */
import { field } from '../../auth/signup/support'
import { expect, test } from '../../support/world'
import { button } from '../partners/support'

test('a page is previewed, published, found by visitors, and taken back', async ({
  context,
  page,
  world,
}) => {
  async function opened(name: string) {
    // Listening starts before the click, since a tab that opened first would be missed.
    const tab = context.waitForEvent('page')
    await button(page, name).click()
    return tab
  }
  await world.signIn('nora')
  await page.goto('/brand/partners/RecruitmentPage/edit')
  await field(page, 'Programme name').fill('Autumn')
  await field(page, 'Introduction').fill('We make <b>boards</b>')
  await field(page, 'Highlights 1').fill('Few returns')
  // The question mark must be encoded, or it would begin a query: "fall?" becomes fall%3F in both
  // addresses below.
  await field(page, 'Address of the page').fill('fall?')
  await page.locator('.el-switch').click()
  await button(page, 'Remove Logo').click()
  await page.locator('input[type=file]').first().setInputFiles('sandbox/files/banner-audio.png')
  await expect(page.getByRole('img', { name: 'Logo' })).toBeVisible()

  const preview = await opened('Preview')
  await expect(preview.getByText('We make <b>boards</b>')).toBeVisible()
  await preview.close()
  // Previewing must not save anything.
  expect(await world.log('tools/recruitment_save')).toEqual([])

  // The notice would go after three seconds, which a busy machine may need to show it.
  await context.addInitScript(() => {
    // Only timers of exactly 3000 ms are dropped; others reach the real function.
    const later = window.setTimeout
    Object.assign(window, {
      setTimeout: (run: () => void, ms?: number) => (ms === 3000 ? 0 : later(run, ms)),
    })
  })
  const visit = await opened('Publish')
  await expect(visit).toHaveURL('/brand/11842/recruitment/fall%3F')
  await expect(visit.getByRole('dialog', { name: 'Your page is published' })).toBeVisible()
  await visit.goto('/brand/recruitment/fall%3F')
  await expect(visit.getByRole('main').getByRole('link', { name: 'Apply now' })).toHaveAttribute(
    'href',
    /\/partner\/affiliate\/11842$/,
  )
  await expect(visit.getByRole('dialog')).toHaveCount(0)

  await page.bringToFront()
  const card = page.getByRole('article').filter({ hasText: 'Autumn' })
  // One refusal, then success: the switch must stay on after the first click, and the log counts
  // both attempts.
  await world.fault('tools/recruitment_status', { mode: 'refuse', message: 'Not now', times: 1 })
  await card.locator('.el-switch').first().click()
  await expect(page.getByText('Not now')).toBeVisible()
  await expect(card.getByRole('switch', { name: 'Published' })).toBeChecked()
  await card.locator('.el-switch').first().click()
  await expect.poll(() => world.log('tools/recruitment_status')).toHaveLength(2)
  await visit.reload()
  await expect(visit.getByRole('heading', { name: 'This page did not open' })).toBeVisible()
})
