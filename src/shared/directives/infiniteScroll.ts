import { throttle } from 'es-toolkit'
import type { Directive } from 'vue'

interface Watched {
  load: () => unknown
  box: HTMLElement
  /** How high the content was when more was last asked for without anybody scrolling. */
  askedAt?: number
  stop: () => void
}
const lists = new WeakMap<HTMLElement, Watched>()

function scrollBox(element: HTMLElement): HTMLElement {
  const root = document.documentElement
  for (let box: HTMLElement | null = element; box && box !== document.body; box = box.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(box).overflowY)) return box
  }
  return root
}

function isEndNear(element: HTMLElement, { box }: Watched) {
  // While its page is kept in the background, another one scrolls the box.
  if (!element.isConnected) return false
  const distance = Number(element.getAttribute('scroll-load-distance')) || 200
  return box.clientHeight > 0 && box.scrollTop + box.clientHeight + distance >= box.scrollHeight
}

/** Of what the list holds: the box itself is never lower than its frame. */
function heightOf(element: HTMLElement) {
  const content = document.createRange()
  content.selectNodeContents(element)
  return content.getBoundingClientRect().height
}

const isDisabled = (element: HTMLElement) => element.getAttribute('scroll-load-disabled') === 'true'

/** Asks on until the box is full; a page that brought nothing waits for somebody to scroll. */
function fill(element: HTMLElement) {
  const list = lists.get(element)
  if (!list || isDisabled(element)) return
  const height = heightOf(element)
  if (height === list.askedAt) return
  list.askedAt = isEndNear(element, list) ? height : undefined
  if (list.askedAt !== undefined) list.load()
}

/**
 * Calls its function when the end of the list comes near. On the same element stand `scroll-load-disabled`
 * (while a page is on its way, or there is no more) and, in pixels, `scroll-load-distance`.
 */
export const vInfiniteScroll: Directive<HTMLElement, () => unknown> = {
  mounted(element, { value }) {
    const box = scrollBox(element)
    const target = box === document.documentElement ? window : box
    const check = throttle(() => {
      const list = lists.get(element)
      if (list && !isDisabled(element) && isEndNear(element, list)) list.load()
    }, 100)
    target.addEventListener('scroll', check, { passive: true })
    // The list's owner has asked for the first page by then.
    const first = setTimeout(() => {
      if (element.getAttribute('scroll-load-immediate') !== 'false') fill(element)
    }, 200)
    const stop = () => {
      clearTimeout(first)
      check.cancel()
      target.removeEventListener('scroll', check)
    }
    lists.set(element, { load: value, box, stop })
  },
  updated(element, { value }) {
    const list = lists.get(element)
    if (list) list.load = value
    fill(element)
  },
  unmounted(element) {
    lists.get(element)?.stop()
    lists.delete(element)
  },
}
