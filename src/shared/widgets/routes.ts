import { type PageRoute, defineRoutes } from '@/core/router/featureRoutes'

/** The page of all widgets, for whoever builds or tests them; the production build leaves it out. */
const outside: PageRoute<'widgets'>[] =
  import.meta.env.MODE === 'production'
    ? []
    : [{ path: 'widgets', name: 'widgets', component: () => import('./Widgets.vue') }]

export default defineRoutes({ brand: { outside }, partner: { outside } })
