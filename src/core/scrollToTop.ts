/** Lists that scroll by themselves inside the phone's page: conversations, notices, exports. */
export const innerLists = ':is(.scroll-wrap, .notice-list__box, .download-list)'
const boxes = `.app-home__content, .app-home__content ${innerLists}`

/** For whoever shows something else in the same place, such as the next page of a list. */
export function scrollAllToTop() {
  for (const box of [document.documentElement, ...document.querySelectorAll(boxes)]) box.scrollTop = 0
}
