const TWICE_MS = 500
const NEAR_PX = 24
const buttons = 'button, a, [role="button"]'

/**
 * Who presses twice means one button. What the first press brings up under the finger or mouse, such as the "Pay" of a
 * question or the next row's "Delete", isn't pressed by the second.
 */
export function ignoreStrayPresses() {
  /** Safari's clicks don't say what they were made with, and a label's press makes a second one on its control. */
  let press: PointerEvent | undefined
  let last = { timeStamp: -TWICE_MS, clientX: 0, clientY: 0, button: null as Element | null }

  document.addEventListener('pointerdown', (event) => (press = event), true)
  document.addEventListener(
    'click',
    (event) => {
      const { detail, timeStamp, clientX, clientY } = event
      // Keys and scripts count no presses.
      if (!detail || !press) return
      const isRepeated =
        (press.pointerType !== 'mouse' || detail > 1) &&
        timeStamp - last.timeStamp < TWICE_MS &&
        Math.hypot(clientX - last.clientX, clientY - last.clientY) < NEAR_PX
      press = undefined
      const button = (event.target as Element).closest(buttons)
      const isStray = isRepeated && button !== last.button
      if (isStray) {
        event.preventDefault()
        event.stopImmediatePropagation()
      }
      last = { timeStamp, clientX, clientY, button: isStray ? last.button : button }
    },
    true,
  )
}
