/*
 * Declares the routes of the developer tools for two kinds of account, partner and brand. The
 * partner's documentation pages are made from a table of names and loaders; the others are written
 * out. Components are loaded through dynamic imports, so a page's code is fetched only when it is
 * needed.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

/**
 * Each name serves as the route's name and as the end of its path: transaction_api is found at
 * tools/transaction_api. The page families refer to some of these names as well, so rename them
 * together. `as const` keeps each entry a pair, so that the map below gets a name and a loader
 * with their own types.
 */
const docs = [
  ['transaction_api', () => import('./partnerApi/docs/TransactionApiDoc')],
  ['transfer_api', () => import('./partnerApi/docs/TransferApiDoc')],
  ['monetization_api', () => import('./partnerApi/docs/MonetizationApiDoc')],
  ['approved_comm_api', () => import('./partnerApi/docs/ApprovedCommApiDoc')],
  ['approved_comm_details_api', () => import('./partnerApi/docs/ApprovedCommDetailsApiDoc')],
  ['datafeed_api', () => import('./partnerApi/docs/DatafeedApiDoc')],
  ['datafeed_amazon_link_api', () => import('./partnerApi/docs/DatafeedAmazonLinkApiDoc')],
  ['datafeed_request_download_api', () => import('./partnerApi/docs/DatafeedRequestDownloadApiDoc')],
  ['datafeed_get_download_url_api', () => import('./partnerApi/docs/DatafeedGetDownloadUrlApiDoc')],
  ['get_coupon_api', () => import('./partnerApi/docs/GetCouponApiDoc')],
  ['payment_summary_api', () => import('./partnerApi/docs/PaymentSummaryApiDoc')],
  ['payment_detail_api', () => import('./partnerApi/docs/PaymentDetailApiDoc')],
] as const

/**
 * The brand pages each name a scope in their meta, which the partner pages do not.
 */
export default defineRoutes({
  partner: {
    layouts: { tools: () => import('./frame/PartnerToolsIndex.vue') },
    pages: [
      ...docs.map(([name, component]) => ({ path: `tools/${name}`, name, component })),
      {
        path: 'tools/amazon-api',
        name: 'amazon_api',
        // One viewer serves both the Amazon and the Walmart page; the `of` prop tells it which to
        // show.
        component: () => import('./viewer/ApiViewer.vue'),
        props: { of: 'amazon' },
      },
      {
        path: 'tools/walmart-api',
        name: 'walmart_api',
        component: () => import('./viewer/ApiViewer.vue'),
        props: { of: 'walmart' },
      },
      { path: 'tools/postback', name: 'postback', component: () => import('./postbacks/PostbackList.vue') },
      {
        path: 'tools/postback_add',
        name: 'postback_add',
        // The path has no parameter for an id, so a postback to be edited can't be named in the
        // path itself.
        component: () => import('./postbacks/PostbackEdit.vue'),
      },
      { path: 'tools/bookmark', name: 'bookmark', component: () => import('./bookmark/BookmarkTool.vue') },
      {
        path: 'accounts/token_manage',
        name: 'api_tokens',
        // Stands under accounts/ and not tools/, unlike the other partner pages here.
        component: () => import('./tokens/ApiTokensPage.vue'),
      },
    ],
  },
  brand: {
    pages: [
      {
        path: 'account/details/api-credentials',
        name: 'api_credentials',
        component: () => import('./credentials/ApiCredentialsPage.vue'),
        meta: { scope: 'view_tools_menu' },
      },
      {
        path: 'tools/api/:active?',
        name: 'tools_api',
        // The question mark makes the last part optional, so tools/api opens the page as well as
        // an address that names an entry.
        component: () => import('./brandApi/BrandApiDocs.vue'),
        meta: { scope: 'view_api_docs' },
      },
      {
        path: 'help/ecosystem',
        name: 'ecosystem',
        component: () => import('./ecosystem/EcosystemDirectory.vue'),
        meta: { scope: 'view_ecosystem_matrix' },
      },
    ],
  },
})
