/** How many dialogs, sheets and tips lie over the page. */
let holds = 0
let unlock = () => {}

/** In the phone app the frame's own box scrolls, elsewhere the document. */
const scrollBox = () => document.querySelector<HTMLElement>('.app-home__content') ?? document.documentElement

function lock(box: HTMLElement) {
  const hasBar = box.offsetWidth > box.clientWidth || innerWidth > document.documentElement.clientWidth
  const before = box.style.cssText
  const top = box.scrollTop
  box.style.overflow = 'hidden'
  box.style.overscrollBehavior = 'none'
  // The page doesn't widen where its scroll bar was.
  if (hasBar) box.style.scrollbarGutter = 'stable'
  return () => {
    box.style.cssText = before
    box.scrollTop = top
  }
}

/** Holds the page still until every holder has let go; each releases once for each time it acquired. */
export function acquireScrollLock() {
  if (holds++ === 0) unlock = lock(scrollBox())
}

export function releaseScrollLock() {
  if (holds === 0) return
  if (--holds === 0) unlock()
}
