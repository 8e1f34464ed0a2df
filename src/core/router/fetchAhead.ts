import type { RouteLocationGeneric, Router } from 'vue-router'

type Load = () => Promise<unknown>

const fetched = new WeakSet<Load>()

/** Fetches a page's code, and that of the frames round it, before the router asks for it. */
export function fetchPage({ matched }: Pick<RouteLocationGeneric, 'matched'>) {
  const parts = matched.flatMap((record) => Object.values(record.components ?? {}))
  for (const load of parts.filter((part) => typeof part === 'function') as Load[]) {
    if (fetched.has(load)) continue
    fetched.add(load)
    // A failure is forgotten: whoever opens the page asks again, and is told.
    load().catch(() => fetched.delete(load))
  }
}

/** Fetches a page's code while the pointer, or the focus, only rests on the link to it. */
export function fetchAhead(router: Router) {
  function fetchFor({ target }: Event) {
    const link = target instanceof Element && target.closest('a')
    if (link && link.origin === location.origin) fetchPage(router.resolve(link.pathname))
  }
  addEventListener('pointerover', fetchFor)
  addEventListener('focusin', fetchFor)
}
