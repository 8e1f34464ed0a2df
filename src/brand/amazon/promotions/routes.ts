/*
 * Registers the brand's promotion pages under two scopes, one for the current generation and one
 * for the older pages. The upload histories are entries of their own beside their lists, not
 * children of them, so they replace the list instead of showing within it.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * Shared by the list and its history, so that a change of scope reaches both.
 */
const current = { scope: 'view_amazon_promotions_v2' } as const
const older = { scope: 'view_campaigns_menu' } as const

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'campaign/amazon-promotions-v2',
        name: 'amazon_promotions_v2',
        // The import sits inside a function, so the page's code is fetched when the route is first
        // needed and not at startup.
        component: () => import('./current/AmazonPromotionsV2.vue'),
        meta: current,
      },
      {
        path: 'campaign/amazon-promotions-v2/upload-history',
        name: 'amazon_promotions_v2_history',
        component: () => import('./current/AmazonPromotionsV2History.vue'),
        meta: current,
      },
      {
        path: 'campaign/promo-code',
        name: 'promo_code',
        component: () => import('./codes/AmazonPromoCodes.vue'),
        meta: older,
      },
      {
        path: 'campaign/promo-code/upload-history',
        name: 'promo_code_history',
        component: () => import('./codes/PromoCodeBatchHistory.vue'),
        meta: older,
      },
      {
        path: 'campaign/promotions',
        name: 'promotions',
        component: () => import('./entries/AmazonPromotionList.vue'),
        meta: older,
      },
      {
        path: 'campaign/promotions/edit/:id',
        name: 'promotions_edit',
        component: () => import('./entries/AmazonPromotionEdit.vue'),
        meta: older,
      },
    ],
  },
})
