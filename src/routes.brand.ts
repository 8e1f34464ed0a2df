/*
 * Builds the brand side's route table out of the `routes.ts` files of the features. `routesOfSide`
 * splits what they declare into pages, records that stand outside the frame, and layouts by group.
 * Pages named in `groups` become children of their group's record, and the other pages sit
 * directly under `home`. `routes` then puts the outside records, the second addresses and the
 * common end beside `home`. It all runs once, while the module loads.
 */
import type { RouteRecordRaw } from 'vue-router'
import { LANG_SEGMENT } from './core/router'
import { type BrandGroup, type FeatureRoutes, routesOfSide } from './core/router/featureRoutes'
import { type BrandPage, isAmong } from './core/pages/pageNames'
import RouteLayout from './core/router/RouteLayout.vue'
import { commonRoutes } from './routes.common'

/**
 * Vite resolves these patterns at build time, so they must stay literals. With `eager` the route
 * lists are there at once, which the synchronous code below depends on; `import` takes the default
 * export alone.
 */
const features = import.meta.glob<FeatureRoutes>(['./*/**/routes.ts', '!./partner/**'], {
  eager: true,
  import: 'default',
})
/**
 * `layouts` is keyed by group path, the same string as `Group.path`.
 */
const { pages, outside, layouts } = routesOfSide('brand', features)

/**
 * Pages that share a parent record; `groupRecord` makes that record.
 */
interface Group {
  /**
   * Also the key under which a feature's layout is looked up.
   */
  path: BrandGroup
  /**
   * Needed only where the group itself is to be addressed by name.
   */
  name?: BrandPage
  /** What its pages have in common on the screen, unless a feature's `layouts` gives it. */
  component?: RouteRecordRaw['component']
  /**
   * The first is where the group's own address leads if `leadsTo` is left out: `program` opens
   * `tools_rules`.
   */
  pages: BrandPage[]
  /** Where its own address leads, when not to the first page. */
  leadsTo?: BrandPage
}

/** Users who may not see the dashboard begin on the first page, in this order, that they may see. */
// prettier-ignore
const groups: Group[] = [
  {
    path: 'ai-center',
    pages: [
      'ai_growth', 'ai_affiliate_health', 'ai_transaction_analysis', 'ai_partner_analysis',
      'ai_product_analysis', 'ai_geo_analysis', 'ai_connect', 'ai_publisher_insight',
      'ai_publisher_insight_articles',
    ],
  },
  {
    path: 'program',
    pages: [
      'tools_rules', 'commission_upload_history', 'private_publisher_rates', 'PpcRestrictionRules',
      'program-settings', 'account-edit', 'brand_integration',
    ],
  },
  {
    path: 'partners',
    name: 'partners',
    pages: ['my_partners', 'my_partners_influencer', 'publisher_discovery', 'influencer_discovery'],
  },
  {
    path: 'publisher',
    leadsTo: 'my_partners',
    pages: [
      'bulk_invites', 'bulk_invites_istory', 'RecruitmentPage', 'CreateNewPage', 'publisher_detail',
      'influencer_detail', 'group_management', 'publisher_ai_recommend', 'influencer_ai_recommend',
      'partnerList', 'partners_list', 'publisher_discovery_legacy', 'influencer_gallery',
    ],
  },
  {
    path: 'campaign',
    pages: [
      'campaign', 'campaign_create', 'rate_card_discovery', 'rate_card_discovery_detail',
      'brand_proposal_management', 'brand_proposal_detail', 'brand_contract_sign', 'deal_site',
      'amazon_promotions_v2', 'amazon_promotions_v2_history',
    ],
  },
  {
    path: 'campaign/creatives',
    pages: ['creative_text', 'creative_banner', 'creative_coupon', 'product_feed', 'upload_history'],
  },
  {
    path: 'reports',
    pages: [
      'reports-performance', 'reports-transaction', 'upload_acc_transaction', 'brb_reports',
      'walmart_sales_rewards', 'transaction_inquiry',
    ],
  },
  { path: 'payments', pages: ['billing', 'payment_methods', 'support_report', 'kestrom_advertise'] },
  {
    path: 'tools',
    pages: [
      'api_credentials', 'tools_api', 'link_parameters', 'CouponAttribution', 'platform-transaction',
      'platform-performance', 'platform-integration', 'order-settings', 'tools_amazon_budget_ai',
      'qvantor_ai_index', 'search_detail',
    ],
  },
  { path: 'newsLetters', name: 'newsLetters', pages: ['sentBox', 'newsDetail', 'createNew', 'templates', 'createTemp'] },
  { path: 'help', leadsTo: 'tickets', pages: ['ecosystem', 'tickets', 'submit', 'ticketsDetail'] },
  {
    path: 'account/details',
    name: 'details',
    // Fetched on the first visit. Being set here, it wins over a layout that a feature may give
    // for this path.
    component: () => import('./shared/frame/brand/AccountDetails.vue'),
    leadsTo: 'account-edit',
    pages: ['account_permission', 'login-info', 'email-setting', 'sub-account'],
  },
  {
    path: 'campaign/detail',
    leadsTo: 'campaign',
    pages: [
      'campaign_overview', 'campaign_reporting', 'campaign_influencers', 'campaign_proposals',
      'campaign_report_records', 'campaign_fulfillment', 'campaign_contents', 'campaign_creatives',
      'campaign_product', 'campaign_task', 'campaign_coupon', 'campaign_terms', 'campaign_payments',
      'campaign_influencers_letter', 'campaign_send_letter', 'campaign_influencers_ledetail', 'promotions',
      'promotions_edit',
    ],
  },
  { path: 'campaign/acc', name: 'acc', pages: ['acc_dashboard', 'acc_campaign', 'acc_creator', 'acc_asin'] },
  {
    path: 'campaign/amazon',
    leadsTo: 'campaign',
    pages: ['acc_detail', 'acc_history', 'promo_code', 'promo_code_history'],
  },
]

/** Addresses that older links and the phone app use. */
const secondAddresses: [path: string, leadsTo: BrandPage, name?: BrandPage][] = [
  ['tools/rules', 'tools_rules'],
  ['tools/api-credentials', 'api_credentials'],
  ['tools/shopify-settings', 'order-settings'],
  ['tools/newsletters', 'sentBox'],
  ['tools/PpcRestrictionRules', 'PpcRestrictionRules'],
  ['campaign/acc-beta', 'acc_dashboard', 'acc_beta'],
  ['campaign/creatives/datafeed', 'product_feed', 'creative_datafeed'],
]

/**
 * `pages` has to be unpacked before `leadsTo`, whose default reads the first of these names.
 * `leadsTo` may lie in another group, as with `publisher`, which leads to `my_partners`.
 */
function groupRecord({ path, name, component, pages: names, leadsTo = names[0] }: Group) {
  // The component is the group's own, else the feature's layout, else the plain `RouteLayout`.
  return {
    path,
    name,
    component: component ?? layouts[path] ?? RouteLayout,
    redirect: { name: leadsTo },
    // Pages of one group don't always begin with its path, so each names its own whole.
    children: names.map((each) => {
      // Each name in `groups` must be declared by a feature for the brand side. For one that
      // isn't, `page` is undefined and reading its path throws while the table is built.
      const page = pages.find(({ name: own }) => own === each)!
      return { ...page, path: `${LANG_SEGMENT}/brand/${page.path}` }
    }),
  } as RouteRecordRaw
}

/**
 * The names that already have a place in a group. `home` leaves them out of its direct children,
 * as a second record of the same name would displace the first in the router.
 */
const grouped = groups.flatMap(({ pages: names }) => names)

/**
 * The empty path adds nothing to the addresses of its children, so the frame surrounds them
 * without showing in the URL.
 */
const home: RouteRecordRaw = {
  path: '',
  name: 'home',
  // Loaded when a page within the frame is first opened; the `outside` records do without it.
  component: () => import('./shared/frame/brand/BrandFrame.vue'),
  redirect: { name: 'middle' },
  children: [
    ...pages.filter(({ name }) => !isAmong(name, grouped)),
    ...groups.map(groupRecord),
    { path: 'middle', name: 'middle', component: () => import('./shared/frame/brand/PermissionRecheck.vue') },
  ],
}

/**
 * The paths lack a leading slash, which Vue Router accepts only beneath a parent record. A second
 * address merely redirects: `campaign/acc-beta` becomes a record named `acc_beta` that leads to
 * `acc_dashboard`.
 */
export const routes: RouteRecordRaw[] = [
  home,
  ...outside,
  ...secondAddresses.map(([path, page, name]): RouteRecordRaw => ({ path, name, redirect: { name: page } })),
  ...commonRoutes,
]
