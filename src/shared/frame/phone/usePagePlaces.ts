import { useEventListener } from '@vueuse/core'
import { type Ref, nextTick, onScopeDispose, watch } from 'vue'
import { type RouteLocationNormalized, useRouter } from 'vue-router'
import { isMobileLayout } from '@/core/layout'
import { debounce } from '@/core/timing'

const PATIENCE_MS = 3000

/** A list that is still on its way is too short to stand where it stood: wait for it, unless somebody scrolls. */
function scrollWhenPossible(box: HTMLElement, place: number) {
  const isThere = () => {
    box.scrollTop = place
    return box.scrollTop >= place - 1
  }
  if (isThere()) return () => {}
  const growth = new ResizeObserver(() => isThere() && stop())
  for (const part of box.children) growth.observe(part)
  const stop = () => {
    growth.disconnect()
    clearTimeout(patience)
    box.removeEventListener('touchstart', stop)
    box.removeEventListener('wheel', stop)
  }
  const patience = setTimeout(stop, PATIENCE_MS)
  box.addEventListener('touchstart', stop, { passive: true })
  box.addEventListener('wheel', stop, { passive: true })
  return stop
}

/** What somebody reads who has scrolled; nothing at the top of a page. */
function firstInSight(box: HTMLElement | null) {
  if (!box?.scrollTop && !document.documentElement.scrollTop) return
  const top = Math.max(0, box!.getBoundingClientRect().top)
  return [...box!.querySelectorAll('*')].find((element) => element.getBoundingClientRect().top >= top)
}

/** Pages open at their top, and are found where they were left on the way back to them. */
export function usePagePlaces(
  box: Readonly<Ref<HTMLElement | null>>,
  isSubPage: (page: RouteLocationNormalized) => boolean,
) {
  const router = useRouter()
  const places = new Map<string, number>()
  const positionNow = () => Number(history.state?.position ?? 0)
  let position = positionNow()
  let stopWaiting = () => {}

  const stop = router.afterEach(async (to, from, failure) => {
    const isBack = positionNow() < position
    position = positionNow()
    if (failure || !box.value || !isMobileLayout.value || to.path === from.path) return
    stopWaiting()
    places.set(String(from.name), box.value.scrollTop)
    const isKnown = isBack || (isSubPage(from) && !isSubPage(to))
    await nextTick()
    if (box.value) stopWaiting = scrollWhenPossible(box.value, (isKnown && places.get(String(to.name))) || 0)
  })
  onScopeDispose(() => {
    stop()
    stopWaiting()
  })

  // A phone that is turned may get the wide frame, in which the document scrolls: what is read stays in sight.
  let read: Element | undefined
  const remember = debounce(() => (read = firstInSight(box.value)), 100)
  useEventListener('scroll', remember, { passive: true, capture: true })
  watch(isMobileLayout, () => read?.scrollIntoView({ block: 'start' }), { flush: 'post' })
}
