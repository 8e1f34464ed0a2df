import Cookies from 'js-cookie'
import type { RunMode } from './runMode'

/** Every cookie the application reads or writes. */
export const cookieNames = {
  lang: 'quillanderix_2132_lang',
  customLang: 'customlang',
  brandToken: 'auth_token',
  brandId: 'Bg-Target-Brand-Id',
  partnerToken: 'quillanderix_2132_auth',
} as const

type CookieName = (typeof cookieNames)[keyof typeof cookieNames]

export const cookies = {
  read: (name: CookieName) => Cookies.get(name) ?? '',
  write(name: CookieName, value: string, days?: number) {
    Cookies.set(name, value, { expires: days, sameSite: 'lax', secure: location.protocol === 'https:' })
  },
  remove: (name: CookieName, domain?: string) => Cookies.remove(name, { domain }),
}

/** Signing out a brand leaves the language and a partner's own session in the same browser. */
const keptCookies: string[] = [cookieNames.lang, cookieNames.customLang, cookieNames.partnerToken]

export function forgetPageCookies() {
  for (const name of Object.keys(Cookies.get())) {
    if (!keptCookies.includes(name)) Cookies.remove(name)
  }
}

/** Where a report keeps the order of its columns, and which of them are hidden. */
export interface ColumnKeys {
  order: `REPORTS_${string}_DRAGGABLE${'' | `_V${number}`}`
  hidden: `CACHE_NO_DISPLAY_${string}`
}

/** Every entry of the browser's storage. */
type LocalKey =
  | 'auth_token'
  | 'qx_api_host'
  | 'pow_difficulty'
  | 'guide-step'
  | 'has_offline_token'
  | 'chat_uid'
  | 'editLetterInf'
  | 'chat_active_tab'
  | 'chat_active_id'
  | 'approve-sync-not-ask-key'
  | 'qx_wechat_access_token'
  | 'qx_wechat_token_expire'
  | 'partner-payment-data'
  | 'LEAD_TRACK_INF'
  | 'show_switch'
  | 'ignore_history'
  | `guide_publisher_discovery_skipped_${number}`
  | 'brb_reports_ACTIVE_TAB'
  | 'brand_proposal_mgmt_columns_v1'
  | ColumnKeys[keyof ColumnKeys]
  | 'partner-top-tips'
  | 'partner-top-tips-24spring'
  | 'partner-top-tips-24spring-today'
  | `qx_menu_guide_dismissed_${string}`
  | `qx_i18n_cache_${string}`
  | `qx_lang_${string}`
  | `${string}-global-info`
  | `${string}_page_search`
type SessionKey =
  | 'refer-name'
  | 'Bg-Target-Brand-Id'
  | 'Bg-Target-Brand-Token'
  | 'just_logged_in'
  | 'phone-codes'
  | 'amazon_ads_auth_state'
  | 'amazon_ads_profile_list'
  | 'brand-sign-up'
  | 'newsDetail'
  | 'tempDetail'
  | 'rc_contract_pay_redirect'
  | 'rcd_list_filters'
  | 'rcd_detail_fallback'
  | 'emailCount'
  | 'isPublish'
  | 'app_login_whatName'
  | 'wechat_state'
  | 'pending_push_route'
  | 'qx_webview_version_warned'
  | `chat_unsent_${RunMode | ''}`
  | `chunk_reload_${string}`

/** Storage may be full or forbidden: reading then finds nothing, and writing says whether it worked. */
function entries<Key extends string>(storage: () => Storage) {
  return {
    read(key: Key): string | null {
      try {
        return storage().getItem(key)
      } catch {
        return null
      }
    },
    write(key: Key, value: string): boolean {
      try {
        storage().setItem(key, value)
        return true
      } catch {
        return false
      }
    },
    remove(key: Key) {
      try {
        storage().removeItem(key)
      } catch {
        // Nothing stored, nothing to remove.
      }
    },
    readJson<T>(key: Key): T | null {
      try {
        return JSON.parse(storage().getItem(key) ?? 'null') as T | null
      } catch {
        return null
      }
    },
  }
}

export const local = entries<LocalKey>(() => localStorage)
export const session = entries<SessionKey>(() => sessionStorage)
