/*
 * Offers the message drawer to the brand frame, and declares one inbox page for brands and two
 * pages for partners. Each component stands behind an import of its own.
 */
import { defineRoutes } from '@/core/router/featureRoutes'
import { offerModals } from '@/shared/frame/brand/modals'

offerModals({ MsgDrawer: () => import('./MsgDrawer.vue') })

export default defineRoutes({
  brand: { pages: [{ path: 'inbox', name: 'appInbox', component: () => import('./AppInbox.vue') }] },
  partner: {
    pages: [
      { path: 'chat', name: 'chat', component: () => import('./Chat.vue') },
      {
        path: 'accounts/message_templates',
        name: 'message_templates',
        component: () => import('./templates/PartnerMessageTemplates.vue'),
      },
    ],
  },
})
