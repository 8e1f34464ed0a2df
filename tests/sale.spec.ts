/*
 * Follows one sale through both sides of a program. `publish` adds a product at $40.00 with a rule
 * of 25%, `join` has the partner apply and the brand approve, and `buy` orders through the
 * partner's link and returns the order's number. The test then finds that order in the brand's
 * report, locks it, pays the bill and reads the partner's settlement. The steps depend on each
 * other in this order, and $40.00 × 25% = $10.00 has to reappear on each side.
 */
import type { Page } from '@playwright/test'
import { confirm, openBill, payDialog } from './brand/billing/support'
import { RULES, addCondition, beginRule, button, find, save } from './brand/commission/support'
import { box, choose, dialog, press } from './brand/creatives/support'
import { row } from './brand/partners/support'
import { card } from './brand/reports/support'
import { cards, drawer } from './partner/offers/support'
import { figure, rows } from './partner/reports/support'
import { expect, test } from './support/world'

test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

async function publish(brand: Page) {
  await brand.goto('/brand/program/product-feed')
  for (const name of ['Add products', 'Enter a product by hand']) await press(brand, name)
  const product = dialog(brand, 'Product')
  const typed = {
    SKU: 'SERUM-1',
    'Product name': 'Night serum',
    Description: 'Of rosehip',
    'Web address': 'https://www.velvane.example/serum',
    'Picture link': '/sandbox/files/product-bowl.svg',
    Category: 'Face',
    Brand: 'Velvane Skincare',
    Price: '40',
    'Old price': '50',
  }
  // The match is exact because "Price" would otherwise also fit "Old price".
  for (const [name, value] of Object.entries(typed))
    await product.getByLabel(name, { exact: true }).fill(value)
  await choose(product, 'Currency', 'USD')
  await choose(product, 'Availability', 'In stock')
  await press(product, 'Save')
  await expect(brand.getByRole('row', { name: 'SERUM-1' })).toContainText('$40.00')

  await brand.goto(RULES)
  const rule = await beginRule(brand, 'Serum', '25')
  // The condition ties the rule to this SKU, so the 25% doesn't depend on what other products
  // there are.
  await find(await addCondition(rule, 'SKU', 'is one of'), 'SKU', 'SERUM-1')
  await save(rule)
}

async function join(partner: Page, brand: Page) {
  await partner.goto('/partner/brands/detail?id=12960')
  // A click lands in the middle by default; the position keeps it at the left edge of the text.
  await partner.getByText('I accept the').click({ position: { x: 4, y: 8 } })
  await partner.getByRole('button', { name: /^Apply with/ }).click()
  // The application must have gone through before the brand looks for it on the other page.
  await expect(partner.getByText('Pending').first()).toBeVisible()

  await brand.bringToFront()
  await brand.goto('/brand/partners/my-partners-influencer?tab=new_partners')
  await brand.getByRole('link', { name: 'View: Marta Oyelaran' }).click()
  await button(brand, 'Approve').click()
  await expect(row(brand, 'Marta Oyelaran')).toBeHidden()
}

/** By way of the partner's link; gives the order's number. */
async function buy(partner: Page) {
  // Reading the clipboard needs a focused page, so the partner's is brought forward before the
  // link is copied.
  await partner.bringToFront()
  await partner.goto('/partner/products/list')
  await box(partner.getByRole('main'), 'Search').fill('SERUM-1')
  await partner.keyboard.press('Enter')
  await button(cards(partner).filter({ hasText: 'Night serum' }), 'Get link').click()
  // The `s` flag lets the pattern run across line breaks between the two figures.
  await expect(drawer(partner)).toContainText(/Commission:\s*25%.*Est. Payout:\s*\$10/s)
  await button(partner, 'Make link').click()
  await button(partner, 'Copy link').click()
  // The shop opens in the partner's own browser context and so shares its cookies.
  const shop = await partner.context().newPage()
  await shop.goto(await partner.evaluate(() => navigator.clipboard.readText()))
  await button(shop, 'Buy it').click()
  return shop.locator('output').textContent()
}

test('a sale is the same amount on every screen, from the rule to the payment', async ({
  context,
  page: brand,
  world,
}) => {
  await world.signIn('felix')
  await publish(brand)
  // Both pages belong to one context, so this second sign-in must leave the first usable: the
  // brand's page is used again in `join`.
  await world.signIn('marta')
  const partner = await context.newPage()
  await join(partner, brand)
  const order = await buy(partner)

  await brand.bringToFront()
  // Searching by the order's number leaves this sale alone in the report, so the totals can be
  // compared with exact amounts.
  await brand.goto(`/brand/reports/transaction?trans_keywords=${order}`)
  await expect(card(brand, 'Sales')).toHaveText('$40.00')
  await expect(card(brand, 'Commission')).toHaveText('$10.00')
  await brand
    .getByRole('button', { name: /^Actions/ })
    .last()
    .click()
  await brand.getByRole('menuitem', { name: 'Lock' }).click()
  await expect(brand.locator('.status')).toHaveText('Locked')

  await brand.goto('/a/account/end_month?brand=12960')
  await openBill(brand, 'Commission, ')
  await confirm(brand).click()
  await expect(payDialog(brand)).toBeHidden()

  await partner.bringToFront()
  await partner.goto('/partner/payments/details?time=2020-01-01')
  const settlement = rows(partner).filter({ hasText: 'Velvane Skincare' })
  await expect(settlement.getByRole('cell').last()).toHaveText('$10.00')
  // The payment that it went out with.
  await expect(settlement.getByRole('cell').nth(2)).toHaveText(/\d/)
  await settlement.getByRole('button').click()
  await expect(figure(partner, 'Sale amount')).toHaveText('$40.00')
  await expect(figure(partner, 'Estimated commission')).toHaveText('$10.00')
})
