/*
 * Loads the signed-in account and the common configuration for whichever side runs, brand or
 * partner. A uid in that side's store counts as loaded, so `ensureAccount` asks the back end only
 * while there is none, and calls that overlap share one load. A failure goes to `startFailure`
 * unless it is silent; a success starts the page tracker, which nobody waits for.
 */
import { shallowRef } from 'vue'
import { type Answer, done, isSilent } from '../api/answer'
import { RUNNING_MODE } from '../runMode'
import { TRACKER_SCRIPT } from '../settings'
import { fetchBrandAccount, fetchBrandConfig } from './brandAccount'
import { useBrandStore } from './brandStore'
import { fetchPartnerAccount, fetchPartnerConfig } from './partnerAccount'
import { usePartnerStore } from './partnerStore'

/** Why no page can be shown; the application offers to load the one asked for again. */
export const startFailure = shallowRef<{ message: string; title?: string; address?: string }>()

let loading: Promise<Answer<unknown>> | undefined

async function load(): Promise<Answer<unknown>> {
  const isBrand = RUNNING_MODE === 'brand'
  // Both are waited for, but only the account's answer decides what follows and is returned.
  const [account] = await Promise.all(
    isBrand ? [fetchBrandAccount(), fetchBrandConfig()] : [fetchPartnerAccount(), fetchPartnerConfig()],
  )
  if (account.ok)
    void trackPages(
      String(isBrand ? useBrandStore().accountDetails.user.uid : usePartnerStore().accountDetails.uid),
    )
  else if (!isSilent(account)) startFailure.value = { message: account.message }
  return account
}

async function trackPages(uid: string) {
  if (!TRACKER_SCRIPT.cdn && !TRACKER_SCRIPT.file) return
  const { loadPageTracker } = await import('../start/tracker')
  await loadPageTracker({ app: RUNNING_MODE, uid })
}

/** Rights, currency and time zone are known before the first page that needs them. */
export async function ensureAccount(): Promise<Answer<unknown>> {
  const isLoaded =
    RUNNING_MODE === 'brand' ? useBrandStore().accountDetails.user.uid : usePartnerStore().accountDetails.uid
  if (isLoaded) return done(undefined)
  // Forgotten however it ends, so that a later call can try again after a failure.
  return (loading ??= load().finally(() => (loading = undefined)))
}
