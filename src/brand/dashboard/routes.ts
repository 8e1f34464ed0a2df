/*
 * Registers the brand's dashboard page, with an optional `state` in its path.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'dashboard/:state?',
        name: 'dashboard',
        // Loaded only when the function is called.
        component: () => import('./Dashboard.vue'),
        meta: { scope: 'view_dashboard_menu' },
      },
    ],
  },
})
