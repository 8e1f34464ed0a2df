import { useRafFn } from '@vueuse/core'
import { ref, shallowRef } from 'vue'

const PATIENCE = 5000

const isSame = (a: DOMRect[], b: DOMRect[]) => JSON.stringify(a) === JSON.stringify(b)

/** Finds elements that may still be on their way, brings them into view, and follows them wherever the page moves them. */
export function useTargets(onMissing: () => void) {
  const rects = shallowRef<DOMRect[]>([])
  const isFinding = ref(false)
  let selector = ''
  let deadline = 0

  const { pause, resume } = useRafFn(
    ({ timestamp }) => {
      const elements = [...document.querySelectorAll(selector)]
      const found = elements
        .map((element) => element.getBoundingClientRect())
        .filter(({ width, height }) => width || height)
      if (found.length) {
        if (isFinding.value) {
          const behavior = matchMedia('(prefers-reduced-motion)').matches ? 'instant' : 'smooth'
          elements[0]!.scrollIntoView({ block: 'center', behavior })
        }
        isFinding.value = false
        if (!isSame(found, rects.value)) rects.value = found
      } else if (isFinding.value && timestamp > deadline) {
        pause()
        onMissing()
      }
    },
    { immediate: false },
  )

  /** Until `find` says what is wanted next. */
  function wait() {
    pause()
    isFinding.value = true
  }
  function find(wanted: string) {
    selector = wanted
    deadline = performance.now() + PATIENCE
    isFinding.value = true
    resume()
  }
  return { rects, isFinding, find, wait, stop: pause }
}
