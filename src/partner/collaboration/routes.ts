import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  partner: {
    pages: [
      {
        path: 'collaboration/rate-card-management',
        name: 'rate_card_management',
        component: () => import('./rateCards/PartnerRateCard.vue'),
      },
    ],
    layouts: { collaboration: () => import('./CollaborationLayout.vue') },
  },
})
