/*
 * Holds the brands' whole side menu as data: lone entries and groups, one level deep, each with
 * the right it needs and the merchants it suits. permittedMenu filters this tree for one user, and
 * activeEntry searches it for the current place, first by route name and then by the path lists.
 * Order matters beyond display, because the first match wins. A whole address is tried over all
 * top nodes before its first part, so 'account/details/payment-methods' leads to payments although
 * the brand group, which stands earlier, claims 'account'.
 */
import {
  ChartColumn,
  CircleQuestionMark,
  LayoutDashboard,
  Megaphone,
  Sparkles,
  Store,
  Target,
  Users,
  Wallet,
  Wrench,
} from '@lucide/vue'
import type { Component } from 'vue'
import type { BrandPage } from '@/core/pages/pageNames'
import type { Scope } from '@/core/session/rights'
import { DEVELOPER_DOCS_HOST } from '@/core/settings'
import type { MenuText } from './menuTexts'

/** Amazon sellers, Walmart sellers, and other shops. */
export type MerchantKind = 'AMZ' | 'WMT' | 'DTC'

/**
 * One node of the menu, either an entry with a route or a group with children. The optional limits
 * add up: an entry shows only if none of types, hideWhen, amzAuth and the right in scope rules it
 * out. A limit by types has no effect while the merchant's kind is still unknown.
 */
export interface MenuNode {
  /**
   * A text key, turned into words only where it is shown or listed, as useCopilot does with
   * menuText.
   */
  label: MenuText
  /** Route that the entry leads to; groups have none. */
  name?: BrandPage
  /** Stays the same whatever the entry is called. */
  navKey: string
  /**
   * In this tree the top nodes have one and the children don't.
   */
  icon?: Component
  /**
   * The right that shows the entry. A main user without any named rights passes regardless. On a
   * group it isn't consulted, since permittedMenu lets the children decide: someone who holds only
   * view_link_parameters still gets the tools group, with that single page in it.
   */
  scope: Scope
  /** Parts of an address, or a whole one, under which the entry is the current one. */
  path: string[]
  /**
   * Its presence is what makes a node a group. permittedMenu puts the permitted children into a
   * copy of the node, so this shared tree stays unchanged from one user to the next, and it drops
   * a group that has no child left.
   */
  children?: MenuNode[]
  /**
   * Takes an entry out of the menu for everybody, main users included. It stays in this tree, so a
   * search of the whole tree by route name still finds its place; ai_geo_analysis is such a page.
   * It is read on entries, not on groups.
   */
  hidden?: boolean
  /** Kinds of merchant that the entry is for; all without it. */
  types?: MerchantKind[]
  /** Kinds of account that don't see the entry. */
  hideWhen?: ('zelto' | 'kestrom')[]
  /** Needs the connected Amazon store. */
  amzAuth?: boolean
  /** A page outside the application, opened in its own tab. */
  external?: string
  /** A small tag after the name. */
  slot?: { name: MenuText }
}

/**
 * Writes an entry on one line. The route name and navKey are separate and may differ: the page
 * 'billing' has the navKey 'payments', and the guide's steps point at such navKeys. Strings in
 * path are compared whole and with their case, which is why newsletters lists both 'newsletters'
 * and 'newsLetters'. The extras are spread last, so they would override the arguments before them.
 */
const page = (
  label: MenuText,
  name: BrandPage,
  navKey: string,
  scope: Scope,
  path: string[],
  more?: Partial<MenuNode>,
): MenuNode => ({ label, name, navKey, scope, path, ...more })

/**
 * Worked out once, when the module loads. Without a host, && passes on the falsy value, so the
 * entry for tools_api gets no outside address, where a bare template would have produced a path
 * with nothing in front. The path begins with a slash, so the host must come without one at its
 * end.
 */
const authenticationDocs =
  DEVELOPER_DOCS_HOST && `${DEVELOPER_DOCS_HOST}/developers/brand-api/authentication/`

// prettier-ignore
export const brandMenuTree: MenuNode[] = [
  page('COMPONENT_SIDE_MENU_KEY3', 'dashboard', 'dashboard', 'view_dashboard_menu', ['dashboard'], { icon: LayoutDashboard }),
  {
    label: 'COMPONENT_SIDE_MENU_KEY_AI_CENTER',
    navKey: 'ai-center',
    icon: Sparkles,
    scope: 'view_ai_center',
    path: ['ai-center'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY_AI_GROWTH', 'ai_growth', 'growth', 'view_ai_center', ['growth']),
      page('COMPONENT_SIDE_MENU_KEY_AI_AFFILIATE_HEALTH', 'ai_affiliate_health', 'affiliate-health', 'view_ai_center', ['affiliate-health']),
      page('COMPONENT_SIDE_MENU_KEY_AI_TRANSACTION_ANALYSIS', 'ai_transaction_analysis', 'transaction-analysis', 'view_ai_center', ['transaction-analysis']),
      page('COMPONENT_SIDE_MENU_KEY_AI_PARTNER_ANALYSIS', 'ai_partner_analysis', 'partner-analysis', 'view_ai_center', ['partner-analysis']),
      page('COMPONENT_SIDE_MENU_KEY_AI_PRODUCT_ANALYSIS', 'ai_product_analysis', 'product-analysis', 'view_ai_center', ['product-analysis']),
      page('COMPONENT_SIDE_MENU_KEY_AI_GEO_ANALYSIS', 'ai_geo_analysis', 'geo-analysis', 'view_ai_center', ['geo-analysis'], { hidden: true }),
      page('COMPONENT_SIDE_MENU_KEY_AI_CONNECT', 'ai_connect', 'connect', 'view_skill_hub', ['connect']),
      page('COMPONENT_SIDE_MENU_KEY37', 'ai_publisher_insight', 'ai-publisher-insight', 'view_vantored_placement', ['ai-publisher-insight'], { hidden: true, slot: { name: 'ROUTE_CAMP_ACC_KEY2_2' } }),
    ],
  },
  {
    label: 'BRAND',
    navKey: 'brand',
    icon: Store,
    scope: 'view_program_settings',
    path: ['program', 'account'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY24', 'tools_rules', 'commission-rules', 'view_commission_rules', ['commission-rules', 'rules']),
      page('COMPONENT_SIDE_MENU_KEY21', 'product_feed', 'product-feed', 'view_product_feed', ['product-feed']),
      page('COMPONENT_SIDE_MENU_KEY27', 'PpcRestrictionRules', 'ppc-restriction-rules', 'view_ppc_restriction_rules', ['ppc-restriction-rules', 'PpcRestrictionRules']),
      page('MENU_BASIC_SETTINGS', 'program-settings', 'basic-settings', 'view_program_settings', ['program-settings', 'edit', 'brand-integration']),
    ],
  },
  {
    label: 'COMPONENT_SIDE_MENU_KEY8',
    navKey: 'partners',
    icon: Users,
    scope: 'view_partners_menu',
    path: ['publisher', 'influencer', 'partners'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY9', 'my_partners', 'my-partners', 'view_partners_menu', ['my-partners', 'my-partners-influencer', 'group-management']),
      page('COMPONENT_SIDE_MENU_KEY12', 'publisher_discovery', 'publisher-discovery', 'view_publisher_discovery', ['publisher-discovery']),
      page('COMPONENT_SIDE_MENU_KEY11', 'influencer_discovery', 'influencer-discovery', 'view_influencer_discovery', ['influencer-discovery']),
      page('MENU_AFFILIATE_RECRUITMENT', 'bulk_invites', 'affiliate-recruitment', 'view_bulk_invites', ['bulk-invites', 'RecruitmentPage']),
    ],
  },
  {
    label: 'COMPONENT_SIDE_MENU_KEY14',
    navKey: 'promotions',
    icon: Megaphone,
    scope: 'view_campaigns_menu',
    path: ['campaign', 'creative'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY15', 'campaign', 'influencer-campaign', 'view_influencer_campaign', ['index']),
      page('COLLAB_RATE_CARD_DISCOVERY', 'rate_card_discovery', 'rate-card-discovery', 'view_influencer_campaign', ['rate-card-discovery']),
      page('COLLAB_PROPOSAL_MGMT', 'brand_proposal_management', 'proposal-management', 'view_influencer_campaign', ['proposal-management', 'proposal-detail', 'proposal-contract']),
      page('COMPONENT_SIDE_MENU_KEY16', 'deal_site', 'paid-placement', 'view_deal_site_campaign', ['deal-site']),
      page('AMAZON_PROMO_V2_KEY_PAGE_TITLE', 'amazon_promotions_v2', 'amazon-promo-code', 'view_amazon_promotions_v2', ['amazon-promotions-v2'], { types: ['AMZ'], amzAuth: true }),
      page('COMPONENT_SIDE_MENU_KEY17', 'creative_text', 'creatives', 'view_text_email_banner_image_coupon', ['text', 'image', 'coupon', 'creatives']),
    ],
  },
  {
    label: 'COMPONENT_SIDE_MENU_KEY4',
    navKey: 'reports',
    icon: ChartColumn,
    scope: 'view_reports_menu',
    path: ['reports'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY5', 'reports-performance', 'performance', 'view_reports_menu', ['performance']),
      page('COMPONENT_SIDE_MENU_KEY6', 'reports-transaction', 'transaction', 'view_reports_menu', ['transaction']),
      page('ACC_UPLOAD_TITLE', 'upload_acc_transaction', 'upload-transactions', 'view_reports_menu', ['upload-acc-transaction'], { types: ['AMZ'] }),
      page('COMPONENT_SIDE_MENU_KEY39', 'brb_reports', 'amazon-brb', 'view_reports_menu', ['brb-reports'], { types: ['AMZ'] }),
      page('COMPONENT_SIDE_MENU_KEY40', 'walmart_sales_rewards', 'walmart-sales-rewards', 'view_reports_menu', ['walmart-sales-rewards'], { types: ['WMT'] }),
      page('COMPONENT_SIDE_MENU_KEY7', 'transaction_inquiry', 'transaction-inquiries', 'view_reports_menu', ['transaction_inquiry'], { types: ['DTC'] }),
    ],
  },
  page('COMPONENT_SIDE_MENU_KEY30', 'billing', 'payments', 'view_payments_menu', ['billing', 'account/details/payment-methods'], { icon: Wallet }),
  page('COMPONENT_SIDE_MENU_KEY36', 'kestrom_advertise', 'amazon-ads', 'view_amazon_advertisement_menu', ['kestrom-advertise'], { icon: Target, types: ['AMZ'], hideWhen: ['zelto', 'kestrom'] }),
  {
    label: 'COMPONENT_SIDE_MENU_KEY22',
    navKey: 'tools',
    icon: Wrench,
    scope: 'view_tools_menu',
    path: ['tools', 'platform', 'newsLetters'],
    children: [
      page('ACCOUNT_API_CREDENTIALS_KEY1', 'api_credentials', 'api-credentials', 'view_tools_menu', ['api-credentials']),
      page('COMPONENT_SIDE_MENU_KEY28', 'tools_api', 'api-docs', 'view_api_docs', ['api'], { external: authenticationDocs }),
      page('COMPONENT_SIDE_MENU_KEY31', 'link_parameters', 'link-parameters', 'view_link_parameters', ['link-parameters'], { types: ['DTC'] }),
      page('COMPONENT_SIDE_MENU_KEY25', 'CouponAttribution', 'coupon-attribution', 'view_coupon_attribution', ['CouponAttribution'], { types: ['DTC', 'WMT'] }),
      page('MENU_MULTI_NETWORK', 'platform-transaction', 'multi-network', 'view_multiplatform_menu', ['multi-network', 'platform'], { types: ['DTC'] }),
      page('ACCOUNT_DETAILS_ORDER_SETTING_KEY11', 'order-settings', 'shopify-settings', 'view_shopify_settings', ['shopify-settings', 'order-settings'], { types: ['DTC'] }),
      page('COMPONENT_SIDE_MENU_KEY29', 'sentBox', 'newsletters', 'view_news_letters_menu', ['newsletters', 'newsLetters']),
      page('COMPONENT_SIDE_MENU_KEY41', 'tools_amazon_budget_ai', 'amazon-budget-ai', 'view_ads_budget', ['amazon-budget-ai'], { types: ['AMZ'] }),
    ],
  },
  {
    label: 'COMPONENT_SIDE_MENU_KEY1',
    navKey: 'help',
    icon: CircleQuestionMark,
    scope: 'view_tickets_menu',
    path: ['help', 'tickets'],
    children: [
      page('COMPONENT_SIDE_MENU_KEY35', 'ecosystem', 'ecosystem', 'view_ecosystem_matrix', ['ecosystem']),
      page('BREAD_TICKETS', 'tickets', 'tickets', 'view_tickets_menu', ['tickets']),
    ],
  },
]
