import './loadingOverlay.css'

const ID = 'qx-loading-overlay'
const COVERED_MS = 280
const GONE_MS = 400

/** Covers the whole page while it loads anew or changes account; `then` runs once nothing is seen any more. */
export function showLoadingOverlay(then?: () => void) {
  let overlay = document.getElementById(ID)
  if (!overlay) {
    overlay = Object.assign(document.createElement('div'), { id: ID, className: ID })
    overlay.style.opacity = '0'
    document.body.append(overlay)
  }
  const { style } = overlay
  requestAnimationFrame(() => {
    style.opacity = '1'
    if (then) setTimeout(then, COVERED_MS)
  })
}

export function hideLoadingOverlay() {
  const overlay = document.getElementById(ID)
  if (!overlay) return
  // A cover asked for meanwhile is another one.
  overlay.removeAttribute('id')
  overlay.style.cssText += 'opacity: 0; pointer-events: none'
  overlay.addEventListener('transitionend', () => overlay.remove())
  setTimeout(() => overlay.remove(), GONE_MS)
}
