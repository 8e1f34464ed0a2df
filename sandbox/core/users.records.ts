/*
 * Holds the people who can sign in to the sandbox, in two record sets: brand users, whose rights
 * are scopes, and partner users. Each world makes its own entries on first use, and later changes
 * to an entry stay in that world. Brand users are made by a helper with defaults, whereas partner
 * users are written out. Brand ids and partner uids point into the brands and partners records,
 * where the start page looks up the names of the accounts.
 */
import type { PartnerRight } from '@/core/session/partnerRights'
import { records } from './world'

/** Every right that a brand's sub-account can be given. */
export const scopes = [
  'view_dashboard_menu',
  'view_ai_center',
  'view_skill_hub',
  'view_vantored_placement',
  'view_program_settings',
  'view_commission_rules',
  'view_product_feed',
  'view_ppc_restriction_rules',
  'view_partners_menu',
  'view_publisher_discovery',
  'view_influencer_discovery',
  'view_bulk_invites',
  'view_recruitment_page',
  'view_campaigns_menu',
  'view_influencer_campaign',
  'view_deal_site_campaign',
  'view_amazon_promotions_v2',
  'view_text_email_banner_image_coupon',
  'view_reports_menu',
  'view_multiplatform_menu',
  'view_multiplatform_performance',
  'view_multiplatform_trans',
  'view_multiplatform_integration',
  'view_amazon_advertisement_menu',
  'view_ads_budget',
  'view_payments_menu',
  'view_payment_methods',
  'view_tools_menu',
  'view_link_parameters',
  'view_coupon_attribution',
  'view_ecosystem_matrix',
  'view_api_docs',
  'view_news_letters_menu',
  'view_tickets_menu',
  'view_account_details',
  'view_email_settings',
  'view_login_info',
  'view_shopify_settings',
]

/**
 * An entry for one person, not for a brand: several people may list the same brand, as 7003, 7009
 * and 7033 do with 13304.
 */
export interface BrandUser {
  uid: number
  uname: string
  password: string
  name: string
  email: string
  /** Area code and number, as sign-in by text message sends them. */
  area_code: string
  /**
   * May be empty, as for 7022; by default it is made from the uid.
   */
  phone: string
  /**
   * Doesn't settle the scopes by itself: 7009 is a sub-account, yet keeps the full default list
   * because its entry sets none.
   */
  is_main: boolean
  /**
   * Applies to the brands that scopesByBrand doesn't list.
   */
  scopes: string[]
  /** In place of `scopes`, by the brand's id. */
  scopesByBrand?: Record<number, string[]>
  /** Of a sub-account for one brand, from 1 to 3. */
  role?: number
  /** Unix seconds. */
  created?: number
  isOfKestrom?: boolean
  /** Ids of the brands of the business group; the first is shown after signing in. */
  brands: number[]
  /** The sign-up was broken off. */
  unfinished?: boolean
  /** Belongs to the co-branded network Zelto. */
  isOfZelto?: boolean
  /** Fills the product feed with spreadsheets of ASINs. */
  isAssociateExtra?: boolean
  /** The brand sells in several currencies. */
  hasMixedCurrency?: boolean
  /** Is shown every notice there is, and the guide to the new menu. */
  isInformed?: boolean
  about: string
}

/**
 * A brand's own list replaces the general one and isn't merged with it. With two rights in scopes
 * and { 11842: [] } in scopesByBrand, brand 11842 gets none, since an empty list still counts, and
 * 11843 gets both.
 */
export const scopesOf = (user: BrandUser, brand: number) => user.scopesByBrand?.[brand] ?? user.scopes

/**
 * Has no name of its own: the start page shows the partner's first and last name, or the username
 * for a sub-user.
 */
export interface PartnerUser {
  /** The partner account's. */
  uid: number
  /**
   * Tells the entries apart where uid can't, since sub-users share their account's uid.
   */
  uname: string
  password: string
  /** Set for a sub-user of the account. */
  sub?: { id: number; email: string; email_check: 0 | 1; permissions: PartnerRight[] }
  /** Two-factor sign-in is on: with an authenticator app's secret, or with a code that never changes. */
  tfa?: { secret: string } | { code: string }
  /** Is shown every notice there is. */
  isInformed?: boolean
  about: string
}

/**
 * Shared by both record sets. The start page shows the first brand user's as everyone's, so an
 * entry with another password would make that sentence untrue.
 */
const password = 'Sample123'

export const brandUsers = records('brandUsers', (): BrandUser[] => {
  // The defaults describe a main user with every right and four brands; more comes last and so
  // overrides them. Uid 7001 gets the phone 13800007001, whereas 7022 passes an empty one that
  // wins. Entries without scopes of their own hold the same exported array, even across worlds, so
  // change rights by assigning a new list and not by pushing to it.
  const user = (uid: number, uname: string, name: string, more: Partial<BrandUser> & { about: string }) => ({
    uid,
    uname,
    name,
    password,
    email: `${uname}@hollinrye.example`,
    area_code: '86',
    phone: `1380000${uid}`,
    is_main: true,
    scopes,
    brands: [11842, 11843, 11093, 11844],
    ...more,
  })
  // Keep at least one entry, as the start page reads the password of the first.
  return [
    user(7001, 'nora', 'Nora Lindqvist', {
      about: 'Main user with every right; four brands, of which one is not verified and one is switched off',
    }),
    user(7002, 'theo', 'Theo Marsh', {
      is_main: false,
      scopes: ['view_reports_menu', 'view_partners_menu', 'view_publisher_discovery', 'view_tickets_menu'],
      about: 'Sub-account without the dashboard: partners and reports only',
    }),
    user(7003, 'priya', 'Priya Raman', {
      brands: [13304],
      email: 'priya@fennick.example',
      about: 'Amazon seller',
    }),
    user(7004, 'dana', 'Dana Whitlock', {
      brands: [12118],
      email: 'dana@marrowby.example',
      about: 'Walmart seller',
    }),
    user(7005, 'felix', 'Felix Aurel', {
      brands: [12960],
      email: 'felix@velvane.example',
      about: 'Shopify shop',
    }),
    user(7006, 'olga', 'Olga Reyes', {
      brands: [12644],
      unfinished: true,
      about: 'Broke off the sign-up: the sign-in page goes on with it',
    }),
    user(7007, 'lou', 'Lou Tanaka', {
      brands: [13517],
      email: 'lou@lowen.example',
      about: 'Brand-new Amazon seller: half set up, no partner and no order yet',
    }),
    user(7008, 'mina', 'Mina Okoye', {
      is_main: false,
      scopes: ['view_dashboard_menu', 'view_partners_menu', 'view_publisher_discovery'],
      brands: [11842],
      isInformed: true,
      about: 'Sub-account with the dashboard, without reports and payments',
    }),
    user(7009, 'zoe', 'Zoe Hartmann', {
      is_main: false,
      brands: [13304],
      email: 'zoe@fennick.example',
      isOfZelto: true,
      about: 'Sub-account of the Zelto network: its own logo, fewer tools',
    }),
    user(7038, 'mika', 'Mika Sund', {
      brands: [11842],
      hasMixedCurrency: true,
      about: 'Sells in several currencies ("MIX")',
    }),
    user(7033, 'kira', 'Kira Novak', {
      brands: [13304],
      email: 'kira@fennick.example',
      isOfKestrom: true,
      about: 'Came from the Kestrom ads product, and has shops there',
    }),
    user(7022, 'ansel', 'Ansel Voigt', {
      brands: [12644],
      email: 'ansel@cardle.example',
      phone: '',
      isOfKestrom: true,
      isAssociateExtra: true,
      about: 'Associate-extra account: fills its feed with spreadsheets of ASINs',
    }),
  ]
})

/**
 * The uid 18224 appears three times, for the account itself and two sub-users, and 40318 twice; a
 * search by uid alone finds the account first, because it stands before its sub-users. Two-factor
 * belongs to the single entry: omar has it, while noor with the same uid does not.
 */
export const partnerUsers = records('partnerUsers', (): PartnerUser[] => [
  {
    uid: 18224,
    uname: 'ida',
    password,
    about: 'Established publisher, three approved channels; payment password pay123',
  },
  { uid: 56002, uname: 'ben', password, about: 'Brand-new, no approved channel yet' },
  { uid: 51176, uname: 'marta', password, about: 'Influencer' },
  {
    uid: 40318,
    uname: 'omar',
    password,
    tfa: { code: '246810' },
    isInformed: true,
    about: 'Coupon site with two-factor sign-in, sees every notice; payment password pay123',
  },
  { uid: 19377, uname: 'petra', password, about: 'Restricted account: some features with one brand only' },
  {
    uid: 18224,
    uname: 'lena',
    password,
    sub: { id: 8101, email: 'lena@theslowkitchen.example', email_check: 1, permissions: ['reports'] },
    about: 'Sub-user of The Slow Kitchen: reports only',
  },
  {
    uid: 18224,
    uname: 'fynn',
    password,
    sub: { id: 8190, email: 'fynn@slowkitchen.example', email_check: 1, permissions: [] },
    about: 'Sub-user of The Slow Kitchen who sees no commissions',
  },
  {
    uid: 40318,
    uname: 'noor',
    password,
    sub: { id: 8201, email: 'noor@mail.example', email_check: 1, permissions: ['settings.payment_settings'] },
    about: 'Sub-user who keeps the payment settings',
  },
])
