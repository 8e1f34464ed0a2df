/*
 * Checks against the real partner menu which entry a page belongs to, and what is left of the menu
 * when only some pages are open.
 */
import { expect, it } from 'vitest'
import { openMenu } from '../openMenu'
import { activeEntry } from './menu'
import { partnerMenuTree } from './menuTree'

// The path alone doesn't decide: amazon_brands lies under brands and amazon_transactions under
// reports, yet both belong to NAV_TYPE11. The settings page basic_info belongs to no entry, so
// undefined is the right answer there.
it.each([
  ['dashboard', '/partner/dashboard', 'NAV_TYPE1'],
  ['all_brands', '/partner/brands/all', 'NAV_TYPE2'],
  ['detail', '/partner/brands/detail', 'NAV_TYPE2'],
  ['amazon_brands', '/partner/brands/amazon', 'NAV_TYPE11'],
  ['amazon_transactions', '/partner/reports/amazon-transactions', 'NAV_TYPE11'],
  ['walmart_offers', '/partner/walmart-offers', 'NAV_TYPE12'],
  ['postback_add', '/partner/tools/postback_add', 'NAV_TYPE6'],
  ['rate_card', '/partner/collaboration/rate-card', 'NAV_TYPE3'],
  ['basic_info', '/partner/accounts/basic_info', undefined],
] as const)('%s belongs to its entry of the menu', (name, path, title) => {
  expect(activeEntry(partnerMenuTree, name, path)?.title).toBe(title)
})

// Groups stay only for the open pages in them: NAV_TYPE2 for `invites`, and NAV_TYPE6 for two
// pages that lie one group deeper, which shows that closed pages are dropped at each level.
it('shows what is open and nothing else', () => {
  const open = ['dashboard', 'invites', 'transaction_api', 'transfer_api']
  const menu = openMenu(partnerMenuTree, (name) => open.includes(name))
  expect(menu.map(({ title }) => title)).toEqual(['NAV_TYPE1', 'NAV_TYPE2', 'NAV_TYPE6'])
  expect(menu[1]!.children!.map(({ name }) => name)).toEqual(['invites'])
  expect(menu[2]!.children![0]!.children!.map(({ name }) => name)).toEqual([
    'transaction_api',
    'transfer_api',
  ])
})
