import { ref, watch } from 'vue'

const SHOWN_MS = 5000

/** Shows several things in turn, each for the same time, unless something holds them still. */
export function useRotation(count: () => number, isStill: () => boolean) {
  const activeIndex = ref(0)
  const picks = ref(0)

  watch(
    [count, isStill, picks],
    ([total, still], _, onCleanup) => {
      if (activeIndex.value >= total) activeIndex.value = 0
      if (total < 2 || still) return
      const timer = setInterval(() => (activeIndex.value = (activeIndex.value + 1) % total), SHOWN_MS)
      onCleanup(() => clearInterval(timer))
    },
    { immediate: true },
  )

  function show(index: number) {
    activeIndex.value = index
    picks.value++
  }
  return { activeIndex, show }
}
