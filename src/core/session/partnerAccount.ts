import type { RouteRecordNameGeneric } from 'vue-router'
import { type Answer, failed } from '../api/answer'
import { ApiClient } from '../api/client'
import { isSecondLevelHost } from '../hosts'
import { type PageName, isAmong } from '../router/pageNames'
import { session } from '../storage'
import { ACCOUNT_TIMEOUT_MS } from './commonConfig'
import { ensureConfig } from './ensureConfig'
import { expireSession } from './expire'
import { usePartnerStore } from './partnerStore'
import { type PartnerUserInfo, isSet } from './records'

/** Pages that sub-users of an account, and everybody on the sibling platform, are sent away from. */
const closedToSubUsers: PageName[] = ['account_management', 'payment_settings']
const closedOnSibling: PageName[] = ['account_management']

export function isClosedToPartner(page: RouteRecordNameGeneric | null) {
  const { is_sub_user, clicktracker_enabled } = usePartnerStore().accountDetails
  return (
    (isSet(is_sub_user) && isAmong(page, closedToSubUsers)) ||
    (isSecondLevelHost() && isAmong(page, closedOnSibling)) ||
    (!clicktracker_enabled && page === 'clicktracker')
  )
}

/** The first load and every refresh. */
export async function fetchPartnerAccount({ skipPending = true } = {}): Promise<Answer<PartnerUserInfo>> {
  void ensureConfig()
  const answer = await ApiClient.get<PartnerUserInfo>('/api_admin.php?a=user/userInfo', {
    skipPending,
    timeout: ACCOUNT_TIMEOUT_MS,
  })
  if (answer.ok) {
    usePartnerStore().accountDetails = answer.data
    session.remove('refer-name')
  } else if (answer.message === 'token is empty') {
    usePartnerStore().clearToken()
    expireSession()
    return failed('signedOut', answer.message, answer.code)
  }
  return answer
}
