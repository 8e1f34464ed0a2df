import { defineRoutes } from '@/core/router/featureRoutes'
import { offerModals } from '@/shared/frame/brand/modals'

offerModals({
  AffiliateProgram: () => import('./invite/AffiliateProgram.vue'),
  InfluencerCampaign: () => import('./invite/InfluencerCampaign.vue'),
  ChatModel: () => import('./invite/ChatModel.vue'),
})

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'partners/my-partners/:inviteTab?',
        name: 'my_partners',
        component: () => import('./list/MyPartners.vue'),
        meta: { scope: 'view_partners_menu' },
      },
      {
        path: 'partners/group-management',
        name: 'group_management',
        component: () => import('./partner-groups/AccountManagement.vue'),
        meta: { scope: 'view_partners_menu' },
      },
      {
        path: 'partners/bulk-invites',
        name: 'bulk_invites',
        component: () => import('./bulk/BulkInvites.vue'),
        meta: { scope: 'view_bulk_invites' },
      },
      {
        path: 'partners/bulk-invites/history',
        name: 'bulk_invites_istory',
        component: () => import('./bulk/BulkInviteHistory.vue'),
        meta: { scope: 'view_bulk_invites' },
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
