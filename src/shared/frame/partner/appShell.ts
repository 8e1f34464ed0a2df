/*
 * Describes the partner area to the phone shell in one object: its tabs, the menu behind them, the
 * titles of pages and how certain pages are treated. Titles are text keys throughout, and become
 * words only through the object's `text` function. The menu is derived from partnerMenuTree, so a
 * group added there turns up here too, whereas morePaths, keptPages and most of the other lists
 * are kept by hand. The settings and API page maps feed both the titles and the sub-pages, so an
 * addition to either map reaches both.
 */
import {
  ChartColumn,
  LayoutDashboard,
  Link,
  Mail,
  Megaphone,
  Menu,
  Settings,
  ShoppingBag,
  ShoppingCart,
  Store,
  Wallet,
  Wrench,
} from '@lucide/vue'
import type { Component } from 'vue'
import { prepareStamps } from '@/core/api/client'
import type { PartnerPage } from '@/core/pages/pageNames'
import { usePartnerStore } from '@/core/session/partnerStore'
import { type AppShellConfig, type PageTitles, pagesIn } from '../phone/shell'
import { type AppText, appText } from './appTexts'
import { type MenuText, menuText } from './menuTexts'
import { partnerMenuTree } from './menuTree'
import { settingsPages } from './settingsPages'

/**
 * A title may come from either table of texts; `text` below decides which one is asked.
 */
type Text = MenuText | AppText
/**
 * Ties a title to a page that partners really have: a wrong page name fails the type check. Icon,
 * paths and count are spread around it where they are needed.
 */
const entry = (title: Text, name: PartnerPage) => ({ title, name })

/**
 * Looked up by the title of a menu group. A group without a picture here gets the plain Menu icon
 * in moreMenu, so a new group works before it has one of its own.
 */
const icons: Partial<Record<MenuText, Component>> = {
  NAV_TYPE1: LayoutDashboard,
  NAV_TYPE2: Store,
  NAV_TYPE3: Megaphone,
  NAV_TYPE4: ChartColumn,
  NAV_TYPE5: Link,
  NAV_TYPE6: Wrench,
  NAV_TYPE7: Wallet,
  NAV_TYPE11: ShoppingCart,
  NAV_TYPE12: ShoppingBag,
}

/**
 * Pages about one API share its title, as the three datafeed pages do with NAV_TYPE6_1_6.
 * `satisfies` checks pages and titles yet keeps the exact keys. The map is used twice, for the
 * titles under NAV_TYPE6 and for subPages.
 */
const apiPages = {
  approved_comm_details_api: 'NAV_TYPE6_1_4_MERGED',
  datafeed_amazon_link_api: 'NAV_TYPE6_1_6',
  datafeed_request_download_api: 'NAV_TYPE6_1_6',
  datafeed_get_download_url_api: 'NAV_TYPE6_1_6',
  payment_detail_api: 'NAV_TYPE6_1_8_MERGED',
} satisfies PageTitles<Text>

/** Titles of pages that the menu doesn't name, under what they belong to. */
const titles = {
  ...settingsPages,
  '': {
    ai_product_search: 'AI_PRODUCT_SEARCH_KEY1',
    tickets: 'TICKETS_TITLE',
    appNotifications: 'COMPONENT_NOTICE_MODAL_KAY1',
    appDownloads: 'COMMON_DOWNLOAD',
    announcements: 'ANNOUNCEMENTS',
    refer_friend: 'HEADER_USER_AVATAR_3',
  },
  NAV_TYPE2: {
    applied: 'MIX_TITLE3',
    followed: 'MIX_TITLE4',
    declined: 'MIX_TITLE5',
    suspended: 'MIX_TITLE6',
    featured_list: 'NAV_TYPE2',
    detail: 'NAV_TYPE2',
  },
  NAV_TYPE3: {
    campaign_list_detail: 'NEW_CAMPAIGN_NAV1',
    proposal_list: 'NEW_CAMPAIGN_NAV2',
    proposal_detail: 'NEW_CAMPAIGN_NAV2',
    collab_proposal_detail: 'COLLAB_RATE_CARD',
    collab_contract_sign: 'COLLAB_RATE_CARD',
  },
  NAV_TYPE6: { ...apiPages, postback_add: 'NAV_TYPE6_2' },
  TICKETS_TITLE: { submit: 'TICKETS_TITLE', ticketsDetail: 'TICKETS_TITLE' },
  ANNOUNCEMENTS: { announcements_detail: 'ANNOUNCEMENTS' },
} satisfies Partial<Record<Text | '', PageTitles<Text>>>

/** What partners find on phones: all of their menu, and what stands in the head elsewhere. */
export const partnerShell: AppShellConfig = {
  // The shell's own texts go first, so a key found in both tables takes its words from appText.
  // COMPONENT_CHAT_KEY1 gives "Messages" there, while NAV_TYPE1 isn't in that table and goes on to
  // menuText.
  text: (key: Text) => (appText.has(key) ? appText(key) : menuText(key)),
  prepare: prepareStamps,
  tabs: [
    { ...entry('NAV_TYPE1', 'dashboard'), icon: LayoutDashboard, paths: ['dashboard'] },
    { ...entry('NAV_TYPE2', 'featured_brands'), icon: Store, paths: ['brands'] },
    {
      ...entry('NAV_TYPE11', 'amazon_offers'),
      icon: ShoppingCart,
      paths: ['amazon-offers', 'amazon-reports', 'amazon-commission', 'amazon_product_link'],
      routeNames: [
        'amazon_offers',
        'amazon_brands',
        'amazon_transactions',
        'amazon_reports',
        'amazon_api',
        'amazon_product_link',
        'amazon_commission',
      ],
    },
    {
      ...entry('COMPONENT_CHAT_KEY1', 'chat'),
      icon: Mail,
      paths: ['chat'],
      // A function, because this object is built while the module loads, when no Pinia need be
      // active yet. Asking for the store at each call also gives the count of that moment.
      count: () => Number(usePartnerStore().downloadInfo.chat_unread),
    },
  ],
  // All lists of brands are this one's code.
  nextPages: [{ name: 'all_brands' }],
  morePaths: [
    'payments',
    'accounts',
    'link',
    'reports',
    'tools',
    'refer-friend',
    'campaign',
    'collaboration',
    'walmart-offers',
    'walmart-reports',
    'products',
    'ai',
    'clicktracker',
  ],
  moreMenu: [
    ...partnerMenuTree.map((group) => ({ ...group, icon: icons[group.title] ?? Menu })),
    { ...entry('COMPONENT_CHAT_KEY1', 'chat'), icon: Mail },
    { ...entry('COMPONENT_SIDE_MENU_KEY2', 'basic_info'), icon: Settings },
  ],
  titles,
  subPages: [
    ...Object.values(settingsPages).flatMap(pagesIn),
    ...pagesIn(apiPages),
    'appNotifications',
    'appDownloads',
    'detail',
    'featured_list',
    'campaign_list_detail',
    'proposal_list',
    'proposal_detail',
    'collab_proposal_detail',
    'collab_contract_sign',
    'transfer_api',
    'monetization_api',
    'approved_comm_api',
    'datafeed_api',
    'get_coupon_api',
    'payment_summary_api',
    'postback_add',
    'submit',
    'ticketsDetail',
    'announcements_detail',
  ],
  menuSubPages: [],
  inbox: 'chat',
  keptPages: ['dashboard', 'featured_brands', 'my_brands', 'performance', 'transactions', 'chat'],
  withoutPull: ['ai_search', 'postback', 'bookmark', 'transaction_api', 'amazon_api', 'walmart_api'],
}
