/*
 * Registers the brand's campaign pages: the list, the creation wizard, the pages of a single
 * campaign and the deal site list. Each component is a dynamic import, so its code is fetched when
 * the router asks for it and not with this table. The layout for campaign details is registered at
 * the end in the same way, under the key `campaign/detail`.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * Shared by every page here but the deal site one. Changing this scope therefore changes the
 * access setting of all the others together.
 */
const meta = { scope: 'view_influencer_campaign' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'campaign/index',
        name: 'campaign',
        // Kept as a function: importing the component at the top of the file would pull the page
        // into the same bundle as the routes.
        component: () => import('./list/BrandCampaignList.vue'),
        meta,
      },
      {
        path: 'campaign/index/create',
        name: 'campaign_create',
        // The path has no id, since the campaign doesn't exist yet. It can't be taken for a
        // campaign's page, because those put a fixed word before their `:id`.
        component: () => import('./builder/CampaignCreateWizard.vue'),
        meta,
      },
      {
        path: 'campaign/index/overview/:id',
        name: 'campaign_overview',
        // `:id` is a required part of this path and of the other detail paths below, so a link by
        // name has to supply it in `params`.
        component: () => import('./overview/BrandCampaignOverview.vue'),
        meta,
      },
      {
        path: 'campaign/index/creative-assets/:id',
        name: 'campaign_creatives',
        // The name doesn't follow the path's wording, here and in several other entries; links
        // must use the name exactly as it is written.
        component: () => import('./creatives/CampaignCreatives.vue'),
        meta,
      },
      {
        path: 'campaign/index/products/:id',
        name: 'campaign_product',
        component: () => import('./products/CampaignProducts.vue'),
        meta,
      },
      {
        path: 'campaign/index/tasks/:id',
        name: 'campaign_task',
        component: () => import('./tasks/CampaignTasks.vue'),
        meta,
      },
      {
        path: 'campaign/index/coupons/:id',
        name: 'campaign_coupon',
        component: () => import('./coupons/CampaignCoupons.vue'),
        meta,
      },
      {
        path: 'campaign/index/terms/:id',
        name: 'campaign_terms',
        component: () => import('./terms/CampaignTerms.vue'),
        meta,
      },
      {
        path: 'campaign/index/influencers/:id',
        name: 'campaign_influencers',
        component: () => import('./influencers/CampaignInfluencers.vue'),
        meta,
      },
      {
        path: 'campaign/index/proposals/:id',
        name: 'campaign_proposals',
        component: () => import('./proposals/CampaignProposals.vue'),
        meta,
      },
      {
        path: 'campaign/index/fulfillment/:id',
        name: 'campaign_fulfillment',
        component: () => import('./fulfillment/CampaignFulfillmentList.vue'),
        meta,
      },
      {
        path: 'campaign/index/contents/:id',
        name: 'campaign_contents',
        // Contents, reporting and payments are separate pages with their own paths, though their
        // components share the `results` folder.
        component: () => import('./results/CampaignContents.vue'),
        meta,
      },
      {
        path: 'campaign/index/reporting/:id',
        name: 'campaign_reporting',
        component: () => import('./results/CampaignReporting.vue'),
        meta,
      },
      {
        path: 'campaign/index/payments/:id',
        name: 'campaign_payments',
        component: () => import('./results/CampaignPayments.vue'),
        meta,
      },
      {
        path: 'campaign/index/report-records/:id',
        name: 'campaign_report_records',
        // Its path says `report-records`, which is easily mixed up with `reporting` above; that
        // one shows results, this one misconduct reports.
        component: () => import('./misconduct/ReportRecords.vue'),
        meta,
      },
      {
        path: 'campaign/index/letters/:id',
        name: 'campaign_influencers_letter',
        component: () => import('./letters/CampaignLetters.vue'),
        meta,
      },
      {
        path: 'campaign/index/send-letter/:id',
        name: 'campaign_send_letter',
        // The three letter pages differ in the fixed part of the path alone, so swapping two of
        // those words would open the wrong page without any error.
        component: () => import('./letters/CampaignSendLetter.vue'),
        meta,
      },
      {
        path: 'campaign/index/letter-detail/:id',
        name: 'campaign_influencers_ledetail',
        component: () => import('./letters/CampaignLetterDetail.vue'),
        meta,
      },
      {
        path: 'campaign/deal-site',
        name: 'deal_site',
        // Has its own scope, so access to the campaign pages doesn't by itself meet this page's
        // setting, nor the other way round.
        component: () => import('./deals/DealSiteCampaigns.vue'),
        meta: { scope: 'view_deal_site_campaign' },
      },
    ],
    layouts: { 'campaign/detail': () => import('./detail/CampaignDetailLayout.vue') },
  },
})
