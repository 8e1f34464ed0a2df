import { RUNNING_MODE } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { usePartnerStore } from '../session/partnerStore'

/** The token's cookie lasts a day from the last start, not from signing in. */
export function renewSession() {
  const store = RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore()
  if (store.token) store.setToken(store.token)
}
