import type { BrowserContext, Page } from '@playwright/test'
import { signInByForm } from '../support/signIn'
import { expect, test } from '../support/world'

const PARTNER_COOKIE = 'quillanderix_2132_auth'
const cookie = async (context: BrowserContext, wanted: string) =>
  (await context.cookies()).find(({ name }) => name === wanted)!
const frame = (page: Page) => page.getByRole('button', { name: /^Notices/ })

const sides = [
  { side: 'partner', user: 'ida', next: 'omar', name: PARTNER_COOKIE, gone: 'token is empty' },
  { side: 'brand', user: 'nora', next: 'felix', name: 'auth_token', gone: 'user does not exist' },
]

for (const { side, user, next, name, gone } of sides) {
  test(`each start gives a ${side}'s session another day`, async ({ page, context, world }) => {
    await world.signIn(user)
    const inAnHour = Math.floor(Date.now() / 1000) + 3600
    await context.addCookies([{ ...(await cookie(context, name)), expires: inAnHour }])
    await page.goto(`/${side}/dashboard`)
    await expect(frame(page)).toBeVisible()
    expect((await cookie(context, name)).expires).toBeGreaterThan(inAnHour + 22 * 3600)
  })

  test(`"${gone}" at the start leads a ${side} to sign-in, and back`, async ({ page, world }) => {
    await world.signIn(user)
    await world.fault('user/userInfo', { mode: 'refuse', message: gone, times: 1 })
    await page.goto(`/${side}/dashboard?from=mail`)
    await expect(page).toHaveURL(/\/login/)
    await signInByForm(page, user)
    await expect(page).toHaveURL(`/${side}/dashboard?from=mail`)
    await expect(frame(page)).toBeVisible()
    expect(await page.evaluate(() => sessionStorage.getItem('refer-name'))).toBeNull()
  })

  test(`a ${side}'s tab whose session has ended goes on with the one begun in another tab`, async ({
    page,
    context,
    world,
  }) => {
    await world.signIn(user)
    await page.goto(`/${side}/dashboard`)
    await expect(frame(page)).toBeVisible()
    await world.settled()
    await world.expire()
    await world.signIn(next)
    const { value: token } = await cookie(context, name)
    await frame(page).click()
    const lastAsked = async () => (await world.log('user/userInfo')).at(-1)?.headers.authorization
    await expect.poll(lastAsked).toBe(token)
    await expect(frame(page)).toBeVisible()
    await world.settled()
    expect(await cookie(context, name)).toMatchObject({ value: token })
  })
}

test('a link opens its tab with the brand of the tab it stands in', async ({
  page,
  context,
  world,
  baseURL,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/partners/publisher-discovery')
  const publisher = page.getByRole('row').getByRole('link').first()
  await expect(publisher).toBeVisible()
  await context.addCookies([{ name: 'Bg-Target-Brand-Id', value: '11093', url: baseURL }])
  const other = await context.newPage()
  await other.goto('/brand/dashboard')
  await expect(other.getByRole('button', { name: /Tarn & Tide/ })).toBeVisible()

  await page.bringToFront()
  const [opened] = await Promise.all([context.waitForEvent('page'), publisher.click()])
  await expect(opened.getByRole('button', { name: /Hollin & Rye/ })).toBeVisible()
})

test('a configuration that did not come is asked for with the next page', async ({ page, world }) => {
  await world.signIn('ida')
  await world.fault('common/config', { mode: 'refuse', times: 1 })
  await page.goto('/partner/brands/all')
  await page.locator('a[href*="/brands/detail"]').first().click()
  await expect.poll(async () => (await world.log('common/config')).map(({ code }) => code)).toContain(0)
})

test('signing in opens the brand that the answer names, and leaves other cookies', async ({
  page,
  context,
  baseURL,
}) => {
  await context.addCookies([{ name: 'consent', value: 'yes', url: baseURL }])
  await page.route(/a=user\/login/, async (route) => {
    const json = await (await route.fetch()).json()
    json.data.userInfo.merchant.id = 11093
    await route.fulfill({ json })
  })
  await page.goto('/brand/login')
  await signInByForm(page, 'nora')
  await expect(page.getByRole('button', { name: /Tarn & Tide/ })).toBeVisible()
  expect(await cookie(context, 'consent')).toMatchObject({ value: 'yes' })
})

test("an entry link's token reaches no request and no later page", async ({ page, context, world }) => {
  await world.signIn('ida')
  const { value: token } = await cookie(context, PARTNER_COOKIE)
  const referrers: string[] = []
  page.on('request', (request) => referrers.push(request.headers().referer ?? ''))
  await page.goto(`/partner/login?token=${token}`)
  await expect(frame(page)).toBeVisible()
  expect([await page.evaluate(() => document.referrer), ...referrers].join()).not.toContain(token)
})

test("an entry link's token counts before the one that another page left for the whole domain", async ({
  page,
  context,
  world,
  baseURL,
}) => {
  await world.signIn('ida')
  const { value: left } = await cookie(context, PARTNER_COOKIE)
  await world.signIn('ida')
  const { value: token } = await cookie(context, PARTNER_COOKIE)
  await context.addCookies([{ name: PARTNER_COOKIE, value: left, domain: '.app.localhost', path: '/' }])
  await page.goto(`${baseURL!.replace('localhost', 'my.app.localhost')}/partner/login?token=${token}`)
  await expect(frame(page)).toBeVisible()
  expect((await world.log('user/userInfo')).at(-1)?.headers.authorization).toBe(token)
})

test('a link into another account replaces nobody unasked', async ({ page, context, world }) => {
  await world.signIn('ben')
  const { value: other } = await cookie(context, PARTNER_COOKIE)
  await world.signIn('ida')
  const { value: own } = await cookie(context, PARTNER_COOKIE)
  for (const [answer, kept] of [
    ['dismiss', own],
    ['accept', other],
  ] as const) {
    const asked = page.waitForEvent('dialog').then(async (dialog) => {
      await dialog[answer]()
      return dialog.message()
    })
    await page.goto(`/partner/login?token=${other}`)
    expect(await asked).toContain('another account: ben')
    await expect(page).toHaveURL(/\/partner\/(dashboard|welcome)/)
    expect(await cookie(context, PARTNER_COOKIE)).toMatchObject({ value: kept })
  }
})

test('@phone a change of brand stays on the page, which shows the other brand', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/partners/my-partners')
  const account = page.getByRole('button', { name: /Hollin & Rye/ })
  await expect(account.locator('img')).toHaveAttribute('src', /hollin/)
  await account.tap()
  await page.getByRole('combobox', { name: 'Brand' }).press('ArrowDown')
  await page.getByRole('option', { name: 'Tarn & Tide' }).tap()
  await expect(page.getByRole('button', { name: /Tarn & Tide/ }).locator('img')).toHaveAttribute(
    'src',
    /tarn/,
  )
  const askedFor = async () => (await world.log('medium/channel_list')).at(-1)?.headers['bg-target-brand-id']
  await expect.poll(askedFor).toBe('11093')
  await expect(page).toHaveURL(/my-partners/)
})
