/** The next step begins in sight, however far the one before was scrolled. */
export function showTop(element: HTMLElement | null) {
  if (element && element.getBoundingClientRect().top < 0) element.scrollIntoView()
}
