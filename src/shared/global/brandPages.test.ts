import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { storeBrandAccount } from '@/core/account/brandAccount'
import { done, failed } from '@/core/answer'
import { ApiClient } from '@/core/api'
import { createAppRouter } from '@/core/router'
import { setRunMode } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import type { BrandUserInfo } from '@/core/session/records'
import { toast } from '@/core/toast'
import { isBetweenBrands, openPage } from './brandPages'

vi.mock('@/core/toast', () => ({ toast: { error: vi.fn(), info: vi.fn() } }))

const account = (id: number, permissions: string, currency: string) =>
  ({
    permissions,
    user: { uid: 1, uname: 'mina', is_main: 0 },
    merchant: { id, timezone: 'GMT +01:00', currency: { id, simple_name: currency, sign: '' } },
  }) as unknown as BrandUserInfo

const page = (name: string) => ({ path: name, name, component: { template: '<i/>' } })
let router: ReturnType<typeof createAppRouter>
beforeEach(async () => {
  vi.mocked(toast.error).mockClear()
  setActivePinia(createPinia())
  setRunMode('brand')
  useBrandStore().setToken('token')
  useBrandStore().commonConfig = { currencies: [] }
  storeBrandAccount(account(1, 'view_reports_menu', 'USD'))
  router = createAppRouter('brand', ['dashboard', 'reports-performance', 'billing'].map(page))
  await router.replace('/brand/dashboard')
})

/** What the back end says of brand 2. */
function answer({ permission, user }: { permission?: object; user?: object } = {}) {
  const rights = { permissions: 'view_payments_menu', isMainUser: false, program_level: 100 }
  return vi
    .spyOn(ApiClient, 'get')
    .mockImplementation(async (url) =>
      url.includes('myPermission')
        ? ((permission ?? done(rights)) as never)
        : ((user ?? done(account(2, 'view_payments_menu', 'EUR'))) as never),
    )
}
const now = () => {
  const { brandId, currentCurrency, userPermission, loading } = useBrandStore()
  return [
    router.currentRoute.value.name,
    brandId,
    currentCurrency.simple_name,
    userPermission.permissions,
    loading,
  ]
}
const toBrand2 = { changeBrand: true, id: 2 }

it('opens a page in another brand, with that brand’s rights and currency', async () => {
  answer()
  await openPage({ name: 'billing', scope: 'view_payments_menu', ...toBrand2 })
  expect(now()).toEqual(['billing', 2, 'EUR', 'view_payments_menu', false])
  expect(isBetweenBrands.value).toBe(false)
})

it.each([
  ['the right is missing there', 'reports-performance', {}],
  ['there is no right at all there', 'billing', { permission: done({ permissions: null }) }],
  ['its rights are refused', 'billing', { permission: failed('refused', 'Closed') }],
  ['its account does not come', 'billing', { user: failed('unanswered') }],
] as const)('changes nothing when %s', async (_, name, answers) => {
  answer(answers)
  const scope = name === 'billing' ? 'view_payments_menu' : 'view_reports_menu'
  await openPage({ name, scope, ...toBrand2 })
  expect(now()).toEqual(['dashboard', 1, 'USD', 'view_reports_menu', false])
  expect(toast.error).toHaveBeenCalled()
})

it('asks in the phone app first whether the page is shown there', async () => {
  vi.stubGlobal('navigator', { userAgent: 'Quillanderix/1.0', onLine: true })
  const asked = answer()
  await openPage({ name: 'billing', ...toBrand2 })
  expect(asked).not.toHaveBeenCalled()
  expect(now()).toEqual(['dashboard', 1, 'USD', 'view_reports_menu', false])
})
