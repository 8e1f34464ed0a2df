import { isNativeAndroid, isNativeApp } from './native'

/** Less than this covered by something isn't a keyboard: the browser's own bars come and go too. */
const SMALLEST_KEYBOARD = 80
const FIELD_MARGIN = '24px'
const MOVES_AFTER_MS = 80
const SLIDES_MS = 320
const CLOSED_BY_MS = 1200
const SETTLED_MS = 200

const fields = 'input, textarea, select, [contenteditable]:not([contenteditable="false"])'
const scrollBoxes = '.app-home__content, .el-drawer__body, .el-dialog__body'

const focusedField = () =>
  document.activeElement?.matches(fields) ? (document.activeElement as HTMLElement) : undefined

/** Whether a key belongs to letters still being put together, as Chinese ones are. Safari says so by the key code only. */
export const isComposing = (key: Pick<KeyboardEvent, 'isComposing' | 'keyCode'>) =>
  key.isComposing || key.keyCode === 229

/** Enter takes such letters, arrows choose and Escape drops them: to the page and its controls they say nothing. */
export const ignoreComposingKeys = () =>
  document.addEventListener(
    'keydown',
    (event) => {
      // The text editor tells them apart by itself.
      if (isComposing(event) && !(event.target as HTMLElement).isContentEditable) event.stopPropagation()
    },
    true,
  )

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

let offset = 0
let nativeHeight = 0
let steps: ReturnType<typeof setTimeout>[] = []
const waiters: (() => void)[] = []

/** Inside the frame a box scrolls; elsewhere the window does. */
const isInFrame = () => Boolean(document.querySelector('.app-home'))

/** Once when the keyboard begins to move and once when it stands; a newer step takes the place of the older. */
function whileSliding(step: () => void) {
  steps.forEach(clearTimeout)
  steps = [MOVES_AFTER_MS, MOVES_AFTER_MS + SLIDES_MS].map((ms) => setTimeout(step, ms))
}

function showField() {
  const field = focusedField()
  if (!field) return
  field.style.scrollMarginBlock = FIELD_MARGIN
  field.scrollIntoView({ block: 'nearest' })
}

/** The phone has pushed the page up, and its boxes beyond their ends, and leaves them there. */
function repair() {
  if (isInFrame()) window.scrollTo(0, 0)
  for (const box of document.querySelectorAll(scrollBoxes))
    box.scrollTop = Math.min(box.scrollTop, box.scrollHeight - box.clientHeight)
  dispatchEvent(new Event('resize'))
}

function setOffset(next: number) {
  if (next === offset) return
  offset = next
  const root = document.documentElement
  // Android makes the app's window smaller by itself.
  const covered = isNativeAndroid() ? 0 : offset
  root.style.setProperty('--keyboard-offset', `${covered}px`)
  // A browser makes room under a page that scrolls as a whole; the app's web view doesn't.
  const room = nativeHeight && covered && !isInFrame() ? `${covered}px` : ''
  Object.assign(root.style, { paddingBottom: room, scrollPaddingBottom: room })
  for (const element of [root, document.body]) element.classList.toggle('app-keyboard-open', offset > 0)
  whileSliding(offset ? showField : repair)
  if (!offset) for (const wake of waiters.splice(0)) wake()
}

/** What the phone app's shell reports; while it does, the viewport isn't asked. */
export function setNativeKeyboardHeight(height = 0) {
  nativeHeight = Math.max(0, Math.round(height))
  setOffset(nativeHeight)
}

let isStarted = false

/**
 * Tells the style sheets how high the phone's keyboard is, as `--keyboard-offset`,
 * so that frames and sheets end above it, and keeps the field in sight that is written in.
 */
export function initGlobalKeyboardAvoidance() {
  if (isStarted) return
  isStarted = true
  if (isNativeApp()) {
    for (const element of [document.documentElement, document.body])
      element.classList.add(isNativeAndroid() ? 'app-platform-android' : 'app-platform-ios')
  }
  const viewport = window.visualViewport
  const follow = () => nativeHeight || setOffset(keyboardHeight(viewport!, window.innerHeight))
  viewport?.addEventListener('resize', follow)
  viewport?.addEventListener('scroll', follow)
  document.addEventListener('focusin', () => offset && whileSliding(showField))
  // Before the keyboard opens for it.
  document.addEventListener('pointerdown', nameEnterKey)
  document.addEventListener('focusin', nameEnterKey)
}

const waitForKeyboardClosed = () =>
  new Promise<void>((resolve) => {
    waiters.push(resolve)
    setTimeout(resolve, CLOSED_BY_MS)
    focusedField()?.blur()
  })

let latestSelect = 0

/** A drop-down that opens while the keyboard goes would be placed by a page that is still moving. */
export async function openSelectAfterKeyboardClosed(isWanted: boolean, setOpen: (isOpen: boolean) => void) {
  if (!isWanted) return setOpen(false)
  const call = ++latestSelect
  if (offset > SMALLEST_KEYBOARD) {
    await waitForKeyboardClosed()
    await new Promise((resolve) => setTimeout(resolve, SETTLED_MS))
  }
  if (call === latestSelect) setOpen(true)
}
