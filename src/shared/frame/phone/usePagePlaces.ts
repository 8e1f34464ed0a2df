import { useEventListener } from '@vueuse/core'
import { type Ref, nextTick, onScopeDispose, watch } from 'vue'
import { type RouteLocationNormalized, useRouter } from 'vue-router'
import { isMobileLayout } from '@/core/layout'
import { scrollAllToTop } from '@/core/scrollToTop'
import { debounce } from '@/core/timing'

const PATIENCE_MS = 3000

/** A list that is still on its way is too short to stand where it stood: wait for it, unless somebody scrolls. */
function scrollWhenPossible(scroller: Element, content: HTMLElement, place: number) {
  const isThere = () => {
    scroller.scrollTop = place
    return scroller.scrollTop >= place - 1
  }
  if (isThere()) return () => {}
  const growth = new ResizeObserver(() => isThere() && stop())
  for (const part of content.children) growth.observe(part)
  const patience = setTimeout(stop, PATIENCE_MS)
  const signs = ['touchstart', 'wheel', 'keydown']
  for (const sign of signs) addEventListener(sign, stop, { passive: true })
  function stop() {
    growth.disconnect()
    clearTimeout(patience)
    for (const sign of signs) removeEventListener(sign, stop)
  }
  return stop
}

/** What somebody reads who has scrolled; nothing at the top of a page. */
function firstInSight(scroller: Element, content: HTMLElement) {
  if (!scroller.scrollTop) return
  const top = Math.max(0, content.getBoundingClientRect().top)
  return [...content.querySelectorAll('*')].find((element) => element.getBoundingClientRect().top >= top)
}

/** Pages open at their top, and are found where they were left on the way back to them. */
export function usePagePlaces(
  box: Readonly<Ref<HTMLElement | null>>,
  isSubPage: (page: RouteLocationNormalized) => boolean,
) {
  const router = useRouter()
  const places = new Map<string, number>()
  /** On wide screens the document scrolls. */
  const scroller = () => (isMobileLayout.value ? box.value! : document.documentElement)
  const positionNow = () => Number(history.state?.position ?? 0)
  let position = positionNow()
  let stopWaiting = () => {}

  const stop = router.afterEach(async (to, from, failure) => {
    const isBack = positionNow() < position
    position = positionNow()
    if (failure || !box.value || to.name === from.name) return
    stopWaiting()
    places.set(String(from.name), scroller().scrollTop)
    const isKnown = isBack || (isSubPage(from) && !isSubPage(to))
    const place = (isKnown && places.get(String(to.name))) || 0
    await nextTick()
    if (!place) scrollAllToTop()
    else if (box.value) stopWaiting = scrollWhenPossible(scroller(), box.value, place)
  })
  onScopeDispose(() => {
    stop()
    stopWaiting()
  })

  // A phone that is turned may get the other frame, in which something else scrolls: what is read stays in sight.
  let read: Element | undefined
  /** Turning scrolls too, which says nothing about what is read. */
  let isTurned = false
  const remember = debounce(() => {
    if (!isTurned) read = box.value ? firstInSight(scroller(), box.value) : undefined
  }, 100)
  useEventListener(['pointerdown', 'wheel', 'keydown'], () => (isTurned = false), {
    passive: true,
    capture: true,
  })
  useEventListener('scroll', remember, { passive: true, capture: true })
  watch(
    isMobileLayout,
    () => {
      isTurned = Boolean(read)
      read?.scrollIntoView({ block: 'start' })
    },
    { flush: 'post' },
  )
}
