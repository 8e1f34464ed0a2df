import { useEventListener } from '@vueuse/core'
import { onScopeDispose } from 'vue'
import { scrollAllToTop } from '@/core/scrollToTop'

const PASSES = [0, 400, 1000, 2000]

/** Viewers take the focus, and the page with it, some time after they have loaded. Who has begun to read or type is left alone. */
export function useScrollReset() {
  let timers: ReturnType<typeof setTimeout>[] = []
  let isInUse = false
  const cancel = () => timers.splice(0).forEach(clearTimeout)

  function keepAtTop() {
    cancel()
    if (!isInUse) timers = PASSES.map((delay) => setTimeout(scrollAllToTop, delay))
  }
  function returnToTop() {
    isInUse = false
    scrollAllToTop()
    keepAtTop()
  }

  useEventListener(
    ['wheel', 'pointerdown', 'keydown', 'input'],
    () => {
      isInUse = true
      cancel()
    },
    { passive: true, capture: true },
  )
  onScopeDispose(cancel)
  return { keepAtTop, returnToTop }
}
