/*
 * Builds the rows of a guide to menu entries that moved, and remembers who closed it. A row joins
 * the look of a topic and its new path with links to its pages. Rows are built anew at each call,
 * so their texts are looked up then. The dismissal is stored per user: writing and reading go
 * through the same `key`, so they cannot drift apart.
 */
import { CreditCard, Megaphone, Send, Store, Users } from '@lucide/vue'
import type { Component } from 'vue'
import type { LocationQueryRaw } from 'vue-router'
import type { PageName } from '@/core/pages/pageNames'
import type { BrandUserInfo } from '@/core/session/records'
import type { Scope } from '@/core/session/rights'
import { local } from '@/core/storage'
import { menuText } from '@/shared/frame/brand/menuTexts'
import { t } from './texts'

/**
 * One link of a row: its text, the page it names and, where needed, a right and a query.
 */
interface MenuGuideFeature {
  label: string
  /**
   * Typed as `PageName`, so a name outside that type fails the type check.
   */
  name: PageName
  /**
   * Left out where the entry names no right, as for `brand_integration`.
   */
  scope?: Scope
  /**
   * Lets a link carry a state for its page, as the billing link does with `openPaymentMethods`.
   */
  query?: LocationQueryRaw
}

/**
 * One topic of the guide; a topic may gather several pages, as the brand's does with six.
 */
interface MenuGuideRow {
  title: string
  icon: Component
  /** Class of its tint. */
  iconTone: string
  /** Where it stands now, outermost first. */
  path: string[]
  desc: string
  /** The title itself leads to a lone one. */
  features: MenuGuideFeature[]
}

/**
 * The arguments go by position, so a query can only follow a scope or an explicit undefined. What
 * is left out stays in the object as undefined.
 */
const feature = (label: string, name: PageName, scope?: Scope, query?: LocationQueryRaw) => ({
  label,
  name,
  scope,
  query,
})

/** Where things moved when the menu was put in a new order. */
export const menuGuideRows = (): MenuGuideRow[] => [
  {
    title: t('MENU_GUIDE_GROUP_BRAND'),
    icon: Store,
    iconTone: 'is-t1',
    path: [t('MENU_GUIDE_PATH_BRAND')],
    desc: t('MENU_GUIDE_DESC_BRAND'),
    features: [
      feature(menuText('COMPONENT_SIDE_MENU_KEY24'), 'tools_rules', 'view_commission_rules'),
      feature(menuText('COMPONENT_SIDE_MENU_KEY21'), 'product_feed', 'view_product_feed'),
      feature(menuText('COMPONENT_SIDE_MENU_KEY27'), 'PpcRestrictionRules', 'view_ppc_restriction_rules'),
      feature(menuText('ACCOUNT_DETAILS_KEY2'), 'program-settings', 'view_program_settings'),
      feature(menuText('ACCOUNT_DETAILS_KEY1'), 'account-edit', 'view_account_details'),
      feature(menuText('BRAND_BILLING_KEY61'), 'brand_integration'),
    ],
  },
  {
    title: menuText('COMPONENT_SIDE_MENU_KEY17'),
    icon: Megaphone,
    iconTone: 'is-t5',
    path: [menuText('COMPONENT_SIDE_MENU_KEY14'), menuText('COMPONENT_SIDE_MENU_KEY17')],
    desc: t('MENU_GUIDE_DESC_CREATIVES'),
    features: [
      feature(menuText('COMPONENT_SIDE_MENU_KEY17'), 'creative_text', 'view_text_email_banner_image_coupon'),
    ],
  },
  {
    title: menuText('COMPONENT_SIDE_MENU_KEY29'),
    icon: Send,
    iconTone: 'is-t2',
    path: [menuText('COMPONENT_SIDE_MENU_KEY22'), menuText('COMPONENT_SIDE_MENU_KEY29')],
    desc: t('MENU_GUIDE_DESC_NEWSLETTERS'),
    features: [feature(menuText('COMPONENT_SIDE_MENU_KEY29'), 'sentBox', 'view_news_letters_menu')],
  },
  {
    title: menuText('ACCOUNT_DETAILS_KEY4'),
    icon: CreditCard,
    iconTone: 'is-t4',
    path: [menuText('COMPONENT_SIDE_MENU_KEY30'), menuText('ACCOUNT_DETAILS_KEY4')],
    desc: t('MENU_GUIDE_DESC_PAYMENT'),
    features: [
      feature(menuText('ACCOUNT_DETAILS_KEY4'), 'billing', 'view_payment_methods', {
        openPaymentMethods: '1',
      }),
    ],
  },
  {
    title: menuText('MENU_AFFILIATE_RECRUITMENT'),
    icon: Users,
    iconTone: 'is-t3',
    path: [menuText('COMPONENT_SIDE_MENU_KEY8'), menuText('MENU_AFFILIATE_RECRUITMENT')],
    desc: t('MENU_GUIDE_DESC_RECRUITMENT'),
    features: [
      feature(t('COMPONENT_SIDE_MENU_KEY26'), 'RecruitmentPage', 'view_recruitment_page'),
      feature(t('COMPONENT_SIDE_MENU_KEY13'), 'bulk_invites', 'view_bulk_invites'),
    ],
  },
]

/**
 * A user with uid 42 gets `qx_menu_guide_dismissed_42`. A missing, empty or zero uid falls back to
 * 'anonymous', so such users share one entry. `as const` keeps the prefix in the type instead of
 * widening it to string.
 */
const key = ({ user }: BrandUserInfo) => `qx_menu_guide_dismissed_${user.uid || 'anonymous'}` as const

/** Each user closes the guide once, for all brands. */
export const isGuideDismissed = (account: BrandUserInfo) => local.read(key(account)) === '1'
/**
 * Writes the very '1' that `isGuideDismissed` compares with; any other value, or none, leaves the
 * guide open.
 */
export const dismissGuide = (account: BrandUserInfo) => local.write(key(account), '1')
