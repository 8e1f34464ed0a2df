import { onScopeDispose } from 'vue'

/** Makes one load of a burst of changes. Each panel has its own, so that a page turn never cancels the chart's. */
export function useWaitingLoad(load: () => unknown) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const cancel = () => clearTimeout(timer)
  onScopeDispose(cancel)

  return {
    now() {
      cancel()
      void load()
    },
    after(pauseMs: number) {
      cancel()
      timer = setTimeout(load, pauseMs)
    },
  }
}
