const boxes =
  '.app-home__content, .app-home__content :is(.scroll-wrap, .app-notifications__scroll, .app-downloads__scroll)'

/** For whoever shows something else in the same place, such as the next page of a list. */
export function scrollAllToTop() {
  for (const box of [document.documentElement, ...document.querySelectorAll(boxes)]) box.scrollTop = 0
}
