import { shallowRef } from 'vue'
import { type Answer, done, isSilent } from '../answer'
import { RUNNING_MODE } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { usePartnerStore } from '../session/partnerStore'
import { TRACKER_SCRIPT } from '../settings'
import { fetchBrandAccount } from './brandAccount'
import { ensureConfig } from './ensureConfig'
import { fetchPartnerAccount } from './partnerAccount'

interface StartFailure {
  message: string
  title?: string
  address?: string
  /** The back end won't have this account. */
  isRefused?: boolean
}

/** Why no page can be shown; the application offers to load the one asked for again. */
export const startFailure = shallowRef<StartFailure>()

let loading: Promise<Answer<unknown>> | undefined
let tracked: number | undefined

const knownUser = () =>
  RUNNING_MODE === 'brand' ? useBrandStore().accountDetails.user.uid : usePartnerStore().accountDetails.uid

async function trackPages(uid: number) {
  if (uid === tracked || (!TRACKER_SCRIPT.cdn && !TRACKER_SCRIPT.file)) return
  tracked = uid
  const tracker = await import('./tracker').catch(() => undefined)
  await tracker?.loadPageTracker({ app: RUNNING_MODE, uid: String(uid) })
}

function load() {
  const fetchAccount = RUNNING_MODE === 'brand' ? fetchBrandAccount : fetchPartnerAccount
  return (loading ??= fetchAccount().finally(() => (loading = undefined)))
}

/** Rights, currency and time zone are known before the first page that needs them; a public page can do without. */
export async function ensureAccount({ isOptional = false } = {}): Promise<Answer<unknown>> {
  const [account] = await Promise.all([knownUser() ? done(undefined) : load(), ensureConfig()])
  if (account.ok) void trackPages(knownUser())
  else if (!isSilent(account) && !isOptional)
    startFailure.value = { message: account.message, isRefused: account.outcome === 'refused' }
  return account
}
