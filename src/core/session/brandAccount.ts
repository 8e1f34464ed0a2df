import { ApiClient } from '../api/client'
import type { Answer } from '../api/answer'
import { useBrandStore } from './brandStore'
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
  store.setAccountDetails(account)
  store.setCurrentCurrencyId(account.merchant.currency)
  store.isAmz = account.merchant.special_type === 'AMAZON'
}

export async function fetchBrandAccount(options?: { notSetBrand?: boolean }): Promise<Answer<BrandUserInfo>> {
  const answer = await ApiClient.get<BrandUserInfo>('/api_admin.php?a=user/userInfo', { skipPending: true })
  if (answer.ok) storeBrandAccount(answer.data, options)
  return answer
}

export async function fetchBrandConfig() {
  const answer = await ApiClient.get<CommonConfig>('/api_admin.php?a=common/config', { skipPending: true })
  if (answer.ok) useBrandStore().commonConfig = answer.data
  return answer
}
