/*
 * Registers the brand's pages for commission rules, keyword restrictions, link parameters and
 * coupon attribution. Every component sits behind a dynamic import, so its code is loaded only
 * when the page is needed. The three pages under `program/commission-rules` share one scope; each
 * of the others has its own.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'program/commission-rules',
        name: 'tools_rules',
        component: () => import('./rules/CommissionRules.vue'),
        meta: { scope: 'view_commission_rules' },
      },
      {
        path: 'program/commission-rules/upload-history',
        name: 'commission_upload_history',
        component: () => import('./bulk/CommissionUploadHistory.vue'),
        meta: { scope: 'view_commission_rules' },
      },
      {
        path: 'program/commission-rules/private-rates/:id',
        name: 'private_publisher_rates',
        // `:id` reaches the page as text, which is the type that `n_id` has in the requests for
        // rates.
        component: () => import('./rates/Rules.vue'),
        meta: { scope: 'view_commission_rules' },
      },
      {
        path: 'program/ppc-restriction-rules',
        name: 'PpcRestrictionRules',
        component: () => import('./ppc/PpcRestrictionRules.vue'),
        meta: { scope: 'view_ppc_restriction_rules' },
      },
      {
        path: 'tools/link-parameters',
        name: 'link_parameters',
        component: () => import('./utm/UtmSettings.vue'),
        meta: { scope: 'view_link_parameters' },
      },
      {
        path: 'tools/CouponAttribution',
        name: 'CouponAttribution',
        component: () => import('./coupons/CouponAttribution.vue'),
        meta: { scope: 'view_coupon_attribution' },
      },
    ],
  },
})
