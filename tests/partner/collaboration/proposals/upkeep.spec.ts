/*
 * Drives proposals through both sides' pages in one browser, checking what an action leaves behind
 * on the next page. The first test carries an address chosen by the partner into the brand's
 * shipment form and the request it sends. The second changes address through the app's own router,
 * so state kept in the running app gets the chance to leak from one proposal to the next.
 */
import type { Page } from '@playwright/test'
import { choose } from '../../../brand/creatives/support'
import { routerOf } from '../../../support/router'
import { expect, test } from '../../../support/world'
import { box, brandPage, dialog, pageOf, press, section, sign, signInBoth } from './support'

/** Without loading the page anew. */
const moveTo = async (page: Page, address: string) =>
  (await routerOf(page)).evaluate((router, to) => void router.push(to), address)

test('she unfollows the brand and moves a parcel; the brand reads the terms and sends another', async ({
  page,
  world,
}) => {
  await signInBoth(world, 'ida')
  await page.goto(pageOf(600018))
  await press(section(page, 'Brand Name'), 'Unfollow')
  await expect(section(page, 'Brand Name').getByRole('button', { name: 'Follow', exact: true })).toBeVisible()
  await press(page, 'Change address')
  await dialog(page, 'Choose an address').getByText('8 Mill Lane').click()
  await press(page, 'Use this Address')
  await expect(section(page, 'Fulfillments')).toContainText('8 Mill Lane')

  await page.goto(brandPage('detail', 600018))
  await press(section(page, 'Basic Info'), 'View Details')
  const terms = dialog(page, 'View Details')
  await expect(terms.getByRole('checkbox', { name: 'Free Sample' }).first()).toBeChecked()
  // The terms are for reading: no input or button inside the form or the creatives may be enabled,
  // though ticks such as Free Sample still show.
  await expect(terms.locator('.qx-form, .creatives').locator('input:enabled, button:enabled')).toHaveCount(0)
  await page.keyboard.press('Escape')
  await expect(terms).toBeHidden()

  await press(page, 'Add a shipment')
  const drawer = dialog(page, 'Add a shipment')
  await expect(box(drawer, 'Address')).toHaveValue('8 Mill Lane')
  await choose(drawer, 'Product 1', /^HOL-1001/)
  await press(drawer, 'Save')
  await expect(section(page, 'Fulfillments').getByRole('listitem')).toHaveCount(2)
  // An array in toMatchObject must match in length too, so this also proves that Save sent a
  // single request.
  expect(await world.log('rate_card/create_fulfillment')).toMatchObject([
    { input: { id: 600018, skus: 'HOL-1001', address1: '8 Mill Lane', address2: '' } },
  ])
})

test('nothing of one proposal stays under the address of the next', async ({ page, world }) => {
  await signInBoth(world)
  await page.goto(pageOf(600002))
  await press(page, 'Accept')
  await expect(dialog(page, 'Accept Proposal')).toBeVisible()
  await moveTo(page, pageOf(600007))
  await expect(page.getByRole('main')).toContainText('RC600007')
  await expect(dialog(page, 'Accept Proposal')).toBeHidden()

  await page.goto(brandPage('contract', 600004))
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  // The signing request is stopped in the browser until release is called, which leaves time to
  // move to another proposal while it is under way.
  await page.route(/sign_contract/, (route) => held.then(() => route.continue()))
  const asked = page.waitForRequest(/sign_contract/)
  await sign(page, 'Standard_', 'Nora')
  await asked
  // A full page load would cancel the held request; going through the router keeps it alive, so
  // its answer arrives while proposal 600015 is on show.
  await moveTo(page, brandPage('contract', 600015))
  const next = page.getByRole('heading', { name: 'Web page.html' })
  await expect(next).toBeVisible()
  release()
  await expect(page.getByText('Contract signed')).toBeVisible()
  // The late answer may announce itself, but the heading of the second contract has to stay.
  await expect(next).toBeVisible()
})
