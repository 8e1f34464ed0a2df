import {
  Braces,
  CircleUserRound,
  CreditCard,
  IdCard,
  Mail,
  Plug,
  ShieldCheck,
  ShoppingBag,
  SlidersHorizontal,
} from '@lucide/vue'
import type { Component } from 'vue'
import { isNativeApp } from '@/core/native'
import type { BrandPage } from '@/core/pages/pageNames'
import type { UserPermission } from '@/core/session/records'
import { type Scope, hasScope } from '@/core/session/rights'
import type { MenuText } from './menuTexts'

export interface SettingEntry {
  /** Name of the route. */
  router: BrandPage
  i18nKey: MenuText
  icon: Component
  /** Without one the page is open to all. */
  scope?: Scope
}

const entry = (router: BrandPage, i18nKey: MenuText, icon: Component, scope?: Scope): SettingEntry => ({
  router,
  i18nKey,
  icon,
  scope,
})

const permissions = entry('account_permission', 'ACCOUNT_PERMISSION_KEY15', ShieldCheck)
const programme = entry(
  'program-settings',
  'ACCOUNT_DETAILS_KEY2',
  SlidersHorizontal,
  'view_program_settings',
)
const details = entry('account-edit', 'ACCOUNT_DETAILS_KEY1', CircleUserRound, 'view_account_details')
const brands = entry('brand_integration', 'BRAND_BILLING_KEY61', Plug)
const login = entry('login-info', 'ACCOUNT_DETAILS_KEY7', IdCard, 'view_login_info')
const email = entry('email-setting', 'ACCOUNT_DETAILS_KEY6', Mail, 'view_email_settings')

const desktopEntries = [permissions, login, email]
const phoneEntries = [
  programme,
  details,
  entry('order-settings', 'ACCOUNT_DETAILS_ORDER_SETTING_KEY11', ShoppingBag, 'view_shopify_settings'),
  entry('payment_methods', 'ACCOUNT_DETAILS_KEY4', CreditCard, 'view_payment_methods'),
  email,
  login,
]
const extraSettingMenuItems = [
  permissions,
  brands,
  entry('api_credentials', 'ACCOUNT_API_CREDENTIALS_KEY1', Braces),
]

/** On wide screens these have a menu of their own. */
export const basicEntries = [programme, details, brands]

/** In the phone app no payment method changes. */
export const phoneSettings = () =>
  phoneEntries.filter(({ router }) => !(isNativeApp() && router === 'payment_methods'))

/** The settings pages that a user finds in the menu; phones have no other menu, so there it holds more. */
export function getSettingMenus({ permissions: scopes, isMainUser }: UserPermission, isPhone: boolean) {
  const held = scopes.split(',')
  const isGranted = ({ scope }: SettingEntry) => !scope || held.includes(scope)
  if (!isPhone) return scopes ? desktopEntries.filter(isGranted) : desktopEntries
  const granted = phoneSettings().filter(isGranted)
  return isMainUser ? granted.toSpliced(2, 0, ...extraSettingMenuItems) : granted
}

/** Where "Settings" leads on wide screens. A sub-account begins with a page that it surely may open. */
export const firstSetting = (user: UserPermission) =>
  (user.isMainUser ? undefined : desktopEntries.find(({ scope }) => scope && hasScope(user, scope)))
    ?.router ?? permissions.router
