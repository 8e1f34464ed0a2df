/*
 * Declares the brand side's AI pages: the reports, the key hub, the publisher insights and the
 * writing tools. Each entry ties a path and a route name to a component and to the scope given in
 * its meta. The components are imported inside functions, so a page's code is fetched only when
 * its route is first opened.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * Shared by the growth, report and geo pages, so changing the scope here changes it for all of
 * them; the other pages name their own.
 */
const meta = { scope: 'view_ai_center' } as const

export default defineRoutes({
  brand: {
    pages: [
      { path: 'ai-center/growth', name: 'ai_growth', component: () => import('./growth/AiGrowth.vue'), meta },
      {
        path: 'ai-center/affiliate-health',
        name: 'ai_affiliate_health',
        component: () => import('./report/health/AiAffiliateHealth.vue'),
        meta,
      },
      {
        path: 'ai-center/transaction-analysis',
        name: 'ai_transaction_analysis',
        component: () => import('./report/orders/AiOrderAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/partner-analysis',
        name: 'ai_partner_analysis',
        component: () => import('./report/partners/AiPartnerAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/product-analysis',
        name: 'ai_product_analysis',
        component: () => import('./report/products/AiProductAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/geo-analysis',
        name: 'ai_geo_analysis',
        component: () => import('./geo/AiGeoAnalysis.vue'),
        meta,
      },
      {
        path: 'ai-center/connect',
        name: 'ai_connect',
        component: () => import('./tools/skills/SkillHub.vue'),
        meta: { scope: 'view_skill_hub' },
      },
      {
        path: 'ai-center/ai-publisher-insight',
        name: 'ai_publisher_insight',
        component: () => import('./media/MediaInsightsPage.vue'),
        meta: { scope: 'view_vantored_placement' },
      },
      {
        path: 'ai-center/ai-publisher-insight/articles',
        name: 'ai_publisher_insight_articles',
        // Carries the same scope as the page above it, of which it is a subpath, but is a separate
        // entry: a change of scope has to be made in both.
        component: () => import('./media/PublisherArticleList.vue'),
        meta: { scope: 'view_vantored_placement' },
      },
      {
        path: 'tools/ai-content',
        name: 'qvantor_ai_index',
        component: () => import('./tools/writing/AiToolsIndex.vue'),
        meta: { scope: 'view_tools_menu' },
      },
      {
        path: 'tools/ai-content/detail/:id?',
        name: 'search_detail',
        // The question mark makes the id optional, so this page also opens at the bare detail
        // path.
        component: () => import('./tools/writing/AiContentTool.vue'),
        meta: { scope: 'view_tools_menu' },
      },
    ],
  },
})
