import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { isNativeApp } from '@/core/native'
import { PORTAL_HOSTS } from '@/core/settings'
import * as signUp from './signup/routes'

const appLogin = () => import('./app/AppLogin.vue')

/** The co-branded editions greet their brands themselves. */
function brandLogin() {
  if (isNativeApp()) return appLogin()
  if (location.host === PORTAL_HOSTS.zelto) return import('./cobrand/ZeltoLoginView.vue')
  if (location.host === PORTAL_HOSTS.nerevant) return import('./cobrand/NerevantLoginView.vue')
  return import('./login/BrandLoginPage.vue')
}

type Screen = () => Promise<{ default: Component }>

const reset = (layout: Screen, submit: Screen): RouteRecordRaw => ({
  path: 'reset',
  name: 'reset',
  component: layout,
  redirect: { name: 'resetindex' },
  children: [
    { path: 'resetindex', name: 'resetindex', component: submit },
    { path: 'update', name: 'update', component: () => import('./reset/ResetUpdate.vue') },
  ],
})

const common: RouteRecordRaw[] = [
  { path: 'connect', name: 'connect', component: () => import('./connect/ConnectAccountPage.vue') },
  { path: 'change_email', name: 'change_email', component: () => import('./landing/EmailUpdateConfirm.vue') },
]

export const brandRoutes: RouteRecordRaw[] = [
  { path: 'login', name: 'login', component: brandLogin },
  reset(
    () => import('./frame/LoginLayout.vue'),
    () => import('./reset/BrandResetSubmit.vue'),
  ),
  ...signUp.brandRoutes,
  { path: 'from-kestrom', name: 'from-kestrom', component: () => import('./landing/KestromLanding.vue') },
  { path: 'walmart', name: 'walmart', component: () => import('./store/StoreConnect.vue') },
  { path: 'mobile/oauth', name: 'mobile-oauth', component: () => import('./wechat/WechatAuthRedirect.vue') },
  {
    path: 'mobile/callback',
    name: 'mobile-callback',
    component: () => import('./wechat/WechatOAuthCallback.vue'),
  },
  ...common,
]

export const partnerRoutes: RouteRecordRaw[] = [
  {
    path: 'login',
    name: 'login',
    component: () => (isNativeApp() ? appLogin() : import('./login/PartnerLoginPage.vue')),
  },
  ...signUp.partnerRoutes,
  reset(
    () => import('./frame/ResetLayout.vue'),
    () => import('./reset/PartnerResetSubmit.vue'),
  ),
  ...common,
]
