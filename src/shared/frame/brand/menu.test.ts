/*
 * Checks the real menu tree in two ways: which entries a user gets for given rights and merchant
 * details, and which entry counts as current for a route and address. Small builders make the
 * rights and the account, so each case states only what matters to it.
 */
import { describe, expect, it } from 'vitest'
import type { PageName } from '@/core/pages/pageNames'
import type { BrandUserInfo } from '@/core/session/records'
import { activeEntry, permittedMenu } from './menu'
import { brandMenuTree } from './menuTree'

/**
 * A main user with no named rights is unlimited, so only the merchant's details can take entries
 * away.
 */
const everything = { permissions: '', isMainUser: true, program_level: 100 }
const holding = (...scopes: string[]) => ({
  permissions: scopes.join(','),
  isMainUser: false,
  program_level: 100,
})
/**
 * Without a special_type the merchant's kind is unknown, and entries limited to certain kinds
 * still show. That is why link_parameters appears in the first test.
 */
const account = ({ merchant = {}, user = {}, ...more }: Record<string, object | boolean> = {}) =>
  ({ merchant, user, has_brand_authorization: true, ...more }) as unknown as BrandUserInfo

/**
 * Flattens the menu to strings: a page in a group becomes 'tools/link_parameters', a lone entry
 * just 'billing'.
 */
const names = (user: BrandUserInfo, rights: typeof everything) =>
  permittedMenu(brandMenuTree, user, rights).flatMap(({ name, navKey, children }) =>
    children ? children.map((child) => `${navKey}/${child.name}`) : name,
  )

describe('what the menu holds', () => {
  it('is what the rights allow, with a group for the sake of one page in it', () => {
    // The tools group appears although view_tools_menu isn't held: one permitted child is enough.
    const rights = holding('view_payments_menu', 'view_link_parameters', 'view_partners_menu')
    expect(names(account(), rights)).toEqual(['partners/my_partners', 'billing', 'tools/link_parameters'])
  })

  it('is everything for a main user whose rights name nothing, and nothing for others', () => {
    expect(names(account(), everything)).toContain('dashboard')
    expect(names(account(), holding())).toEqual([])
  })

  const amazonOnly = ['reports/brb_reports', 'promotions/amazon_promotions_v2', 'kestrom_advertise']
  it.each([
    ['AMAZON_VC', ['ai-center/ai_product_analysis', ...amazonOnly], ['tools/link_parameters']],
    ['walmart', ['reports/walmart_sales_rewards', 'tools/CouponAttribution'], amazonOnly],
    ['SHOP', ['tools/link_parameters', 'tools/CouponAttribution'], ['ai-center/ai_product_analysis']],
  ])('suits a merchant of the kind %s', (special_type, has, lacks) => {
    const menu = names(account({ merchant: { special_type } }), everything)
    expect(menu).toEqual(expect.arrayContaining(has))
    for (const page of lacks) expect(menu).not.toContain(page)
  })

  const amazon = { special_type: 'AMAZON', show_acc_upload: '1' }
  it.each([
    ['kestrom_advertise', { merchant: amazon, user: { is_kestrom: 1 } }],
    ['kestrom_advertise', { merchant: amazon, user: { is_zelto_sub_account: '1' } }],
    ['promotions/amazon_promotions_v2', { merchant: amazon, has_brand_authorization: false }],
    ['reports/upload_acc_transaction', { merchant: { ...amazon, show_acc_upload: '0' } }],
  ])('leaves out %s for %o', (page, details) => {
    // First shows that the page is there for the plain Amazon merchant, so its absence below is
    // due to the changed details alone.
    expect(names(account({ merchant: amazon }), everything)).toContain(page)
    expect(names(account(details), everything)).not.toContain(page)
  })
})

it.each<[PageName, string, string]>([
  ['dashboard', '/brand/dashboard', 'dashboard'],
  ['api_credentials', '/zh/brand/account/details/api-credentials', 'tools api-credentials'],
  ['account-edit', '/brand/account/details/edit/1', 'brand basic-settings'],
  ['campaign_task', '/brand/campaign/index/tasks/4', 'promotions influencer-campaign'],
  ['acc_dashboard', '/brand/campaign/acc/dashboard', 'promotions '],
  ['newsDetail', '/brand/newsLetters/sentBox/detail/9', 'tools newsletters'],
  ['payment_methods', '/brand/account/details/payment-methods', 'payments'],
  ['appInbox', '/brand/inbox', ' '],
])('%s at %s belongs to "%s"', (name, path, expected) => {
  const { top, child } = activeEntry(brandMenuTree, name, path)
  // A lone entry is written as its navKey, a page in a group as "group child". The blank stays
  // when a part isn't found: 'promotions ' has no child, ' ' has neither.
  const place = top && !top.children ? top.navKey : `${top?.navKey ?? ''} ${child?.navKey ?? ''}`
  expect(place).toBe(expected)
})
