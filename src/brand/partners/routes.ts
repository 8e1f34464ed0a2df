/*
 * Registers the partner dialogs and declares the routes of the brand's partner pages. Components
 * are given as import functions, so the code of a page or dialog is fetched when it is first
 * needed. Dialogs are offered as a side effect of loading this module, apart from the routes it
 * exports. Menu pages carry a `scope` in their `meta`.
 */
import { defineRoutes } from '@/core/router/featureRoutes'
import { offerModals } from '@/shared/frame/brand/modals'

// The keys are the names under which the dialogs are offered, so they must match what callers ask
// for.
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
        // `usePublishers` reads the `inviteTab` parameter and keeps the reader's place only while
        // the route is named 'my_partners', so both names must change together with it.
        component: () => import('./list/MyPartners.vue'),
        meta: { scope: 'view_partners_menu' },
      },
      {
        path: 'partners/my-partners-influencer/:inviteTab?',
        name: 'my_partners_influencer',
        component: () => import('./influencers/MyPartnersInfluencer.vue'),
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
      // Reports and messages lead here too, so these ask for no right of their own.
      {
        path: 'partners/publisher-detail/:id?',
        name: 'publisher_detail',
        component: () => import('./detail/PublisherDetail.vue'),
      },
      {
        path: 'partners/influencer-detail/:id?',
        name: 'influencer_detail',
        component: () => import('./influencers/InfluencerDetail.vue'),
      },
      // The older screens; no menu leads to them.
      {
        path: 'publisher/partnerList',
        name: 'partnerList',
        component: () => import('./legacy/MyPartnersLegacyList.vue'),
        meta: { scope: 'view_partners_menu' },
      },
      {
        path: 'publisher/partners_list/:id',
        name: 'partners_list',
        // Unlike the ids of the detail pages, this one is required: the path doesn't match without
        // it.
        component: () => import('./legacy/InvitedDeclinedPartners.vue'),
        meta: { scope: 'view_partners_menu' },
      },
    ],
    outside: [
      {
        path: 'media-campaign',
        name: 'media_campaign_iframe',
        // `useServicePages` resolves this route by name and puts the Base64 address into its `url`
        // query.
        component: () => import('./media/MediaCampaignIframe.vue'),
      },
    ],
  },
})
