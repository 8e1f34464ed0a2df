/** How many dialogs, sheets and tips lie over the page. */
let holds = 0
let unlock = () => {}

/** In the phone app the frame's own box scrolls, elsewhere the document. */
const scrollBox = () => document.querySelector<HTMLElement>('.app-home__content') ?? document.documentElement

function lock(box: HTMLElement) {
  const hasBar = box.offsetWidth > box.clientWidth || innerWidth > document.documentElement.clientWidth
  const { overflow, overscrollBehavior, scrollbarGutter } = box.style
  const top = box.scrollTop
  Object.assign(box.style, {
    overflow: 'hidden',
    overscrollBehavior: 'none',
    // The page doesn't widen where its scroll bar was.
    scrollbarGutter: hasBar ? 'stable' : '',
  })
  return () => {
    Object.assign(box.style, { overflow, overscrollBehavior, scrollbarGutter })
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

export const isPageHeld = () => holds > 0
