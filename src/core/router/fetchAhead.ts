import type { Router } from 'vue-router'

type Load = () => Promise<unknown>

/** Fetches a page's code while the pointer, or the focus, only rests on the link to it. */
export function fetchAhead(router: Router) {
  const fetched = new Set<Load>()
  function fetchFor({ target }: Event) {
    const link = target instanceof Element && target.closest('a')
    if (!link || link.origin !== location.origin) return
    const parts = router
      .resolve(link.pathname)
      .matched.flatMap((record) => Object.values(record.components ?? {}))
    for (const load of parts.filter((part) => typeof part === 'function') as Load[]) {
      if (fetched.has(load)) continue
      fetched.add(load)
      // Whoever then opens the page asks again, and is told.
      load().catch(() => fetched.delete(load))
    }
  }
  addEventListener('pointerover', fetchFor)
  addEventListener('focusin', fetchFor)
}
