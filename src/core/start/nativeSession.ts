import { storeBrandAccount } from '../account/brandAccount'
import type { NativeSession } from '../native'
import { useBrandStore } from '../session/brandStore'
import { usePartnerStore } from '../session/partnerStore'
import type { BrandUserInfo, PartnerUserInfo } from '../session/records'

/**
 * Takes over what the phone kept. Without a token, because the fingerprint was refused or the session has ended,
 * copies in cookies and storage go too, or they would open the lock; the phone's own copy goes only with the session.
 */
export function openNativeSession({ role, token, userInfo, cleared }: NativeSession) {
  const store = role === 'partner' ? usePartnerStore() : useBrandStore()
  if (!token) return store.clearToken({ keepsOnDevice: !cleared })
  store.setToken(token)
  if (!userInfo) return
  if (role === 'partner') usePartnerStore().accountDetails = userInfo as PartnerUserInfo
  else storeBrandAccount(userInfo as BrandUserInfo)
}
