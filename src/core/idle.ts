import { useTimeoutFn } from '@vueuse/core'

/** A browser that waits for answers is idle too: the page's own requests get the line first. */
const HEAD_START_MS = 1000

/** Does what nobody waits for yet, once the page has settled. */
export function whenIdle(run: () => unknown) {
  useTimeoutFn(() => ('requestIdleCallback' in window ? requestIdleCallback(run) : run()), HEAD_START_MS)
}
