import { expect, test } from '../support/world'

test('two quick taps on "Pay" show the sum, and pay nothing @phone', async ({ page, world }) => {
  await world.signIn('nora')
  await page.goto('/brand/campaign/index/proposals/3101')
  const pay = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true })
  await page.getByRole('button', { name: 'Pay', exact: true }).click()
  await pay('Pay').click({ trial: true })
  const { x, y, width, height } = (await pay('Pay').boundingBox())!
  const browser = await page.context().newCDPSession(page)
  const touchPoints = [{ x: x + width / 2, y: y + height / 2 }]
  // However busy the machine is, the page is told that so much time lies between the two.
  for (const timestamp of [0, 0.3].map((pause) => Date.now() / 1000 + pause)) {
    await browser.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp })
    await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
    await expect(pay('Pay $249.50')).toBeVisible()
  }
  await world.settled()
  await expect(pay('Pay $249.50')).toBeVisible()
  expect(await world.log('account/payForPayment')).toEqual([])
})
