import { type RouteRecordRaw, createRouter, createWebHistory } from 'vue-router'
import { DEFAULT_LANG } from '../i18n/languages'
import { $i18n } from '../i18n/texts'
import { native } from '../native'
import type { RunMode } from '../runMode'
import { bindRouter } from '../pages/current'
import type { PageLocation } from '../pages/pageNames'
import { brandRouteGuard, partnerRouteGuard } from './guards'
import RouteLayout from './RouteLayout.vue'
import { recoverFromFailedLoad } from './recovery'

/** Where the addresses of both sides begin: the language comes first, unless it is English. */
export const LANG_SEGMENT = '/:lang([a-z]{2})?'

const guards = { brand: brandRouteGuard, partner: partnerRouteGuard }

/** Named pages carry the language in their address, unless it is English. */
function withLang(to: PageLocation) {
  if (typeof to === 'string' || !('name' in to)) return to
  const lang = $i18n.locale === DEFAULT_LANG ? '' : $i18n.locale
  return { ...to, params: { lang, ...to.params } }
}

export function createAppRouter(mode: RunMode, table: RouteRecordRaw[]) {
  const router = createRouter({
    history: createWebHistory(),
    // A page opens at its top, and is found on the way back where it was left.
    scrollBehavior: (to, from, place) => place ?? (to.name === from.name ? undefined : { top: 0 }),
    routes: [
      {
        path: LANG_SEGMENT,
        component: RouteLayout,
        children: [{ path: mode, component: RouteLayout, children: table }],
      },
    ],
  })
  bindRouter(router)

  const { push, replace, resolve } = router
  router.resolve = ((...[to, current]: Parameters<typeof resolve>) =>
    resolve(withLang(to as PageLocation), current)) as typeof resolve
  router.push = (to) => push(withLang(to)).catch((failure) => failure)
  router.replace = (to) => replace(withLang(to)).catch((failure) => failure)

  router.beforeEach((to) => (to.path.startsWith('//') ? to.fullPath.slice(1) : undefined))
  const guard = guards[mode](router)
  router.beforeEach(async (to, from) => {
    const detour = await guard(to, from)
    return detour && withLang(detour)
  })
  router.beforeResolve(() => $i18n.ready())
  router.afterEach((to, from) => {
    if (from.name && from.name !== to.name) window.tracking?.initPageLoad()
    const isInFrame = to.matched.some(({ name }) => name === 'home')
    if (isInFrame) native.setStatusBarTheme('#4a98f7', 'light')
    else native.setStatusBarTheme('#FFFFFF', 'dark')
  })
  router.onError(recoverFromFailedLoad)
  return router
}
