import { nextTick, ref } from 'vue'
import type { LocationQueryRaw, RouteParamsRawGeneric } from 'vue-router'
import { askBrandAccount, storeBrandAccount } from '@/core/account/brandAccount'
import { type Answer, ApiClient, isSilent, reading, withoutToasts } from '@/core/api'
import { openRouteInNewTab } from '@/core/links'
import { isNativeAndroid, isNativeApp } from '@/core/native'
import { isAppPageAllowed } from '@/core/pages/appPages'
import { currentRoute, currentRouter, goTo } from '@/core/pages/current'
import type { PageName } from '@/core/pages/pageNames'
import { landingPage } from '@/core/router/landing'
import { useBrandStore } from '@/core/session/brandStore'
import { isPublicAuthPage } from '@/core/session/expire'
import { type Id, type UserPermission, sameId } from '@/core/session/records'
import { type Scope, hasScope } from '@/core/session/rights'
import { session } from '@/core/storage'
import { t as core } from '@/core/texts'
import { toast } from '@/core/toast'
import { mayLeavePage } from '../forms/leavePage'
import { t } from './texts'

export interface PageRequest {
  name: PageName
  /** The right that the page needs; without one it is open to all. */
  scope?: Scope
  query?: LocationQueryRaw
  params?: RouteParamsRawGeneric
  /** Goes to another brand of the group, `id`. */
  changeBrand?: boolean
  id?: Id
  openInNewTab?: boolean
}

/** True while the former brand's page is gone and the new one's isn't there yet: frames show no page. */
export const isBetweenBrands = ref(false)

const refuse = () => toast.error(t('COMMON_NO_AUTH'), { key: 'access' })
const tell = (failure: Answer<unknown>, otherwise: string) =>
  isSilent(failure) ? undefined : toast.error(failure.message || otherwise, { key: 'request' })

/** True, and said, when the user lacks the right. */
export function shouldAlert(scope?: Scope) {
  const isRefused = !hasScope(useBrandStore().userPermission, scope)
  if (isRefused) refuse()
  return isRefused
}

export async function askPermission(brandId: Id): Promise<Answer<UserPermission>> {
  const params = { brand_id: brandId }
  const answer = await ApiClient.get<Omit<UserPermission, 'permissions'> & { permissions: string | null }>(
    'a/user/myPermission',
    { params, skipPending: true },
  )
  // Who has no right at all gets null.
  return reading(answer, (permission) => ({ ...permission, permissions: permission.permissions ?? '' }))
}

/**
 * Changes brand, rights, account and currency together and then opens a page; where one can't be had, nothing changes.
 * That is told, unless the brand has just been paid for: who reads "try again" pays twice.
 */
export async function enterBrand(
  id: Id,
  open: () => Promise<unknown>,
  { scope, isJustPaid = false }: { scope?: Scope; isJustPaid?: boolean } = {},
) {
  if (!(await mayLeavePage())) return
  const store = useBrandStore()
  store.loading = true
  try {
    const answers = await withoutToasts(() =>
      Promise.all([askPermission(id), askBrandAccount({ forBrand: id, skipPending: true })]),
    )
    const [permission, account] = answers
    if (!permission.ok || !account.ok) {
      const failure = answers.find(({ ok }) => !ok)!
      if (!isJustPaid) tell(failure, t('BRAND_SWITCH_FAILED'))
      return
    }
    if (!hasScope(permission.data, scope)) return refuse()
    ApiClient.cancelAll()
    isBetweenBrands.value = true
    storeBrandAccount(account.data)
    await open()
  } finally {
    isBetweenBrands.value = false
    store.loading = false
  }
}

/** Opens the given page, else the first one that the user may see. */
export async function redirectToAuthRouteName(route?: { name?: PageName }, query?: LocationQueryRaw) {
  const store = useBrandStore()
  const page = route?.name ? { name: route.name } : landingPage(currentRouter()!, store.userPermission)
  const open = currentRoute()
  // Nobody comes back to a page that only led on or that this brand closes, nor on Android to sign-in: there the way
  // back leaves the app.
  const isPassed =
    open?.name === 'middle' ||
    !hasScope(store.userPermission, open?.meta.scope) ||
    (isNativeAndroid() && isPublicAuthPage())
  await goTo({ ...page, query, replace: isPassed })
  store.loading = false
}

export async function changeRouteToAuthPath(
  brandId?: Id,
  route?: { name?: PageName },
  query?: LocationQueryRaw,
) {
  const open = () => redirectToAuthRouteName(route, query)
  await (brandId ? enterBrand(brandId, open) : open())
}

/** The open page is made anew for the other brand, if the user may see it there too. */
export const changeBrandInPlace = (brandId: Id) =>
  enterBrand(brandId, () =>
    hasScope(useBrandStore().userPermission, currentRoute()?.meta.scope)
      ? nextTick()
      : redirectToAuthRouteName(),
  )

function openTab(page: { name: PageName }, brandId?: Id) {
  // The new tab starts with a copy of this one's session storage, and so with the brand found there.
  if (brandId) session.write('Bg-Target-Brand-Id', String(brandId))
  const isOpen = openRouteInNewTab(page)
  if (brandId) session.write('Bg-Target-Brand-Id', String(useBrandStore().brandId))
  if (!isOpen) throw new Error('The browser kept the tab closed')
}

async function openInOtherBrand(id: Id, page: { name: PageName }, { scope, openInNewTab }: PageRequest) {
  if (!openInNewTab) return enterBrand(id, () => goTo(page), { scope })
  const permission = await askPermission(id)
  if (!permission.ok) tell(permission, t('PAGE_NOT_OPENED'))
  else if (hasScope(permission.data, scope)) openTab(page, id)
  else refuse()
}

/** Opens a page if the phone app shows it and the user may see it, in another brand where asked. */
export async function openPage(request: PageRequest) {
  const { name, query, params, scope, changeBrand, id, openInNewTab } = request
  const page = { name, query, params }
  if (isNativeApp() && !isAppPageAllowed(name)) {
    toast.info(core('APP_PAGE_NOT_SUPPORTED'), { key: 'page' })
  } else if (changeBrand && id && !sameId(id, useBrandStore().brandId)) {
    await openInOtherBrand(id, page, request)
  } else if (!shouldAlert(scope)) {
    if (openInNewTab) openTab(page)
    else await goTo(page)
  }
}
