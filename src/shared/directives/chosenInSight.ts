import type { Directive } from 'vue'

const shown = new WeakMap<HTMLElement, Element>()

/** Once for each choice: who has moved the strip since is left alone. */
function show(strip: HTMLElement) {
  const chosen = strip.querySelector('.is-active, [aria-sort]')
  if (!chosen || chosen === shown.get(strip) || !strip.clientWidth) return
  shown.set(strip, chosen)
  const { left, right } = strip.getBoundingClientRect()
  const tab = chosen.getBoundingClientRect()
  if (tab.left < left || tab.right > right) strip.scrollLeft += (tab.left + tab.right - left - right) / 2
}

/** On a strip of tabs, figures or sorting heads, wider than a phone: its chosen one comes into sight. The page stays. */
export const vChosenInSight: Directive<HTMLElement> = { mounted: show, updated: show }
