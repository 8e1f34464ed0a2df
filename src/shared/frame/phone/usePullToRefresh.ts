import { useEventListener } from '@vueuse/core'
import { type Ref, ref } from 'vue'
import { isPageHeld } from '@/core/scrollLock'
import { innerLists } from '@/core/scrollToTop'

const RESISTANCE = 0.5
const FARTHEST = 80
const FAR_ENOUGH = 60
const HOLD_MS = 800

/** Pages with a list that scrolls by itself are at their top when it is. */
const isAtTop = (box: HTMLElement) =>
  [box, ...box.querySelectorAll(innerLists)].every(({ scrollTop }) => scrollTop <= 0)

/** Asks for news when the page is pulled down at its top; a sheet over it takes the finger for itself. */
export function usePullToRefresh(
  box: Readonly<Ref<HTMLElement | null>>,
  { canPull, refresh }: { canPull: () => boolean; refresh: () => void },
) {
  const distance = ref(0)
  const refreshing = ref(false)
  let start: number | undefined

  function drop() {
    start = undefined
    distance.value = 0
  }
  useEventListener(
    box,
    'touchstart',
    ({ touches }: TouchEvent) => {
      const isPull = touches.length === 1 && !refreshing.value && canPull() && !isPageHeld()
      start = isPull && isAtTop(box.value!) ? touches[0]!.clientY : undefined
    },
    { passive: true },
  )
  useEventListener(
    box,
    'touchmove',
    (event: TouchEvent) => {
      if (start === undefined) return
      const pulled = event.touches[0]!.clientY - start
      if (pulled <= 0 || isPageHeld() || !isAtTop(box.value!)) return drop()
      distance.value = Math.min(pulled * RESISTANCE, FARTHEST)
      if (event.cancelable) event.preventDefault()
    },
    { passive: false },
  )
  useEventListener(box, ['touchend', 'touchcancel'], () => {
    if (start === undefined) return
    start = undefined
    if (distance.value < FAR_ENOUGH) return drop()
    refreshing.value = true
    refresh()
    setTimeout(() => {
      refreshing.value = false
      drop()
    }, HOLD_MS)
  })
  return { distance, refreshing }
}
