import { LANG_SEGMENT } from '@/core/router'
import { defineRoutes } from '@/core/router/featureRoutes'
import NotFound from '@/shared/display/NotFound.vue'
import { network } from './host'

export default defineRoutes({
  partner: {
    outside: [
      {
        path: 'offers/:camref?',
        // The networks' links lead to the root of their host.
        alias: `${LANG_SEGMENT}/offers/:camref?`,
        name: 'offers',
        component: network ? () => import('./PortalFrame.vue') : NotFound,
      },
    ],
  },
})
