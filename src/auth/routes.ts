/*
 * Declares the pages for signing in, resetting a password, connecting accounts and stores and
 * following mailed links, in one list for brands and one for partners. Components are given as
 * functions around dynamic imports, so a page's code is fetched when its route is opened. Both
 * lists take in the `common` routes and call `reset` with their own layout and form. Names such as
 * `login` occur in both lists with different components.
 */
import type { Component } from 'vue'
import { isNativeApp } from '@/core/native'
import type { BrandPage, PartnerPage } from '@/core/pages/pageNames'
import { type PageRoute, defineRoutes } from '@/core/router/featureRoutes'
import { PORTAL_HOSTS } from '@/core/settings'

const appLogin = () => import('./app/AppLogin.vue')
const storeApp = () => import('./store/StoreAppConnect.vue')

/** The co-branded editions greet their brands themselves. */
function brandLogin() {
  // The app is checked first, so the host makes no difference there. All of this is decided when
  // the route is opened, not when this module loads; a host that is neither portal gets the
  // ordinary page.
  if (isNativeApp()) return appLogin()
  if (location.host === PORTAL_HOSTS.zelto) return import('./cobrand/ZeltoLoginView.vue')
  if (location.host === PORTAL_HOSTS.nerevant) return import('./cobrand/NerevantLoginView.vue')
  return import('./login/BrandLoginPage.vue')
}

/**
 * These routes go into both lists, so their names have to be known to both sides.
 */
type CommonRoute = PageRoute<BrandPage & PartnerPage>
type Screen = () => Promise<{ default: Component }>

/**
 * Opening `reset` itself leads on to `resetindex`, which shows the form passed as `submit`. The
 * `update` page is the same component for both sides; only the layout around it differs.
 */
const reset = (layout: Screen, submit: Screen): CommonRoute => ({
  path: 'reset',
  name: 'reset',
  component: layout,
  redirect: { name: 'resetindex' },
  children: [
    { path: 'resetindex', name: 'resetindex', component: submit },
    { path: 'update', name: 'update', component: () => import('./reset/ResetUpdate.vue') },
  ],
})

const common: CommonRoute[] = [
  // An invitation's link may name either side.
  { path: 'accept_invite', name: 'accept_invite', component: () => import('./landing/AcceptInvite.vue') },
  { path: 'connect', name: 'connect', component: () => import('./connect/ConnectAccountPage.vue') },
  { path: 'change_email', name: 'change_email', component: () => import('./landing/EmailUpdateConfirm.vue') },
]

const brand: PageRoute<BrandPage>[] = [
  { path: 'login', name: 'login', component: brandLogin },
  reset(
    () => import('./frame/LoginLayout.vue'),
    () => import('./reset/BrandResetSubmit.vue'),
  ),
  { path: 'from-kestrom', name: 'from-kestrom', component: () => import('./landing/KestromLanding.vue') },
  { path: 'walmart', name: 'walmart', component: () => import('./store/StoreConnect.vue') },
  { path: 'shopline', name: 'shopline', component: storeApp },
  { path: 'shopify', name: 'shopify', component: storeApp },
  {
    path: 'mobile',
    // The shell is the parent of all the pages below, and the bare `mobile` path redirects to
    // `mobile-login`.
    component: () => import('@/shared/frame/MobileRouterShell.vue'),
    redirect: { name: 'mobile-login' },
    children: [
      { path: 'oauth', name: 'mobile-oauth', component: () => import('./wechat/WechatAuthRedirect.vue') },
      {
        path: 'callback',
        name: 'mobile-callback',
        component: () => import('./wechat/WechatOAuthCallback.vue'),
      },
      { path: 'login', name: 'mobile-login', component: () => import('./wechat/MobileLogin.vue') },
      { path: 'bill', name: 'mobile-bill', component: () => import('./wechat/BillQuery.vue') },
      { path: 'reports', name: 'mobile-reports', component: () => import('./wechat/MobileReports.vue') },
    ],
  },
  ...common,
]

const partner: PageRoute<PartnerPage>[] = [
  {
    path: 'login',
    name: 'login',
    // In the app, partners get the same sign-in component as brands. The wrapping function puts
    // off the check until the route is opened.
    component: () => (isNativeApp() ? appLogin() : import('./login/PartnerLoginPage.vue')),
  },
  reset(
    () => import('./frame/ResetLayout.vue'),
    () => import('./reset/PartnerResetSubmit.vue'),
  ),
  ...common,
]

export default defineRoutes({ brand: { outside: brand }, partner: { outside: partner } })
