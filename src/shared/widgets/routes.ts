import type { RouteRecordRaw } from 'vue-router'

/** The page of all widgets, for whoever builds or tests them; the production build leaves it out. */
export const widgetRoutes: RouteRecordRaw[] =
  import.meta.env.MODE === 'production'
    ? []
    : [{ path: 'widgets', name: 'widgets', component: () => import('./Widgets.vue') }]
