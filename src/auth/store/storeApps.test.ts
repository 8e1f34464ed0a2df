/*
 * Checks outcomeOf with one row per request and mode, asked of both app stores at once. The rows
 * cover modes that a table overrides and modes that fall through to `otherwise`, among them an
 * answer without a mode.
 */
import { expect, test } from 'vitest'
import { outcomeOf } from './storeApps'

test.each([
  ['verifyOAuth', 'redirect', 'leave', 'leave'],
  ['verifyOAuth', 'login', 'enter', 'toLogin'],
  ['verifyOAuth', undefined, 'choice', 'choice'],
  ['login', 'redirect', 'leave', 'newAccount'],
  ['login', 'login', 'newAccount', 'newAccount'],
  ['bind_list', 'login', 'enter', 'brands'],
  ['bind', 'login', 'enter', 'enter'],
  ['bind', 'select', 'brands', 'choice'],
] as const)('%s answered with %s: %s from SHOPLINE, %s from Shopify', (request, mode, shopline, shopify) => {
  expect(outcomeOf('shopline', request, { mode })).toBe(shopline)
  expect(outcomeOf('shopify', request, { mode })).toBe(shopify)
})
