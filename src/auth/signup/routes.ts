import type { RouteRecordRaw } from 'vue-router'

const partnerSignUp = () => import('./partner/SignUpPage.vue')

export const partnerRoutes: RouteRecordRaw[] = [
  { path: 'signup', name: 'signup', component: partnerSignUp },
  { path: 'affiliate/:id', name: 'affiliate', component: partnerSignUp },
  { path: 'signupsuccess', name: 'success', component: () => import('./partner/SignUpSuccess.vue') },
]

export const brandRoutes: RouteRecordRaw[] = [
  { path: 'signup', name: 'signup', component: () => import('./brand/BrandSignUpPage.vue') },
]
