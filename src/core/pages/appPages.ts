/*
 * Decides which pages the phone app may show, with one list for each side. The lists are typed by
 * `BrandPage` and `PartnerPage`, so a misspelt name or one from the wrong side doesn't compile.
 * `resolveAppRoute` consults them only inside the phone app and only for names that the router
 * knows. A page missing here therefore still opens in a browser, while in the app a link to it
 * resolves to no page.
 */
import { RUNNING_MODE } from '../runMode'
import { type BrandPage, type PartnerPage, isAmong } from './pageNames'

/** Pages that the phone app shows. */
// prettier-ignore
const appPages: { brand: BrandPage[]; partner: PartnerPage[] } = {
  brand: [
    'dashboard', 'reports-performance', 'reports-transaction', 'brb_reports', 'appInbox', 'appNotifications',
    'sentBox', 'newsDetail', 'createNew', 'newsLetters', 'templates', 'createTemp',
    'account-edit', 'program-settings', 'order-settings', 'login-info', 'brand_integration',
    'account_permission', 'api_credentials',
    'email-setting', 'payment_methods', 'sub-account',
    'my_partners', 'my_partners_influencer', 'publisher_discovery', 'influencer_discovery',
    'publisher_detail', 'influencer_detail',
    'tools_rules',
    'login', 'signup', 'Recruitment', 'Old_Recruitment', 'resetindex', 'update', 'page404', 'home', 'middle',
    'from-kestrom', 'shopify', 'walmart',
    'shopline', 'connect', 'mobile-oauth', 'accept_invite', 'change_email', 'link_transfer', 'partner_result',
    'partner_payment',
  ],
  partner: [
    'dashboard', 'featured_brands', 'my_brands', 'invites', 'featured_list', 'all_brands', 'new_brands',
    'applied', 'followed', 'declined', 'suspended',
    'amazon_brands', 'walmart_brands', 'detail', 'performance', 'transactions', 'walmart_transactions',
    'chat',
    'summary', 'history', 'payments_details', 'transaction_inquiries', 'banner', 'text', 'coupon',
    'products_list',
    'transaction_api', 'postback', 'postback_add', 'bookmark', 'broken_link', 'transfer_api',
    'monetization_api', 'approved_comm_api',
    'approved_comm_details_api', 'datafeed_api', 'datafeed_amazon_link_api', 'datafeed_request_download_api',
    'datafeed_get_download_url_api', 'get_coupon_api', 'payment_summary_api', 'payment_detail_api',
    'amazon_api', 'walmart_api',
    'ai_search', 'campaign_list', 'campaign_list_detail', 'proposal_overview', 'proposal_list',
    'proposal_detail', 'campaign_earnings',
    'basic_info', 'channel', 'company_info', 'account_management', 'login_information', 'payment_settings',
    'shipping_address',
    'email_settings', 'message_templates', 'api_tokens',
    'amazon_offers', 'amazon_transactions', 'amazon_reports', 'amazon_product_link', 'amazon_commission',
    'walmart_offers',
    'walmart_reports', 'ai_product_search', 'tickets', 'submit', 'ticketsDetail', 'refer_friend',
    'appNotifications', 'appDownloads',
    'announcements', 'announcements_detail',
    'login', 'signup', 'reset', 'resetindex', 'update', 'page404', 'home', 'accept_invite', 'change_email',
    'link_transfer', 'invalid_link', 'affiliate',
    'campaign_invitation', 'success', 'connect', 'offers', 'ai_share',
  ],
}

/**
 * Reads the side at each call, so a change of run mode takes effect at once; while none is set,
 * the brand's list counts. The same name can differ by side: `tickets` is a page of both, yet
 * passes for a partner and fails for a brand. Names arrive unchecked from routes and links, and
 * whatever isn't listed, undefined included, gives false.
 */
export const isAppPageAllowed = (name: unknown) => isAmong(name, appPages[RUNNING_MODE || 'brand'])
