import type { PageRoute } from './core/router/featureRoutes'
import NotFound from './shared/display/NotFound.vue'

/** The end of both tables: what no other page answers. Loaded with the application, so that it always shows. */
export const commonRoutes = [
  { path: '404', name: 'page404', component: NotFound },
  { path: 'not-found', name: '404', redirect: { name: 'page404' } },
  { path: ':unknown(.*)*', component: NotFound },
] satisfies PageRoute[]
