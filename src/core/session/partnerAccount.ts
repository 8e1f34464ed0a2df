/*
 * Asks the back end for the signed-in partner and puts the answer into the partner store,
 * replacing the former details whole. A session that the back end no longer accepts is ended here.
 */
import { type Answer, failed } from '../api/answer'
import { ApiClient } from '../api/client'
import { session } from '../storage'
import { ACCOUNT_TIMEOUT_MS } from './commonConfig'
import { ensureConfig } from './ensureConfig'
import { expireSession } from './expire'
import { usePartnerStore } from './partnerStore'
import type { PartnerUserInfo } from './records'

/** The first load and every refresh. */
export async function fetchPartnerAccount({ skipPending = true } = {}): Promise<Answer<PartnerUserInfo>> {
  void ensureConfig()
  const answer = await ApiClient.get<PartnerUserInfo>('/api_admin.php?a=user/userInfo', {
    skipPending,
    timeout: ACCOUNT_TIMEOUT_MS,
  })
  if (answer.ok) {
    usePartnerStore().accountDetails = answer.data
    // The page that `keepPartnerPage` stored is dropped once an account has come.
    session.remove('refer-name')
  } else if (answer.message === 'token is empty') {
    // Without `isExpired` the half-written chat goes too, which `expireSession` alone would keep.
    usePartnerStore().clearToken()
    expireSession()
    return failed('signedOut', answer.message, answer.code)
  }
  return answer
}
