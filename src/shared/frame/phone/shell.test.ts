/*
 * Runs the phone frame's lookups against the real shells of both sides, so a changed menu, tab or
 * title table can fail here without any change to the lookups themselves. Small menus made by hand
 * cover what the real ones may not show.
 */
import { beforeEach, expect, it } from 'vitest'
import type { PageName } from '@/core/pages/pageNames'
import { brandShell } from '../brand/appShell'
import { brandMenuTree } from '../brand/menuTree'
import { withOpenSettings, withSideMenu } from '../brand/phoneMenu'
import { partnerShell } from '../partner/appShell'
import { headTitle } from './headTitle'
import { isSubPage, siblingsOf, tabOf, titlesOf } from './shell'

// headTitle reads the stored subject, which must not leak from one case into the next.
beforeEach(() => sessionStorage.clear())

// amazon_brands and all_brands both have "brands" as the first part of their address, so only the
// route name can tell their tabs apart. The last row belongs to no tab and not to "More" either.
it.each([
  ['amazon_brands', '/partner/brands/amazon', 'amazon_offers'],
  ['amazon_transactions', '/partner/reports/amazon-transactions', 'amazon_offers'],
  ['all_brands', '/partner/brands/all', 'featured_brands'],
  ['walmart_offers', '/partner/walmart-offers', 'more'],
  ['announcements', '/partner/announcements', undefined],
] as const)('a partner finds %s under its tab', (name, path, tab) => {
  expect(tabOf(partnerShell, name, path)).toBe(tab)
})

it('knows the tabs of a brand in another language too', () => {
  // The pattern isn't tied to the start of the address, so the language before /brand/ is skipped
  // and "reports" is the first part.
  expect(tabOf(brandShell, 'brb_reports', '/zh/brand/reports/brb')).toBe('reports-performance')
})

it('offers the pages beside one, and none beside a page of its own', () => {
  const names = siblingsOf(partnerShell.moreMenu, 'banner').map(({ name }) => name)
  expect(names).toEqual(['text', 'coupon', 'products_list'])
  // No group has the dashboard as a child, and without a title of its own to go by the answer is
  // an empty list.
  expect(siblingsOf(partnerShell.moreMenu, 'dashboard')).toEqual([])
  const creatives = { title: 'Creatives', name: 'creative_text' } as const
  const menu = [{ title: 'Promotions', children: [{ title: 'Campaigns' }, creatives] }]
  // creative_banner is missing from this menu, so its title and group stand in for it: the entry
  // titled "Creatives" is dropped from "Promotions" and "Campaigns" remains.
  expect(siblingsOf(menu, 'creative_banner', { title: 'Creatives', group: 'Promotions' })).toEqual([
    { title: 'Campaigns' },
  ])
  const sideMenu = withSideMenu(brandShell.moreMenu, brandMenuTree)
  expect(siblingsOf(sideMenu, 'platform-performance').map(({ name }) => name)).toEqual([
    'platform-transaction',
    'platform-integration',
  ])
})

it('has the rest of the side menu behind what the app has, each page once', () => {
  const menu = withSideMenu(brandShell.moreMenu, brandMenuTree)
  const own = brandShell.moreMenu.map(({ title }) => title)
  expect(menu.slice(0, own.length).map(({ title }) => title)).toEqual(own)
  // Groups without a route give undefined here, which the next step filters out. Only one level of
  // children is looked at.
  const names = menu.flatMap(({ name, children = [] }) => [name, ...children.map((child) => child.name)])
  const pages = names.filter(Boolean)
  // A set drops repeats and keeps the order, so the lists differ as soon as one page occurs twice.
  expect(pages).toEqual([...new Set(pages)])
  expect(pages).toEqual(
    expect.arrayContaining(['billing', 'campaign', 'bulk_invites', 'transaction_inquiry']),
  )
  // An entry that leads nowhere must at least have something inside it.
  expect(menu.every(({ name, children }) => name || children?.length)).toBe(true)
})

// login-info is open in both rows and chosen in neither.
it.each<[PageName[], PageName]>([
  [['program-settings', 'login-info'], 'program-settings'],
  [['dashboard', 'login-info', 'email-setting'], 'email-setting'],
])('with %j open, "Settings" leads to %s', (open, page) => {
  const menu = withOpenSettings(brandShell.moreMenu, (name) => open.includes(name))
  expect(menu.at(-1)).toMatchObject({ title: 'COMPONENT_SIDE_MENU_KEY2', name: page })
})

it('names pages by the menu, and those that it lacks by what they belong to', () => {
  expect(titlesOf(partnerShell, 'transfer_api')).toEqual({ title: 'NAV_TYPE6_1_2', group: 'NAV_TYPE6' })
  // The menu lacks this page, so both keys come from the shell's titles, where the group is the
  // key of the outer record.
  expect(titlesOf(partnerShell, 'applied')).toEqual({ title: 'MIX_TITLE3', group: 'NAV_TYPE2' })
  expect(titlesOf(brandShell, 'program-settings').title).toBe('ACCOUNT_DETAILS_KEY2')
  expect(titlesOf(brandShell, 'dashboard').group).toBe('')
})

const chat = { chatuid: '5', chatName: 'Ida', chatPid: '48213' }
it.each<[string, PageName, Record<string, string>, Record<string, string>, string]>([
  ['an open conversation', 'appInbox', chat, {}, 'Ida (ID: 48213)'],
  ['one without a number', 'appInbox', { chatuid: '5', chatName: 'Ida' }, {}, 'Ida'],
  ['the conversations', 'appInbox', {}, {}, 'Inbox'],
  ['a letter', 'newsDetail', {}, {}, 'Winter tables'],
  ['a letter being changed', 'createNew', {}, { isEdit: '1' }, 'Edit'],
  ['a new letter', 'createNew', {}, {}, 'New newsletter'],
])('calls %s by its name', (_, name, query, params, title) => {
  // Stored for every row, though only the letter's page reads it: the others show that it doesn't
  // reach their titles.
  sessionStorage.setItem('newsDetail', '{"subject":"Winter tables"}')
  expect(headTitle(brandShell, { name, query, params })).toBe(title)
  // The conversations are a sub-page only while one is open, which the chatuid in the query tells.
  expect(isSubPage(brandShell, { name, query })).toBe(name !== 'appInbox' || 'chatuid' in query)
})
