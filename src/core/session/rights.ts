import type { UserPermission } from './records'

/** Every right that a brand's user can be given. */
// prettier-ignore
export type Scope =
  | 'view_account_details' | 'view_ads_budget' | 'view_ai_center' | 'view_amazon_advertisement_menu'
  | 'view_amazon_promotions_v2' | 'view_api_docs' | 'view_bulk_invites' | 'view_campaigns_menu'
  | 'view_commission_rules' | 'view_coupon_attribution' | 'view_dashboard_menu' | 'view_deal_site_campaign'
  | 'view_ecosystem_matrix' | 'view_email_settings' | 'view_influencer_campaign' | 'view_influencer_discovery'
  | 'view_link_parameters' | 'view_login_info' | 'view_multiplatform_integration' | 'view_multiplatform_menu'
  | 'view_multiplatform_performance' | 'view_multiplatform_trans' | 'view_news_letters_menu'
  | 'view_partners_menu' | 'view_payment_methods' | 'view_payments_menu' | 'view_ppc_restriction_rules'
  | 'view_product_feed' | 'view_program_settings' | 'view_publisher_discovery' | 'view_recruitment_page'
  | 'view_reports_menu' | 'view_shopify_settings' | 'view_skill_hub' | 'view_text_email_banner_image_coupon'
  | 'view_tickets_menu' | 'view_tools_menu' | 'view_vantored_placement'

/** Main users may do everything; others what their scopes name, and what needs none. */
export const hasScope = ({ isMainUser, permissions }: UserPermission, scope: Scope | undefined) =>
  !scope || isMainUser || permissions.split(',').includes(scope)
