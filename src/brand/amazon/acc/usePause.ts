import { useTimeoutFn } from '@vueuse/core'
import { type WatchSource, watch } from 'vue'

/** Makes one load of a burst of changes; what it gives back loads at once instead. */
export function usePause(source: WatchSource, load: () => unknown, pauseMs = 500) {
  const { start, stop } = useTimeoutFn(() => void load(), pauseMs, { immediate: false })
  watch(source, () => start(), { flush: 'sync' })
  return () => {
    stop()
    void load()
  }
}
