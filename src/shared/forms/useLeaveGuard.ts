import { useEventListener } from '@vueuse/core'
import { onScopeDispose, ref } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { useInSight } from '@/core/inSight'
import { isNativeApp } from '@/core/native'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { askDiscard } from '../dialogs/ask'
import { closeTopmostDialog } from '../dialogs/useOverlay'
import { guardPage, guards, losingGuard, mayLeavePage } from './leavePage'

const sessionToken = () => (RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore()).token

/**
 * For a long form on a page: whoever leaves while `hasChanges` is asked first, also on a reload.
 * `stepBack` may take the way back for itself, and then returns true.
 */
export function useLeaveGuard(hasChanges: () => boolean, stepBack?: () => boolean) {
  const token = sessionToken()
  const isInSight = useInSight()
  const isGone = ref(false)
  // Once the session has ended, the page is of no use any more. A page kept alive behind the open one loses nothing.
  // Nor does a form that was sent and is gone: a question about it goes too.
  const hasLoss = () => !isGone.value && isInSight.value && token === sessionToken() && hasChanges()
  const guard = { hasLoss, ask: () => askDiscard(hasLoss) }
  guards.add(guard)
  onScopeDispose(() => {
    isGone.value = true
    guards.delete(guard)
    guardPage()
  })

  const place = Number(history.state?.position)
  onBeforeRouteLeave(() => {
    const isWayBack = Number(history.state?.position) < place
    if (!isWayBack || !stepBack) return mayLeavePage()
    // Behind an open drawer the step would go unseen.
    const isHandled = closeTopmostDialog() || stepBack()
    return !isHandled && mayLeavePage()
  })
  // Only while it is needed: with this listener a browser doesn't keep the page for its Back button.
  useEventListener(
    () => (!isNativeApp() && hasLoss() ? window : undefined),
    'beforeunload',
    (event: BeforeUnloadEvent) => {
      if (!losingGuard()) return
      event.preventDefault()
      // Chrome before 119 asks only for this.
      event.returnValue = true
    },
  )
}
