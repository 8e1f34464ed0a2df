import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    layouts: { accounts: () => import('./frame/SettingsLayout.vue') },
  },
})
