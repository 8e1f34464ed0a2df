import { useEventListener } from '@vueuse/core'
import { nextTick, onScopeDispose } from 'vue'
import { type RouteLocationNormalized, useRouter } from 'vue-router'
import { isMobileLayout } from '@/core/layout'
import './slides.css'

const isInFrame = ({ matched }: RouteLocationNormalized) => matched.some(({ name }) => name === 'home')
const isStill = () => matchMedia('(prefers-reduced-motion: reduce)').matches

/** Sub-pages slide over the page they were opened from, and back; where the browser can't do it, they are just there. */
export function usePageSlides(isSubPage: (page: RouteLocationNormalized) => boolean) {
  const router = useRouter()
  const root = document.documentElement
  let arrive: (() => void) | undefined

  /** Where the browser leads back by itself, it may show the motion by itself too. */
  let wayBack: PopStateEvent | undefined
  useEventListener('popstate', (event) => (wayBack = event), { capture: true })

  function directionOf(to: RouteLocationNormalized, from: RouteLocationNormalized) {
    const isSlide = isSubPage(to) || isSubPage(from)
    if (!isSlide || to.name === from.name || !isInFrame(to) || !isInFrame(from)) return
    return !isSubPage(to) || (wayBack && isSubPage(from)) ? 'back' : 'forward'
  }

  const stops = [
    router.beforeResolve(async (to, from) => {
      const direction = directionOf(to, from)
      if (!direction || !('startViewTransition' in document) || !isMobileLayout.value) return
      if (wayBack?.hasUAVisualTransition || isStill()) return
      root.dataset.slide = direction
      await new Promise<void>((goOn) => {
        const slide = document.startViewTransition(() => {
          goOn()
          return new Promise<void>((resolve) => (arrive = resolve))
        })
        // The next slide, or a hidden page, ends one early.
        slide.ready.catch(() => undefined)
        void slide.finished.finally(() => delete root.dataset.slide)
      })
    }),
    router.afterEach(async () => {
      wayBack = undefined
      await nextTick()
      arrive?.()
    }),
  ]
  onScopeDispose(() => stops.forEach((stop) => stop()))
}
