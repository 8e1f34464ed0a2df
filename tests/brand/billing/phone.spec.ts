import { expect, test } from '../../support/world'
import { bookPlacement } from '../campaigns/support'
import { button, card, confirm, openBill, payDialog, typeCard } from './support'

const CARDS = '/brand/account/details/payment-methods'

test('a card that wants a code is added in a sheet @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto(CARDS)
  await button(page, 'Add a card').tap()
  await typeCard(page, '4000002500003155')
  await button(page, 'Save').tap()
  const prompt = page.getByRole('dialog', { name: 'Verify the card' })
  await expect(prompt).toBeVisible()
  await prompt.getByRole('textbox').fill((await world.letters())[0]!.code!)
  await button(prompt, 'Verify').tap()
  await expect(prompt).toBeHidden()
  await expect(button(card(page, '3155'), 'Edit')).toBeVisible()
  await expect(button(card(page, '3155'), 'Verify')).toBeHidden()
})

test('a payment goes with its page, and one under way first tells its end @phone', async ({
  page,
  world,
}) => {
  async function choose(entry: string) {
    await button(page, 'More').tap()
    await page.getByRole('link', { name: entry }).tap()
  }
  await world.signIn('nora')
  await page.goto('/brand/dashboard')
  await choose('Paid placements')
  await bookPlacement(page)
  await expect(confirm(page)).toHaveText('Pay $120.00')
  await page.goBack()
  await button(page, 'Discard').tap()
  await expect(payDialog(page)).toBeHidden()

  await choose('Payments')
  await openBill(page, 'Campaign support')
  await world.fault('account/payForPayment', { mode: 'refuse', message: 'Declined', times: 1 })
  await page.route('**/payForPayment', async (payment) => {
    await page.goBack()
    await expect(page.getByRole('heading', { name: 'Dashboard' })).toBeVisible()
    await payment.continue()
  })
  await confirm(page).tap()
  await expect(payDialog(page).getByRole('alert')).toHaveText('Declined')
  expect(await world.log('account/payForPayment')).toHaveLength(1)
})

test.describe('in the phone app', () => {
  test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 15) Quillanderix/1.0' })

  test('cards are only shown @phone', async ({ page, world }) => {
    await world.signIn('nora')
    await page.goto(CARDS)
    await expect(card(page, '1881').getByRole('switch')).toBeDisabled()
    await expect(button(page, /Add a card|Edit|Delete/)).toHaveCount(0)
    await button(card(page, '1881'), 'Details').tap()
    await expect(page.getByText('Expiry Date')).toBeVisible()
    await expect(button(page, 'Save')).toBeHidden()
  })
})

test("WeChat shows a bound user's bills and sales, by its own token alone @phone", async ({
  page,
  world,
}) => {
  await world.signIn('nora')
  await page.goto('/brand/mobile/bill')
  await page.getByRole('link', { name: '去授权' }).tap()
  await page.getByRole('link', { name: 'Allow' }).tap()
  await page.getByRole('link', { name: '去绑定' }).tap()
  await page.getByLabel('账号').fill('nora')
  await page.getByLabel('密码').fill('Sample123')
  await button(page, '确认').tap()
  await expect(page.getByText('恭喜，绑定成功！')).toBeVisible()

  await page.goto('/brand/mobile/bill')
  await expect(page.getByRole('row').filter({ hasText: '-1,250.00' })).toContainText('未付款')
  await button(page, 'Prepayment invoice').tap()
  await expect(page.getByRole('columnheader')).toHaveText(['日期', '品牌', '金额'])
  await page.goto('/brand/mobile/reports')
  await expect(page.getByRole('definition').first()).toHaveText(/^\$[\d,]+\.\d\d$/)
  await expect(page.getByRole('listitem')).toHaveCount(5)

  const asked = (await world.log()).filter(
    ({ action, method }) => action.startsWith('wechat_api') && method === 'POST',
  )
  for (const { headers } of asked) {
    expect(headers.authorization).toMatch(/^Bearer /)
    expect(headers).not.toHaveProperty('bg-target-brand-id')
  }

  await page.goto('/a/wechat/revoke')
  await button(page, '去授权').tap()
  await expect(page).toHaveURL(/oauth2\/authorize/)
})

for (const [uname, reason] of [
  ['mina', '该账号无权限查询'],
  ['lou', '目前暂无可查询的品牌'],
] as const) {
  test(`WeChat tells ${uname} why there are no bills @phone`, async ({ page }) => {
    await page.goto('/brand/mobile/oauth?name=mobile-login')
    await page.getByRole('link', { name: 'Allow' }).tap()
    await page.getByLabel('账号').fill(uname)
    await page.getByLabel('密码').fill('Sample123')
    await button(page, '确认').tap()
    await expect(page.getByText('恭喜，绑定成功！')).toBeVisible()
    await page.goto('/brand/mobile/bill')
    await expect(page.getByText(reason)).toBeVisible()
    await expect(button(page, 'Payment invoice')).toBeHidden()
  })
}
