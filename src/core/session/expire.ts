import { currentRoute, currentRouter, goTo } from '../pages/current'
import { isAmong } from '../pages/pageNames'
import { authPageRouteNames, noLoginRouteNames } from '../pages/publicRoutes'
import { RUNNING_MODE } from '../runMode'
import { session } from '../storage'
import { useBrandStore } from './brandStore'
import { usePartnerStore } from './partnerStore'

export function isPublicAuthPage() {
  const name = currentRoute()?.name
  return isAmong(name, authPageRouteNames) || /\/(login|signup|reset)(\/|$)/i.test(location.pathname)
}

/** Keeps a partner page, as the address after "/partner/", to come back to after sign-in. */
export function keepPartnerPage(address: string) {
  const page = address.split('/partner/')[1]
  if (page) session.write('refer-name', page)
}

/** The back end no longer knows this session: forget it and ask to sign in, then come back here. */
export function expireSession() {
  if (isPublicAuthPage()) return
  const here = location.pathname + location.search + location.hash
  if (RUNNING_MODE === 'brand') {
    useBrandStore().clearToken()
    void goTo({ name: 'login', query: { jump: here } })
  } else if (!isAmong(currentRouter()?.resolve(here).name, noLoginRouteNames)) {
    keepPartnerPage(here)
    usePartnerStore().clearToken()
    void goTo({ name: 'login' })
  }
}
