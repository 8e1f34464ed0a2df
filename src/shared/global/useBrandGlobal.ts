import { computed } from 'vue'
import { fetchBrandAccount } from '@/core/account/brandAccount'
import { ApiClient, isSilent } from '@/core/api'
import { normalizeExternalUrl, openAppLink } from '@/core/links'
import { currentRoute, goTo } from '@/core/pages/current'
import { useBrandStore } from '@/core/session/brandStore'
import { isSet, sameId } from '@/core/session/records'
import type { Scope } from '@/core/session/rights'
import { local } from '@/core/storage'
import { toast } from '@/core/toast'
import {
  type PageRequest,
  changeRouteToAuthPath,
  openPage,
  redirectToAuthRouteName,
  shouldAlert,
} from './brandPages'
import { t } from './texts'

/** Why a Shopify token is checked; the dialog that asks to grant it anew explains these. */
type ShopifyReasons = (1 | 2 | 3)[]

export async function refreshUserInfo(options: { skipPending?: boolean; notSetBrand?: boolean } = {}) {
  const answer = await fetchBrandAccount({ skipPending: false, ...options })
  if (answer.ok) return answer.data
  if (!isSilent(answer)) toast.error(t('COMMON_MESSAGE_KEY1'), { key: 'userInfoError' })
}

/** Opens a link inside a notice, and says whether it did; the performance report is told where its reader comes from. */
export function shouldNoticeAlert({ url, scope }: { url: string; scope?: string }) {
  const link = normalizeExternalUrl(url)
  if (!link || shouldAlert(scope as Scope)) return false
  const address = new URL(link)
  if (link.includes('performance')) address.searchParams.append('source', 'notice')
  return openAppLink(address.href)
}

export async function updateAmazonOnboard() {
  const answer = await ApiClient.get<{ list?: Record<string, boolean> }>('/a/user/amazon_onboarding')
  if (answer.ok) useBrandStore().setAmazonOnboardData(answer.data.list ?? {})
  else if (!isSilent(answer)) toast.error(answer.message, { key: 'request' })
}

/** True, and said, while the programme is switched off. */
export function isProgramStatusOff() {
  const isOff = useBrandStore().accountDetails.merchant.program_status < 1
  if (isOff) toast.error(t('MERCHANT_PROGRAM_STATUS_OFF_MSG'), { key: 'program-status-off' })
  return isOff
}

/** After the way back from a payment provider: says how the payment went. */
async function isShowPayWaitModal() {
  const { query = {}, name, params, hash } = currentRoute() ?? {}
  if (String(query._payment_source ?? '').includes('success')) {
    useBrandStore().waitModal = true
  } else if (query.payment_failed) {
    const key = String(query.payment_failed)
    const reason = t.fromServer(key)
    toast.error(reason === key ? t('PAYMENT_NOT_MADE') : reason)
    await goTo({ name: name!, params, hash, query: { ...query, payment_failed: undefined }, replace: true })
  }
}

async function isAccountShopifyApi() {
  const answer = await ApiClient.get<{ main_type: string }>('/a/user/brand_type')
  if (answer.ok) return answer.data.main_type === 'shopify'
  if (!isSilent(answer)) toast.error(answer.message, { key: 'request' })
  return false
}

/** True when the shop has to grant its token anew: the dialog for it then opens. */
export async function checkShopifyOfflineToken(reasons: ShopifyReasons = [2]) {
  const store = useBrandStore()
  if (store.accountDetails.merchant.brand_type?.type !== 'shopify') {
    local.remove('has_offline_token')
    return false
  }
  const hasDeclined = local.read('has_offline_token') === '1'
  if (hasDeclined) return false
  const answer = await ApiClient.get<{ mode: string; auth_url: string }>('a/user/check_shopify_offline_token')
  if (!answer.ok) {
    if (!isSilent(answer)) toast.error(answer.message, { key: 'request' })
    return false
  }
  const isNeeded = answer.data.mode === 'redirect'
  if (isNeeded) store.setShopifyAuthInfo({ url: answer.data.auth_url, list: reasons })
  return isNeeded
}

/** What brand screens know of the signed-in account and may do with it. */
export function useBrandGlobal() {
  const store = useBrandStore()
  const account = computed(() => store.accountDetails)
  const merchant = computed(() => account.value.merchant)

  let navLock = false
  /** Opens a page that the user may see; a second call during the first is dropped. */
  async function alertNotAuthErrorAsync(request: PageRequest) {
    if (navLock) return
    navLock = true
    try {
      await openPage(request)
    } catch {
      toast.error(t('PAGE_NOT_OPENED'))
    }
    navLock = false
  }

  return {
    accountDetails: account,
    isMainUser: computed(() => isSet(account.value.user.is_main)),
    isZeltoAccount: computed(() => isSet(account.value.user.is_zelto_sub_account)),
    isBw: computed(() => isSet(merchant.value.is_bw)),
    isWalmart: computed(() => merchant.value.special_type === 'WALMART'),
    isChildBrandShopify: computed(() => merchant.value.brand_type?.type === 'shopify'),
    isMainShopifyUser: computed(() => merchant.value.brand_type?.main_type === 'shopify'),
    isShopifyPayType: computed(() => merchant.value.brand_type?.pay_type === 'shopify'),
    isShopifyOtherPayment: computed(() => Number(account.value.group_info?.shopify_other_payment) === 1),
    isMainBrand: computed(() => {
      const payer = account.value.billing_info?.mid
      return sameId(payer, merchant.value.m_id)
    }),
    symbol: computed(() => account.value.base_currency?.symbol),
    currency: computed(() => account.value.base_currency?.currency),
    currencyName: computed(() => store.currentCurrency.simple_name),
    alertNotAuthErrorAsync,
    changeRouteToAuthPath,
    checkShopifyOfflineToken,
    isAccountShopifyApi,
    isProgramStatusOff,
    isShowPayWaitModal,
    redirectToAuthRouteName,
    refreshUserInfo,
    shouldAlert,
    shouldNoticeAlert,
    updateAmazonOnboard,
  }
}
