import { type RouteLocationNormalized, START_LOCATION } from 'vue-router'
import { startFailure } from '../account/ensureAccount'
import { isFailedLoad } from '../lazy'
import { session } from '../storage'
import { t } from '../texts'
import { toast } from '../toast'

const AGAIN_AFTER_MS = 30_000
const PROBE_MS = 10_000

let wasCutOff = false

// The router asks for a page's code together with its frame's, and handles the first that fails: the other is no news.
addEventListener('unhandledrejection', (event) => {
  if (isFailedLoad(event.reason)) event.preventDefault()
})

/** A browser also calls itself online in a network that leads nowhere. */
const canLoadAnew = () =>
  fetch('/', {
    method: 'HEAD',
    cache: 'no-store',
    redirect: 'manual',
    signal: AbortSignal.timeout(PROBE_MS),
  }).then(
    () => true,
    () => false,
  )

/**
 * Without a connection the open page stays. With one, a page whose code is gone belongs to an older release:
 * load the address anew, but only once in a while.
 */
export async function recoverFromFailedLoad(
  error: unknown,
  to: RouteLocationNormalized,
  from: RouteLocationNormalized,
) {
  if (!isFailedLoad(error)) return
  const giveUp = (message: string) =>
    void (startFailure.value = { title: t('PAGE_LOAD_FAILED'), message, address: to.fullPath })

  if (!(await canLoadAnew())) {
    wasCutOff = true
    if (from === START_LOCATION) return giveUp(t('PAGE_NEEDS_CONNECTION'))
    return toast.warning(t('PAGE_NEEDS_CONNECTION'), { key: 'offline' })
  }
  // No new release: since the outage the browser takes the script for missing.
  if (wasCutOff) return location.assign(to.fullPath)

  const key = `chunk_reload_${to.path}` as const
  const isFresh = Date.now() - Number(session.read(key) ?? 0) < AGAIN_AFTER_MS
  if (isFresh || !session.write(key, String(Date.now()))) return giveUp(t('SYSTEM_UPDATED_FAILED'))
  toast.info(t('SYSTEM_UPDATED_REFRESHING'), { duration: 1500, onClose: () => location.assign(to.fullPath) })
}
