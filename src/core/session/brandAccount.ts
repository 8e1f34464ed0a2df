import { ApiClient, type RequestOptions } from '../api/client'
import { useBrandStore } from './brandStore'
import { ACCOUNT_TIMEOUT_MS } from './commonConfig'
import type { BrandUserInfo, CommonConfig, UserPermission } from './records'

export const permissionOf = (account: BrandUserInfo): UserPermission => ({
  permissions: account.permissions ?? '',
  isMainUser: Boolean(Number(account.user.is_main)),
  program_level: account.merchant.program_level,
})

/** Brand, rights, account and currency change together. */
export function storeBrandAccount(account: BrandUserInfo, { notSetBrand = false } = {}) {
  const store = useBrandStore()
  if (!notSetBrand) store.setBrandId(account.merchant.id)
  store.setUserPermission(permissionOf(account))
  store.accountDetails = account
}

export const askBrandAccount = (options?: RequestOptions) =>
  ApiClient.get<BrandUserInfo>('/api_admin.php?a=user/userInfo', options)

export async function fetchBrandAccount({ skipPending = true, notSetBrand = false } = {}) {
  const answer = await askBrandAccount({ skipPending, timeout: ACCOUNT_TIMEOUT_MS })
  if (answer.ok) storeBrandAccount(answer.data, { notSetBrand })
  return answer
}

export async function fetchBrandConfig() {
  const answer = await ApiClient.get<CommonConfig>('/api_admin.php?a=common/config', {
    skipPending: true,
    timeout: ACCOUNT_TIMEOUT_MS,
  })
  if (answer.ok) useBrandStore().commonConfig = answer.data
  return answer
}
