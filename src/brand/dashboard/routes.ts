import type { RouteRecordRaw } from 'vue-router'

export const routes: RouteRecordRaw[] = [
  {
    path: 'dashboard/:state?',
    name: 'dashboard',
    component: () => import('./Dashboard.vue'),
    meta: { scope: 'view_dashboard_menu' },
  },
]
