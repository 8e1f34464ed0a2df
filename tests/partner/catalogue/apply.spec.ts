/*
 * Applies to brands from a list, from a brand's own page and again after a decline, and checks
 * what each brand page allows. Every test signs in through `world`, works the page by role and
 * text, and most then compare what is shown with the requests that `world.log` recorded. Faults
 * carry `times: 1`, so the first request meets the failure and the next attempt gets through. They
 * therefore have to be set right before the step that should fail.
 */
import type { Page } from '@playwright/test'
import { expectAccessible } from '../../support/axe'
import { expect, test } from '../../support/world'
import { brandsOf, names, openList, row, tick } from './support'

const channel = (page: Page, name: string) =>
  page.getByRole('listitem').filter({ hasText: name }).locator('label')
/**
 * Playwright clicks the centre of an element by default. The position moves the click to the first
 * letters of the sentence instead.
 */
const agree = (page: Page) => page.getByText('I accept the').click({ position: { x: 4, y: 8 } })
/**
 * The default pattern takes any label that starts with Apply. A test that passes its own pattern
 * also checks the channel count in the label.
 */
const send = (page: Page, name = /^Apply/) => page.getByRole('dialog').getByRole('button', { name })

test('two brands get one application, once it is agreed to and has a channel', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/news')
  const [first, second] = await brandsOf(page)
  await tick(page, first)
  await tick(page, second)
  await page.getByRole('button', { name: 'Apply', exact: true }).first().click()
  await expect(page.getByRole('dialog', { name: 'Apply to 2 brands' })).toBeVisible()
  await expect(channel(page, 'The Slow Kitchen')).toBeVisible()
  await expectAccessible(page, '[role=dialog]')

  await send(page).click()
  await expect(page.getByText('Accept the terms first')).toBeVisible()
  await agree(page)
  await send(page).click()
  await expect(page.getByText('Choose a channel')).toBeVisible()
  // Both messages came from the page alone: after two clicks on the button nothing has been sent
  // yet.
  expect(await world.log('brand/apply')).toEqual([])

  await channel(page, 'The Slow Kitchen').click()
  await channel(page, 'slow.kitchen').first().click()
  // The double click stands for an impatient user. The log below must hold one application, not
  // two.
  await send(page, /with 2 channels/).dblclick()
  await expect(page.getByText('ok', { exact: true })).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
  expect(await world.log('brand/apply')).toHaveLength(1)

  await openList(page, 'Applied')
  await expect(row(page, first)).toBeVisible()
  await expect(row(page, second)).toBeVisible()
})

test('the last of two brands shows its own answers, and keeps the ticks', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/all')
  // It has answered two channels already; the other brand none.
  await tick(page, 'Fennick Audio')
  await tick(page, 'Lowen Optics')
  await page.getByRole('button', { name: 'Apply', exact: true }).first().click()
  await channel(page, 'The Slow Kitchen').click()
  await page.getByRole('button', { name: 'Leave out Fennick Audio' }).click()
  await expect(page.getByRole('dialog', { name: 'Lowen Optics' })).toBeVisible()
  // The lookahead skips "Select All", so only the boxes of single channels are counted.
  await expect(page.getByRole('dialog').getByRole('checkbox', { name: /^Select (?!All)/ })).toHaveCount(3)
  await agree(page)
  await send(page, /with 1 channel$/).click()
  await expect(page.getByRole('dialog')).toBeHidden()
  // An array given to `toMatchObject` must also match in length, so this proves one request in
  // all. Its channel was ticked while both brands were still in the dialog, so the tick outlived
  // leaving one out.
  expect(await world.log('brand/apply')).toMatchObject([{ input: { site_ids: '70001' } }])
})

test('a refused application keeps its text, and a sent one shows as pending', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/news')
  await names(page).first().getByRole('link').click()
  const reason = page.getByRole('textbox', { name: 'Why you?' })
  // With 1001 characters the button is disabled. The shorter text below must enable it again,
  // because `click` waits for an enabled button.
  await reason.fill('x'.repeat(1001))
  const apply = page.getByRole('button', { name: /^Apply/ })
  await expect(apply).toBeDisabled()
  await reason.fill('We cook outside from April to October.')
  await channel(page, 'The Slow Kitchen').click()
  await agree(page)

  await world.fault('brand/apply', { mode: 'refuse', message: 'Not on Sundays', times: 1 })
  await apply.click()
  await expect(page.getByText('Not on Sundays')).toBeVisible()
  await expect(reason).toHaveValue('We cook outside from April to October.')
  // Nothing is filled in again before this click: text, channel and consent must all have survived
  // the refusal.
  await apply.click()
  await expect(page.getByText('ok', { exact: true })).toBeVisible()

  const status = page.getByRole('listitem').filter({ hasText: 'The Slow Kitchen' })
  await expect(status).toContainText('Pending')
  // The reload drops what the page held in memory, so the second Pending has to come from a fresh
  // load.
  await page.reload()
  await expect(status).toContainText('Pending')
  await expectAccessible(page, 'main')
})

test('a brand that declined every channel is asked again in its own list', async ({ page, world }) => {
  await world.signIn('ida')
  // The real answer is fetched and passed on with one change: each brand's
  // `site_no_relationship_list` becomes empty. The pattern needs `list_type=all`, so requests for
  // the declined list go through as they are.
  await page.route(/brand\/list.*list_type=all/, async (route) => {
    const answer = await (await route.fetch()).json()
    answer.data?.data?.forEach((brand: object) => Object.assign(brand, { site_no_relationship_list: [] }))
    await route.fulfill({ json: answer })
  })
  await page.goto('/partner/brands/all?val=Larch%20House')
  await row(page, 'Larch House').getByRole('button', { name: 'Apply again' }).click()
  await expect(page).toHaveURL(/declined\?val=\d+$/)
  await world.settled()
  // The fault is good for one request only. It is set once the page has settled, so that an
  // earlier request for details cannot use it up.
  await world.fault('brand/detail', { mode: 'error', times: 1 })
  await row(page, 'Larch House').getByRole('button', { name: 'Apply again' }).click()
  await page.getByRole('button', { name: 'Try again' }).click()
  await page.getByText('Select All').click()
  await agree(page)
  await send(page, /with 3 channels/).click()
  await expect(row(page, 'Larch House')).toBeHidden()
  // Takes the last request, the one made by "Try again", and checks that it still asks for the
  // declined kind.
  expect((await world.log('brand/detail')).at(-1)).toMatchObject({ input: { apply_type: 'declined' } })
  await openList(page, 'Applied')
  await expect(row(page, 'Larch House')).toContainText('Channels pending: 3')
})

test('a brand that does not answer can be asked again; one that is not there is not found', async ({
  page,
  world,
}) => {
  await world.signIn('ida')
  await world.fault('brand/detail', { mode: 'error', times: 1 })
  await page.goto('/partner/brands/detail?id=11842')
  await page.getByRole('button', { name: 'Try again' }).click()
  await expect(page.getByRole('heading', { name: 'Hollin & Rye' })).toBeVisible()
  await page.goto('/partner/brands/detail?id=1')
  await expect(page).toHaveURL(/\/404$/)
  await page.goto('/partner/brands/detail?id=86417')
  await expect(page).toHaveURL(/\/404$/)
  // 86417 was opened last, yet the last request logged is for 1. The page for 86417 therefore
  // reached the 404 without asking for details.
  expect((await world.log('brand/detail')).at(-1)!.input.id).toBe('1')
})

test('an address that a brand typed is a link only where it leads to a page', async ({ page, world }) => {
  await world.signIn('ida')
  await page.goto('/partner/brands/detail?id=14000')
  // The address has to stay readable as text; the next line makes sure that it did not become a
  // link.
  await expect(page.getByText('javascript:alert')).toBeVisible()
  await expect(page.locator('a[href^="javascript"]')).toHaveCount(0)
})

test('a restricted account writes and applies to its own brand only', async ({ page, world }) => {
  await world.signIn('petra')
  await page.goto('/partner/brands/detail?id=10377')
  await expect(page.getByRole('button', { name: 'Message', exact: true })).toBeDisabled()
  await expect(page.getByRole('button', { name: 'Apply', exact: true })).toBeDisabled()
  await page.goto('/partner/brands/detail?id=11842')
  await expect(page.getByRole('button', { name: 'Message', exact: true })).toBeEnabled()
})
