import type { RouteLocationNormalized, Router } from 'vue-router'
import { ensureAccount } from '../account/ensureAccount'
import { isNativeApp } from '../native'
import { isAppPageAllowed } from '../pages/appPages'
import { type NamedPage, isAmong } from '../pages/pageNames'
import { noLoginRouteNames, publicBrandRouteNames, ticketRouteNames } from '../pages/publicRoutes'
import { useBrandStore } from '../session/brandStore'
import { keepPartnerPage } from '../session/expire'
import { partnerDetour } from '../session/partnerRights'
import { usePartnerStore } from '../session/partnerStore'
import { hasScope } from '../session/rights'
import { t } from '../texts'
import { toast } from '../toast'
import { fetchPage } from './fetchAhead'
import { landingPage } from './landing'

/** Gives the page to open instead, or false where none can be shown. */
type Guard = (
  router: Router,
) => (to: RouteLocationNormalized, from: RouteLocationNormalized) => Promise<NamedPage | false | undefined>

const isPublicBrandPage = (to: RouteLocationNormalized) =>
  isAmong(to.name, publicBrandRouteNames) || /\/brand\/(reset|mobile)/.test(to.path)

/** Page by page: signed in, account known, shown in the phone app, permitted. */
export const brandRouteGuard: Guard = (router) => async (to, from) => {
  const store = useBrandStore()
  if (isPublicBrandPage(to)) return
  if (!store.token) {
    const hasLostSession = from.matched.length > 0 && !isPublicBrandPage(from)
    if (hasLostSession && !isNativeApp()) toast.error(`${t('TOKEN_INVALID')} !`, { key: 'session' })
    return { name: 'login', query: { jump: to.fullPath } }
  }
  fetchPage(to)
  if (!(await ensureAccount()).ok) return false

  if (isNativeApp() && to.name && !isAppPageAllowed(to.name)) {
    toast.info(t('APP_PAGE_NOT_SUPPORTED'), { key: 'page' })
    return { ...landingPage(router, store.userPermission), replace: true }
  }
  if (to.name === from.name || !to.meta.scope || hasScope(store.userPermission, to.meta.scope)) return
  if (!isNativeApp()) {
    // A step back or forward has changed the address already: with an entry more, the next one would end here again.
    // Otherwise nothing is said of it, so that whoever asked to replace the page still does.
    const isThere = router.options.history.location === to.fullPath
    return { name: 'page404', ...(isThere && { replace: true }) }
  }
  toast.info(t('APP_NO_PERMISSION'), { key: 'page' })
  return { ...landingPage(router, store.userPermission), replace: true }
}

export const partnerRouteGuard: Guard = () => async (to) => {
  if (usePartnerStore().token && isAmong(to.name, ticketRouteNames)) await ensureAccount({ isOptional: true })
  if (isAmong(to.name, noLoginRouteNames)) return
  if (!usePartnerStore().token) {
    keepPartnerPage(to.fullPath)
    return { name: 'login', replace: true }
  }
  fetchPage(to)
  if (!(await ensureAccount()).ok) return false
  if (isNativeApp() && to.name && !isAppPageAllowed(to.name)) return { name: 'dashboard', replace: true }
  const detour = partnerDetour(to.name)
  if (detour) return { name: detour, replace: true }
}
