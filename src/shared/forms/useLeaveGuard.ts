import { useEventListener } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { onBeforeRouteLeave } from 'vue-router'
import { isNativeApp } from '@/core/native'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { usePartnerStore } from '@/core/session/partnerStore'
import { askDiscard } from '../dialogs/ask'

const sessionToken = () => (RUNNING_MODE === 'brand' ? useBrandStore() : usePartnerStore()).token

/** What the open page would lose. */
const losses = new Set<() => boolean>()
let question: Promise<boolean> | undefined
let isFree = false

/** What was typed is stored or given up: the page may be left, until the person does something else on it. */
export function freePage() {
  isFree = true
  for (const act of ['pointerdown', 'keydown'])
    addEventListener(act, () => (isFree = false), { capture: true, once: true })
}

/** For whatever takes the page away by other means than the router. Asks only if something would be lost. */
export async function mayLeavePage() {
  if (isFree || ![...losses].some((isLost) => isLost())) return true
  // Who presses Back twice is asked once.
  question ??= askDiscard().finally(() => (question = undefined))
  const isYes = await question
  if (isYes) freePage()
  return isYes
}

/**
 * For a long form on a page: whoever leaves while `hasChanges` is asked first, also on a reload. `stepBack` takes
 * the way back for itself when it returns true.
 */
export function useLeaveGuard(hasChanges: () => boolean, stepBack?: () => boolean) {
  const token = sessionToken()
  const place = Number(history.state?.position)
  // A page whose session has ended can't be used any more.
  const isLost = () => token === sessionToken() && hasChanges()
  losses.add(isLost)
  onScopeDispose(() => losses.delete(isLost))

  onBeforeRouteLeave(() => {
    const isWayBack = Number(history.state?.position) < place
    return !(isWayBack && stepBack?.()) && mayLeavePage()
  })
  // A page with this listener isn't kept by the browser for its Back button.
  useEventListener(
    () => (!isNativeApp() && hasChanges() ? window : undefined),
    'beforeunload',
    (event: BeforeUnloadEvent) => {
      if (isFree || !isLost()) return
      event.preventDefault()
      // Chrome asks only for this up to version 118.
      event.returnValue = true
    },
  )
}
