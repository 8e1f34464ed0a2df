/*
 * Fetches the signed-in brand user's account and puts it in the brand store. fetchBrandAccount
 * starts the configuration load without waiting for it, asks through askBrandAccount and stores a
 * good answer through storeBrandAccount. An answer that the user doesn't exist becomes a signedOut
 * failure; other failures go back to the caller unchanged.
 */
import { type Answer, failed } from '../answer'
import { ApiClient, type RequestOptions } from '../api/client'
import { useBrandStore } from '../session/brandStore'
import { ACCOUNT_TIMEOUT_MS } from '../session/commonConfig'
import { expireSession, joinNewerSession } from '../session/expire'
import type { BrandUserInfo, UserPermission } from '../session/records'
import { t } from '../texts'
import { toast } from '../toast'
import { ensureConfig } from './ensureConfig'

/**
 * Number comes first because Boolean('0') is true: '0' has to become 0 to count as not main.
 */
const permissionOf = (account: BrandUserInfo): UserPermission => ({
  permissions: account.permissions ?? '',
  isMainUser: Boolean(Number(account.user.is_main)),
  program_level: account.merchant.program_level,
})

/** Brand, rights, account and currency change together. */
export function storeBrandAccount(account: BrandUserInfo, { notSetBrand = false } = {}) {
  const store = useBrandStore()
  if (!notSetBrand) store.setBrandId(account.merchant.id)
  store.userPermission = permissionOf(account)
  store.accountDetails = account
}

export const askBrandAccount = (options?: RequestOptions) =>
  ApiClient.get<BrandUserInfo>('/api_admin.php?a=user/userInfo', options)

/** The first load and every refresh. */
export async function fetchBrandAccount({ skipPending = true, notSetBrand = false } = {}): Promise<
  Answer<BrandUserInfo>
> {
  void ensureConfig()
  const answer = await askBrandAccount({ skipPending, timeout: ACCOUNT_TIMEOUT_MS })
  if (answer.ok) storeBrandAccount(answer.data, { notSetBrand })
  else if (answer.message === 'user does not exist') {
    // Only if no newer session is joined is this one cleared and ended. The caller gets signedOut
    // in both cases, which isSilent treats as nothing to report.
    if (!joinNewerSession()) {
      toast.error(t('COMMON_MESSAGE_KEY1'), { key: 'userInfoError' })
      useBrandStore().clearToken()
      expireSession()
    }
    return failed('signedOut', answer.message, answer.code)
  }
  return answer
}
