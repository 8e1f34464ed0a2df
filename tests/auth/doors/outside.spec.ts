/*
 * Covers pages that people reach from outside: a Walmart seller tying a store to a brand, the
 * return from WeChat's authorization, and the link that confirms a new e-mail address. Each test
 * opens such an address directly and checks both what the page shows and, for Walmart and WeChat,
 * which requests it made.
 */
import { PASSWORD } from '../../support/signIn'
import { expect, test } from '../../support/world'

test('a Walmart seller ties the store to a brand @phone', async ({ page, world }) => {
  await page.goto('/brand/walmart?state=tide&uname=theo')
  await page.getByLabel('Username or e-mail').fill('nora')
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD)
  await page.getByRole('main').getByRole('button', { name: 'Log in' }).tap()
  const connect = page.getByRole('button', { name: 'Connect' })
  await connect.tap()
  await expect(page.getByRole('alert')).toHaveText('Choose a brand')
  // Without a chosen brand the page complains by itself and no binding request goes out.
  expect(await world.log('walmart/select_bind')).toEqual([])

  await page.getByText('Tarn & Tide (ID:11093)').tap()
  await connect.tap()
  await expect(page.getByRole('heading')).toContainText('Tarn & Tide')
  // The state comes from the address, but the user name is the typed one: `nora` is sent although
  // the link carried `theo`.
  expect((await world.log('walmart/login'))[0]!.input).toMatchObject({ state: 'tide', uname: 'nora' })
})

test('WeChat brings people back to the page that asked, and only who left from here @phone', async ({
  page,
  world,
}) => {
  await page.goto('/brand/mobile/callback?redirect=login&code=1&state=foreign')
  await expect(page.getByText('授权失败')).toBeVisible()
  // The state in this address was not handed out here, so the code is turned down before any
  // exchange is tried.
  expect(await world.log('wechat_api/exchange_token')).toEqual([])

  await page.getByRole('link', { name: '重新授权' }).tap()
  await page.getByRole('link', { name: 'Allow' }).tap()
  await expect(page).toHaveURL('/brand/login')

  // The token is still good: WeChat isn't asked again.
  await page.goto('/brand/mobile/oauth?name=walmart')
  await expect(page).toHaveURL('/brand/walmart')
  expect(await world.log('wechat_api/exchange_token')).toHaveLength(1)
})

test('whoever confirms a new e-mail address reads what came of it', async ({ page, world }) => {
  const message = 'This address belongs to another account.'
  await world.fault('index.php?mod=user&op=confirm_email', { mode: 'refuse', message, times: 1 })
  await page.goto('/partner/change_email?hash=h1')
  await expect(page.getByRole('status')).toHaveText(`Your new e-mail address was not confirmed. ${message}`)
  // The scripted refusal served one request, so the reload gets the server's own answer for this
  // hash.
  await page.reload()
  await expect(page.getByRole('status')).toHaveText('This link has run out. Your address is as it was.')
})
