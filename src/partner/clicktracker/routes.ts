/*
 * Gives partners the click tracker's page, loaded by a dynamic import.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [{ path: 'clicktracker', name: 'clicktracker', component: () => import('./ClickTracker.vue') }],
  },
})
