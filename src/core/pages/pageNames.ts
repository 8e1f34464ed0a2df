import type { RouteLocationNamedRaw, RouteLocationNormalizedLoaded, RouteLocationPathRaw } from 'vue-router'

/** Every page, so that a misspelt name doesn't compile. Some names mean another page on each side. */
export type PageName = BrandPage | PartnerPage

/** What `useRoute` gives. */
export interface OpenPage extends RouteLocationNormalizedLoaded {
  name: PageName
}

export interface NamedPage extends RouteLocationNamedRaw {
  name: PageName
}

/** Where a link leads: a page by its name, an address, or the open page with another query. */
export type PageLocation = string | RouteLocationPathRaw | Partial<NamedPage>

/** Whether a route's name, or one that came from outside, is in a list of pages. */
export const isAmong = (name: unknown, pages: readonly PageName[]) => pages.includes(name as PageName)

export const commonPages = ['connect', 'page404', '404', 'widgets'] as const
type CommonPage = (typeof commonPages)[number]

// prettier-ignore
export const brandPages = [
  // Outside the frame
  'login', 'signup', 'accept_invite', 'change_email', 'link_transfer', 'from-kestrom', 'walmart',
  'shopline', 'shopify', 'partner_payment', 'partner_result', 'payment_success', 'payment_error',
  'Old_Recruitment', 'Recruitment', 'media_campaign_iframe',
  // Password reset
  'reset', 'resetindex', 'update',
  // WeChat phone pages
  'mobile-oauth', 'mobile-callback', 'mobile-login', 'mobile-bill', 'mobile-reports',
  // The frame and its own pages
  'home', 'dashboard', 'appInbox', 'appNotifications', 'message', 'middle',
  // AI centre
  'ai_growth', 'ai_affiliate_health', 'ai_transaction_analysis', 'ai_partner_analysis',
  'ai_product_analysis', 'ai_geo_analysis', 'ai_connect', 'ai_publisher_insight',
  'ai_publisher_insight_articles',
  // Brand programme
  'tools_rules', 'commission_upload_history', 'private_publisher_rates', 'PpcRestrictionRules',
  'program-settings', 'account-edit', 'brand_integration',
  // Partners
  'partners', 'my_partners', 'my_partners_influencer', 'publisher_discovery', 'influencer_discovery',
  // Further partner pages
  'bulk_invites', 'bulk_invites_istory', 'RecruitmentPage', 'CreateNewPage', 'publisher_detail',
  'influencer_detail', 'group_management', 'publisher_ai_recommend', 'influencer_ai_recommend',
  'partnerList', 'partners_list', 'publisher_discovery_legacy', 'influencer_gallery',
  // Promotions
  'campaign', 'campaign_create', 'rate_card_discovery', 'rate_card_discovery_detail',
  'brand_proposal_management', 'brand_proposal_detail', 'brand_contract_sign', 'deal_site',
  'amazon_promotions_v2', 'amazon_promotions_v2_history',
  // Creatives and product feed
  'creative_text', 'creative_banner', 'creative_coupon', 'product_feed', 'upload_history',
  // Reports
  'reports-performance', 'reports-transaction', 'upload_acc_transaction', 'brb_reports',
  'walmart_sales_rewards', 'transaction_inquiry',
  // Payments and ads console
  'billing', 'support_report', 'kestrom_advertise',
  // Tools
  'api_credentials', 'tools_api', 'link_parameters', 'CouponAttribution', 'platform-transaction',
  'platform-performance', 'platform-integration', 'order-settings', 'tools_amazon_budget_ai',
  'qvantor_ai_index', 'search_detail',
  // Newsletters
  'newsLetters', 'sentBox', 'newsDetail', 'createNew', 'templates', 'createTemp',
  // Help
  'ecosystem', 'tickets', 'submit', 'ticketsDetail',
  // Account settings
  'details', 'account_permission', 'login-info', 'email-setting', 'payment_methods', 'sub-account',
  // One campaign
  'campaign_overview', 'campaign_reporting', 'campaign_influencers', 'campaign_proposals',
  'campaign_report_records', 'campaign_fulfillment', 'campaign_contents', 'campaign_creatives',
  'campaign_product', 'campaign_task', 'campaign_coupon', 'campaign_terms', 'campaign_payments',
  'campaign_influencers_letter', 'campaign_send_letter', 'campaign_influencers_ledetail', 'promotions',
  'promotions_edit',
  // ACC centre
  'acc', 'acc_dashboard', 'acc_campaign', 'acc_creator', 'acc_asin',
  // Further Amazon pages
  'acc_detail', 'acc_history', 'promo_code', 'promo_code_history',
  // Second addresses
  'acc_beta', 'creative_datafeed',
] as const
export type BrandPage = CommonPage | (typeof brandPages)[number]

// prettier-ignore
export const partnerPages = [
  // Outside the frame
  'ai_share', 'link_transfer', 'login', 'invalid_link', 'reset', 'resetindex', 'update',
  'accept_invite', 'change_email', 'signup', 'affiliate', 'campaign_invitation', 'success',
  'offers',
  // The frame and its own pages
  'home', 'dashboard', 'announcements', 'announcements_detail', 'chat', 'ai_product_search',
  'ai_search', 'refer_friend', 'appNotifications', 'appDownloads', 'products_list', 'walmart_offers',
  'tickets', 'submit', 'ticketsDetail', 'clicktracker', 'amazon_offers', 'amazon_reports',
  'amazon_commission', 'walmart_reports', 'amazon_product_link',
  // Brands
  'brands', 'featured_brands', 'featured_list', 'new_brands', 'all_brands', 'amazon_brands',
  'walmart_brands', 'my_brands', 'applied', 'followed', 'declined', 'suspended', 'detail', 'invites',
  // Reports
  'reports', 'performance', 'transactions', 'amazon_transactions', 'walmart_transactions',
  // Payments
  'payments', 'summary', 'history', 'payments_details', 'transaction_inquiries',
  // Links
  'link', 'banner', 'text', 'coupon',
  // Tools
  'tools', 'transaction_api', 'transfer_api', 'monetization_api', 'approved_comm_api',
  'approved_comm_details_api', 'datafeed_api', 'datafeed_amazon_link_api',
  'datafeed_request_download_api', 'datafeed_get_download_url_api', 'get_coupon_api',
  'payment_summary_api', 'payment_detail_api', 'amazon_api', 'walmart_api', 'postback', 'postback_add',
  'bookmark', 'broken_link',
  // Settings
  'sittings', 'basic_info', 'company_info', 'channel', 'account_management', 'login_information',
  'payment_settings', 'shipping_address', 'email_settings', 'message_templates', 'api_tokens',
  // Campaigns
  'campaign', 'campaign_list', 'campaign_list_detail', 'proposal_overview', 'proposal_list',
  'proposal_detail', 'campaign_earnings',
  // Collaboration
  'rate_card', 'rate_card_management', 'collab_proposal_detail', 'collab_contract_sign',
] as const
export type PartnerPage = CommonPage | (typeof partnerPages)[number]
