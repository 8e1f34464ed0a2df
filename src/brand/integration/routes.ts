/*
 * Registers one brand page, whose component is imported only when the route asks for it and whose
 * meta names a scope.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'tools/multi-network/integration',
        name: 'platform-integration',
        component: () => import('./networks/MultiNetworkIntegration.vue'),
        meta: { scope: 'view_multiplatform_integration' },
      },
    ],
  },
})
