import type { RouteLocationNormalized } from 'vue-router'
import { session } from '../storage'
import { t } from '../texts'
import { toast } from '../toast'
import { startFailure } from '../session/ensureAccount'

const AGAIN_AFTER_MS = 30_000

const isFailedLoad = (error: unknown) =>
  error instanceof Error &&
  /dynamically imported module|importing a module script|unable to preload css/i.test(error.message)

// The router asks for a page's code together with its frame's, and looks after the first that fails.
addEventListener('unhandledrejection', (event) => {
  if (isFailedLoad(event.reason)) event.preventDefault()
})

/** A page whose code is gone belongs to an older release: load the address anew, but only once in a while. */
export function recoverFromFailedLoad(error: unknown, to: RouteLocationNormalized) {
  if (!isFailedLoad(error)) return
  const key = `chunk_reload_${to.path}` as const
  const isFresh = Date.now() - Number(session.read(key) ?? 0) < AGAIN_AFTER_MS
  if (isFresh || !session.write(key, String(Date.now()))) {
    startFailure.value = {
      title: t('PAGE_LOAD_FAILED'),
      message: t('SYSTEM_UPDATED_FAILED'),
      address: to.fullPath,
    }
    return
  }
  toast.info(t('SYSTEM_UPDATED_REFRESHING'), { duration: 1500, onClose: () => location.assign(to.fullPath) })
}
