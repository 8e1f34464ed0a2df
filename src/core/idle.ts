import { useTimeoutFn } from '@vueuse/core'

/** A browser that waits for answers is idle too: the page's own requests get the line first. */
const HEAD_START_MS = 1000

/** Runs once the page has been drawn and has sent its requests. */
export function afterDrawing(run: () => unknown) {
  if ('requestIdleCallback' in window) requestIdleCallback(run)
  else setTimeout(run)
}

/** Does what nobody waits for yet, once the page has settled. */
export function whenIdle(run: () => unknown) {
  useTimeoutFn(() => afterDrawing(run), HEAD_START_MS)
}
