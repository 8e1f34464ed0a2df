/** Less than this covered by something isn't a keyboard: the browser's own bars come and go too. */
const SMALLEST_KEYBOARD = 80

const fields = 'input, textarea, select, [contenteditable]:not([contenteditable="false"])'

const focusedField = () =>
  document.activeElement?.matches(fields) ? (document.activeElement as HTMLElement) : undefined

/** How much of the page's foot the phone's keyboard covers, in px. */
export function keyboardHeight({ height, scale, offsetTop }: VisualViewport, windowHeight: number) {
  // Zoomed in, one sees less of the page without any keyboard.
  const covered = Math.round(windowHeight - height * scale - offsetTop)
  return covered > SMALLEST_KEYBOARD ? covered : 0
}

/** A key that writes a new line says so; other fields leave it to the phone. */
function nameEnterKey({ target }: Event) {
  const field = (target as Element).closest?.<HTMLElement>(
    'textarea, [contenteditable]:not([contenteditable="false"])',
  )
  if (field) field.enterKeyHint ||= 'enter'
}

let isStarted = false

/**
 * Tells the style sheets how high the phone's keyboard is, as `--keyboard-offset`,
 * so that frames and sheets end above it, and keeps the field in sight that is written in.
 */
export function initGlobalKeyboardAvoidance() {
  const viewport = window.visualViewport
  if (isStarted || !viewport) return
  isStarted = true
  const root = document.documentElement
  let offset = 0

  function follow() {
    const next = keyboardHeight(viewport!, window.innerHeight)
    if (next === offset) return
    offset = next
    root.style.setProperty('--keyboard-offset', `${offset}px`)
    root.classList.toggle('app-keyboard-open', offset > 0)
    if (offset) focusedField()?.scrollIntoView({ block: 'nearest' })
    // The phone has pushed the whole page up, and leaves it there.
    else if (document.querySelector('.app-home')) window.scrollTo(0, 0)
  }
  viewport.addEventListener('resize', follow)
  viewport.addEventListener('scroll', follow)
  document.addEventListener('focusin', () => offset && focusedField()?.scrollIntoView({ block: 'nearest' }))
  // Before the keyboard opens for it.
  document.addEventListener('pointerdown', nameEnterKey)
  document.addEventListener('focusin', nameEnterKey)
}
