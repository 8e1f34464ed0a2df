import { expect, it } from 'vitest'
import { canConfirm, offersFor } from './offers'

const payers = {
  dollar: { isDollar: true, isShopify: false, isShopifyOnly: false },
  euro: { isDollar: false, isShopify: false, isShopifyOnly: false },
  shopify: { isDollar: true, isShopify: true, isShopifyOnly: true },
  'free shopify': { isDollar: true, isShopify: true, isShopifyOnly: false },
  'euro shopify': { isDollar: false, isShopify: true, isShopifyOnly: true },
}

it.each([
  ['dollar', 'pay', 'list cards stripe_alipay paypal'],
  ['dollar', 'refill', 'list cards stripe_alipay paypal'],
  ['euro', 'pay', 'list paypal'],
  ['euro', 'refill', 'paypal'],
  ['shopify', 'pay', 'list shopify'],
  ['shopify', 'refill', 'shopify'],
  ['free shopify', 'refill', 'list cards stripe_alipay shopify paypal'],
  ['euro shopify', 'pay', 'list'],
] as const)('offers a %s brand, to %s: %s', (payer, type, expected) => {
  const offered = Object.entries(offersFor(payers[payer], type)).flatMap(([way, isOn]) => (isOn ? way : []))
  expect(offered.join(' ')).toBe(expected)
})

it.each([
  [{}, false],
  [{ type: 'refill' as const }, true],
  [{ isCovered: true, isShopifyOnly: true }, true],
  [{ hasCards: true }, true],
  [{ isNewCard: true }, true],
  [{ hasCards: true, isShopifyOnly: true }, false],
])('with a short balance and no card, but %o, confirming is %s', (but, expected) => {
  const short = {
    type: 'pay',
    isCovered: false,
    isShopifyOnly: false,
    hasCards: false,
    isNewCard: false,
  } as const
  expect(canConfirm({ ...short, ...but })).toBe(expected)
})
