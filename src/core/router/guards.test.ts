import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import type { RouteRecordRaw } from 'vue-router'
import { ApiClient } from '../api/client'
import { done } from '../answer'
import { $i18n } from '../i18n/texts'
import { type RunMode, setRunMode } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { usePartnerStore } from '../session/partnerStore'
import type { Scope } from '../session/rights'
import { createAppRouter } from '.'

vi.mock('../toast', () => ({ toast: { error: vi.fn(), info: vi.fn() } }))

const component = { template: '<i/>' }
const page = (name: string, scope?: Scope): RouteRecordRaw => ({
  path: name,
  name,
  component,
  meta: { scope },
})
const table = [
  page('login'),
  page('dashboard', 'view_dashboard_menu'),
  page('ai_growth', 'view_partners_menu'),
  { path: 'group', component, children: [page('my_partners', 'view_partners_menu')] },
  page('middle'),
  page('page404'),
  page('clicktracker'),
  page('payment_settings'),
  page('performance'),
  page('tickets'),
]

/** Where somebody ends up who opens an address. */
async function open(mode: RunMode, path: string, account?: object, userAgent = 'Browser') {
  vi.stubGlobal('navigator', { userAgent, onLine: true, language: 'en' })
  setRunMode(mode)
  if (account) {
    ;(mode === 'brand' ? useBrandStore() : usePartnerStore()).setToken('token')
    vi.spyOn(ApiClient, 'get').mockResolvedValue(done(account))
  }
  const router = createAppRouter(mode, table)
  await router.replace(path)
  return router.currentRoute.value
}

const brandUser = (permissions: string, is_main = 0) => ({
  permissions,
  user: { uid: 1, is_main },
  merchant: { id: 7, currency: {}, timezone: '' },
})

beforeEach(() => {
  document.cookie
    .split('; ')
    .forEach((cookie) => (document.cookie = `${cookie.split('=')[0]}=; path=/; max-age=0`))
  localStorage.clear()
  sessionStorage.clear()
  setActivePinia(createPinia())
})

it.each([
  ['a main user', brandUser('', 1), '/brand/dashboard', 'dashboard'],
  [
    'a right among others',
    brandUser('view_reports_menu,view_partners_menu'),
    '/brand/group/my_partners',
    'my_partners',
  ],
  [
    'a right behind a blank',
    brandUser('view_reports_menu, view_partners_menu'),
    '/brand/group/my_partners',
    'page404',
  ],
  ['a missing right', brandUser('view_partners_menu'), '/brand/dashboard', 'page404'],
])('%s: %s', async (_, account, path, name) => {
  expect((await open('brand', path, account)).name).toBe(name)
})

it.each([
  ['the first permitted page', 'view_partners_menu', 'my_partners'],
  ['the page that explains rights', '', 'middle'],
])('in the phone app a refused dashboard gives way to %s', async (_, permissions, name) => {
  expect((await open('brand', '/brand/dashboard', brandUser(permissions), 'Quillanderix/1.0')).name).toBe(
    name,
  )
})

it('asks the signed-out to sign in, and knows where they were going', async () => {
  expect((await open('brand', '/zh/brand/dashboard?a=1#b')).query.jump).toBe('/zh/brand/dashboard?a=1#b')
  expect((await open('partner', '/offers/a/b?c=/partner/../track')).name).toBe('login')
  expect(sessionStorage.getItem('refer-name')).toBeNull()
  expect((await open('partner', '/zh/partner/dashboard?from=/partner/a')).name).toBe('login')
  expect(sessionStorage.getItem('refer-name')).toBe('dashboard?from=/partner/a')
})

it('keeps the language in the address of the page that takes another’s place', async () => {
  $i18n.setLocale('zh')
  expect((await open('brand', '/zh/brand/dashboard')).path).toBe('/zh/brand/login')
  expect((await open('brand', '/zh/brand/dashboard', brandUser(''))).path).toBe('/zh/brand/page404')
  $i18n.setLocale('en')
})

it.each([
  [true, 'clicktracker'],
  [false, 'dashboard'],
])('opens the click tracker to accounts that have it (%s)', async (clicktracker_enabled, name) => {
  expect((await open('partner', '/partner/clicktracker', { uid: 3, clicktracker_enabled })).name).toBe(name)
})

it.each([
  ['payment_settings', [], 'dashboard'],
  ['payment_settings', ['settings.payment_settings'], 'payment_settings'],
  ['performance', ['amazon_reports'], 'page404'],
  ['performance', ['reports'], 'performance'],
])('a sub-user who opens %s as the first page with %j gets %s', async (asked, permissions, name) => {
  const account = { uid: 3, is_sub_user: 1, sub_user: { id: 4, permissions } }
  expect((await open('partner', `/partner/${asked}`, account)).name).toBe(name)
})

it('opens tickets to everybody, and knows who is signed in', async () => {
  expect((await open('partner', '/partner/tickets')).name).toBe('tickets')
  await open('partner', '/partner/tickets', { uid: 3 })
  expect(usePartnerStore().accountDetails.uid).toBe(3)
})
