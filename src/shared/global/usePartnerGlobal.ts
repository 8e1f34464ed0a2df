import { computed, useTemplateRef } from 'vue'
import { fetchPartnerAccount } from '@/core/account/partnerAccount'
import { ApiClient } from '@/core/api'
import { currentRoute, goTo } from '@/core/pages/current'
import { partnerDetour } from '@/core/session/partnerRights'
import { usePartnerStore } from '@/core/session/partnerStore'
import { type Id, isSet } from '@/core/session/records'
import { FIXED_SUB_USER_IDS } from '@/core/settings'
import { commissionText, currencyText, isRestricted, signOfCode } from './partnerRules'

export async function refreshUserInfo({ skipPending = false } = {}) {
  const answer = await fetchPartnerAccount({ skipPending })
  if (!answer.ok) return
  const detour = partnerDetour(currentRoute()?.name)
  if (detour) await goTo({ name: detour })
  return answer.data
}

type Count = number | string | undefined
export type InvitationCounts = Record<
  'adv_invitation' | 'deal_site_invitation' | 'inf_campaign_invitation',
  Count
>

/** Invitations waiting for the partner, shown beside the menu's entries. */
export async function getCircle() {
  const answer = await ApiClient.get<InvitationCounts>('/api_admin.php?a=user/public_notice')
  if (!answer.ok) return
  const whole = (count: Count) => Math.trunc(Number(count)) || 0
  const { adv_invitation, deal_site_invitation, inf_campaign_invitation } = answer.data
  usePartnerStore().circleNum = {
    brands: whole(adv_invitation) + whole(deal_site_invitation),
    campaign: whole(inf_campaign_invitation),
  }
}

/** Reports a click on a product link; nobody waits for it. */
export const clickLog = (click: object) => void ApiClient.post('/a/amazon_datafeed/click_log', click)

/** What partner screens know of the signed-in account and may do with it. */
export function usePartnerGlobal() {
  const store = usePartnerStore()
  const account = computed(() => store.accountDetails)
  const isSubUser = computed(() => isSet(account.value.is_sub_user))
  const tfaEnabled = computed(() => isSet(account.value.tfa_enabled))

  /** The screen places the dialog that asks for the code under this name. */
  const tfaDialog = useTemplateRef<{ open(action: () => unknown): void }>('tfaVerifyModal')
  function withTfaVerify(action: () => unknown) {
    if (tfaEnabled.value && tfaDialog.value) tfaDialog.value.open(action)
    else action()
  }

  return {
    accountDetails: account,
    isSubUser,
    /** Doesn't see commission and payout figures. */
    subAccFixedUser: computed(
      () => isSubUser.value && FIXED_SUB_USER_IDS.includes(Number(account.value.sub_user?.id)),
    ),
    allCurrencyTypeList: computed(() =>
      (account.value.payment_currency_list ?? []).map((code) => ({ value: code, label: code })),
    ),
    tfaEnabled,
    /** Applies and answers with all its channels at once. */
    isWholeAccount: computed(() => isSet(account.value.account_level_collaboration)),
    isFeatureRestricted: computed(() => isSet(account.value.is_feature_restricted)),
    refreshUserInfo,
    withTfaVerify,
    getCurrency: (id: Id, value: Id, isSignOnly = true, isWhole = false) =>
      currencyText(store.currencies, id, value, isSignOnly, isWhole),
    cpsRender: (unit: string, value: Id, currencyId: Id = 1, isWhole = false) =>
      commissionText(store.currencies, unit, value, currencyId, isWhole),
    getPaymentCurrencySymbol: (code: string) => signOfCode(store.currencies, code),
    isRestrictedForMid: (id: Id) => isRestricted(account.value, 'mid', id),
    isRestrictedForBrandId: (id: Id) => isRestricted(account.value, 'brandId', id),
    clickLog,
    getCircle,
  }
}
