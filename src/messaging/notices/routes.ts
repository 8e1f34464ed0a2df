/*
 * Registers the notification and message pages for brands, and the same notification page with the
 * announcement pages for partners.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const notifications = {
  path: 'notifications',
  name: 'appNotifications',
  component: () => import('./AppNotifications.vue'),
} as const

export default defineRoutes({
  brand: {
    pages: [notifications, { path: 'message', name: 'message', component: () => import('./Message.vue') }],
  },
  partner: {
    pages: [
      notifications,
      { path: 'announcements', name: 'announcements', component: () => import('./PartnerAnnouncements.vue') },
      {
        path: 'announcements_detail',
        name: 'announcements_detail',
        component: () => import('./PartnerAnnouncementDetail.vue'),
        // Both `id` and `type` are needed: an address with only `?id=5` leads to the list instead.
        beforeEnter: ({ query }) => (query.id && query.type ? true : { name: 'announcements' }),
      },
    ],
  },
})
