/** How many dialogs, sheets and tips lie over the page. */
let holds = 0
let unlock = () => {}

/** In the phone app the frame's own box scrolls, elsewhere the document. */
const scrollBox = () => document.querySelector<HTMLElement>('.app-home__content') ?? document.documentElement

const scrollsUnderLock =
  '.el-overlay-dialog, .el-overlay-message-box, .el-drawer, .el-popper, [data-scroll-lock-allow]'

/** Phones move even a locked page under a finger; two fingers still zoom. */
function blockTouch(event: TouchEvent) {
  const isAllowed = event.touches.length > 1 || (event.target as Element).closest?.(scrollsUnderLock)
  if (event.cancelable && !isAllowed) event.preventDefault()
}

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
  document.addEventListener('touchmove', blockTouch, { capture: true, passive: false })
  return () => {
    document.removeEventListener('touchmove', blockTouch, { capture: true })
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
