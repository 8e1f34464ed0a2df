import { useResizeObserver } from '@vueuse/core'
import type { Ref } from 'vue'

/** What is too long for its dialog can be scrolled by keyboard too. */
export function useScrollableBody(content: Readonly<Ref<HTMLElement | null>>) {
  useResizeObserver(content, () => {
    const body = content.value?.parentElement
    if (!body) return
    if (body.scrollHeight > body.clientHeight) body.tabIndex = 0
    else body.removeAttribute('tabindex')
  })
}
