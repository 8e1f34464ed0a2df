import { ApiClient } from '../api/client'
import type { Answer } from '../api/answer'
import { usePartnerStore } from './partnerStore'
import { ACCOUNT_TIMEOUT_MS } from './commonConfig'
import type { CommonConfig, PartnerUserInfo } from './records'

export async function fetchPartnerAccount({ skipPending = true } = {}): Promise<Answer<PartnerUserInfo>> {
  const answer = await ApiClient.get<PartnerUserInfo>('/api_admin.php?a=user/userInfo', {
    skipPending,
    timeout: ACCOUNT_TIMEOUT_MS,
  })
  if (answer.ok) usePartnerStore().accountDetails = answer.data
  return answer
}

export async function fetchPartnerConfig() {
  const answer = await ApiClient.get<CommonConfig>('/api_admin.php?a=common/config', {
    skipPending: true,
    timeout: ACCOUNT_TIMEOUT_MS,
  })
  if (answer.ok) usePartnerStore().commonConfig = answer.data
  return answer
}
