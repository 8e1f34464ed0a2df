/*
 * Fetches the partner's account and stores it in the partner store, while the configuration loads
 * alongside, unawaited. An empty-token answer becomes a signedOut failure; any other answer is
 * returned as it came.
 */
import { type Answer, failed } from '../answer'
import { ApiClient } from '../api/client'
import { ACCOUNT_TIMEOUT_MS } from '../session/commonConfig'
import { expireSession, joinNewerSession } from '../session/expire'
import { usePartnerStore } from '../session/partnerStore'
import type { PartnerUserInfo } from '../session/records'
import { session } from '../storage'
import { ensureConfig } from './ensureConfig'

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
    // The token is cleared and the session ended only when there is no newer one to join.
    if (!joinNewerSession()) {
      usePartnerStore().clearToken({ isExpired: true })
      expireSession()
    }
    return failed('signedOut', answer.message, answer.code)
  }
  return answer
}
