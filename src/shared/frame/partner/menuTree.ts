/*
 * Builds the partner menu as one constant tree, its entries made by two small helpers of which the
 * second builds on the first. The tree holds text keys and route names but no behaviour.
 * activeEntry searches it twice from the top: first for a route name at any depth, then for an
 * address part among the top entries alone. Both searches stop at the first hit, so the order of
 * the entries matters as well as their content.
 */
import type { LocationQueryRaw } from 'vue-router'
import type { PartnerPage } from '@/core/pages/pageNames'
import { DEVELOPER_DOCS_HOST } from '@/core/settings'
import type { MenuText } from './menuTexts'

/** What stands beside an entry: a dot or a number while invitations wait, or a word. */
type Badge = 'brandSlot' | 'campaignSlot' | 'invitesSlot' | 'amazonSlot' | 'aiProductSlot'

export interface PartnerNavItem {
  title: MenuText
  /** Route that the entry leads to; groups have none. */
  name?: PartnerPage
  /**
   * Goes with the name and plays no part in finding the active entry, which compares names alone.
   * The payment history, for one, carries type=paid and currency=USD.
   */
  query?: LocationQueryRaw
  /** A page of another site, opened instead of the route. */
  external?: string
  /**
   * Names a slot, not what it shows, so a group and an entry inside it may share one: campaignSlot
   * stands on NAV_TYPE3 and on its campaign_list.
   */
  badge?: Badge
  /**
   * May nest further: NAV_TYPE6 holds NAV_TYPE6_1, which has entries of its own. Code that walks
   * the tree has to recurse, and has to cope with undefined, which docs passes on for an entry
   * without children.
   */
  children?: PartnerNavItem[]
  /** First parts of the addresses that belong to a group besides its entries. */
  paths?: string[]
}

/**
 * The extras are spread last, so a title or name among them would win over the arguments. An
 * undefined extra still leaves its key on the entry.
 */
const page = (title: MenuText, name: PartnerPage, more: Partial<PartnerNavItem> = {}): PartnerNavItem => ({
  title,
  name,
  ...more,
})

/** The developers' site explains these; without it the application's own page does. */
const docs = (title: MenuText, name: PartnerPage, topic: string, children?: PartnerNavItem[]) =>
  page(title, name, {
    external: DEVELOPER_DOCS_HOST && `${DEVELOPER_DOCS_HOST}/developers/publisher-api/${topic}/`,
    children,
  })

/**
 * A route name outranks paths: amazon_transactions at /partner/reports/amazon-transactions marks
 * NAV_TYPE11, which holds that name, although "reports" is listed under NAV_TYPE4. Paths are
 * compared whole, and an entry with an external address never matches by name, so its page relies
 * on the paths of its group. A first part listed in two groups would always mark the upper one.
 */
export const partnerMenuTree: PartnerNavItem[] = [
  page('NAV_TYPE1', 'dashboard'),
  {
    title: 'NAV_TYPE2',
    paths: ['brands'],
    badge: 'brandSlot',
    children: [
      page('NAV_TYPE2_1', 'featured_brands'),
      page('NAV_TYPE2_2_ALL', 'all_brands'),
      page('NAV_TYPE2_2', 'new_brands'),
      page('NAV_TYPE2_3', 'my_brands'),
      page('NAV_TYPE2_4', 'invites', { badge: 'invitesSlot' }),
    ],
  },
  {
    title: 'NAV_TYPE3',
    paths: ['campaign', 'collaboration'],
    badge: 'campaignSlot',
    children: [
      page('NEW_CAMPAIGN_NAV1', 'campaign_list', { badge: 'campaignSlot' }),
      page('NEW_CAMPAIGN_NAV2', 'proposal_overview'),
      page('NEW_CAMPAIGN_NAV3', 'campaign_earnings'),
      page('COLLAB_RATE_CARD', 'rate_card'),
      page('COLLAB_RATE_CARD_MGMT', 'rate_card_management'),
    ],
  },
  {
    title: 'NAV_TYPE11',
    paths: ['amazon-offers', 'amazon-reports', 'amazon-commission', 'amazon_product_link'],
    children: [
      page('NAV_TYPE11_1', 'amazon_offers', { badge: 'amazonSlot' }),
      page('NAV_TYPE11_2', 'amazon_brands'),
      page('NAV_TYPE11_3', 'amazon_transactions'),
      page('NAV_TYPE11_4', 'amazon_reports'),
      docs('NAV_TYPE11_5', 'amazon_api', 'amazon'),
      page('NAV_TYPE11_6', 'amazon_product_link'),
      page('NAV_TYPE11_7', 'amazon_commission'),
    ],
  },
  {
    title: 'NAV_TYPE12',
    paths: ['walmart-offers', 'walmart-reports'],
    children: [
      page('NAV_TYPE12_1', 'walmart_offers'),
      page('NAV_TYPE12_2', 'walmart_brands'),
      page('NAV_TYPE12_3', 'walmart_transactions'),
      page('WALMART_REPORT_KEY39', 'walmart_reports'),
      docs('NAV_TYPE12_4', 'walmart_api', 'walmart'),
    ],
  },
  {
    title: 'NAV_TYPE4',
    paths: ['reports'],
    children: [page('NAV_TYPE4_1', 'performance'), page('NAV_TYPE4_2', 'transactions')],
  },
  {
    title: 'NAV_TYPE5',
    paths: ['link', 'products'],
    children: [
      page('NAV_TYPE5_1', 'banner'),
      page('NAV_TYPE5_2', 'text'),
      page('NAV_TYPE5_3', 'coupon'),
      page('NAV_TYPE5_4', 'products_list'),
    ],
  },
  {
    title: 'NAV_TYPE6',
    paths: ['tools', 'ai', 'clicktracker'],
    children: [
      docs('NAV_TYPE6_1', 'transaction_api', 'authentication', [
        docs('NAV_TYPE6_1_1', 'transaction_api', 'transaction'),
        docs('NAV_TYPE6_1_2', 'transfer_api', 'click-report'),
        docs('NAV_TYPE6_1_3', 'monetization_api', 'monetization'),
        docs('NAV_TYPE6_1_4_MERGED', 'approved_comm_api', 'commission'),
        docs('NAV_TYPE6_1_6', 'datafeed_api', 'datafeed'),
        docs('NAV_TYPE6_1_7', 'get_coupon_api', 'coupon'),
        docs('NAV_TYPE6_1_8_MERGED', 'payment_summary_api', 'payment'),
      ]),
      page('NAV_TYPE6_2', 'postback'),
      page('NAV_TYPE6_3', 'bookmark'),
      page('NAV_TYPE6_4', 'broken_link'),
      page('NAV_TYPE11_8', 'clicktracker'),
      page('AI_PRODUCT_SEARCH_KEY1', 'ai_search', { badge: 'aiProductSlot' }),
    ],
  },
  {
    title: 'NAV_TYPE7',
    paths: ['payments'],
    children: [
      page('NAV_TYPE7_1', 'summary'),
      page('SUMMARY_TEXT2', 'history', { query: { type: 'paid', currency: 'USD' } }),
      page('NAV_TYPE7_2', 'payments_details'),
      page('NAV_TYPE7_3', 'transaction_inquiries'),
    ],
  },
]
