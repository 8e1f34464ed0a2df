/*
 * Decides from the partner store which pages are open to the signed-in partner, and where it is
 * sent instead. A page that no rule names is open. The account must have loaded before: with empty
 * details nobody counts as a sub-user, and pages that need a right look open.
 */
import { isSecondLevelHost } from '../hosts'
import { isNativeApp } from '../native'
import { type PageName, type PartnerPage, isAmong } from '../pages/pageNames'
import { usePartnerStore } from './partnerStore'
import { isSet } from './records'

/** What a partner's sub-account can be allowed, and the pages that need it. */
// prettier-ignore
const pagesByRight = {
  reports: ['performance', 'transactions', 'amazon_transactions', 'walmart_transactions'],
  amazon_reports: ['amazon_reports'],
  walmart_reports: ['walmart_reports'],
  'settings.payment_settings': ['payment_settings'],
  'tools.api': [
    'transaction_api', 'transfer_api', 'monetization_api', 'approved_comm_api', 'approved_comm_details_api',
    'datafeed_api', 'datafeed_amazon_link_api', 'datafeed_request_download_api',
    'datafeed_get_download_url_api', 'get_coupon_api', 'payment_summary_api', 'payment_detail_api',
    'amazon_api', 'walmart_api',
  ],
} satisfies Record<string, PartnerPage[]>

export type PartnerRight = keyof typeof pagesByRight
export const partnerRights = Object.keys(pagesByRight) as PartnerRight[]

/**
 * Main accounts hold every right; a sub-user without a list holds none.
 */
function hasPartnerRight(right: PartnerRight) {
  const { is_sub_user, sub_user } = usePartnerStore().accountDetails
  return !isSet(is_sub_user) || (sub_user?.permissions ?? []).some((own) => own === right)
}

/** Where the signed-in partner is sent in place of a page that is closed to it; nothing for an open one. */
export function partnerDetour(page: unknown): 'dashboard' | 'page404' | undefined {
  const { is_sub_user, clicktracker_enabled } = usePartnerStore().accountDetails
  // On a second-level host this is closed to main accounts as well.
  if (page === 'account_management' && (isSet(is_sub_user) || isSecondLevelHost())) return 'dashboard'
  if (page === 'clicktracker' && (!isSet(clicktracker_enabled) || isNativeApp())) return 'dashboard'
  // Each page stands under one right at most, so the order doesn't matter. A sub-user with only
  // "reports" opens "performance", but "amazon_api" needs "tools.api" and leads to "page404".
  const right = partnerRights.find((one) => isAmong(page, pagesByRight[one]))
  if (right && !hasPartnerRight(right)) return page === 'payment_settings' ? 'dashboard' : 'page404'
}

export const canPartnerOpen = (page: PageName) => !partnerDetour(page)
