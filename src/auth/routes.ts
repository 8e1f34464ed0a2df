import type { RouteRecordRaw } from 'vue-router'

const login: RouteRecordRaw = {
  path: 'login',
  name: 'login',
  component: () => import('./PlainLogin.vue'),
  meta: { public: true },
}

export const brandRoutes: RouteRecordRaw[] = [login]
export const partnerRoutes: RouteRecordRaw[] = [login]
