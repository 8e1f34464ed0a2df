import { ApiClient } from '@/core/api'
import { partnerLogoutAddress } from '@/core/hosts'
import { isNativeApp, native } from '@/core/native'
import { goTo } from '@/core/pages/current'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { mayLeavePage } from '../forms/leavePage'

/** For the "Log out" buttons: while the page holds input, they ask before anything ends. */
export async function signOut() {
  if (await mayLeavePage()) await endSession()
}

/** Asks nothing: for where the page can save no more, as after a changed password. */
export async function endSession() {
  const isBrand = RUNNING_MODE === 'brand'
  ApiClient.cancelAll()
  // The device is withdrawn while the token still counts.
  if (native.leaveDevice) await native.leaveDevice()
  const store = isBrand ? useBrandStore() : usePartnerStore()
  store.clearToken()
  if (isBrand || isNativeApp()) await goTo({ name: 'login' })
  else location.assign(partnerLogoutAddress())
}
