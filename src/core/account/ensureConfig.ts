/*
 * Loads the common configuration into the store of the running mode, unless it is there already.
 * Callers share one request through loading; after a failure, later calls ask again but no longer
 * wait.
 */
import { isEmptyObject } from 'es-toolkit'
import { ApiClient } from '../api/client'
import { RUNNING_MODE } from '../runMode'
import { useBrandStore } from '../session/brandStore'
import { ACCOUNT_TIMEOUT_MS } from '../session/commonConfig'
import { usePartnerStore } from '../session/partnerStore'
import type { CommonConfig } from '../session/records'

let loading: Promise<void> | undefined
let hasFailed = false

const askConfig = () =>
  ApiClient.get<CommonConfig>('/api_admin.php?a=common/config', {
    skipPending: true,
    timeout: ACCOUNT_TIMEOUT_MS,
  })

/** Asks for countries, currencies and categories while they are missing. Once that has failed, nobody waits for it. */
export async function ensureConfig() {
  const store = RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore()
  if (!isEmptyObject(store.commonConfig)) return
  // Callers that come while a request runs join it. Clearing loading at the end lets a failed load
  // be repeated.
  loading ??= askConfig().then((answer) => {
    if (answer.ok) store.commonConfig = answer.data
    hasFailed = !answer.ok
    loading = undefined
  })
  if (!hasFailed) await loading
}
