/*
 * Saves account settings and keeps the local account in step with the server. `updateMerchantInfo`
 * touches the store only after the server accepted the change: `changesOf` gives a patch, or
 * nothing, and then the user info is fetched again.
 */
import { useBrandStore } from '@/core/session/brandStore'
import { type CurrencyRecord, sameId } from '@/core/session/records'
import { refreshUserInfo, updateAmazonOnboard } from '@/shared/global/useBrandGlobal'
import {
  type AutoApproval,
  type MerchantInfoUpdate,
  type Words,
  fetchTrackingStatus,
  sendMerchantInfo,
} from './merchant.api'

type Changes = Parameters<ReturnType<typeof useBrandStore>['updateAccountDetails']>[0]

/** What a saved setting changes in the account; nothing where only the server can tell. */
function changesOf(update: MerchantInfoUpdate, answered: unknown): Changes | undefined {
  // 'site_desc', 'program_agreement' and 'category_ids' have no case, so they give undefined and
  // lead to the refetch.
  switch (update.type) {
    case 'site_url':
      // `new URL` throws on an address without a scheme, such as 'shop.test', so `site_url` must
      // be absolute.
      return { merchant: { site_url: update.site_url, sitehost: new URL(update.site_url).hostname } }
    case 'sitename':
      return { merchant: { sitename: update.sitename } }
    case 'logo':
      return { merchant: { logo: update.logo } }
    case 'support_regions':
      return { support_regions: update.support_regions }
    case 'default_commission':
      // The new rate is taken from the answer, not from what was sent.
      return { norm: answered }
    case 'tracking_gap':
      return { merchant: { tracking_gap: update.tracking_gap } }
    case 'lock_date':
      // Only the preview changes; `lock_date` in the account stays as it was.
      return { merchant: { preview_lock_date: update.lock_date } }
    case 'timezone':
      return { merchant: { timezone: update.timezone } }
    case 'currency':
      return { merchant: { currency_id: update.currency, currency: answered as CurrencyRecord } }
    // The lists come from the answer, the time from the local clock in whole seconds: 5999 ms
    // gives 5.
    case 'verify_type': {
      const { auto_verify_types, auto_verify_type_txt } = answered as AutoApproval
      return {
        merchant: {
          auto_verify_types,
          auto_verify_type_txt,
          verify_type_modified_time: Math.floor(Date.now() / 1000),
        },
      }
    }
  }
}

/**
 * Saving a type that isn't listed refreshes the onboarding, so a new setting does so until it is
 * added.
 */
const besideOnboarding: MerchantInfoUpdate['type'][] = [
  'site_url',
  'sitename',
  'tracking_gap',
  'lock_date',
  'verify_type',
]

export function reloadAccount() {
  // Not awaited: the returned promise covers the user info alone.
  void updateAmazonOnboard()
  return refreshUserInfo()
}

/** Saves one setting; when it resolves, the account shows it. */
export async function updateMerchantInfo(update: MerchantInfoUpdate, words?: Words) {
  const answer = await sendMerchantInfo(update, words)
  if (!answer.ok) return answer
  if (!besideOnboarding.includes(update.type)) void updateAmazonOnboard()
  const changes = changesOf(update, answer.data)
  if (changes) useBrandStore().updateAccountDetails(changes)
  else await refreshUserInfo()
  return answer
}

export async function checkOrderConnected() {
  const answer = await fetchTrackingStatus()
  // After a failure the flag keeps its last value.
  if (answer.ok) useBrandStore().testedInsideScript = sameId(answer.data.tested_inside_script as number, 1)
  return answer
}
