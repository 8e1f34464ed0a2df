/*
 * Connects shops, marketplaces and other networks to a seller's programme, and checks both the
 * page and the requests sent. The first test changes accounts within one tab to reach different
 * kinds of set-up. The second follows a network's form from entry through correction to reopening.
 * The third runs on a phone, where the wizard is refused and stores are connected from the
 * addresses their app stores lead to.
 */
import { expectAccessible } from '../../support/axe'
import { PASSWORD } from '../../support/signIn'
import { expect, test } from '../../support/world'
import { choose, dialog, fill, open, press, said, save } from '../account/support'
import { setups, tabOf } from './support'

test('marketplaces are renewed, disconnected, verified and added', async ({ page, world }) => {
  // Opens the menu each time, as an item can only be pressed while the menu is shown.
  async function act(name: string) {
    await press(setups(page), 'Actions')
    await page.getByRole('menuitem', { name }).click()
  }
  await world.signIn('dana')
  await open(page, 'program-settings')
  await expect(setups(page)).toContainText('Days left: 9')
  // Renewing goes on in a new tab, which returns to the settings with the full 365 days.
  const tab = await tabOf(page, () => act('Renew'))
  await tab.getByRole('link', { name: 'Allow' }).click()
  await expect(setups(tab)).toContainText('Days left: 365')
  await expect(tab).toHaveURL(/program-settings$/)
  await tab.close()

  // Refused once: the first attempt must leave the marketplace as it was, and the second
  // disconnects it.
  await world.fault('walmart/disconnect', { mode: 'refuse', message: 'Orders are still open', times: 1 })
  await act('Disconnect')
  await save(page, 'Confirm')
  await expect(said(page, 'Orders are still open')).toBeVisible()
  await expect(setups(page)).toContainText('Expires soon')
  await act('Disconnect')
  await save(page, 'Confirm')
  await expect(setups(page)).toContainText('Inactive')

  await world.signIn('priya')
  // Session storage belongs to the tab and outlives a change of account, so what was kept for the
  // previous seller is removed.
  await page.evaluate(() => sessionStorage.clear())
  await open(page, 'program-settings?openSubAccountAuth=true')
  await press(page, 'I have sent the invitation')
  await expect(dialog(page)).toContainText('invited Quillanderix in Seller Center')
  await save(page, 'Yes, it is sent')
  await expect(setups(page)).toContainText('Invited')

  await press(page, 'SP-API store')
  await world.settled()
  await choose(page, 'Store', '7133041(US)')
  await fill(page, { 'Store address': 'https://www.amazon.com/fennick' })
  await press(page, 'Verify')
  // After verifying, the first choice can't be taken and the second is already selected.
  await expect(page.getByRole('radio').first()).toBeDisabled()
  await expect(page.getByRole('radio').nth(1)).toBeChecked()
  await expectAccessible(page, '.el-dialog')
  await save(page, 'Confirm')
  // The id sent is a number and differs from the label: 7133041(US) is chosen, 133041 is sent. The
  // array also requires that one save was made.
  expect(await world.log('amazon/spapi_save_store')).toMatchObject([{ input: { amazon_shop_id: 133041 } }])

  await world.signIn('kira')
  await page.reload()
  await press(setups(page), 'Add')
  await choose(page, 'Choose a shop', 'Fennick Japan')
  await fill(page, { 'Store address': 'https://www.amazon.co.jp/fennick' })
  await save(page, 'Submit')
  await expect(setups(page)).toContainText('Amazon JP')
})

test('other networks are connected, and the own one is synchronised', async ({ page, world }) => {
  // Matches part of the name, so a network is still found once its button also says Connected.
  const network = (name: string) => page.getByRole('main').getByRole('button', { name })
  await world.signIn('felix')
  await page.goto('/brand/tools/multi-network/integration')
  await network('Impact').click()
  await expect(page.getByText('ShareASale')).toBeHidden()
  await fill(page, { 'Account SID': 'IR7', 'Auth token': 'wrong', 'Network fee': '12.5' })
  await dialog(page).getByText('Chosen ones').click()
  // Typed key by key, so that the field sees the comma as it would from a user.
  await page.getByLabel('Campaign IDs').pressSequentially('11,12')
  await press(dialog(page), 'Add')
  await expect(said(page, 'Impact does not accept this token')).toBeVisible()
  await fill(page, { 'Auth token': 'right' })
  await save(page, 'Add')
  // The fee is entered in per cent and sent as a fraction: 12.5 becomes 0.125, and the drawer
  // shows 12.5 again below. Choosing single campaigns sends is_all_campaign as 0 along with their
  // list.
  expect((await world.log('multiplatform/auth')).at(-1)!.input).toEqual({
    network_id: 4,
    origin_merchant_id: 'IR7',
    auth_detail: {
      account_sid: 'IR7',
      token: 'right',
      is_all_campaign: 0,
      campaign_id: '11,12',
      fee_rate_type: 'commission',
      fee_rate_value: 0.125,
    },
  })
  await network('Impact Connected').click()
  await expect(page.getByLabel('Network fee')).toHaveValue('12.5')
  await expect(page.getByLabel('Auth token')).toHaveAttribute('type', 'password')
  await expectAccessible(page, '.el-drawer')
  await save(page)
  // Saving a network that is already connected names its id, so it is changed rather than added.
  expect((await world.log('multiplatform/auth')).at(-1)!.input).toHaveProperty('id')

  await network('Partnerloom').click()
  await fill(page, { 'API token': 'a', 'API secret': 'b', 'Merchant ID': 'c' })
  await press(dialog(page), 'Add')
  await expect(dialog(page).getByRole('link', { name: 'open a ticket' })).toBeVisible()
  await save(page, 'Confirm')

  await network('Quillanderix').click()
  await save(page, 'Synchronise')
  await network('Quillanderix Connected').click()
  await expect(dialog(page)).toContainText('62960')
  // The token of the own network can be seen to exist but not edited.
  await expect(page.getByLabel('API token')).toBeDisabled()

  await page.goto('/brand/tools/multi-network/performance')
  await page.getByRole('button', { name: /^Network$/ }).click()
  await expect(page.getByRole('option', { name: 'Impact' })).toBeVisible()
})

test('stores come from the app stores; the wizard is not for phones @phone', async ({ page, world }) => {
  await world.signIn('priya')
  await open(page, 'program-settings')
  // Both buttons must answer with a notice instead of a dialog, which the count of zero confirms.
  // Several notices may stand at once, hence the last one.
  for (const name of ['Add', 'SP-API store']) await press(setups(page), name)
  await expect(said(page, 'This can only be edited on a wide screen').last()).toBeVisible()
  await page.getByText('Sub-account authorisation').click()
  await expect(said(page, 'This can only be authorised on a wide screen')).toBeVisible()
  await expect(page.getByRole('dialog')).toHaveCount(0)

  // Holds an encoded slash, an encoded space, a plus and an empty value. Decoding and encoding
  // again could change any of them, so the address must be passed on exactly as it came.
  const address = '/brand/shopline?handle=wrenfield&sign=a%2Fb%20c+d&empty='
  await world.fault('shopline/verifyOAuth', { mode: 'refuse', message: 'Not signed', times: 1 })
  await page.goto(address)
  await expect(page.getByText('Not signed')).toBeVisible()
  await press(page, 'Try again')
  await press(page, 'I have a Quillanderix account')
  // Index 1 is the second attempt, as the refused one is logged too.
  expect((await world.log('shopline/verifyOAuth'))[1]!.input).toEqual({
    redirect_uri: new URL(page.url()).origin + address,
  })
  await page.getByLabel('Username or e-mail').fill('nora')
  await page.getByRole('textbox', { name: 'Password' }).fill('wrong')
  await press(page.getByRole('main'), 'Log in')
  await expect(said(page, 'Username or password is wrong')).toBeVisible()
  await page.getByRole('textbox', { name: 'Password' }).fill(PASSWORD)
  await press(page.getByRole('main'), 'Log in')
  await page.getByText('Hollin & Rye Europe').click()
  await press(page, 'Connect')
  await expect(page).toHaveURL('/brand/dashboard')
  await open(page, 'program-settings')
  await expect(setups(page)).toContainText('SHOPLINE: wrenfield')
  // The orders are checked for the brand picked above, not for another brand of the same user.
  expect((await world.log('user/checkOrderConnected')).at(-1)!.headers['bg-target-brand-id']).toBe('11843')

  // Two stores take the two ways out: one already has an account and is told so, the other is new
  // and gets a login.
  await page.goto('/brand/shopify?shop=takensite.myshopify.example')
  await press(page, 'Open a new account')
  await expect(page.getByRole('main')).toContainText('This store already has an account')
  await page.goto('/brand/shopify?shop=thimble.myshopify.example')
  await press(page, 'Open a new account')
  await expect(dialog(page)).toContainText('owner@thimble.example')
  await press(page, 'Login Now')
  await expect(page).toHaveURL('/brand/dashboard')
  await open(page, 'program-settings')
  await expect(setups(page)).toContainText('Shopify: thimble')
})
