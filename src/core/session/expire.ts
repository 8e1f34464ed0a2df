import { currentRoute, currentRouter, goTo } from '../pages/current'
import { isAmong } from '../pages/pageNames'
import { authPageRouteNames, noLoginRouteNames } from '../pages/publicRoutes'
import { RUNNING_MODE } from '../runMode'
import { session } from '../storage'
import { storedBrandToken, useBrandStore } from './brandStore'
import { storedPartnerToken, usePartnerStore } from './partnerStore'

export function isPublicAuthPage() {
  const name = currentRoute()?.name
  return isAmong(name, authPageRouteNames) || /\/(login|signup|reset)(\/|$)/i.test(location.pathname)
}

/**
 * Keeps a partner page, as the address after "/partner/", to come back to after sign-in. Only where the address
 * begins so: a query may say "/partner/../" and lead out of the application.
 */
export function keepPartnerPage(address: string) {
  const [, page] = /^(?:\/[a-z]{2})?\/partner\/(.+)/.exec(address) ?? []
  if (page) session.write('refer-name', page)
}

/** True while this page is on its way out: what it still asks for counts no more. */
export let isBeginningAnew = false

/**
 * Whoever signed in again in another tab is signed in here too: what is stored belongs to that session and stays,
 * and the page begins anew with it. False where there is no such session.
 */
export function joinNewerSession() {
  const isBrand = RUNNING_MODE === 'brand'
  const store = isBrand ? useBrandStore() : usePartnerStore()
  const stored = isBrand ? storedBrandToken() : storedPartnerToken()
  if (!stored || stored === store.token) return false
  store.token = ''
  isBeginningAnew = true
  location.reload()
  return true
}

/** The back end no longer knows this session: say so, forget it and ask to sign in, then come back here. */
export function expireSession(say?: () => void) {
  const isBrand = RUNNING_MODE === 'brand'
  const here = location.pathname + location.search + location.hash
  const isOpenToAll =
    isPublicAuthPage() || (!isBrand && isAmong(currentRouter()?.resolve(here).name, noLoginRouteNames))
  if (!isOpenToAll && joinNewerSession()) return
  say?.()
  if (isOpenToAll) return
  if (isBrand) {
    useBrandStore().clearToken({ isExpired: true })
    void goTo({ name: 'login', query: { jump: here } })
  } else {
    keepPartnerPage(here)
    usePartnerStore().clearToken({ isExpired: true })
    void goTo({ name: 'login' })
  }
}
