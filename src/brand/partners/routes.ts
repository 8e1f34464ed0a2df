import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'partners/my-partners/:inviteTab?',
        name: 'my_partners',
        component: () => import('./list/MyPartners.vue'),
        meta: { scope: 'view_partners_menu' },
      },
      // Reports and messages lead here too, so it asks for no right of its own.
      {
        path: 'partners/publisher-detail/:id?',
        name: 'publisher_detail',
        component: () => import('./detail/PublisherDetail.vue'),
      },
    ],
  },
})
