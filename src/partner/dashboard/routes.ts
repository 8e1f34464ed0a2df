/*
 * Registers the partner's dashboard page, with its component imported on demand.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [{ path: 'dashboard', name: 'dashboard', component: () => import('./Dashboard.vue') }],
  },
})
