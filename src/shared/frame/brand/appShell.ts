/*
 * Describes the phone's frame for brands as one object: tabs, a further menu, page titles, and
 * lists that mark pages by name. Titles are held as text keys and become words only through the
 * text function, which draws on two tables. The titles object serves twice: whole, as the shell's
 * titles, and in part, where pagesIn feeds its COMPONENT_SIDE_MENU_KEY2 group into subPages, so a
 * change to that group reaches both. Pages are known by route name throughout, so a renamed route
 * must be changed in each list that holds it: my_partners stands in tabs, moreMenu and keptPages.
 */
import { ChartColumn, LayoutDashboard, Mail, Send, Settings, Users } from '@lucide/vue'
import type { BrandPage } from '@/core/router/pageNames'
import { useBrandStore } from '@/core/session/brandStore'
import { type AppShellConfig, type PageTitles, pagesIn } from '../phone/shell'
import { type AppText, appText } from './appTexts'
import { type MenuText, menuText } from './menuTexts'

/**
 * Keys of both text tables. The satisfies check on titles holds its headings and titles to these
 * keys, with '' allowed as a heading only. Because it is satisfies and not a type annotation,
 * titles.COMPONENT_SIDE_MENU_KEY2 stays known to exist, where Partial alone would make it possibly
 * undefined.
 */
type Text = MenuText | AppText
/**
 * Pairs a text key with the route it opens: entry('COMMON_INBOX', 'appInbox') gives { title:
 * 'COMMON_INBOX', name: 'appInbox' }. Top-level items spread the pair and add an icon, and in tabs
 * also paths; children of a group use it bare. Groups are written out by hand because they have a
 * title but no route.
 */
const entry = (title: Text, name: BrandPage) => ({ title, name })

/** Titles of pages that the menu doesn't name, under what they belong to. */
const titles = {
  '': {
    newsLetters: 'COMMON_INBOX',
    appNotifications: 'COMPONENT_NOTICE_MODAL_KAY1',
    message: 'COMMON_INBOX',
    tickets: 'BREAD_TICKETS',
    submit: 'BREAD_TICKETS',
    ticketsDetail: 'BREAD_TICKETS',
    'account-edit': 'ACCOUNT_DETAILS_KEY1',
    tools_rules: 'COMPONENT_SIDE_MENU_KEY24',
    billing: 'COMPONENT_SIDE_MENU_KEY30',
  },
  COMPONENT_SIDE_MENU_KEY4: {
    upload_acc_transaction: 'ACC_UPLOAD_TITLE',
    walmart_sales_rewards: 'COMPONENT_SIDE_MENU_KEY40',
    transaction_inquiry: 'COMPONENT_SIDE_MENU_KEY7',
  },
  COMPONENT_SIDE_MENU_KEY_AI_CENTER: {
    ai_growth: 'COMPONENT_SIDE_MENU_KEY_AI_GROWTH',
    ai_affiliate_health: 'COMPONENT_SIDE_MENU_KEY_AI_AFFILIATE_HEALTH',
    ai_transaction_analysis: 'COMPONENT_SIDE_MENU_KEY_AI_TRANSACTION_ANALYSIS',
    ai_partner_analysis: 'COMPONENT_SIDE_MENU_KEY_AI_PARTNER_ANALYSIS',
    ai_product_analysis: 'COMPONENT_SIDE_MENU_KEY_AI_PRODUCT_ANALYSIS',
  },
  MENU_MULTI_NETWORK: {
    'platform-transaction': 'COMPONENT_SIDE_MENU_KEY6',
    'platform-performance': 'COMPONENT_SIDE_MENU_KEY5',
  },
  COMPONENT_SIDE_MENU_KEY8: {
    my_partners_influencer: 'COMPONENT_SIDE_MENU_KEY9',
    partnerList: 'COMPONENT_SIDE_MENU_KEY9',
    partners_list: 'COMPONENT_SIDE_MENU_KEY9',
    publisher_detail: 'COMPONENT_SIDE_MENU_KEY12',
    influencer_detail: 'COMPONENT_SIDE_MENU_KEY11',
    bulk_invites: 'COMPONENT_SIDE_MENU_KEY13',
    bulk_invites_istory: 'COMPONENT_SIDE_MENU_KEY13',
    RecruitmentPage: 'MENU_AFFILIATE_RECRUITMENT',
    CreateNewPage: 'MENU_AFFILIATE_RECRUITMENT',
    group_management: 'GROUP_PAGE_BREAD',
  },
  COMMON_INBOX: {
    newsDetail: 'NEWSLETTERS_SENTBOX_KEY4',
    createNew: 'NEWSLETTERS_SENTBOX_KEY21',
    templates: 'NEWSLETTERS_SENTBOX_KEY2',
    createTemp: 'NEWSLETTERS_SENTBOX_KEY2',
  },
  COMPONENT_SIDE_MENU_KEY2: {
    'program-settings': 'ACCOUNT_DETAILS_KEY2',
    'order-settings': 'ACCOUNT_DETAILS_KEY8',
    payment_methods: 'ACCOUNT_DETAILS_KEY4',
    'login-info': 'ACCOUNT_DETAILS_KEY7',
    brand_integration: 'BRAND_BILLING_KEY61',
    account_permission: 'ACCOUNT_PERMISSION_KEY15',
    api_credentials: 'ACCOUNT_API_CREDENTIALS_KEY1',
    'email-setting': 'ACCOUNT_DETAILS_KEY6',
    'sub-account': 'SUB_ACCOUNT_AUTH_KEY1',
  },
  COMPONENT_SIDE_MENU_KEY14: {
    campaign: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_create: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_overview: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_creatives: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_product: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_task: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_coupon: 'COMPONENT_SIDE_MENU_KEY15',
    campaign_terms: 'COMPONENT_SIDE_MENU_KEY15',
    amazon_promotions_v2: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    amazon_promotions_v2_history: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    promo_code: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    promo_code_history: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    promotions: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    promotions_edit: 'AMAZON_PROMO_V2_KEY_PAGE_TITLE',
    deal_site: 'COMPONENT_SIDE_MENU_KEY16',
    rate_card_discovery: 'COLLAB_RATE_CARD_DISCOVERY',
    rate_card_discovery_detail: 'COLLAB_RATE_CARD_DISCOVERY',
    brand_proposal_management: 'COLLAB_PROPOSAL_MGMT',
  },
} satisfies Partial<Record<Text | '', PageTitles<Text>>>

/** What brands find on phones: less than in the side menu. */
export const brandShell: AppShellConfig = {
  // The phone's own table is asked first, so its wording wins if a key is in both.
  // COMPONENT_SIDE_MENU_KEY13 is found there and reads 'Bulk invites' in English;
  // COMPONENT_SIDE_MENU_KEY3 is not, and goes on to menuText. The has test also narrows the key's
  // type, without which neither call would accept a key from the joint union. The lookup runs on
  // each call, so no wording is fixed when this object is built.
  text: (key: Text) => (appText.has(key) ? appText(key) : menuText(key)),
  tabs: [
    { ...entry('COMPONENT_SIDE_MENU_KEY3', 'dashboard'), icon: LayoutDashboard, paths: ['dashboard'] },
    { ...entry('COMPONENT_SIDE_MENU_KEY4', 'reports-performance'), icon: ChartColumn, paths: ['reports'] },
    {
      ...entry('COMPONENT_SIDE_MENU_KEY8', 'my_partners'),
      icon: Users,
      paths: ['partners', 'publisher'],
    },
    {
      ...entry('COMMON_INBOX', 'appInbox'),
      icon: Mail,
      paths: ['inbox'],
      // A function and not a number, so that the store is reached when the count is wanted.
      // Reading it while this module loads could come before Pinia is active, and would freeze the
      // count at its first value. The other tabs carry no count.
      count: () => useBrandStore().msgCount,
    },
  ],
  morePaths: ['account', 'message', 'newsLetters'],
  moreMenu: [
    { ...entry('COMPONENT_SIDE_MENU_KEY3', 'dashboard'), icon: LayoutDashboard },
    {
      title: 'COMPONENT_SIDE_MENU_KEY4',
      icon: ChartColumn,
      children: [
        entry('COMPONENT_SIDE_MENU_KEY5', 'reports-performance'),
        entry('COMPONENT_SIDE_MENU_KEY6', 'reports-transaction'),
        entry('COMPONENT_SIDE_MENU_KEY39', 'brb_reports'),
      ],
    },
    {
      title: 'COMPONENT_SIDE_MENU_KEY8',
      icon: Users,
      children: [
        entry('COMPONENT_SIDE_MENU_KEY9', 'my_partners'),
        entry('COMPONENT_SIDE_MENU_KEY12', 'publisher_discovery'),
        entry('COMPONENT_SIDE_MENU_KEY11', 'influencer_discovery'),
      ],
    },
    { ...entry('COMMON_INBOX', 'appInbox'), icon: Mail },
    { ...entry('COMPONENT_SIDE_MENU_KEY29', 'sentBox'), icon: Send },
    { ...entry('COMPONENT_SIDE_MENU_KEY2', 'program-settings'), icon: Settings },
  ],
  titles,
  subPages: [
    'newsLetters',
    'sentBox',
    'newsDetail',
    'createNew',
    'templates',
    'createTemp',
    'appNotifications',
    'submit',
    'ticketsDetail',
    'publisher_detail',
    'influencer_detail',
    'campaign_create',
    'campaign_overview',
    'campaign_creatives',
    'campaign_product',
    'campaign_task',
    'campaign_coupon',
    'campaign_terms',
    'amazon_promotions_v2_history',
    'promo_code_history',
    'promotions_edit',
    'tools_rules',
    'rate_card_discovery_detail',
    ...pagesIn(titles.COMPONENT_SIDE_MENU_KEY2),
    'account-edit',
  ],
  menuSubPages: ['newsLetters', 'sentBox', 'templates'],
  inbox: 'appInbox',
  keptPages: [
    'dashboard',
    'reports-performance',
    'reports-transaction',
    'brb_reports',
    'my_partners',
    'my_partners_influencer',
    'publisher_discovery',
    'influencer_discovery',
    'appInbox',
  ],
  withoutPull: [],
}
